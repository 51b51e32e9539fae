namespace Brinewake.Core.Wiring;

/// <summary>A plain service of which each game has one, made when first asked for.</summary>
public abstract class Singleton<T> where T : class, new()
{
    static readonly PerWorld<T> instance = new();
    public static T Instance => instance.Value;
}
