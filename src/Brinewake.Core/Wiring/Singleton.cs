namespace Brinewake.Core.Wiring;

/// <summary>A service with one instance per game, created on first use.</summary>
public abstract class Singleton<T> where T : class, new()
{
    static readonly PerWorld<T> instance = new();
    public static T Instance => instance.Value;
}
