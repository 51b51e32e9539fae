using System.Reflection;

namespace Brinewake.Core.Loading;

/// <summary>The game's assemblies, so that tables, templates and interfaces in Core can name classes of the higher projects.</summary>
public static class GameCode
{
    [Shared("what the program holds never changes")]
    public static readonly Assembly[] Assemblies = Array.ConvertAll<string, Assembly>(["Core", "Battle", "Lobby"],
        name => Assembly.Load("Brinewake." + name));

    public static IEnumerable<Type> Types => Assemblies.SelectMany(assembly => assembly.GetTypes());

    /// <summary>The only class that implements an interface of a lower project. It holds no state.</summary>
    public static T The<T>() where T : class => Found<T>.One.Value;

    static class Found<T> where T : class
    {
        [Shared("holds no state")]
        public static readonly Lazy<T> One =
            new(() => (T)Activator.CreateInstance(Types.Single(type => type.IsClass && type.IsAssignableTo(typeof(T))))!);
    }
}
