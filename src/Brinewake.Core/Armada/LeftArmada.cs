namespace Brinewake.Core.Armada;

/// <summary>
/// An armada is lost if the player closes the game during it. The reward for the ships he sank is kept until he is back at home.
/// </summary>
static class LeftArmada
{
    public static void End(SimulatorProfileContainer container)
    {
        var (profile, fight) = (container.profile, container.ArmadaManager);
        container.ArmadaManager = null;
        container.battleStake = null;
        if (fight is not { SequenceComplete: false }) return;
        var reward = fight.End(profile, false);
        profile.armada.ModifyRating(reward.armadaRating);
        reward.armadaRating = 0;
        // Even an empty one tells him at home that the armada is lost.
        profile.armada.leftReward ??= new();
        if (fight.EnemyShipsDestroyed > 0) profile.armada.leftReward.Merge(reward);
    }
}
