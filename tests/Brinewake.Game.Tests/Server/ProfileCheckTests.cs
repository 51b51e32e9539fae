/*
 * Compares the client's profile with the copy that came with an answer and reads the differences
 * as lines from ProfileChecker.errorBag.
 */
namespace Brinewake.Game.Tests.Server;

public class ProfileCheckTests : ProfileTest
{
    /// <summary>
    /// Makes new ShipData for each profile, so ships can match by content only and not by being the
    /// same object.
    /// </summary>
    static ProfileData Player(string name, int soft, params string[] ships) =>
        new() { name = name, softCash = soft, ships = [.. ships.Select(ship => new ShipData(ship))] };

    [Test]
    public void What_has_drifted_apart_is_listed()
    {
        UserProfile.Instance = Player("jim", 100, "sloop", "sloop");
        // "jim" and "Jim" differ only in case, which is not reported.
        ProfileChecker.Check(Player("Jim", 100, "sloop", "sloop"));
        Assert.That(ProfileChecker.errorBag, Is.Empty);
        // Ships are matched one for one: one sloop finds its partner, the second is in excess and
        // the brig is missing.
        ProfileChecker.Check(Player("Jim", 90, "sloop", "brig"));
        Assert.That(ProfileChecker.errorBag,
            Is.EqualTo(new[]
            {
                "Profile is desynced.",
                "Soft cash -- Client: 100 Server: 90",
                $"Ships -- Excess: {new ShipData("sloop")} Missing: {new ShipData("brig")}",
            }));
        ProfileChecker.Check(null);
        Assert.That(ProfileChecker.errorBag, Has.Count.EqualTo(3), "an answer without a copy tells nothing");
    }
}
