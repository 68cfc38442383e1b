namespace ClientCore;

/// <summary>A window or a card that shows itself how much the player owns: what he gains there flies to it.</summary>
public interface IAwardPlace
{
    /// <summary>Where an item, or a currency by the item that stands for it, belongs; none for what it does not show.</summary>
    Node? PlaceOf(int item);
}
