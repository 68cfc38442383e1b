namespace ClientCore;

/// <summary>
/// Stands before a new scene while it is made. As long as that is a matter of a moment the last scene seems to stay; then
/// a picture comes, long enough for its tip to be read.
/// </summary>
public sealed class WLoader : WWindow, IUpdate
{
    private const float MaxSpeed = 10, Moment = 0.5f, ReadingTime = 2.5f;

    /// <summary>What the last scene showed.</summary>
    [Layout] public Frost before = null!;

    /// <summary>All that is there to be looked at.</summary>
    [Layout] public Node show = null!;
    [Layout] public Label? tips;
    [Layout] public Picture? image;
    [Layout] public Picture? aniImage;

    /// <summary>Run once when the scene is open.</summary>
    public Action? onLoadingEnd;

    private Snapshot _left = null!;
    private float _progress, _waited;
    private float _speed = 0.3f;
    private bool _preloadObj, _preloadUI, _calledIsDone, _loadingEnd;

    /// <summary>Somebody has tapped the picture and doesn't want to wait.</summary>
    public bool IsTapped { get; private set; }

    /// <summary>The loading window while it is up.</summary>
    public static WLoader? current { get; private set; }

    /// <param name="left">What the last scene showed.</param>
    /// <param name="then">Runs once when the scene is open.</param>
    public static void Open(Snapshot left, Action then) =>
        UIManager.Singleton.Open<WLoader>(UIWindowType.UI_LOADER, null, window =>
        {
            window.before.Show(window._left = left);
            window.show.Active = false;
            window.onLoadingEnd = then;
        });

    public void Update()
    {
        // Shown by itself, there is nothing that it could load.
        if (_loadingEnd || Scene.Singleton.SceneName == "") return;
        IsTapped |= show.Active && Pointer.WentDown;
        if (Scene.Singleton.IsLoadingEnd()) End();
        else Load(Scene.Singleton);
    }

    protected override void Awake()
    {
        current = this;
        var rows = TableDB.Singleton.LoadingTable;
        if (rows.RowCount() == 0) return;
        TableRowLoading tip = Draw(), animal = Draw();
        if (tips != null) tips.Text = tip.m_Text;
        Show(image, tip.m_SpriteName);
        Show(aniImage, animal.m_AniName);
        if (aniImage != null && animal.m_AniPosition is [var x, var y, ..]) aniImage.Node.LocalPosition = new(x, y, 0);

        TableRowLoading Draw() => rows.GetRowByIndex(Global.Decor.Next(rows.RowCount()))!;
    }

    protected override void Start()
    {
        if (Scene.Singleton.SceneName == "") return;
        World.LoadScene(Scene.Singleton.SceneName);
        GameStats.onFirstStep(STATS_TUTORIAL.Loading_1);
    }

    protected override void OnDestroy()
    {
        if (current == this) current = null;
        base.OnDestroy();
    }

    private static void Show(Picture? picture, string name)
    {
        if (picture == null || !RResource.IsValid(name)) return;
        picture.Frame = RTexture.LoadSprite(name);
        picture.SetNativeSize();
    }

    // First the objects, then the windows. The progress from 0 to 1 is slow until both are there.
    private void Load(Scene scene)
    {
        if (!scene.SceneLoadEnd())
        {
            _speed = Math.Min(_speed + 0.02f, MaxSpeed);
            GameStats.onFirstStep(STATS_TUTORIAL.Loading_m);
        }
        else if (_progress < 1) _speed = MaxSpeed;
        else if (!show.Active || _waited > Moment + ReadingTime) scene.OnLoadingEnd();
        _waited += Clock.RealDelta;
        if (_waited > Moment && !scene.IsLoadingEnd()) show.Active = true;

        if (Once(ref _preloadObj)) scene.PreLoadObject();
        if (scene.m_LoadObjectEnd && Once(ref _preloadUI)) scene.PreLoadUI();
        if (scene.IsGetReady() && Once(ref _calledIsDone)) scene.OperationIsDone();
        _progress = Math.Min(_progress + Clock.Delta * _speed, 1);
    }

    private void End()
    {
        _loadingEnd = true;
        Melting.Begin(show.Active ? Snapshot.Take(Camera.Active) : _left);
        UIManager.Singleton.DestroyWindow(Node.Name);
        current = null;
        onLoadingEnd?.Invoke();
    }

    private static bool Once(ref bool done) => !done && (done = true);
}
