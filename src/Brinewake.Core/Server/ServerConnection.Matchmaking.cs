namespace Brinewake.Core.Server;

/// <summary>Opponents for skirmishes: written ones first, then other players' ships, else one that the rules service makes.</summary>
public sealed partial class ServerConnection
{
    /// <summary>Or a fifth of the rating: far up, opponents differ little.</summary>
    const int LowerByDefeat = 400;
    const float WeakerByDefeat = 0.85f;

    /// <summary>Whom the rules service has prepared last. He fights when nobody else is found.</summary>
    ProfileData? skirmishEnemy;

    static int Round(float value) => (int)MathF.Round(value);

    /// <param name="resetPrice">Gems paid for another opponent.</param>
    /// <param name="useAds">An advert was watched for another opponent.</param>
    /// <param name="callback">The opponent, and whether he is one of the written ones.</param>
    public static void PrepareSkirmishBattle(int resetPrice, bool useAds, Action<ProfileData, bool>? callback)
    {
        if (!UserProfile.IsPredefinedEnemiesCompleted())
        {
            Tell(new SkirmishPrepareBattleRequest(resetPrice, useAds, false));
            callback?.Invoke(ServerDataConverter.ConvertUserProfile(ServerSimulator.CreatePredefinedSkirmishEnemy()), true);
            return;
        }
        var hasLeft = World.Current.Preferences.Number(SkirmishFocusLost) == 1;
        World.Current.Preferences.Set(SkirmishFocusLost, 0);
        Ask(new SkirmishPrepareBattleRequest(resetPrice, useAds, hasLeft), (SkirmishPrepareBattleResponse answer) =>
        {
            // An advert too many changes nothing: the opponent stays.
            if (answer.enemy != null)
            {
                Instance.skirmishEnemy = ServerDataConverter.ConvertUserProfile(answer.enemy);
                UserProfile.Instance.skirmishStreakRewardCounter = answer.skirmishStreakRewardCounter;
            }
            if (GameParameters.skirmishMatchmaking && !answer.isPredefined) GetEnemyWithMatchMaking(useAds || resetPrice > 0, callback);
            else callback?.Invoke(Instance.skirmishEnemy!, answer.isPredefined);
        });
    }

    public static void GetEnemyWithMatchMaking(bool enemyDifferentFromPrevious, Action<ProfileData, bool>? callback) =>
        Find(() => SearchForSkirmish(enemyDifferentFromPrevious), enemy =>
        {
            if (enemy != null)
            {
                callback?.Invoke(enemy, false);
                return;
            }
            QuickMMFindRequest? search = null;
            Find(() => search = SearchBelow(enemyDifferentFromPrevious), enemy =>
            {
                if (enemy != null) UsualProgress.CatchUp(enemy, search!.baseRating);
                callback?.Invoke(enemy ?? Instance.skirmishEnemy!, false);
            });
        });

    /// <param name="callback">Nobody, when nobody suits.</param>
    public static void FindShortEventEnemy(int power, bool enemyDifferentFromPrevious, Action<ProfileData?>? callback) => Find(() =>
    {
        var (rating, top, bottom) = CalcRatingForMM(MMGamemode.Skirmish);
        return new(rating, top, bottom, power, enemyDifferentFromPrevious, MMGamemode.Skirmish);
    }, enemy => callback?.Invoke(enemy));

    /// <summary>Who wins again and again meets stronger ships. After two defeats in a row they become weaker, and with each further one.</summary>
    public static QuickMMFindRequest SearchForSkirmish(bool isUnique)
    {
        var (settings, profile) = (MMGameModeSettingsList.Get(MMGamemode.Skirmish), UserProfile.Instance);
        var strength = (settings.powerStreakMod * profile.skirmishWinCounter + 1) * MathF.Pow(WeakerByDefeat, UserProfile.TooManyDefeats);
        var power = Round(strength * profile.CalcBuildPowerForMM(MMGamemode.Skirmish))
            + World.Current.Random.Engine.Range(-settings.powerRandom, settings.powerRandom);
        var (rating, top, bottom) = CalcRatingForMM(MMGamemode.Skirmish);
        return new(Math.Max(0, rating - UserProfile.TooManyDefeats * Math.Max(LowerByDefeat, rating / 5)), top, bottom, power,
            isUnique, MMGamemode.Skirmish);
    }

