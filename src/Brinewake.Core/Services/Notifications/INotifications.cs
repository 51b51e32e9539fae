namespace Brinewake.Core.Services.Notifications;

/// <summary>Where the device tells the player something while he is elsewhere.</summary>
public interface INotifications
{
    void RegisterChannel(NotificationChannel channel);
    void Send(Notification notification, string channelId);
    /// <summary>Also those that wait for their time.</summary>
    void CancelAll();
}
