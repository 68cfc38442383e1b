using System.Security.Cryptography;
using System.Text;

namespace ClientCore;

// Random numbers, all from the game's one seeded generator, and hashes.
public static partial class ToolsFunctions
{
    /// <summary>From <paramref name="min"/> up to, but never, <paramref name="max"/>.</summary>
    public static int GetRandom(int min, int max) => Global.Srand.Next(min, max);

    public static float GetRandom(float min, float max) => (float)(min + (max - min) * Global.Srand.NextDouble());

    /// <summary>Draws a place of the list; with twice the weight it comes twice as often.</summary>
    public static int Draw(int[] weights)
    {
        int drawn = GetRandom(0, weights.Sum()), place = 0;
        while (drawn >= weights[place]) drawn -= weights[place++];
        return place;
    }

    /// <summary>Different numbers from start to end, both included; null when there are not that many.</summary>
    public static int[]? GetNoRepeatRandom(int start, int end, int n)
    {
        if (end < start || n <= 0 || n > (long)end - start + 1) return null;
        int[] pool = [.. Enumerable.Range(start, end - start + 1)];
        int[] drawn = new int[n];
        for (int i = 0; i < n; i++)
        {
            int taken = Global.Srand.Next() % (pool.Length - i);
            drawn[i] = pool[taken];
            pool[taken] = pool[pool.Length - 1 - i];
        }
        return drawn;
    }

    public static ulong CalculateHash(string text) =>
        text.Aggregate(3074457345618258791UL, (hash, letter) => (hash + letter) * 3074457345618258799UL);

    /// <summary>A number that no other call gives.</summary>
    public static ulong GetGuidUI64() => CalculateHash(Guid.NewGuid().ToString());

    /// <summary>Never negative.</summary>
    public static int String2Hash(string text) =>
        (int)(text.Aggregate(0u, (hash, letter) => hash * 131 + letter) & 0x7FFFFFFF);

    /// <summary>32 lower-case hexadecimal digits.</summary>
    public static string GetStringMd5(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(text)));
}
