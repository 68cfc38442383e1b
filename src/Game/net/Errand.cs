using vorlat.messages;

namespace ClientCore;

/// <summary>
/// What a tap sends to the server. When it does not get through, the player hears so, and what was counted at once is taken
/// back: the same tap tries again. What a window asks for to fill itself is asked by its <see cref="Silence"/>.
/// </summary>
public static class Errand
{
    /// <summary>The server has so many seconds to say that it could not do what it owes no answer.</summary>
    private const float Doubt = 5;

    private static readonly List<Action?> Doubtful = [];

    static Errand() => Singletons.OnReset(Doubtful.Clear);

    /// <param name="done">The answer has come or, where none is due, the request has left.</param>
    /// <param name="undo">It may run after "done", if the server refuses.</param>
    public static void Send(Message request, Action? done = null, Action? undo = null) =>
        NetworkInterface.Singleton.GetConnection().SendMessage(request, isDone =>
        {
            if (!isDone)
            {
                Fail(undo);
                return;
            }
            if (Request.ReplyTo(request) == null)
            {
                Doubtful.Add(undo);
                Tween.Delay(World.Run, Doubt, () => Doubtful.Remove(undo));
            }
            done?.Invoke();
        });

    /// <summary>The server could not do what it was sent last.</summary>
    public static void Refuse()
    {
        Action?[] refused = [.. Doubtful];
        Doubtful.Clear();
        if (refused.Length > 0) Fail(() => Array.ForEach(refused, static undo => undo?.Invoke()));
    }

    private static void Fail(Action? undo)
    {
        PMessagePop.ShowWith(TEXTINFO_TYPE.RECEIVE_FAILED);
        undo?.Invoke();
    }
}
