namespace Brinewake.Core.BattlePass;

public sealed class BattlePassTemplateList : AbstractTemplateList<BattlePassTemplateList, BattlePassTemplate>
{
    public override bool UseOldDeserialization => false;

    /// <summary>The next season to begin after this moment, or the smallest date when there is none.</summary>
    public static DateTime GetNearestSeasonStartDate(long currentTime)
    {
        var now = Utils.GetDate(currentTime);
        return Iterator.Select(StartOf).Where(start => start > now).DefaultIfEmpty(DateTime.MinValue).Min();
    }

    /// <summary>This year's start, or next year's once the day is past.</summary>
    static DateTime StartOf(BattlePassTemplate season)
    {
        var today = Utils.GetCurrentDate().Date;
        var start = season.start.In(today.Year);
        return start >= today ? start : season.start.In(today.Year + 1);
    }
}
