/*
 * Passed to a row's MapData in place of a reader, it overwrites each field through its ref
 * parameter, without a file.
 */
namespace ClientCore;

/// <summary>Gives every field of a row its default: -1, 0 for floats, no text; lists stay as they are.</summary>
public sealed class ClearSerializer : ISerializer
{
    public override ISerializer Parse(ref int value) => Set(ref value, -1);
    /// <summary>
    /// An unsigned field cannot hold -1, so it gets the same bits, its largest value: 4294967295
    /// for uint.
    /// </summary>
    public override ISerializer Parse(ref uint value) => Set(ref value, uint.MaxValue);
    public override ISerializer Parse(ref long value) => Set(ref value, -1);
    public override ISerializer Parse(ref ulong value) => Set(ref value, ulong.MaxValue);
    public override ISerializer Parse(ref float value) => Set(ref value, 0);
    /// <summary>
    /// The field really becomes null, whatever its declared type says, so readers must expect that.
    /// </summary>
    public override ISerializer Parse(ref string value) => Set(ref value, null!);
    public override ISerializer Parse(ref int[] value) => this;
    public override ISerializer Parse(ref float[] value) => this;

    public override void SkipField() { }
    public override void SetCheckColumn(bool isCheck) { }
    public override void SetCurrentID(int id) { }

    private ClearSerializer Set<T>(ref T field, T value)
    {
        field = value;
        return this;
    }
}
