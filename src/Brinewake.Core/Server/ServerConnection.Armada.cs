namespace Brinewake.Core.Server;

/// <summary>Finds opponents for the armada map. Each is searched for in another band of ratings, so that they differ in strength.</summary>
public sealed partial class ServerConnection
{
    /// <param name="Rating">What the player's fleet is worth.</param>
    /// <param name="Middle">Centre of all bands, the lowest of which begins at that rating.</param>
    readonly record struct RatingBands(int Rating, int Middle, int BandWidth)
    {
        public int Half => BandWidth / 2;
        public int ShiftOf(int band) => Round((band - (GameParameters.ArmadaTotalFights - 1) * 0.5f) * BandWidth);

        public static RatingBands OfPlayer()
        {
            var (own, top, bottom) = CalcRatingForMM(MMGamemode.Armada);
            // How close the player is to the next league says nothing about his fleet, so only the size of the range counts.
            var (rating, range) = (ArmadaUtils.RatingOfFleet(own, UserProfile.Instance.level), top + bottom);
            return new(rating, rating + range / 2, (int)MathF.Ceiling(range / (float)GameParameters.ArmadaTotalFights));
        }

        /// <summary>The band in which an opponent with this rating was found.</summary>
        public int Of(int rating)
        {
            var last = GameParameters.ArmadaTotalFights - 1;
            return Math.Clamp(Round((rating - Middle) / (float)BandWidth + last * 0.5f), 0, last);
        }

        /// <summary>The first band without an opponent on the map, else the last one.</summary>
        public int FindFree()
        {
            var (bands, last) = (this, GameParameters.ArmadaTotalFights - 1);
            return Enumerable.Range(0, last).FirstOrDefault(band => !bands.IsTaken(band), last);
        }

        bool IsTaken(int band)
        {
            var (centre, half) = (Rating + ShiftOf(band), Half);
            return UserProfile.Instance.armada.armadaClientEnemyBuilds
                .Exists(build => build.profile is { } enemy && Math.Abs(enemy.armada.rating - centre) <= half);
        }
    }

    public static void GetArmadaEnemyFromServer(int hardPrice, long endTime, int power, bool uniqueEnemy, bool updateTimer,
        Action<ArmadaClientEnemyBuild>? callback) =>
        GetArmadaEnemyFromServer(hardPrice, endTime, power, uniqueEnemy, updateTimer, RatingBands.OfPlayer().FindFree(), callback);

    /// <param name="targetIndex">The band of ratings.</param>
    public static void GetArmadaEnemyFromServer(int hardPrice, long endTime, int power, bool uniqueEnemy, bool updateTimer, int targetIndex,
        Action<ArmadaClientEnemyBuild>? callback)
    {
        Ask(SearchForArmada(targetIndex, power, uniqueEnemy), (QuickMMFindResponse found) =>
        {
            // A restarted server has forgotten which opponents it already sent.
            if (IsWaiting(found.enemyInternalId)) GetArmadaEnemyFromServer(hardPrice, endTime, power, true, updateTimer, targetIndex, callback);
            else if (ReadFoundEnemy(found, MMGamemode.Armada) is { } enemy)
            {
                if (EqualFleet.IsMetBy(UserProfile.Instance))
                    enemy = EqualFleet.Under(enemy, UserProfile.Instance, UserProfile.ArmadaHandicap(targetIndex)) ?? enemy;
                SaveArmadaEnemy(hardPrice, ArmadaUtils.CovertLocalProfileToServerMMData(enemy, found.enemyInternalId!), endTime,
                    updateTimer, callback);
            }
            else GenerateArmadaEnemy(hardPrice, false, endTime, updateTimer, callback, -1);
        });
    }

    public static int ArmadaBandOf(int enemyRating) => RatingBands.OfPlayer().Of(enemyRating);

    public static QuickMMFindRequest SearchForArmada(int band, int power, bool isUnique)
    {
        var bands = RatingBands.OfPlayer();
        return new(bands.Middle + bands.ShiftOf(band), bands.Half, bands.Half, power, isUnique, MMGamemode.Armada);
    }

    static bool IsWaiting(string? enemyId) =>
        !string.IsNullOrEmpty(enemyId)
        && UserProfile.Instance.armada.armadaClientEnemyBuilds.Exists(build => build.profile?.internalSkirmishId == enemyId);

    public static void GenerateArmadaEnemy(int hardPrice, bool predefined, long endTime, bool updateTimer, Action<ArmadaClientEnemyBuild>? callback,
        int predefinedIndex) =>
        Ask(new ArmadaGenerateEnemyRequest(hardPrice, predefined, predefinedIndex, endTime, updateTimer),
            (ArmadaSaveEnemyResponse answer) => OnArmadaEnemySaved(answer, callback));

    public static void SaveArmadaEnemy(int hardPrice, ServerMMEnemyData enemyData, long endTime, bool updateTimer,
        Action<ArmadaClientEnemyBuild>? callback) =>
        Ask(new ArmadaSaveEnemyRequest(hardPrice, enemyData, endTime, updateTimer),
            (ArmadaSaveEnemyResponse answer) => OnArmadaEnemySaved(answer, callback));

    static void OnArmadaEnemySaved(ArmadaSaveEnemyResponse answer, Action<ArmadaClientEnemyBuild>? callback)
    {
        UserProfile.Instance.armada.findEnemyStartTime = answer.findEnemyStartTime;
        callback?.Invoke(answer.enemyBuild!.ToClienData());
    }

    public static void LeaveArmada() => Tell(new ArmadaLeaveRequest());
    public static void GetLeftArmadaReward(Action<Reward> callback) => Claim(new ArmadaGetLeftRewardRequest(), Reward.Source.Armada, callback);

    public static void RemoveArmadaEnemies(IEnumerable<string> enemiesId) => Tell(new ArmadaRemoveEnemiesRequest(enemiesId));
}
