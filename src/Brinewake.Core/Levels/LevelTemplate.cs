namespace Brinewake.Core.Levels;

public sealed class LevelTemplate : AbstractTemplate
{
    /// <summary>0 on the last level.</summary>
    [Column("xp_to_next_level")] public int xpToNextLevel;
    [Needed("reward")] public string rewardId = "";
}
