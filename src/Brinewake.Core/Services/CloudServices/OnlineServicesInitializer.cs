namespace Brinewake.Core.Services.CloudServices;

/// <summary>Starts the online services with the game, and notifies code that needs them.</summary>
public sealed class OnlineServicesInitializer
{
    const string environment = "production";

    event Action? OnInitialized;

    public bool IsInitialized { get; private set; }

    public OnlineServicesInitializer(IOnlineServices services) => Start(services);

    async void Start(IOnlineServices services)
    {
        try { await services.Initialize(environment); }
        catch (Exception fault)
        {
            World.Current.Log.Warn("The online services do not start: " + fault.Message);
            return;
        }
        IsInitialized = true;
        OnInitialized?.Invoke();
        OnInitialized = null;
    }

    /// <summary>Runs the action at once if the services are already available.</summary>
    public void Subscribe(Action action)
    {
        if (IsInitialized) action();
        else OnInitialized += action;
    }
}
