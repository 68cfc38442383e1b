namespace ClientCore;

/// <summary>A window that shows itself how much the player owns: what he gains over it flies there.</summary>
public interface IAwardPlace
{
    /// <summary>Where an item, or a currency by the item that stands for it, belongs; none for what it does not show.</summary>
    Node? PlaceOf(int item);
}
