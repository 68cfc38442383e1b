/*
 * Tries 300 spoilt packs from seed 7; null from PackFuzz.Run passes.
 */
namespace BotTests;

[Collection("Stage")]
public sealed class PackTests
{
    [Fact]
    public void Spoilt_packs_write_nothing_outside_their_folder() => Assert.Null(PackFuzz.Run(seed: 7, count: 300));
}
