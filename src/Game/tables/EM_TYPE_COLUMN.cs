namespace ClientCore;

/// <summary>What the cells of a column hold, as the second line of a table file declares it.</summary>
public enum EM_TYPE_COLUMN
{
    INVALID = -1,
    INT,
    UINT,
    INT64,
    UINT64,
    FLOAT,
    STRING,
    INT_ARRAY,
    FLOAT_ARRAY,
    COUNT,
}
