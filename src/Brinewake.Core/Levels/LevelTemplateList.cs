namespace Brinewake.Core.Levels;

/// <summary>Level 7 is the row "level7".</summary>
public sealed class LevelTemplateList : AbstractTemplateList<LevelTemplateList, LevelTemplate>
{
    public int GetMaxLevel() => Count;
    public string GetRewardId(int level) => Get("level" + level).rewardId;

    /// <summary>The nearest level from here down that leads on to another.</summary>
    public int GetRelevantLevel(int level)
    {
        for (; level >= 1; level--)
            if (TryGetValue("level" + level, out var row) && row.xpToNextLevel > 0) return level;
        return -1;
    }
}
