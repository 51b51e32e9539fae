namespace Brinewake.Lobby.Tutorial.Explanations;

/// <summary>A written opponent has won, and there is advice against him.</summary>
public sealed class LastPredefinedBattleDefeatCondition : Component, IRunCondition
{
    public bool Check() => !UserProfile.IsPredefinedEnemiesCompleted() && !UserProfile.isWinLastBattle && UserProfile.lastSkirmishEnemyPredefined
        && UserProfile.GetVictoriousEnemy() is { } winner && SkirmishTipTemplateList.ContainsEnemyTemplate(winner);
}
