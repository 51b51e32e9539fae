/*
 * Collects notifications in the order of sending until CancelAll empties the list; the channel and
 * its id are not kept.
 */
namespace Brinewake.Core.Services.Notifications;

/// <summary>Keeps the scheduled notifications but never shows any.</summary>
public sealed class LocalNotifications : INotifications
{
    readonly List<Notification> scheduled = [];

    public IReadOnlyList<Notification> Scheduled => scheduled;

    public void RegisterChannel(NotificationChannel channel) { }
    public void Send(Notification notification, string channelId) => scheduled.Add(notification);
    public void CancelAll() => scheduled.Clear();
}
