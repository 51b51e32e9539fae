using System.Collections.Concurrent;
using Brinewake.GameServer.Storage;
using Brinewake.Program.Hosting;

namespace Brinewake.Program.Rivals;

/// <summary>
/// Simulates whole armadas to find out how hard a fleet is to beat. Its power does not tell, since some captains defeat one ship after another.
/// </summary>
static class FleetTrial
{
    public readonly record struct End(int Sunk, int Lost, bool Won);

    /// <summary>
    /// A new fleet is tried by usual players around the level where its power promises an even match. One that already has a rating is tried only on
    /// the level that belongs to it, and moves a little, so that its rating becomes more precise with every trial.
    /// </summary>
    const int LevelsApart = 3, FirstLevel = 14, LastLevel = 34;
    const float PowerPerRating = 1.77f;
    /// <summary>Players with so much more rating than an even match win three of four armadas.</summary>
    const float LeadForThreeOfFour = 170;
    /// <summary>
    /// Where an even match lies in the range of ratings that is offered to a player. At a little more than half, he usually beats the first of three
    /// fleets, the second in half of all cases, and the third one time in three.
    /// </summary>
    const float PlaceOfEvenFleets = 0.6f;
    static readonly int[] steps = [-1, 0, 1], stepsOfKnown = [0];

    /// <summary>The ratings at which players meet the fleets as an even match.</summary>
    public static IEnumerable<(string Captain, int Rating)> RatingsOf((string Captain, Build Fleet)[] fleets, int threads)
    {
        var all = UsualPlayer.Read();
        var ratings = Enumerable.Range(0, LastLevel + LevelsApart + 1).Select(level => RatingAt(Math.Max(1, level), all)).ToArray();
        var (ahead, apart) = (MMGameModeSettingsList.Get(MMGamemode.Armada).ratingOffset * PlaceOfEvenFleets,
            LevelsApart * GameParameters.generatorSkirmishEnemiesRatingPerLevel);
        // Large ships take longest, so the jobs are distributed one at a time.
        var jobs = Partitioner.Create(fleets, loadBalance: true).AsParallel().WithDegreeOfParallelism(threads);
        return jobs.WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(one =>
        {
            var isKnown = one.Fleet.Rating > 0;
            var expected = (isKnown ? one.Fleet.Rating : one.Fleet.Power / PowerPerRating) - ahead;
            var level = Math.Clamp(Array.FindLastIndex(ratings, rating => rating <= expected), FirstLevel, LastLevel);
            if (!isKnown) expected = ratings[level];
            var surplus = (isKnown ? stepsOfKnown : steps).Select(step => level + step * LevelsApart)
                .Sum(tried => Share(UsualPlayer.At(tried, all), one.Fleet.Packed, level * 10) - ChanceToWin(ratings[tried] - expected));
            return (one.Captain, Math.Max(1, (int)(expected - surplus * apart + ahead)));
        });
    }

    static float ChanceToWin(float lead) => 1 / (1 + MathF.Exp(-lead / LeadForThreeOfFour * MathF.Log(3)));

    /// <summary>The average rating by which players of this level find fleets.</summary>
    static float RatingAt(int level, UsualPlayer[] all) =>
        (float)UsualPlayer.At(level, all).Average(player =>
            player.Level < level ? UsualProgress.Rating(level) : ArmadaUtils.RatingOfFleet(player.Rating, level));

    /// <summary>Only one player of each fighting style fights, since there are hundreds of fleets.</summary>
    static float Share(UsualPlayer[] players, string fleet, int seed) =>
        players.DistinctBy(player => player.Style).Select((player, number) => Fight(player, fleet, seed + number)).Average(end => end.Won ? 1f : 0);

    /// <summary>Armadas of a veteran against one of the three fleets that wait for him, which become stronger or weaker with his results.</summary>
    public static End[] FightInTurn(UsualPlayer own, int place, int count, int seed)
    {
        var (ends, handicap) = (new End[count], new LocalData().armadaHandicaps[place]);
        for (var number = 0; number < count; number++)
        {
            ends[number] = Fight(own, FleetLike(own, handicap, seed + number), seed + number);
            handicap = EqualFleet.HandicapAfter(handicap, place, ends[number].Won);
        }
        return ends;
    }

    static string FleetLike(UsualPlayer own, float handicap, int seed)
    {
        using var world = TableWorld.Open(seed);
        var fleet = EqualFleet.Under(new ProfileData(), own.Profile(), handicap)!;
        return MMBuildsPacker.Pack(fleet, fleet.shipyard.OfType<string>());
    }

    /// <summary>The winner of a battle enters the next one in the state in which he left the last.</summary>
    public static End Fight(UsualPlayer own, string fleet, int seed)
    {
        var (end, rivals, winner) = (new End(), 1, (SavedShipData?)null);
        while (end.Sunk < rivals && end.Lost < own.Ships)
        {
            using var runner = new BattleRunner(() =>
            {
                var enemy = ServerDataConverter.CreateEnemyFromMatchMakingData("rival", "", "", fleet, 0, MMGamemode.Armada)!;
                enemy.SetActiveShip(end.Sunk);
                rivals = enemy.ships.Count;
                var player = own.Profile(end.Lost);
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
