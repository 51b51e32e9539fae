namespace Brinewake.Lobby.Wiring;

/// <summary>Registers the services of the whole application, which outlive every scene.</summary>
public static class GameInstaller
{
    /// <summary>Starts the application with its first scene. Preferences and the device must be set before.</summary>
    public static void Open(World world)
    {
        GameStart.Prepare(world);
        Install(world);
        world.Scenes.Load(GameStart.Scenes + "ConnectionScene");
    }

    /// <summary>
    /// Ends what the player leaves behind when he closes the game. The program then has to run frames until the server has answered. A crash skips this.
    /// </summary>
    public static void Close(World world)
    {
        GlobalEventManager.SendSafely(GlobalEvents.GameClosing);
        GlobalEventManager.SendSafely(GlobalEvents.WorkEnding);
        world.Display.HasFocus = false;
        // Without this, a battle that has just ended would go on to its results, which nobody sees any more.
        world.TimeScale = 0;
    }

    /// <summary>Starts the services without a scene, which is enough for pictures of single templates.</summary>
    public static void Install(World world)
    {
        var services = world.Services;
        services.Add<IRoutineRunner>(new SceneObject(world, nameof(RoutineRunner), world.Root).Add<RoutineRunner>());
        services.Add<AdsService>().Add<IStore, LocalStore>();
        InstallOutside(services);
        services.AddNow<Settings>().AddNow<ProductRewardPresenter>().AddNow<InformationController>();
        services.AddNow<BattlePassSeasonInformationProvider>().AddNow<PatchNotesInformationProvider>();
        services.AddNow<SalesController>().Add<IReviews, NoReviews>().Add<IOfferwall, LocalOfferwall>().Add<IRewardsStore, LocalRewardsStore>()
            .Add<TapjoyService>().Add<ScutiShopHandler>();
        services.AddNow<TapjoyInformationProvider>().AddNow<SocialServiceInformationProvider>();
        services.AddNow<AuthorizationReminderInformationProvider>().AddNow<PreviousBattlePassRewardInformationProvider>()
            .AddNow<LeftArmadaInformationProvider>().AddNow<LevelUpInformationProvider>().AddNow<LeagueRewardInformationProvider>()
            .AddNow<AFKIncomeController>();
        services.Start();
        // Created at once, because it handles the back key and changes of the window's shape.
        _ = InputManager.Instance;
    }

    /// <summary>Services that would need external providers. Local replacements make sure that no data leaves the computer.</summary>
    static void InstallOutside(Services services)
    {
        services.Add<IConsentForm, LocalConsentForm>().Add<UMPBridge>().Add<IWatchdog, NoWatchdog>().Add<AnrSupervisor>().Add<ServicesStarter>()
            .Add<ICountryLookup, LocalCountryLookup>();
        services.Add<IReportService, LocalReports>().Add<INotifications, LocalNotifications>().AddNow<PushNotificationService>();
        services.Add<IOnlineServices, LocalOnlineServices>().AddNow<OnlineServicesInitializer>().AddNow<CloudServicesManager>()
            .AddNow<RemoteSettingsLoader>();
        services.Add<IPublisherServices, NoPublisherServices>().AddNow<PublisherServicesController>().Add<IGamesPlatform, LocalGamesPlatform>();
        if (Outside.Current.IsThere) services.Add<IAuthorizationProvider, GooglePlayAuthorizationProvider>();
        else services.Add<IAuthorizationProvider, NoAuthorizationProvider>();
    }
}
