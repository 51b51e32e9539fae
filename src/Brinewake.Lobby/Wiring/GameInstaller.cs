namespace Brinewake.Lobby.Wiring;

/// <summary>The services of the whole application. They outlive every scene.</summary>
public static class GameInstaller
{
    /// <summary>Starts the application with its first scene. Preferences and the device are set before.</summary>
    public static void Open(World world)
    {
        GameStart.Prepare(world);
        Install(world);
        world.Scenes.Load(GameStart.Scenes + "ConnectionScene");
    }

    static void Install(World world)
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
            .AddNow<LeftArmadaInformationProvider>().AddNow<AFKIncomeController>();
        services.Start();
        // It hears the back key and a change of the window's shape, whether or not anybody asks for the mouse.
        _ = InputManager.Instance;
    }

    /// <summary>What others could do for the game. Each has a quiet one in its place, so that nothing leaves the machine.</summary>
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
