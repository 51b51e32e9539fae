using Brinewake.GameServer.Storage;

namespace Brinewake.Benchmarks.Careers;

/// <summary>Simulates a new player's first weeks: he shops, fights, collects rewards, and changes his fighting style if he keeps losing.</summary>
sealed class Career(int minutesADay, int seed)
{
    const int SecondsOfADay = 86400, GetsUpAt = 36000, SecondsBetweenBattles = 35, BattlesBetweenStages = 2;
    /// <summary>
    /// On long days only every n-th battle is simulated, and every one after a defeat. The others are given the result of a recent battle with the
    /// same ship and style.
    /// </summary>
    const int MinutesFought = 14, FewestFought = 4, Recent = 8;
    const int FirstBattlesShown = 20;
    const int Beginning = 2 * 3600;
    static readonly DateTimeOffset begin = new(2027, 1, 4, 0, 0, 0, TimeSpan.Zero);

    readonly Random luck = new(minutesADay + seed);
    readonly Dictionary<(string Ship, Taste Taste, int Written), List<Fight>> fought = [];
    readonly Habits habits = new(seed);
    int battles, played;
    Fight? lastFight;
    string opponent = "";

    public int Minutes => minutesADay;
    /// <summary>Whether he keeps his fighting style even if he loses.</summary>
    public bool IsFaithful { get; init; }
    /// <summary>Is told the next stage if the battle belongs to the campaign.</summary>
    public Action<Rules, CampaignTemplate?>? BeforeBattle { get; init; }
    /// <summary>Decides who wins a stage of the campaign, whatever the battle's own result.</summary>
    public Func<CampaignTemplate, bool>? StageResult { get; init; }
    /// <summary>
    /// For long careers. After the first battle with a ship, this is the chance to win the next ones, which are not simulated. The player also takes
    /// part in the other modes.
    /// </summary>
    public double? Chance { get; init; }
    public Action<Rules, Modes>? AfterDay { get; init; }
    public List<Day> Days { get; } = [];
    public List<FirstBattle> FirstBattles { get; } = [];
    /// <summary>For each battle of the first two hours, what it brought that the player could use in the next one.</summary>
    public List<string[]> Gains { get; } = [];
    /// <summary>Whether each battle was won, in order.</summary>
    public List<bool> Results { get; } = [];
    public List<bool> LeagueResults { get; } = [];
    /// <summary>Days on which the player cannot spend his coins: he has more than he earned in two days and is not saving for a ship.</summary>
    public int RichDays =>
        Days.Zip(Days.Skip(1)).Count(two => !two.Second.IsSavingForShip && two.Second.SoftLeft > two.First.SoftEarned + two.Second.SoftEarned);

    public void Play(int days)
    {
        using var world = new World(minutesADay + seed) { Templates = { Content = GameContent.Shared } };
        var folder = Directory.CreateTempSubdirectory("career").FullName;
        Device.Current.SavedFolder = folder;
        GameStart.Prepare(world);
        GameDataLoader.Instance.CheckDataIsLoaded();
        var rules = new Rules(begin.ToUnixTimeSeconds() + GetsUpAt);
        var (shopping, voyage, news, modes) = (new Shopping(rules), new Voyage(rules), new News(rules), new Modes(rules, luck));
        using (var opponents = new Opponents(Path.Combine(folder, "server")))
            for (var day = 0; day < days; day++)
            {
                rules.Now = begin.ToUnixTimeSeconds() + day * SecondsOfADay + GetsUpAt;
                Days.Add(Play(rules, shopping, voyage, news, opponents, modes));
                AfterDay?.Invoke(rules, modes);
            }
        Directory.Delete(folder, recursive: true);
    }

    Day Play(Rules rules, Shopping shopping, Voyage voyage, News news, Opponents opponents, Modes modes)
    {
        var (me, end, first) = (rules.Me, rules.Now + minutesADay * 60, Results.Count);
        var (soft, hard, spentSoft, spentHard, upgrades) = (me.softCash, me.hardCash, rules.SpentSoft, rules.SpentHard, shopping.Upgrades);
        var (sunk, fittings) = (0, 0);
        var opened = new List<string>();
        rules.Ask<BaseResponse>(new CollectAFKRewardRequest());
        voyage.BeginDay();
        if (Chance != null && lastFight != null) modes.PlayToday(lastFight.Statistics, minutesADay);
        while (rules.Now < end)
        {
            var (begin, coins, choices) = (rules.Now, rules.Me.softCash, shopping.Choices);
            shopping.Go(habits.Taste);
            var taken = news.ReadUsable();
            if (played < Beginning && Gains.Count > 0) Gains[^1] = [.. Gains[^1], .. taken];
            opened.AddRange(news.Read());
            if (!IsReady(rules) && rules.Now >= end) break;
            UserProfile.Instance = rules.Client;
            var goesToTheMap = Results.Count % (BattlesBetweenStages + 1) == BattlesBetweenStages && Results[^1] && voyage.IsTempting;
            BeforeBattle?.Invoke(rules, goesToTheMap ? rules.Stage : null);
            var fight = goesToTheMap ? FightOnTheMap(rules, voyage) : Fight(rules, opponents);
            Results.Add(fight.IsWon);
            if (fight.Outcome.end == Utils.WriteEnum(EndGameType.ShipDestroyed)) sunk++;
            rules.Now += fight.Outcome.seconds + SecondsBetweenBattles;
            Rewards.Collect(rules);
            fittings += Fittings.Improve(rules);
            var (won, open) = (news.ReadUsable(), news.Read());
            opened.AddRange(open);
            if (FirstBattles.Count < FirstBattlesShown)
                FirstBattles.Add(new(Results.Count, played / 60, rules.Me.level, coins, choices, taken, opponent, fight, [.. won.Union(open)]));
            if (played < Beginning) Gains.Add(won);
            played += (int)(rules.Now - begin);
        }
        rules.Ask<BaseResponse>(new StartAFKRequest());
        me = rules.Me;
        (spentSoft, spentHard) = (rules.SpentSoft - spentSoft, rules.SpentHard - spentHard);
        return new(Days.Count + 1, Results.Count - first, Results.Skip(first).Count(won => won), sunk, me.level, me.skirmishRating,
            me.softCash - soft + spentSoft, spentSoft, me.softCash, me.hardCash - hard + spentHard, spentHard, me.hardCash,
            shopping.Upgrades - upgrades + fittings, rules.Ship.type, shopping.IsSavingForShip, [.. opened]);
    }

