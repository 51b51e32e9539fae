namespace Brinewake.Lobby.Armada;

/// <summary>
/// Adds opponents to the armada map and removes them while the player is in the lobby: first the predefined fleets, then fleets near his rating.
/// </summary>
public sealed class ArmadaEnemyService : Component, ISceneService
{
    const int MAX_SHIPS_IN_FLEET = 5;

    /// <summary>Number of pending answers, including purchases. The map is updated once for all of them.</summary>
    int enemiesLoadLeft;
    Routine? nextEnemy, nearestExpiry;

    static ProfileData Player => UserProfile.Instance;
    static ArmadaData Armada => Player.armada;
    static long SpawnPeriod => Math.Max(1, Utils.GetTime(GameParameters.ArmadaFightCooldownTime));
    static int Power => PowerOf(Player);

    protected override void OnCreated() => this.Listen(GlobalEvents.PlayerFunctionsChanged, UpdateEnemies);
    protected override void OnStarted() => UpdateEnemies();

    public void UpdateEnemies()
    {
        if (enemiesLoadLeft > 0 || Player == null || !UserProfile.HasFunction(Functions.Armada)) return;
        RemoveExpired();
        if (MissingCount() is > 0 and var missing) Request(missing);
        else OnEverythingUpdate();
    }

    /// <summary>The power of a fleet, which matchmaking compares.</summary>
    public static int PowerOf(ProfileData player) =>
        player.shipyard.OfType<string>().Take(MAX_SHIPS_IN_FLEET).Sum(ship => player.CalcBuildPowerForMM(ship, MMGamemode.Armada));

    static void RemoveExpired()
    {
        var gone = Armada.armadaClientEnemyBuilds.FindAll(enemy => Utils.GetTimeLeft(enemy.endTime) == 0)
            .ConvertAll(enemy => enemy.profile?.internalSkirmishId ?? "");
        if (gone.Count == 0) return;
        gone.ForEach(Armada.RemoveEnemy);
        ServerConnection.RemoveArmadaEnemies(gone);
    }

    /// <summary>Opponents due since the search began, limited by the free places.</summary>
    static int MissingCount() =>
        (int)Math.Clamp((Utils.GetCurrentTime() - Armada.findEnemyStartTime) / SpawnPeriod, 0,
            Math.Max(0, GameParameters.ArmadaTotalFights - Armada.armadaClientEnemyBuilds.Count));

    void Request(int count)
    {
        enemiesLoadLeft += count;
        var (power, written) = (Power, WrittenFleets().Take(count).ToArray());
        for (var i = 0; i < count; i++)
            if (i < written.Length) ServerConnection.GenerateArmadaEnemy(0, true, long.MaxValue, true, OnEnemyGet, written[i]);
            else ServerConnection.GetArmadaEnemyFromServer(0, StayUntil(i), power, i != 0, true, i, OnEnemyGet);
    }

    /// <summary>
    /// Predefined fleets that the player has not beaten and that are not on the map yet. They are recognised by their ships, since the stored name
    /// depends on the language.
    /// </summary>
    static IEnumerable<int> WrittenFleets()
    {
        for (var index = Player.armadaNextPredefinedEnemyIndex; EquipmentTemplateList.Instance.IsContainsArmadaPredefinedEnemy(index); index++)
            if (EquipmentTemplateList.Instance.GetArmadaPredefinedEnemyData(index).ConvertAll(build => build.shipTemplateId) is var ships
                && !Armada.armadaClientEnemyBuilds.Exists(enemy => enemy.profile?.ships.Select(ship => ship.templateId).SequenceEqual(ships) == true))
                yield return index;
    }

    /// <summary>Opponents added together leave at different times.</summary>
    static long StayUntil(int place) =>
        Utils.GetCurrentTime() + Utils.GetTime(GameParameters.ArmadaEnemyTimer + place * GameParameters.ArmadaEnemyShowTimerLimit);

    void OnEnemyGet(ArmadaClientEnemyBuild enemy)
    {
        Armada.AddEnemy(enemy);
        if (--enemiesLoadLeft == 0 && this.Exists()) OnEverythingUpdate();
    }

    void OnEverythingUpdate()
    {
        StartTimers();
        LobbyEventManager.SendEvent(LobbyEvents.ArmadaEnemiesUpdated);
    }

    /// <summary>Adds another opponent at once, for gems.</summary>
    public void GenerateEnemyForHard(int price, Action? callback)
    {
        if (!UserProfile.TryCharge(RewardItemType.Hard, price, "Generate new armada enemy for hard"))
        {
            callback?.Invoke();
            return;
        }
        enemiesLoadLeft++;
        if (WrittenFleets().Take(1).ToArray() is [var next]) ServerConnection.GenerateArmadaEnemy(price, true, long.MaxValue, true, OnBought, next);
        else ServerConnection.GetArmadaEnemyFromServer(price, StayUntil(0), Power, true, true, OnBought);

        void OnBought(ArmadaClientEnemyBuild enemy)
        {
            OnEnemyGet(enemy);
            callback?.Invoke();
        }
    }

    // ---- timers

    public void StartTimers()
    {
        nextEnemy?.Stop();
        nearestExpiry?.Stop();
        (nextEnemy, nearestExpiry) = (null, null);
        if (Armada.findEnemyStartTime != 0 && Armada.findEnemyStartTime + SpawnPeriod is var next && Utils.GetTimeLeft(next) > 0)
            nextEnemy = Run(UpdateAt(next));
        if (Armada.armadaClientEnemyBuilds.Count > 0 && Armada.armadaClientEnemyBuilds.Min(enemy => enemy.endTime) is var first
            && first != long.MaxValue)
            nearestExpiry = Run(UpdateAt(first));
    }

    IEnumerator<Wait> UpdateAt(long time)
    {
        yield return Wait.ForMoment(time);
        UpdateEnemies();
    }
}
