namespace Brinewake.Core.Levels;

/// <summary>A name for the next few levels.</summary>
public sealed class LevelRank : AbstractTemplate
{
    [Needed("count")] public int count;
    [Needed("name")] public string nameId = "";
    [Needed("color")] public Colour backgroundColor;
}
