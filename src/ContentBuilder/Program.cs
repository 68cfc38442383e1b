using ContentBuilder;

// ContentBuilder CONTENT DATA: turns the texts below CONTENT into what the game reads from DATA.
var workshop = new Workshop(source: args[0], output: args[1]);
foreach (var kind in Kinds.All)
    workshop.Run(kind);
return workshop.Finish() ? 0 : 1;
