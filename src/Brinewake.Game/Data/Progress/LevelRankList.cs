/*
 * Holds the LevelRank entries and changes nothing that AbstractTemplateList provides.
 */
namespace Brinewake.Data.Progress;

public sealed class LevelRankList : AbstractTemplateList<LevelRankList, LevelRank>;
