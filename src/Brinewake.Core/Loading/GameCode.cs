using System.Reflection;

namespace Brinewake.Core.Loading;

/// <summary>The code of all floors, so that rows, templates and interfaces down here can name classes further up.</summary>
public static class GameCode
{
    [Shared("what the program holds never changes")]
    public static readonly Assembly[] Floors = Array.ConvertAll<string, Assembly>(["Core", "Battle", "Lobby"],
        floor => Assembly.Load("Brinewake." + floor));

    public static IEnumerable<Type> Types => Floors.SelectMany(floor => floor.GetTypes());

    /// <summary>The one class that does what a lower floor has to ask of a higher one. It holds no state.</summary>
    public static T The<T>() where T : class => Found<T>.One.Value;

    static class Found<T> where T : class
    {
        [Shared("holds no state")]
        public static readonly Lazy<T> One =
            new(() => (T)Activator.CreateInstance(Types.Single(type => type.IsClass && type.IsAssignableTo(typeof(T))))!);
    }
}
