namespace Brinewake.Core.Levels;

/// <summary>The row of level 7 is called "level7".</summary>
public sealed class LevelTemplateList : AbstractTemplateList<LevelTemplateList, LevelTemplate>
{
    public int GetMaxLevel() => Count;
    public string GetRewardId(int level) => Get("level" + level).rewardId;

    /// <summary>The highest level up to this one that has a level after it; -1 if there is none.</summary>
    public int GetRelevantLevel(int level)
    {
        for (; level >= 1; level--)
            if (TryGetValue("level" + level, out var row) && row.xpToNextLevel > 0) return level;
        return -1;
    }
}
