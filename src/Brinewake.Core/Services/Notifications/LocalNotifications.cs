namespace Brinewake.Core.Services.Notifications;

/// <summary>Keeps what would be told, and disturbs nobody.</summary>
public sealed class LocalNotifications : INotifications
{
    readonly List<Notification> scheduled = [];

    public IReadOnlyList<Notification> Scheduled => scheduled;

    public void RegisterChannel(NotificationChannel channel) { }
    public void Send(Notification notification, string channelId) => scheduled.Add(notification);
    public void CancelAll() => scheduled.Clear();
}
