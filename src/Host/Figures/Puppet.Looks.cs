using System.Numerics;

namespace Host;

/// <summary>One picture to draw, from its own plane (pivot at 0, y up) to that of the figure's node.</summary>
public readonly record struct FigurePart(PictureFrame Picture, Matrix3x2 Matrix, float Opacity);

public sealed partial class Puppet
{
    private readonly Dictionary<string, PictureFrame?> _worn = [], _common = [];     // by slot: its own, that of its kind
    private readonly Dictionary<string, PictureFrame> _instead = [];
    private PictureFrame?[] _shown = [];
    private FigurePart[] _parts = [];
    private int _partCount;

    /// <summary>A picture name that slots start with when they have it.</summary>
    public string Skin { get; set; } = "";

    /// <summary>What is to be drawn, from back to front.</summary>
    public ReadOnlySpan<FigurePart> Parts
    {
        get
        {
            Pose();
            return _parts.AsSpan(0, _partCount);
        }
    }

    /// <summary>Back to the drawing as it is, with what all figures of its kind wear by now; its own dress stays.</summary>
    public void SetupPose()
    {
        _common.Clear();
        foreach (var (slot, picture) in Data.Worn) _common[slot] = picture;
        _posed = false;
    }

    /// <summary>Puts a picture into a slot of this figure, its middle on the slot's bone; none empties the slot.</summary>
    public void Wear(string slot, PictureFrame? picture)
    {
        _worn[slot] = picture;
        _posed = false;
    }

    /// <summary>Gives a slot its own pictures back.</summary>
    public void TakeOff(string slot)
    {
        _worn.Remove(slot);
        _instead.Remove(slot);
        _posed = false;
    }

    /// <summary>Whenever this figure shows anything in a slot, it shows that picture there, its middle on the slot's bone.</summary>
    public void Replace(string slot, PictureFrame picture)
    {
        _instead[slot] = picture;
        _posed = false;
    }

    // What the slots show before any animation changes it.
    private void SetupPictures()
    {
        for (int i = 0; i < _shown.Length; i++)
        {
            FigureSlot slot = Data.Slots[i];
            _shown[i] = slot.Pictures.GetValueOrDefault(slot.Pictures.ContainsKey(Skin) ? Skin : slot.First);
        }
    }

    // Lists what can be seen once all bones are in their place.
    private void Collect()
    {
        _partCount = 0;
        var flip = Matrix3x2.CreateScale(1 / Data.Cut, -1 / Data.Cut);
        for (int i = 0; i < _shown.Length; i++)
        {
            FigureSlot slot = Data.Slots[i];
            bool worn = Worn(slot.Name, out PictureFrame? picture)
                || (_shown[i] is not null && _instead.TryGetValue(slot.Name, out picture));
            if (!worn) picture = _shown[i];
            if (picture is null || _opacities[slot.Bone] <= 0 || IsHidden(slot.Name)) continue;
            Matrix3x2 matrix = worn ? flip * Matrix3x2.CreateTranslation(Data.Joints[slot.Bone]) : flip;
            _parts[_partCount++] = new FigurePart(picture, matrix * _matrices[slot.Bone] * ToNode, _opacities[slot.Bone]);
        }
    }

    private bool IsHidden(string slot)
    {
        foreach (var (hidden, by) in Data.Rig.Hidden)
            if (hidden == slot && Worn(by, out PictureFrame? worn) && worn is not null) return true;
        return false;
    }

    private bool Worn(string slot, out PictureFrame? picture) =>
        _worn.TryGetValue(slot, out picture) || _common.TryGetValue(slot, out picture);
}
