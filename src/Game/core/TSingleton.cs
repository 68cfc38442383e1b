using System.Reflection;

namespace ClientCore;

/// <summary>
/// Gives the class that derives from it its one instance, made on first use by a constructor that is not public.
/// </summary>
public abstract class TSingleton<T> where T : class
{
    private static readonly System.Threading.Lock SyncRoot = new();
    private static volatile T? s_Instance;

    static TSingleton() => Singletons.OnReset(() => s_Instance = null);

    public static T Singleton => s_Instance ?? Make();

    /// <summary>Lets go of the instance: the next use makes a new one.</summary>
    protected static void Drop() => s_Instance = null;

    private static T Make()
    {
        lock (SyncRoot)
        {
            if (s_Instance != null) return s_Instance;
            var constructor = typeof(T).GetConstructor(BindingFlags.Instance | BindingFlags.NonPublic, [])
                ?? throw new InvalidOperationException("class must contain a private constructor");
            return s_Instance = (T)constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, [], null);
        }
    }
}
