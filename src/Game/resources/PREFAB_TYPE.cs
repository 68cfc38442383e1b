namespace ClientCore;

/// <summary>The kinds of pooled objects; each has its own folder of templates.</summary>
public enum PREFAB_TYPE
{
    PIECE,
    EFFECT,
    TEXTURE,
    UI_EFFCT,
    MAP,
    NUMBER,
}
