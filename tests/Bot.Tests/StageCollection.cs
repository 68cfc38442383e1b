namespace BotTests;

/// <summary>Tests that play share one stage, one after another.</summary>
[CollectionDefinition("Stage", DisableParallelization = true)]
public sealed class StageCollection : ICollectionFixture<StageCollection.Opened>
{
    public sealed class Opened
    {
        public Opened() => Stage.Open();
    }
}
