/*
 * Plays 2000 frames spoilt from seed 7 and passes when FrameFuzz.Run returns null.
 */
namespace BotTests;

[Collection("Stage")]
public sealed class FrameTests
{
    [Fact]
    public void Spoilt_frames_harm_nobody() => Assert.Null(FrameFuzz.Run(seed: 7, count: 2000));
}
