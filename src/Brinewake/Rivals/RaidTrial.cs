/*
 * Plays the battles of one raid in turn until the raid ends, and reports ships sunk, ships lost
 * and whether it was cleared. Each battle has its own runner and profile, while one RaidData
 * carries the progress between them. Prepare sets up the global UserProfile state, and the end of
 * the battle calls OnEnded, which decides whether the loop goes on.
 */
namespace Brinewake.Program.Rivals;

/// <summary>Simulates whole raids, without hired ships or repairs.</summary>
static class RaidTrial
{
    public static FleetTrial.End Fight(UsualPlayer player, int level, int seed)
    {
        var (raid, end, isEnded) = (new RaidData { raidRecordId = "trial", raidLevel = level }, new FleetTrial.End(), false);
        while (!isEnded)
        {
            using var runner = new BattleRunner(() => Prepare(player.Profile(), raid, OnEnded), seed++);
            // Without a winner the trial stops early and returns the figures stored last.
            if (runner.Run().winner == "none") break;
        }
        return end;

        // The result must be saved before the raid moves on, and only then are IsEnded and the
        // counts read.
        void OnEnded(bool isWon)
        {
            UserProfile.isWinLastBattle = isWon;
            BattleLogic.Instance.SaveRaid(isWon);
            UserProfile.RaidManager!.PrepareForNextBattle();
            isEnded = UserProfile.RaidManager.IsEnded;
            end = new(raid.enemyDefeatedCount, raid.playerShips.Count(ship => ship.IsDestroyed()), raid.isCleared);
        }
    }

    static void Prepare(ProfileData player, RaidData raid, Action<bool> onEnded)
    {
        player.raidData = raid;
        (UserProfile.Instance, UserProfile.RaidManager) = (player, new(player, raid.raidRecordId));
        UserProfile.RaidManager.CollectShips();
        // Otherwise the raid would take this for the end of its last battle.
        UserProfile.currentBattleType = BattleType.Fake;
        UserProfile.RaidManager.PrepareForNextBattle();
        (UserProfile.currentBattleType, UserProfile.battleParameters) = (BattleType.Raid, UserProfile.RaidManager.NextBattleParameters);
        UserProfile.battleParameters.breakOnBattleEnd = false;
        // Anything but true, even null, counts as a defeat.
        GlobalEventManager.Subscribe(GlobalEvents.BattleStarted,
            () => BattleEventManager.Subscribe(BattleEvents.BattleEnded, isWon => onEnded(isWon is true)));
    }
}
