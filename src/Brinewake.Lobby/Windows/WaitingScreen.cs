namespace Brinewake.Lobby.Windows;

/// <summary>
/// Blocks the player's input during a request or without a connection. A single <see cref="Disable"/> ends it, however often it was enabled.
/// </summary>
public sealed class WaitingScreen : Component, ISceneService
{
    const string CONNECTION_LOST = "waiting_for_connection", DISK_FULL = "waiting_for_room";
    /// <summary>Most answers arrive sooner, and the whole screen would flicker.</summary>
    const float Delay = 0.5f;
    const float FadeSeconds = 0.2f;

    Tween? appearing;

    public required SceneObject defaultScreen;
    /// <summary>All that is visible of it.</summary>
    public required Group look;
    /// <summary>Blocks clicks without showing anything.</summary>
    public required SceneObject sneakyScreen;
    public required LocalizationKey message;
    /// <summary>Keeps the message readable on any background.</summary>
    public required SceneObject messagePlate;

    public bool IsActive => defaultScreen.InUse || sneakyScreen.InUse;

    protected override void OnCreated()
    {
        this.Listen(GlobalEvents.ConnectionLost, OnConnectionLost);
        this.Listen(GlobalEvents.ConnectionEsteblished, Disable);
    }

    /// <summary>The local server also counts as disconnected when the disk is full, which only the player can change.</summary>
    void OnConnectionLost() => Enable(ServerConnection.Instance.simulator.HasNoRoom ? DISK_FULL : CONNECTION_LOST);

    public void Enable(string messageKey = "")
    {
        if (!defaultScreen.Active)
        {
            appearing?.Stop();
            look.Alpha = 0;
            appearing = Tween(0, 1, FadeSeconds, alpha => look.Alpha = alpha).InRealTime().Delay(Delay);
        }
        defaultScreen.Active = true;
        messagePlate.Active = messageKey.Length > 0;
        message.SetTextId(messageKey);
    }

    public void EnableSneaky() => sneakyScreen.Active = true;
    public void Disable() => defaultScreen.Active = sneakyScreen.Active = false;
}