    /// <summary>For whom nobody of his rating waits: somebody as strong who has not come so far.</summary>
    public static QuickMMFindRequest SearchBelow(bool isUnique)
    {
        var search = SearchForSkirmish(isUnique);
        search.offsetBottom = Math.Max(search.offsetBottom, search.baseRating * 2 / 3);
        return search;
    }

    static void Find(Func<QuickMMFindRequest> search, Action<ProfileData?> onFound)
    {
        if (OnlineServer.Address == null) onFound(null);
        else Ask(search(), (QuickMMFindResponse answer) => onFound(ReadFoundEnemy(answer, MMGamemode.Skirmish)));
    }

    /// <summary>None when nobody was found, or his ship is not sound.</summary>
    static ProfileData? ReadFoundEnemy(QuickMMFindResponse found, MMGamemode mode)
    {
        if (string.IsNullOrEmpty(found.enemyInternalId)) return null;
        var info = new ServerMMEnemyData { name = found.enemyName, info = found.enemyInfo }.ReadInfo();
        return ServerDataConverter.CreateEnemyFromMatchMakingData(found.enemyInternalId, info.name ?? "", info.avatar ?? "", found.enemyBuild ?? "",
            found.enemyRating, mode);
    }

    /// <summary>Above the player's rating as far as his league goes; what does not fit there lies below it.</summary>
    public static (int Rating, int OffsetTop, int OffsetBottom) CalcRatingForMM(MMGamemode gamemode)
    {
        var (settings, profile) = (MMGameModeSettingsList.Get(gamemode), UserProfile.Instance);
        var offset = Round((settings.ratingOffsetStreakMod * profile.skirmishWinCounter + 1) * settings.ratingOffset);
        var league = SkirmishLeagueTemplateList.TryGetValue(UserProfile.SkirmishLeagueData?.templateId, out var current)
            ? current : SkirmishLeagueTemplateList.First();
        // Who has outgrown the last league stays in it.
        if (league.toRating < 1 || profile.skirmishRating >= league.toRating && league == SkirmishLeagueTemplateList.Iterator[^1])
            return (profile.skirmishRating, offset, 0);
        var headroom = league.toRating - profile.skirmishRating;
        return (profile.skirmishRating, Math.Min(offset, headroom), Math.Max(0, offset - headroom));
    }

    // ---- the player's own ship, for others

    public static void SendBuildForMatchMaking(string name, string avatarId, string build, int rating, int power, MMGamemode gamemode)
    {
        if (UserProfile.Instance.GetCurrentShip()!.template.mmMinPower > power) return;
        Tell(new QuickMMAddRequest(gamemode)
        {
            name = name,
            info = ServerDataConverter.Serialize(new ServerPlayerInfo { name = name, avatar = avatarId }),
            build = build,
            rating = RatingOfBuild(MMGameModeSettingsList.Get(gamemode), rating, power),
            power = power,
        });
    }

    /// <summary>A ship much stronger than its owner's rating would be no fair opponent there.</summary>
    static int RatingOfBuild(MMGameModeSettings settings, int rating, int power)
    {
        var strength = power - settings.minPower;
        if (!settings.usePowerInsteadOfRatingForSave && settings.powerToRatingFilter * strength <= rating) return rating;
        return Math.Max(0, Round((World.Current.Random.Engine.Range(0, GameParameters.BuildBattleRatingRandom) + 1) * strength));
    }

    /// <param name="win">The stored ship has won.</param>
    public static void UpdateBuildFromMatchMaking(string internalId, bool win, MMGamemode gamemode) =>
        Tell(new QuickMMUpdateRequest(internalId, win, gamemode));
    public static void DeleteBuildFromMatchMaking(string internalId) => Tell(new QuickMMDeleteBuildRequest(internalId, MMGamemode.Skirmish));
}
