namespace ClientCore;

/// <summary>Shows groups of objects sharp above a blurred picture of everything else.</summary>
public sealed class UICameraEffect : Component
{
    /// <summary>The effect of the running scene; none where the scene has no highlight camera.</summary>
    public static UICameraEffect? Singleton => null;

    /// <summary>The canvas below which stands what is lifted above the blur.</summary>
    public static Node? parent { get; private set; }

    public bool IsBulrEnable() => false;
    public void Show(bool showBlur, bool immediate, params Node[] objects) { }
    public void Hide(bool showBlur, bool immediate, params Node[] objects) { }
    public void Clear() { }
}
