using System.Collections.Concurrent;
using Brinewake.GameServer.Storage;
using Brinewake.Program.Checks;

namespace Brinewake.Program.Rivals;

/// <summary>
/// Simulates whole armadas to find out how hard a fleet is to beat. Its power does not tell, since some captains defeat one ship after another.
/// </summary>
static class FleetTrial
{
    public readonly record struct End(int Sunk, int Lost, bool Won);

    /// <summary>
    /// A fleet is tried by players around the level where it should be an even match. This is estimated from its power, or more precisely from an
    /// earlier trial.
    /// </summary>
    const int LevelsApart = 2, FirstLevel = 8, LastLevel = 45;
    const float PowerPerRating = 1.88f;
    static readonly int[] steps = [-1, 0, 1];

    /// <summary>The rating of players who beat the fleet in half of all cases.</summary>
    public static IEnumerable<(string Captain, int Rating)> RatingsOf((string Captain, Build Fleet)[] fleets, Rival[] pool, int threads)
    {
        var players = Enumerable.Range(0, LastLevel + LevelsApart + 1).Select(level => level < FirstLevel - LevelsApart ? []
            : Enumerable.Range(0, Style.All.Length).Select(first => OwnFleet(pool, level, first)).ToArray()).ToArray();
        var (perLevel, offset) = (GameParameters.generatorSkirmishEnemiesRatingPerLevel, GameParameters.generatorSkirmishEnemiesLevelOffset);
        var ahead = MMGameModeSettingsList.Get(MMGamemode.Armada).ratingOffset / 2f;
        // Large ships take longest, so the jobs are distributed one at a time.
        var jobs = Partitioner.Create(fleets, loadBalance: true).AsParallel().WithDegreeOfParallelism(threads);
        return jobs.WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(one =>
        {
            var (expected, apart) = one.Fleet.Rating > 0 ? (one.Fleet.Rating, 1) : (one.Fleet.Power / PowerPerRating, LevelsApart);
            var level = Math.Clamp((int)MathF.Round(offset + (expected - ahead) / perLevel), FirstLevel, LastLevel);
            var won = steps.Sum(step => Share(players[level + step * apart], one.Fleet.Packed, level * players[level].Length));
            return (one.Captain, Math.Max(1, (int)((level + (steps.Length / 2f - won) * apart - offset) * perLevel + ahead)));
        });
    }

    static float Share(Rival[][] players, string fleet, int seed) =>
        players.Select((own, number) => Fight(own, fleet, seed + number)).Count(end => end.Won) / (float)players.Length;

    /// <summary>The newest ships of a player at this level, as many as he may lead, each with a different fighting style.</summary>
    public static Rival[] OwnFleet(Rival[] pool, int level, int first) =>
    [
        .. ShipTemplateList.Iterator.Where(ship => !ship.isUnavailableForUser && ship.levelRequired < level).TakeLast(GameParameters.armadaSlots
            .Count(open => open <= level))
            .Select((ship, place) => pool.Where(rival => rival.Ship == ship.id).OrderBy(rival =>
                (Array.FindIndex(Style.All, style => style.Name == rival.Style) + first + place) % Style.All.Length)
                .Select(rival => Plan.Of(rival, Style.All.First(style => style.Name == rival.Style)).Build(level)).OfType<Rival>().First()),
    ];

    static End Fight(Rival[] own, string fleet, int seed) => Fight(own.Length, ship => own[ship].Profile($"own{ship}"), fleet, seed);

    public static End Fight(UsualPlayer player, string fleet, int seed) => Fight(player.Ships, player.Profile, fleet, seed);

    /// <summary>The winner of a battle enters the next one in the state in which he left the last.</summary>
    /// <param name="own">Creates the player with the given one of his ships.</param>
    static End Fight(int ships, Func<int, ProfileData> own, string fleet, int seed)
    {
        var (end, rivals, winner) = (new End(), 1, (SavedShipData?)null);
        while (end.Sunk < rivals && end.Lost < ships)
        {
            using var runner = new BattleRunner(() =>
            {
                var enemy = ServerDataConverter.CreateEnemyFromMatchMakingData("rival", "", "", fleet, 0, MMGamemode.Armada)!;
                enemy.SetActiveShip(end.Sunk);
                rivals = enemy.ships.Count;
                var player = own(end.Lost);
                BuildProfiles.Meet(player, enemy);
                (UserProfile.currentBattleType, UserProfile.isWinLastBattle, UserProfile.ArmadaManager) =
                    (BattleType.Armada, end.Won, new([player.activeShip]) { savedShipData = winner });
                UserProfile.ArmadaManager.SetMMEnemy(enemy);
                GlobalEventManager.Subscribe(GlobalEvents.BattleStarted,
                    () => BattleEventManager.Subscribe(BattleEvents.BattleEnded, won => winner = StateOf(won is true)));
            }, seed * 100 + end.Sunk + end.Lost);
            var isWon = runner.Run().winner == "player";
            end = isWon ? end with { Sunk = end.Sunk + 1, Won = true } : end with { Lost = end.Lost + 1, Won = false };
        }
        return end;
    }

    static SavedShipData StateOf(bool isPlayer)
    {
        BattleLogic.Instance.SaveArmada(isPlayer);
        return UserProfile.ArmadaManager!.savedShipData!;
    }
}
