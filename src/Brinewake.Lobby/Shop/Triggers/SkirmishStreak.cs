/*
 * Takes no setting, because the streak length lives elsewhere: a win that leaves the streak
 * counter at zero counts as the completing one.
 */
namespace Brinewake.Lobby.Shop.Triggers;

/// <summary>Applies in the lobby after the victory that completes a winning streak.</summary>
public struct SkirmishStreak : IOfferTrigger, IRateTrigger
{
    public readonly void Setup(string value) { }

    /// <summary>
    /// Wins over predefined enemies don't count, nor does anything before those are completed.
    /// </summary>
    public readonly bool Check() =>
        LobbyUI.DoesInstanceExist()
        && UserProfile is { isWinLastBattle: true, currentBattleType: BattleType.Skirmish, lastSkirmishEnemyPredefined: false }
        && UserProfile.Instance.skirmishStreakRewardCounter == 0 && UserProfile.IsPredefinedEnemiesCompleted();

    public readonly bool HasPass() => false;
    public override readonly string ToString() => TriggerTexts.Print(nameof(SkirmishStreak), "-");
}
