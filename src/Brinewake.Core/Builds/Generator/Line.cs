namespace Brinewake.Core.Builds.Generator;

/// <summary>A row of the deck, counted from the enemy.</summary>
public enum Line
{
    [Name("None")] None,
    [Name("First")] First,
    [Name("Middle")] Middle,
    [Name("Last")] Last,
}
