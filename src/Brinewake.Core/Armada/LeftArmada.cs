namespace Brinewake.Core.Armada;

/// <summary>
/// Who closes the game in the middle of an armada has lost it, which the next login finds out. What he had sunk is paid when he is at home and sees
/// it.
/// </summary>
static class LeftArmada
{
    public static void End(SimulatorProfileContainer container)
    {
        var (profile, fight) = (container.profile, container.ArmadaManager);
        container.ArmadaManager = null;
        if (fight is not { SequenceComplete: false }) return;
        var reward = fight.End(profile, false);
        profile.armada.ModifyRating(reward.armadaRating);
        reward.armadaRating = 0;
        if (fight.EnemyShipsDestroyed > 0) (profile.armada.leftReward ??= new()).Merge(reward);
    }
}
