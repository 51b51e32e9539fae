namespace Brinewake.Core.Builds.Generator;

/// <summary>How often an item appears on each type of enemy ship; the row's id is the item's.</summary>
public sealed class ItemBuildsChances : AbstractTemplate
{
    public Dictionary<string, int> chances = [];

    public int GetGenerationChance(string buildId) => chances[buildId];

    public override void ReadData(IReadOnlyDictionary<string, string> row)
    {
        foreach (var build in BuildsItemRatioList.Iterator)
        {
            var chance = 0;
            Utils.ReadInt(row, build.id, ref chance);
            chances.Add(build.id, chance);
        }
    }
}
