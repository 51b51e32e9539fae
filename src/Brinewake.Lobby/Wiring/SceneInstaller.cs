namespace Brinewake.Lobby.Wiring;

/// <summary>Stands on the root of every scene and offers its services to all inside, also to what is opened there later.</summary>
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
            if (GameCode.Floors.Contains(face.Assembly) && face != typeof(ISceneService)) services.Add(face, service);
    }

    /// <summary>Pop-ups that outlive scenes open in the dialogs of the scene of the moment.</summary>
    void TakeOver(DialogController? dialogs)
    {
        sources = [.. World.Services.All<IDialogSource>()];
        foreach (var source in sources) source.dialogController = dialogs;
    }

    protected override void OnDestroyed()
    {
        foreach (var source in sources) source.dialogController = null;
        // News that were open have gone with the scene and will not tell that they are over.
        (World.Services.Find(typeof(InformationController)) as InformationController)?.Unblock();
    }
}
