using System.Collections;

namespace ClientCore;

/// <summary>
/// The node below which all windows stand. It lives for the whole run, so work that outlives a window runs on it.
/// </summary>
public sealed class WindowRoot : WObject
{
    private const int JpegQuality = 50;

    public static WindowRoot? current { get; private set; }

    protected override void Awake()
    {
        current = this;
        UIManager.Singleton.m_gRootTrans = Node;
    }

    protected override void OnDestroy()
    {
        if (current == this) current = null;
    }

    /// <summary>Prepares the message box, the pop-ups and the place where pooled objects of the interface are parked.</summary>
    public void InitRoot()
    {
        PMessagePop.Singleton?.InitDelegate();
        WMessageBox.Singleton?.InitDelegate();
        PrefabPool.GetPoolRoot(true);
    }

    /// <summary>Saves the screen as it is at the end of this frame.</summary>
    public void ScreenShotJPG(string fileName) => StartRoutine(TakeScreenShot(fileName));

    private static IEnumerator TakeScreenShot(string fileName)
    {
        yield return Wait.Drawing;
        if (Host.Display.Current?.Capture(new Bounds(Vector2.Zero, Camera.Area)) is not { } picture) yield break;
        using (picture) picture.Save(fileName, JpegQuality);
    }

    /// <summary>Makes, hidden, a panel that belongs to no scene, from the template that is named like its class.</summary>
    internal static T? Make<T>() where T : WObject
    {
        string name = typeof(T).Name;
        if (current is null || RPrefab.Instantiate(RPrefab.kPreFabUIPath, name, current.Node) is not { } node) return null;
        node.Name = name;
        T? panel = node.Get<T>();
        panel?.Display(false);
        return panel;
    }
}
