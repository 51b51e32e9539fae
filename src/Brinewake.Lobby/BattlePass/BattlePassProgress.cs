namespace Brinewake.Lobby.BattlePass;

/// <summary>How far a player is in a season.</summary>
/// <param name="Completed">Steps behind him.</param>
/// <param name="Level">The step he is on, counted from 1.</param>
/// <param name="Points">Of this step.</param>
readonly record struct BattlePassProgress(int Completed, int Level, int Points, int PointsPerMilestone)
{
    public float Share => (float)Points / Math.Max(1, PointsPerMilestone);
    public string Text => $"{Points} / {PointsPerMilestone}";

    public static BattlePassProgress Of(BattlePassData pass)
    {
        var season = BattlePassTemplateList.Get(pass.id);
        var completed = pass.points / Math.Max(1, season.pointsPerMilestone);
        return new(completed, Math.Clamp(completed + 1, 0, season.milestones), pass.points - completed * season.pointsPerMilestone, season.pointsPerMilestone);
    }
}
