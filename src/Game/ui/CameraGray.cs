namespace ClientCore;

/// <summary>Takes the colours out of what its camera shows.</summary>
public sealed class CameraGray : Component, IUpdate
{
    /// <summary>0 leaves all colours, 1 leaves none.</summary>
    [Layout] public float grayScaleAmount;

    public void Update()
    {
        grayScaleAmount = Math.Clamp(grayScaleAmount, 0, 1);
        if (Node.Get<Camera>() is { } camera) camera.Grey = grayScaleAmount;
    }

    protected override void OnDisable()
    {
        if (Node.Get<Camera>() is { } camera) camera.Grey = 0;
    }
}
