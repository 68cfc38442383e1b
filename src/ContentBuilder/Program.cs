using ContentBuilder;
using ContentBuilder.Sounds;

// ContentBuilder CONTENT DATA: turns the texts below CONTENT into what the game reads from DATA.
// ContentBuilder CONTENT DATA measure match star: tells how these sounds sound.
var workshop = new Workshop(source: args[0], output: args[1]);
if (args is [_, _, "measure", .. var names])
{
    Report.Print(workshop, names);
    return 0;
}
if (workshop.IsFresh) return 0;
foreach (var kind in Kinds.All)
    workshop.Run(kind);
return workshop.Finish() ? 0 : 1;
