using System.Reflection;

namespace ClientCore;

/// <summary>
/// Gives the class that derives from it its one instance, made on first use by a constructor that is not public.
/// </summary>
public abstract class TSingleton<T> where T : class
{
    private static readonly System.Threading.Lock SyncRoot = new();
    private static volatile T? _instance;

    static TSingleton() => Singletons.OnReset(() => _instance = null);

    public static T Singleton => _instance ?? Make();

    /// <summary>Lets go of the instance: the next use makes a new one.</summary>
    protected static void Drop() => _instance = null;

    private static T Make()
    {
        lock (SyncRoot)
        {
            if (_instance != null) return _instance;
            var constructor = typeof(T).GetConstructor(BindingFlags.Instance | BindingFlags.NonPublic, [])
                ?? throw new InvalidOperationException("class must contain a private constructor");
            return _instance = (T)constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, [], null);
        }
    }
}
