using ContentBuilder;
using ContentBuilder.Packs;
using ContentBuilder.Sounds;

// ContentBuilder CONTENT DATA: turns the texts below CONTENT into what the game reads from DATA.
// ContentBuilder CONTENT DATA measure match star: tells how these sounds sound.
// ContentBuilder CONTENT DATA pack SHIPPED PACKS: offers players who have the data SHIPPED what differs in DATA.
// "withdraw" takes the newest pack back.
var workshop = new Workshop(source: args[0], output: args[1]);
if (args is [_, _, "measure", .. var names])
{
    Report.Print(workshop, names);
    foreach (string fault in workshop.Faults) Console.Error.WriteLine(fault);
    return workshop.Faults.Count == 0 ? 0 : 1;
}
if (!workshop.IsFresh)
{
    // Each layout is read by itself, and its faults name its source: those that include it have nothing to add.
    Host.Template.TellsFaults = false;
    const int NoSpaceLeft = 28;
    try
    {
        foreach (var kind in Kinds.All)
            workshop.Run(kind);
        if (!workshop.Finish()) return 1;
    }
    catch (Exception e) when ((e.InnerException ?? e) is IOException { HResult: NoSpaceLeft })
    {
        Console.Error.WriteLine("The disk is full: the first build needs 4 GB.");
        return 1;
    }
    Store.Shared.Tidy();
}
if (args is not [_, _, ("pack" or "withdraw") and var what, var shipped, var packs]) return 0;
var offer = new Offer(workshop.Source, workshop.Output, shipped, packs);
if (SigningKey.Find() is not { } key) return 1;
offer.Renew(key, withdraw: what == "withdraw");
return 0;
