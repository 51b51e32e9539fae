/*
 * Holds text ids, values and a delay until a reminder is scheduled. ToNotification fills the texts
 * and counts the delay from the moment of its call.
 */
namespace Brinewake.Core.Services.Notifications;

/// <summary>A notification to show after the player has been away for a certain time.</summary>
public readonly record struct PushNotificationTemplate(string TitleId, string MessageId, TimeSpan TimeBeforeFire, int GoldReward = 0,
    string PercentValue = "")
{
    const string SmallIconName = "icon_small", LargeIconName = "icon_large";

    public string GetTitle() => Fill(TitleId);
    public string GetMessage() => Fill(MessageId);
    /// <summary>
    /// Texts can use {0} for the player's name, {1} for the gold and {2} for the percentage.
    /// </summary>
    string Fill(string textId) => string.Format(Localization.Instance.Get(textId), UserProfile.Instance.name, GoldReward, PercentValue);

    public Notification ToNotification() =>
        new(GetTitle(), GetMessage(), SmallIconName, LargeIconName,
            DateTime.SpecifyKind(Utils.GetCurrentDate() + TimeBeforeFire, DateTimeKind.Utc).ToLocalTime());
}
