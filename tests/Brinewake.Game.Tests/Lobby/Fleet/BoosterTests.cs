/*
 * Checks that clicking a booster in the skirmish window switches it on and off, in the profile and
 * in the saved record alike.
 */
namespace Brinewake.Game.Tests.Lobby.Fleet;

public class BoosterTests : FleetScreensTest
{
    [Test]
    public void A_click_takes_a_booster_along_and_a_second_one_leaves_it()
    {
        var id = BoosterTemplateList.Iterator.First().id;
        Profile.boosters = [new(id, 2)];
        Record.boosters = [new() { templateId = id, count = 2 }];
        Dialogs.OpenDialog(new(Dialog.Skirmish));
        Wait();
        // The same element is clicked twice: the first click selects the id, the second leaves no
        // booster active.
        foreach (var expected in new[] { id, "" })
        {
            Click(Dialogs.CurrentDialog!.Object.Find<BoosterUIElement>()!.Object);
            Wait();
            Assert.That((Profile.activeBooster, Record.activeBoosterId), Is.EqualTo((expected, expected)));
        }
    }
}
