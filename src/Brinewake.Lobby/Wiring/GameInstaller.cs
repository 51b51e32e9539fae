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
        services.Add<AdsService>().Add<IStore, LocalStore>().Add<Consent>().Add<CloudServicesManager>().Add<IAuthorizationProvider, NoAuthorizationProvider>();
        services.AddNow<Settings>().AddNow<ProductRewardPresenter>().AddNow<InformationController>();
        services.AddNow<BattlePassSeasonInformationProvider>().AddNow<PatchNotesInformationProvider>();
        services.AddNow<SalesController>().Add<IReviews, NoReviews>().Add<IOfferwall, LocalOfferwall>().Add<IRewardsStore, LocalRewardsStore>().Add<TapjoyService>().Add<ScutiShopHandler>();
        services.AddNow<TapjoyInformationProvider>().AddNow<SocialServiceInformationProvider>();
        services.AddNow<AuthorizationReminderInformationProvider>().AddNow<PreviousBattlePassRewardInformationProvider>().AddNow<AFKIncomeController>();
        services.Start();
        services.Get<TapjoyService>().Initialize();
        // It hears the back key and a change of the window's shape, whether or not anybody asks for the mouse.
        _ = InputManager.Instance;
    }
}
