namespace ClientCore;

/// <summary>Constants of the whole program, and its random numbers.</summary>
public static class Global
{
    public const int INVALID_INT = -1;
    public const uint INVALID_UINT = uint.MaxValue;
    public const long INVALID_LONG = -1;
    public const ulong INVALID_ULONG = ulong.MaxValue;
    public const float INVALID_FLOAT = -1;
    public const int TRUE = 1;
    public const int FALSE = 0;

    public const int PELRO_CHANNEL_ID = 500;
    public const int ZOBRA_CHANNEL_ID = 900;
    public const int DALVESH_CHANNEL_ID = 1000;
    public const int CORVEL_CHANNEL_ID = 1800;
    public const int OSTRIK_CHANNEL_ID = 2300;

    public const char TAB_CHAR = '\t';
    public const string ENTER_STR = "\n";
    public const char RECORD_SEPARATOR = '|';
    public const string RECORD_SEPARATOR_SECOND = "~";
    public const string DECIMAL = ".";

    /// <summary>The first-login time of an account from before such times were kept.</summary>
    public const long OLD_USER_FLAG = 1234567;

    public const string PIECE_PARENT = "board/pieces";
    public const int MAX_LEVEL_COUNT = 12;

    public const string LOGIN_SCENE_NAME = "LoginScene";
    public const string MAIN_SCENE_NAME = "MainScene";
    public const string GAME_SCENE_NAME = "GameScene";
    public const string GAME_SCENE_BATTLESCENE = "BattleScene";
    public const string EDIROT_LEVEL_NAME = "LevelEditor";
    public const string EDITOR_AUDIO_NAME = "AudioEditor";
    public const string EDITOR_MAP_NAME = "LevelButtons";

    /// <summary>The design area, in interface units.</summary>
    public static readonly Vector2 screenSize = new(640, 1136);

    /// <summary>Everything that decides the game is drawn from here, so that a seed repeats it.</summary>
    public static Random Srand { get; private set; } = new();

    /// <summary>What only decorates draws from here and disturbs no seeded game.</summary>
    public static Random Decor { get; private set; } = new();

    /// <summary>Starts the game's random numbers anew: the same seed gives the same numbers.</summary>
    public static void Seed(int seed) => (Srand, Decor) = (new(seed), new(seed));
}
