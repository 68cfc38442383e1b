namespace ClientCore;

/// <summary>Who asks for a piece in the feeding levels, by the id of the piece; the names are those of the figures.</summary>
public enum PET_TYPE
{
    tuzi = 1,
    niao = 2,
    gou = 3,
    mao = 4,
    huli = 5,
    houzi = 6,
    cangshu_da = 7,
    cangshu_xiao = 8,
    XIONGMAO = 9,
    doki = 20,
    shizi_game = 171,
}
