namespace ClientCore;

// What goes on by itself: one pet after the other takes a walk, passes the time, or meets another.
public sealed partial class GameHomeland
{
    private const float WalkPause = 5, PastimePause = 7, SleepyPause = 23;
    private const float FaceWidth = 60, FaceHeight = 74, SameRow = 30, Beside = 135, MeetPause = 12;

    private const float BubbleWidth = 220, BubbleHeight = 100;
    private const float WishWidth = 60, WishBottom = 50, WishTop = 180;

    private double _nextWalk, _nextPastime, _nextYawn, _nextMeeting;

    /// <summary>Would a pet hide the face of another there, or a wish?</summary>
    public bool isTaken(Vector3 place, HomelandAnimCtrl? except)
    {
        foreach (HomelandAnimCtrl pet in _fromBackToFront)
        {
            if (pet == except) continue;
            Vector3 other = pet.Node.LocalPosition;
            if (isWithin(other - place, FaceWidth, FaceHeight)) return true;
            if (pet.IsHungry && isBehindWish(place - other)) return true;
            if (except is { IsHungry: true } && isBehindWish(other - place)) return true;
        }
        return false;
    }

    /// <summary>How far the next pet is from a place. Who stands a little behind is hidden more than who stands beside.</summary>
    private float roomAt(Vector3 place)
    {
        float room = float.MaxValue;
        foreach (HomelandAnimCtrl pet in _fromBackToFront)
            room = Math.Min(room, ((pet.Node.LocalPosition - place) * new Vector3(1, 2, 0)).Length());
        return room;
    }

    /// <summary>How many faces a bubble would hide that a pet says at its left (-1) or its right (1).</summary>
    public int countBeside(HomelandAnimCtrl pet, int side)
    {
        int hidden = 0;
        foreach (HomelandAnimCtrl other in _fromBackToFront)
        {
            Vector3 way = other.Node.LocalPosition - pet.Node.LocalPosition;
            if (other != pet && way.X * side is > 0 and < BubbleWidth && way.Y is > -BubbleHeight and < BubbleHeight) hidden++;
        }
        return hidden;
    }

    /// <summary>A pet has come to a place. Two that stand side by side turn to each other and cheer.</summary>
    public void meet(HomelandAnimCtrl pet)
    {
        if (Clock.Time < _nextMeeting) return;
        foreach (HomelandAnimCtrl other in _fromBackToFront)
        {
            Vector3 way = other.Node.LocalPosition - pet.Node.LocalPosition;
            if (other == pet || !canPlay(other) || !isWithin(way, Beside, SameRow)) continue;
            _nextMeeting = Clock.Time + MeetPause;
            pet.greet(other);
            other.greet(pet);
            return;
        }
    }

    private void liveOn()
    {
        // Whoever a lesson is about stays where it points.
        if (TutorialMain.Shown is not null) return;
        if (isDue(ref _nextWalk, WalkPause)) somebody()?.wander();
        if (isDue(ref _nextPastime, PastimePause)) somebody()?.pastime();
        if (isDue(ref _nextYawn, SleepyPause)) somebody()?.pastime(isTired: true);
    }

    // Each of them begins with a pause.
    private static bool isDue(ref double next, float pause)
    {
        if (Clock.Time < next) return false;
        bool isFirst = next == 0;
        next = Clock.Time + pause;
        return !isFirst;
    }

    private HomelandAnimCtrl? somebody()
    {
        int free = 0;
        HomelandAnimCtrl? chosen = null;
        foreach (HomelandAnimCtrl pet in _fromBackToFront)
            if (canPlay(pet) && Global.Decor.Next(++free) == 0) chosen = pet;
        return chosen;
    }

    // Whose buttons are open stays where it is.
    private bool canPlay(HomelandAnimCtrl pet) => pet.IsResting && pet.m_PetID != m_CurIndex;

    private static bool isBehindWish(Vector3 way) => MathF.Abs(way.X) < WishWidth && way.Y is > WishBottom and < WishTop;

    private static bool isWithin(Vector3 way, float width, float height) =>
        MathF.Abs(way.X) < width && MathF.Abs(way.Y) < height;
}
