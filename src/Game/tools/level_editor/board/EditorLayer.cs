namespace ClientCore;

/// <summary>The layers of a cell: pieces on three of them, the ground, and marks for what leads over the cell.</summary>
public static class EditorLayer
{
    public const int Upper = 0, Middle = 1, Lower = 2, Floor = 3, Portal = 4, Entry = 5, Hidden = 6, Conveyor = 7, Count = 8;
}
