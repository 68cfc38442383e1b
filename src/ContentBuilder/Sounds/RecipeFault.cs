namespace ContentBuilder.Sounds;

/// <summary>What is wrong with a recipe, and in which line.</summary>
public sealed class RecipeFault(int line, string message) : Exception(message)
{
    public int Line => line;
}
