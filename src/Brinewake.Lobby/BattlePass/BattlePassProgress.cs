namespace Brinewake.Lobby.BattlePass;

/// <summary>How far a player is in a season.</summary>
/// <param name="Completed">Steps behind him.</param>
/// <param name="Level">The step he is on, counted from 1.</param>
/// <param name="Points">Of this step.</param>
/// <param name="IsOver">More points bring nothing.</param>
readonly record struct BattlePassProgress(int Completed, int Level, int Points, int PointsPerMilestone, bool IsOver)
{
    public float Share => IsOver ? 1 : (float)Points / Math.Max(1, PointsPerMilestone);
    public string Text => IsOver ? "" : $"{Points} / {PointsPerMilestone}";

    public static BattlePassProgress Of(BattlePassData pass)
    {
        var season = BattlePassTemplateList.Get(pass.id);
        var completed = pass.points / Math.Max(1, season.pointsPerMilestone);
        var beyond = completed - (season.milestones - 1);
        // The last step may pay several times, or without end.
        var isOver = beyond >= 0
            && Array.TrueForAll([true, false], premium => pass.GetRewardData(season.milestones - 1, premium).maxCount is > 0 and var most
                && beyond + 1 >= most);
        return new(completed, Math.Clamp(completed + 1, 0, season.milestones), pass.points - completed * season.pointsPerMilestone,
            season.pointsPerMilestone, isOver);
    }
}
