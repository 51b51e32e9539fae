namespace Brinewake.Lobby.Tutorial.Explanations;

/// <summary>True after a defeat by a predefined opponent for whom there is advice.</summary>
public sealed class LastPredefinedBattleDefeatCondition : Component, IRunCondition
{
    public bool Check() => !UserProfile.IsPredefinedEnemiesCompleted() && !UserProfile.isWinLastBattle && UserProfile.lastSkirmishEnemyPredefined
        && UserProfile.GetVictoriousEnemy() is { } winner && SkirmishTipTemplateList.ContainsEnemyTemplate(winner);
}
