namespace ClientCore;

/// <summary>The parts of a present on small cards above its day.</summary>
public sealed class SignInformation : Component
{
    private const float Above = 45, CardsAbove = 60, CardWidth = 80, Margin = 32;

    [Layout] public MonoListManager informationListManager = null!;
    [Layout] public Node informationBackground = null!;

    private SignElement? _shown;

    /// <summary>A second tap on the same day hides them.</summary>
    public void Toggle(SignElement day)
    {
        if (!Pointer.TakeTap()) return;
        if (Node.Active && _shown == day)
        {
            Hide();
            return;
        }
        _shown = day;
        Node.Active = true;
        Node.Position = day.Node.Position;
        Node.LocalPosition += new Vector3(0, Above, 0);
        informationListManager.Fill<SignItemElement, KeyValuePair<int, int>>(day.Parts,
            static (item, part) => item.Show(part.Key, part.Value));

        // The cards stay inside the window, the tip points at the day.
        float room = (Global.screenSize.X - day.Parts.Count * CardWidth) / 2 - Margin, x = Node.LocalPosition.X;
        informationBackground.LocalPosition = new(room > 0 ? Math.Clamp(x, -room, room) - x : -x, CardsAbove, 0);
        PopIn.Show([Node]);
    }

    public void Hide() => Node.Active = false;
}
