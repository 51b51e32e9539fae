/*
 * Tests the forge, where cards show what can be done with each item. The state of the profile is
 * set first and the dialog opened afterwards, so that the cards are checked as the player would
 * find them. The last test goes from a card to the window of the item and back.
 */
namespace Brinewake.Game.Tests.Items;

public class ForgeTests : FleetScreensTest
{
    const string Known = "weapon_iron_cannon", ToLearn = "weapon_harpoon";

    /// <summary>
    /// Single also makes sure that the item has exactly one card; none or two would make the test
    /// fail.
    /// </summary>
    ForgeItem Card(string template) => World.Root.FindAll<ForgeItem>().Single(card => card.TemplateId == template);

    void OpenForge()
    {
        Dialogs.OpenDialog(new(Dialog.Forge));
        Until(() => Dialogs.CurrentDialog is ForgeDialog { IsOpened: true });
    }

    [Test]
    public void Every_item_tells_what_can_be_done_with_it()
    {
        // The cost is kept with the level it leads to, so the step from 1 to 2 is found under
        // level 2.
        var next = ItemUpgradeTemplateList.Get(Known, 2)!.costFragment;
        // One part too few shows progress, the exact number offers the upgrade, and at the highest
        // level the same parts change nothing.
        foreach (var (level, parts, look) in new[]
        {
            (1, next - 1, ForgeItem.ButtonType.Progress),
            (1, next, ForgeItem.ButtonType.Upgrade),
            (ItemUpgradeTemplateList.GetMaxLevelForItem(Known), next, ForgeItem.ButtonType.Normal),
        })
        {
            (Profile.GetItemUpgradeInfo(Known).level, Profile.itemFragments.fragments[Known]) = (level, parts);
            OpenForge();
            Assert.That(Card(Known).Look, Is.EqualTo(look));
            Dialogs.CloseCurrentDialog();
            // The dialog has to be gone before the next round, or OpenForge could meet the one
            // that is still closing.
            Until(() => Dialogs.CurrentDialogName == Dialog.None);
        }
        OpenForge();
        // Items whose recipe the player lacks have a fake template. For these the player's level
        // alone decides between Unlock and Locked, and a level equal to the required one is
        // enough.
        foreach (var card in World.Root.FindAll<ForgeItem>())
            if (Profile.GetCraftDataTemplate(card.TemplateId).IsFake)
                Assert.That(card.Look, Is.EqualTo(Utils.GetTemplateById(card.TemplateId).levelRequired <= Profile.level
                    ? ForgeItem.ButtonType.Unlock : ForgeItem.ButtonType.Locked), card.TemplateId);
    }

    [TestCase(3, false), TestCase(20, true)]
    public void The_list_leads_to_the_players_level_if_it_is_out_of_sight(int level, bool scrolls)
    {
        // Level 3 is in sight at the start of the list, so it must stay at 0; level 20 has to be
        // scrolled to.
        Profile.level = level;
        OpenForge();
        Assert.That(((ForgeDialog)Dialogs.CurrentDialog!).scroll.At.X > 0, Is.EqualTo(scrolls));
    }

    [Test]
    public void What_is_learnt_there_is_known_on_the_way_back()
    {
        NewEntitiesService.AddNewTemplatesNotification([ToLearn], TemplateNotificationType.Equipment);
        OpenForge();
        Assert.That(Card(ToLearn).newNotification.Active);
        // A click with button 1 on the card leads straight to the window of the item.
        Game.Hand.Click(Hand.PointOf(Card(ToLearn).Object), button: 1);
        Until(() => Dialogs.CurrentDialog is ItemUpgradeDialog { IsOpened: true });
        Game.Frames(2);
        Click("unlockButton");
        Game.Seconds(1);
        Dialogs.CloseCurrentDialog();
        // The forge is not opened again here: closing the item's window must lead back to it, with
        // the card up to date.
        Until(() => Dialogs.CurrentDialog is ForgeDialog);
        Assert.That((Card(ToLearn).Look, Card(ToLearn).newNotification.Active, Profile.softCash),
            Is.EqualTo((ForgeItem.ButtonType.Progress, false, Record.softCash)));
    }
}
