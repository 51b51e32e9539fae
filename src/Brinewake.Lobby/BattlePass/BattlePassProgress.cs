namespace Brinewake.Lobby.BattlePass;

/// <summary>A player's progress in a season.</summary>
/// <param name="Completed">Number of completed milestones.</param>
/// <param name="Level">The current milestone, counted from 1.</param>
/// <param name="Points">Points towards the current milestone.</param>
/// <param name="IsOver">Whether further points have no effect.</param>
readonly record struct BattlePassProgress(int Completed, int Level, int Points, int PointsPerMilestone, bool IsOver)
{
    public float Share => IsOver ? 1 : (float)Points / Math.Max(1, PointsPerMilestone);
    public string Text => IsOver ? "" : $"{Points} / {PointsPerMilestone}";

    public static BattlePassProgress Of(BattlePassData pass)
    {
        var season = BattlePassTemplateList.Get(pass.id);
        var completed = pass.points / Math.Max(1, season.pointsPerMilestone);
        var beyond = completed - (season.milestones - 1);
        // The last milestone may pay several times, or endlessly.
        var isOver = beyond >= 0
            && Array.TrueForAll([true, false], premium => pass.GetRewardData(season.milestones - 1, premium).maxCount is > 0 and var most
                && beyond + 1 >= most);
        return new(completed, Math.Clamp(completed + 1, 0, season.milestones), pass.points - completed * season.pointsPerMilestone,
            season.pointsPerMilestone, isOver);
    }
}
