namespace Brinewake.Core.Services.Notifications;

/// <param name="Importance">3 is the default.</param>
public sealed record NotificationChannel(string Id, string Name, string Description, int Importance);
