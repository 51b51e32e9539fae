/*
 * Follows the start of the game from the first contact with the server to the lobby, or to the
 * window that stops it. Most tests set the server's State or Parameters before Start, since the
 * game meets them while it logs in. They then wait for a scene or a text id, press the window's
 * button where there is one to press, and check what follows.
 */
namespace Brinewake.Game.Tests.Login;

public class StartTests : LoginTest
{
    [Test]
    public void The_first_start_makes_a_player_and_the_second_finds_him()
    {
        LogIn();
        var (name, id) = (UserProfile.Instance.name, UserProfile.UserId);
        Assert.That(UserProfile.Instance.ships, Has.Count.EqualTo(1));
        ServerConnection.SetProfileAdditionalData(new Dictionary<string, string> { ["earned"] = "a medal" });
        // The restart must not overtake the save, or the second start might not find the medal.
        Until(() => !ServerConnection.IsBusy, "the save");
        Restart();
        Until(() => Scene == "LobbyScene", "the lobby of the second start");
        Assert.That((UserProfile.Instance.name, UserProfile.UserId), Is.EqualTo((name, id)));
        // Empty stands for no answer yet, which works because the expected value is not empty.
        var earned = "";
        ServerConnection.Instance.GetProfileAdditionalData(["earned"], data => earned = data["earned"]);
        Until(() => earned != "", "what was earned");
        Assert.That(earned, Is.EqualTo("a medal"));
    }

    /// <summary>As if the player had gone back to an older version of the game.</summary>
    [Test]
    public void A_player_of_a_newer_version_is_told_so_and_stays_as_he_is()
    {
        LogIn();
        var rules = ServerConnection.Instance.simulator;
        // Raises the version in the stored profile itself, so that at the next start the server's
        // profile is newer than the game.
        rules.userData.version++;
        rules.SaveAllData();
        Until(() => !ServerConnection.IsBusy, "the save");
        var saved = Versions;
        Restart();
        UntilTold("newer_profile_dialog_content");
        // Leaves time for an unwanted save, which would raise the number of versions above the one
        // noted before the restart.
        Game.Seconds(20);
        Assert.That((Window.content.GetTextId(), Versions), Is.EqualTo(("newer_profile_dialog_content", saved)));
        Window.OnContextButtonPressed();
        Assert.That(World.Display.QuitAsked);
    }

    [Test]
    public void Maintenance_keeps_the_player_waiting_until_it_is_over()
    {
        Server.State = "Maintenance!";
        Start();
        UntilTold("server_maintenance_dialog_content");
        // No button is pressed here: the game has to notice by itself that the server is back.
        Server.State = "online";
        Until(() => Scene == "LobbyScene", "the lobby");
    }

    /// <summary>
    /// The game takes 1.0.0 as fulfilled but not 1.0.1, and a null message means that it goes on to
    /// the lobby.
    /// </summary>
    [TestCase("1.0.1", "old_version_dialog_content")]
    [TestCase("1.10.0", "old_version_dialog_content")]
    [TestCase("1.0.0", null)]
    [TestCase("0.9", null)]
    public void An_old_version_leads_to_the_new_one(string required, string? message)
    {
        Server.Parameters["required_client_version_"] = required;
        Server.Parameters["store_link_"] = "https://example.invalid/new";
        var opened = new List<Uri>();
        // Notes the address instead of opening it, and Single below fails unless exactly one was
        // opened.
        World.Display.Opener = address =>
        {
            opened.Add(address);
            return true;
        };
        Start();
        if (message == null)
        {
            Until(() => Scene == "LobbyScene", "the lobby");
            return;
        }
        UntilTold(message);
        Window.OnContextButtonPressed();
        Assert.That((opened.Single().AbsoluteUri, World.Display.QuitAsked), Is.EqualTo(("https://example.invalid/new", true)));
    }

    /// <summary>
    /// A local file, a page without encryption and an https address without a host. The opener
    /// throws if it is called at all, yet the button must still quit the game.
    /// </summary>
    [TestCase("file:///usr/bin/true"), TestCase("http://example.invalid/"), TestCase("https:nowhere")]
    public void A_link_that_is_no_secure_page_is_not_opened(string link)
    {
        Server.Parameters["required_client_version_"] = "2.0.0";
        Server.Parameters["store_link_"] = link;
        World.Display.Opener = address => throw new AssertionException($"{address} was opened");
        Start();
        UntilTold("old_version_dialog_content");
        Window.OnContextButtonPressed();
        Assert.That(World.Display.QuitAsked);
    }

    [TestCase("", Description = "none")]
    [TestCase("no archive", Description = "no Base64")]
    [TestCase("bm8gYXJjaGl2ZQ==", Description = "Base64 of something else")]
    public void Broken_tables_are_told_and_can_be_tried_again(string tables)
    {
        Server.Parameters["tables_"] = tables;
        Start();
        // The fault comes out of a frame that Until runs, so it is caught here, and the game then
        // runs on to show its window.
        Assert.Throws<InvalidOperationException>(() => Until(() => Scene == "LobbyScene", "the lobby"), "the fault is in the log");
        UntilTold("connection_login_failed");
        // Without the broken entry the next attempt, begun by the button, can succeed.
        Server.Parameters.TryRemove("tables_", out _);
        Window.OnContextButtonPressed();
        Until(() => Scene == "LobbyScene", "the lobby");
    }

    [Test]
    public void Without_an_answer_the_player_is_told_after_ten_seconds()
    {
        Server.Dispose();
        Start();
        // Nothing may be shown after 9 seconds, while after 17 the window must be there, which
        // leaves some room around the ten.
        Game.Seconds(9);
        Assert.That(IsTold, Is.False);
        Game.Seconds(8);
        Assert.That(Window.content.GetTextId(), Is.EqualTo("internet_connection_content"));
        StartServer();
        Until(() => Scene == "LobbyScene", "the lobby");
    }
}
