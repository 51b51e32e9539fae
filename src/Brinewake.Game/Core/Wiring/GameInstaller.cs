namespace Brinewake.Core.Wiring;

/// <summary>The services of the whole application. They outlive every scene.</summary>
static class GameInstaller
{
    public static void Install(World world)
    {
        var services = world.Services;
        services.Add<IRoutineRunner>(new SceneObject(world, nameof(RoutineRunner), world.Root).Add<RoutineRunner>());
        services.Add<AdsService>().Add<Consent>().Add<CloudServicesManager>().Add<IAuthorizationProvider, NoAuthorizationProvider>();
        services.AddNow<Settings>().AddNow<ProductRewardPresenter>();
        services.Start();
        // It hears the back key and a change of the window's shape, whether or not anybody asks for the mouse.
        _ = InputManager.Instance;
    }
}
