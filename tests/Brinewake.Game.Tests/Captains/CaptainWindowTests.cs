/*
 * Tests the window in which captains are hired, trained and put on board. A test opens the dialog,
 * waits until it reports that it is open, and then uses keys, clicks or buttons. Profile and
 * Record both hold the player's money and captains, so the tests that spend something compare the
 * two afterwards. What a test needs in them is set before the dialog opens.
 */
namespace Brinewake.Game.Tests.Captains;

public class CaptainWindowTests : FleetScreensTest
{
    [TestCase(Key.Enter), TestCase(Key.Space)]
    public void The_key_that_describes_an_ability_also_closes_the_description(Key key)
    {
        Dialogs.OpenDialog(new(Dialog.CaptainUnlock));
        Until(() => Dialogs.CurrentDialog is CaptainUnlockDialog { IsOpened: true });
        Wait();
        // Only the focus is set, so that the keys alone do the work. It has to stay on this
        // button, since the second and third press go to it too.
        World.Ui.SetFocus(World.Root.Find<CaptainAbilityPanel>()!.Object.Get<Button>());
        foreach (var isDescribed in new[] { true, false, true })
        {
            World.Ui.Type(key);
            Game.Frames(2);
            Assert.That(World.Root.Find<CaptainAbilityDescriptionPanel>()!.Object.Active, Is.EqualTo(isDescribed));
        }
    }
    [Test]
    public void A_double_click_takes_a_captain_on_board_and_leaves_him_there()
    {
        // He is the only captain owned, so the first owned card below is his.
        Profile.captains = [new("captain_quill", 1)];
        Dialogs.OpenDialog(new(Dialog.CaptainUnlock));
        Until(() => Dialogs.CurrentDialog is CaptainUnlockDialog { IsOpened: true });
        Wait();
        var card = World.Root.FindAll<CaptainUnit>().First(card => card.IsOwned);
        Game.Hand.Click(card.Object);
        // The second click comes ten frames later, when he is already on board, and must not send
        // him ashore again.
        Game.Frames(10);
        Game.Hand.Click(card.Object);
        Game.Frames(10);
        Assert.That(Profile.GetCurrentShip()!.captain, Is.EqualTo(card.Template.id));
    }

    [Test]
    public void Hiring_a_captain_takes_his_price()
    {
        Dialogs.OpenDialog(new(Dialog.CaptainUnlock));
        Until(() => Dialogs.CurrentDialog is CaptainUnlockDialog { IsOpened: true });
        Wait();
        var before = (Record.softCash, Record.captainMedals);
        Click("unlockButton");
        // Both sides must agree and differ from the state before. The pair differs as soon as one
        // of the two currencies was taken.
        Assert.That((Record.softCash, Record.captainMedals), Is.EqualTo((Profile.softCash, Profile.captainMedals)).And.Not.EqualTo(before));
        Assert.That(Profile.captains.Select(captain => captain.templateId), Is.EqualTo(Record.captains!.Select(captain => captain.templateId)).And.Not.Empty);
    }

    [Test]
    public void Training_a_captain_takes_its_price_and_raises_him()
    {
        const string Quill = "captain_quill";
        // Exactly the parts for level 2 are given to both sides, so none may be left after the
        // training.
        var parts = CaptainTemplateList.Get(Quill).UpgradeFragmentPrice(2);
        Profile.captains = [new(Quill, 1)];
        Record.AddCaptain(Quill, 1);
        Profile.itemFragments.Add(Quill, parts);
        Record.itemFragmentsData.Add(Quill, parts);
        Dialogs.OpenDialog(new(Dialog.CaptainUnlock));
        Until(() => Dialogs.CurrentDialog is CaptainUnlockDialog { IsOpened: true });
        Wait();
        Click("upgradeButton");
        Assert.That((Profile.GetCaptain(Quill)!.upgradeLevel, Profile.softCash, Profile.captainMedals, Profile.itemFragments.GetCount(Quill)),
            Is.EqualTo((2, Record.softCash, Record.captainMedals, 0)));
        Assert.That(Record.GetCaptain(Quill)!.upgradeLevel, Is.EqualTo(2));
    }
}
