/*
 * Takes the focus from the window, as when a player leaves, and checks which notifications are
 * planned. PushNotificationService collects them from the profile and the tables and schedules
 * them on the device; when the focus returns, they are withdrawn.
 */
namespace Brinewake.Game.Tests.PlatformServices;

public class NotificationTests : ProfileTest
{
    protected override (string File, string Rows)[] Tables =>
    [
        ("ShopContentList", """
            {"id": "chest", "reward_tag": "r", "name": "n", "image": "i", "description": "d", "category": "everyday", "sale_label": "", "price_type": "time", "price": "30"},
            {"id": "gift", "reward_tag": "r", "name": "n", "image": "i", "description": "d", "category": "everyday", "sale_label": "", "price_type": "soft", "price": "0"}
            """),
        ("OffersExtraList", """{"id": "deal", "offer_type": "resources", "push_time_left": "60,120"}"""),
    ];

    [Test]
    public void Whoever_leaves_is_told_later_what_he_misses()
    {
        var device = new LocalNotifications();
        using var service = new PushNotificationService(device);
        World.Display.HasFocus = false;
        Assert.That(device.Scheduled, Is.Empty, "nobody plays yet");
        World.Display.HasFocus = true;
        var now = Utils.GetCurrentTime();
        // The offer ends in 95 minutes and 5 seconds. Its reminder 60 minutes before the end is
        // due in 35, while the one at 120 is already past. The chest takes 30 minutes and was
        // collected one minute ago, which leaves 29. "gone" is in no table and yields nothing.
        UserProfile.Instance = new ProfileData
        {
            name = "Mara",
            level = 1,
            freeProductsLastGet = new() { ["chest"] = now - 60, ["gone"] = now },
            offersTimers = new() { ["deal"] = new(now + 95 * 60 + 5, false) },
        };
        World.Display.HasFocus = false;
        var planned = PushNotificationService.CollectNotifications()
            .Select(push => $"{push.TitleId["push_name_".Length..]} {Math.Round(push.TimeBeforeFire.TotalMinutes)}").ToList();
        Assert.That(planned.Where(push => !push.StartsWith("free_offer")),
            Is.SupersetOf(new[] { "limited_offer 35", "free_lootbox 29", "return_to_game1 2880", "return_to_game2 5760" }));
        Assert.That((planned.Count(push => push.StartsWith("limited")), planned.Count(push => push.StartsWith("free_offer")), device.Scheduled.Count),
            Is.EqualTo((1, 1, planned.Count)));
        // A text that still contains "push_" would be a key without a translation.
        Assert.That(device.Scheduled.Select(told => told.Text), Has.Some.Contains("Mara").And.None.Contains("push_"));
        World.Display.HasFocus = true;
        Assert.That(device.Scheduled, Is.Empty);
    }
}
