namespace Brinewake.Core.Services.Notifications;

/// <summary>Notifications that the device shows while the player is doing something else.</summary>
public interface INotifications
{
    void RegisterChannel(NotificationChannel channel);
    void Send(Notification notification, string channelId);
    /// <summary>Cancels scheduled notifications as well.</summary>
    void CancelAll();
}
