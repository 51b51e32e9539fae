namespace Brinewake.Lobby.Wiring;

/// <summary>On the root of every scene. Provides the scene's services to everything inside, including things opened later.</summary>
public sealed class SceneInstaller : Component, IInstaller
{
    IDialogSource[] sources = [];

    public void Install(Services services)
    {
        foreach (var service in Object.FindAll<ISceneService>()) Offer(services, service);
        if (Object.Find<LoadingCurtain>() is { } curtain) ServerConnection.Instance.SetLoadingCurtain(curtain);
        TakeOver(Object.Find<DialogController>());
    }

    static void Offer(Services services, ISceneService service)
    {
        services.Add(service.GetType(), service);
        foreach (var face in service.GetType().GetInterfaces())
            if (GameCode.Assemblies.Contains(face.Assembly) && face != typeof(ISceneService)) services.Add(face, service);
    }

    /// <summary>Services that outlive scenes open their dialogs in the current scene.</summary>
    void TakeOver(DialogController? dialogs)
    {
        sources = [.. World.Services.All<IDialogSource>()];
        foreach (var source in sources) source.dialogController = dialogs;
    }

    protected override void OnDestroyed()
    {
        foreach (var source in sources) source.dialogController = null;
        // An announcement that was open has been destroyed with the scene and will not report its end.
        (World.Services.Find(typeof(InformationController)) as InformationController)?.Unblock();
    }
}
