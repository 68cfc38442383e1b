namespace ClientCore;

/// <summary>Friends who look over the edge of a window. They duck while a counter stands in their place.</summary>
public sealed class PeepingFriends : Component, IUpdate
{
    private const float Down = -140, Seconds = 0.25f;

    private bool _isDown;

    public void Update()
    {
        if (_isDown == GameGetAward.CountsAboveWindow) return;
        _isDown = !_isDown;
        Tween.Cancel(Node);
        Tween.MoveLocalY(Node, _isDown ? Down : 0, Seconds, Ease.OutQuad);
    }
}
