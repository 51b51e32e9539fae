/*
 * Makes the LevelRank rows available as a table through its base list.
 */
namespace Brinewake.Core.Levels;

public sealed class LevelRankList : AbstractTemplateList<LevelRankList, LevelRank>;