    /// <summary>After a defeat he pays gems for the ship's repair, or waits for it.</summary>
    static bool IsReady(Rules rules)
    {
        var ship = rules.Me.GetShip(rules.Me.activeShip)!;
        if (ship.repairTime <= rules.Now) return true;
        if (rules.Me.hardCash >= 60 + rules.Ship.repairCostHard) rules.Buy(new InstantShipRepairRequest(ship.id!, false));
        else rules.Now = ship.repairTime + 1;
        return false;
    }

    Fight FightOnTheMap(Rules rules, Voyage voyage)
    {
        var (player, enemy) = (ServerDataConverter.Serialize(rules.Me), ServerDataConverter.Serialize(voyage.Begin()));
        opponent = "campaign";
        var fight = Chance == null || lastFight == null ? Careers.Fight.Between(() => (Read(player), Read(enemy)), Seed()) : lastFight;
        if (StageResult?.Invoke(rules.Stage!) is { } isWon)
            fight = fight with { Outcome = fight.Outcome with { winner = isWon ? "player" : "enemy" } };
        voyage.End(fight);
        return fight;
    }

    Fight Fight(Rules rules, Opponents opponents)
    {
        var me = rules.Me;
        var isPredefined = !me.WinAllPredefinedSkirmishEnemies();
        if (!isPredefined) rules.Ask<BaseResponse>(new GetSkirmishChestInfoRequest(false, false));
        rules.Ask<BaseResponse>(new SkirmishPrepareBattleRequest(0, false, false));
        var enemy = rules.Ask<BaseStartBattleResponse>(new SkirmishStartBattleRequest(isPredefined)).enemy!;
        opponent = enemy.name!;
        int? toReach = null;
        var rival = isPredefined ? null : opponents.Find(rules.League, out toReach);
        if (rival != null) opponent = rival.Name;
        var fight = Fight(ServerDataConverter.Serialize(me), ServerDataConverter.Serialize(enemy), rival, toReach,
            (rules.Ship.id, habits.Taste, me.skirmishPredefinedEnemiesCompleted));
        var ended = rules.Ask<SkirmishBattleEndedResponse>(new SkirmishBattleEndedRequest(fight.IsWon, fight.Statistics,
            rival?.Packed.Split('|')[0] ?? enemy.GetShip(enemy.activeShip)!.templateId!));
        if (ended.leagueChanged) rules.Ask<BaseResponse>(new SkirmishLeagueRewardRequest(rules.League));
        if (!isPredefined) LeagueResults.Add(fight.IsWon);
        UserProfile.CountSkirmish(fight.IsWon);
        if (!IsFaithful) habits.Remember(fight.IsWon);
        return fight;
    }

    Fight Fight(string player, string enemy, Build? rival, int? catchUp, (string, Taste, int) now)
    {
        if (!fought.TryGetValue(now, out var recent)) fought[now] = recent = [];
        if (Chance is { } chance && recent.Count > 0)
            return recent[0] with { Outcome = recent[0].Outcome with { winner = luck.NextDouble() < chance ? "player" : "enemy" } };
        var (seed, hasLost) = (Seed(), UserProfile.skirmishLostStreak > 0);
        if (!hasLost && FirstBattles.Count == FirstBattlesShown && recent.Count >= FewestFought && battles % Math.Max(1, minutesADay / MinutesFought) != 0)
            return recent[luck.Next(recent.Count)];
        var fight = Careers.Fight.Between(() => (Read(player), rival == null ? Read(enemy) : Opponents.Profile(rival, catchUp)), seed);
        // After two defeats the next opponents are weaker, so their results are not representative.
        if (UserProfile.skirmishLostStreak > 1 && Chance == null) return fight;
        lastFight = fight;
        recent.Add(fight);
        if (recent.Count > Recent) recent.RemoveAt(0);
        return fight;
    }

    int Seed() => (minutesADay + seed) * 10000 + ++battles;
    static ProfileData Read(string text) => ServerDataConverter.ConvertUserProfile(ServerDataConverter.Deserialize<ServerProfileData>(text))!;
}
