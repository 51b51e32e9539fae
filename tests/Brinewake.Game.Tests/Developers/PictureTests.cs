/*
 * Shows each template by itself on a stage and lets the game run for a second; there is no
 * assertion, so only an error on the way fails a case.
 */
using Brinewake.Program.Commands;

namespace Brinewake.Game.Tests.Developers;

public class PictureTests : GameTest
{
    /// <summary>Only the first scene needs a server.</summary>
    static IEnumerable<string> Keys => Content.Keys.Where(key => key != GameStart.Scenes + "ConnectionScene");

    [TestCaseSource(nameof(Keys))]
    public void A_template_can_be_shown_alone(string key)
    {
        Stage.Show(World, key, "new");
        Game.Seconds(1);
    }
}
