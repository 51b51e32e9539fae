namespace Brinewake.Core.Levels;

/// <summary>A rank that covers the next "count" player levels.</summary>
public sealed class LevelRank : AbstractTemplate
{
    [Needed("count")] public int count;
    [Needed("name")] public string nameId = "";
    [Needed("color")] public Colour backgroundColor;
}
