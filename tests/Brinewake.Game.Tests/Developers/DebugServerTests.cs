/*
 * Runs a ProfileServer on a temporary folder and drives the upload window against it. Setup makes
 * the folder, the server and then the window, whose outgoing messages are collected in one list;
 * teardown removes them in the opposite order. One test compares the messages of two uploads, the
 * other checks that wrong input gives a complaint and no message.
 */
using Brinewake.GameServer;
using Brinewake.Lobby.Developers.BuildEditing;
using Newtonsoft.Json.Linq;

namespace Brinewake.Game.Tests.Developers;

public class DebugServerTests : ToolTest
{
    readonly List<string> sent = [];
    TemporaryFolder folder = null!;
    ProfileServer server = null!;
    MatchmakingWindow window = null!;

    /// <summary>
    /// The setup of ToolTest runs before OpenServer, when this test has no server yet. The workshop
    /// therefore gets the address through a lambda and may only ask for it later.
    /// </summary>
    protected override string Address => server.Address;

    [SetUp]
    public void OpenServer()
    {
        folder = new();
        server = new(new ServerOptions { Folder = folder.Path });
        Device.Current.SavedFolder = folder.Path;
        window = World.Templates.Copy<MatchmakingWindow>("developers/upload", Game.Screen);
        sent.Clear();
        window.Server.Sent += sent.Add;
        window.Open("ship|deck");
    }

    [TearDown]
    public void CloseServer()
    {
        window.Object.Destroy();
        server.Dispose();
        folder.Dispose();
    }

    [Test]
    public void A_build_reaches_the_server_each_time_with_a_login_of_its_own()
    {
        for (var upload = 0; upload < 2; upload++)
        {
            window.Open("ship|deck");
            (window.rating.Value, window.buildName.Value) = ("250", "Old Tom");
            window.TrySend();
            // Ends as soon as the window closes. The real sleep gives the server time to answer,
            // and 2000 rounds of 2 ms limit the wait to a few seconds.
            for (var i = 0; i < 2000 && window.Object.Active; i++)
            {
                Thread.Sleep(2);
                Game.Frames(1, 0.001f);
            }
            Assert.That(window.Object.Active, Is.False, "the answer closes the window");
        }
        // The ids go on from 0 to 3 over both uploads. A login has no rating, so Trim takes away
        // the space left at its end.
        Assert.That(sent.Select(JObject.Parse).Select(text => $"{text["@rid"]} {text["@type"]} {text["rating"]}".Trim()),
            Is.EqualTo(new[] { "0 AuthRequest", "1 QuickMMAddRequest 250", "2 AuthRequest", "3 QuickMMAddRequest 250" }));
    }

    [TestCase("-1", "Tom", "Задан некорректный рейтинг: -1")]
    [TestCase("abc", "Tom", "Задан некорректный рейтинг: abc")]
    [TestCase("10", "  ", "Не указано имя билда.")]
    public void What_makes_no_sense_is_not_sent(string rating, string name, string complaint)
    {
        (window.rating.Value, window.buildName.Value) = (rating, name);
        window.TrySend();
        Assert.That((Game.TakeErrors().Single(), sent.Count), Is.EqualTo((complaint, 0)));
    }
}
