namespace Brinewake.Lobby.Windows;

/// <summary>
/// Keeps the player from acting while a request runs or the server is away. One <see cref="Disable"/> ends it, however often it was asked for.
/// </summary>
public sealed class WaitingScreen : Component, ISceneService
{
    const string CONNECTION_LOST = "waiting_for_connection", DISK_FULL = "waiting_for_room";

    public required SceneObject defaultScreen;
    /// <summary>Stops the pointer without showing anything.</summary>
    public required SceneObject sneakyScreen;
    public required LocalizationKey message;
    /// <summary>Whatever the message comes upon, it can be read.</summary>
    public required SceneObject messagePlate;

    public bool IsActive => defaultScreen.InUse || sneakyScreen.InUse;

    protected override void OnCreated()
    {
        this.Listen(GlobalEvents.ConnectionLost, OnConnectionLost);
        this.Listen(GlobalEvents.ConnectionEsteblished, Disable);
    }

    /// <summary>The player's own server is away, too, when it cannot write: only he can help it.</summary>
    void OnConnectionLost() => Enable(ServerConnection.Instance.simulator.HasNoRoom ? DISK_FULL : CONNECTION_LOST);

    public void Enable(string messageKey = "")
    {
        defaultScreen.Active = true;
        messagePlate.Active = messageKey.Length > 0;
        message.SetTextId(messageKey);
    }

    public void EnableSneaky() => sneakyScreen.Active = true;
    public void Disable() => defaultScreen.Active = sneakyScreen.Active = false;
}
