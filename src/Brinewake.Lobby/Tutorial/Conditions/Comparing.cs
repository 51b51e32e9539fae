namespace Brinewake.Lobby.Tutorial.Conditions;

static class Comparing
{
    /// <summary>Whether a number is less than, equal to or more than another.</summary>
    public static bool Holds(this Compare compare, int value, int than) => compare switch
    {
        Compare.Less => value < than,
        Compare.Equals => value == than,
        Compare.More => value > than,
        _ => throw new NotImplementedException($"{compare}"),
    };
}
