/*
 * Tests the window in which a recipe is bought, its level raised and its abilities chosen. Buttons
 * are clicked as a player would, and after the changes Profile, which the window shows, is
 * compared with Record, which must have been charged the same. Levels 3, 6 and 9 bring a choice
 * between two abilities, stored under the level as 0 for the first and 1 for the second.
 */
namespace Brinewake.Game.Tests.Items;

public class ItemWindowTests : FleetScreensTest
{
    const string Gun = "weapon_powder_bomb";

    /// <summary>
    /// Creates the item anew at each reading, so the value follows the current upgrades. Readings
    /// before and after an upgrade can therefore be compared.
    /// </summary>
    static float Damage =>
        ItemFactory.CreateItem(ProfileData.GetEquipment(Gun), Profile.GetItemUpgradeInfo(Gun))
            .GetParameterValue(Parameter.DamageShip, original: false);

    [Test]
    public void Choices_that_were_left_open_come_first_and_cost_nothing()
    {
        const string Owned = "weapon_iron_cannon";
        // Level 7 is set without choices in both places, so those of levels 3 and 6 are open while
        // that of level 9 is not yet due.
        Record.GetItemUpgradeInfo(Owned).level = Profile.GetItemUpgradeInfo(Owned).level = 7;
        Dialogs.OpenDialog(new(Dialog.ItemUpgrade, new ItemUpgradeDialog.Settings(ProfileData.GetEquipment(Owned))));
        Game.Seconds(0.5);
        var price = Profile.softCash;
        for (var choice = 0; choice < 2; choice++)
        {
            Click("abilitySelectButton");
            Click("secondAbilityPanel");
        }
        Assert.That(Profile.GetItemUpgradeInfo(Owned).abilities.Keys, Is.EqualTo(new[] { 3, 6 }));
        // Catching up on choices must neither raise the level nor cost coins, so both accounts
        // still hold the sum from before.
        Assert.That((Profile.GetItemUpgradeInfo(Owned).level, Profile.softCash, Record.softCash), Is.EqualTo((7, price, price)));
        Assert.That(Dialogs.CurrentDialog!.Object.Find<SceneObject>("upgradeButton")!.Active, "Now the next level is offered");
    }

    [Test]
    public void After_the_last_level_and_its_choices_no_other_is_offered()
    {
        const string Owned = "weapon_iron_cannon";
        var state = Profile.GetItemUpgradeInfo(Owned);
        (state.level, state.abilities) = (ItemUpgradeTemplateList.GetMaxLevelForItem(Owned), new() { [3] = 0, [6] = 0, [9] = 0 });
        Dialogs.OpenDialog(new(Dialog.ItemUpgrade, new ItemUpgradeDialog.Settings(ProfileData.GetEquipment(Owned))));
        Game.Seconds(0.5);
        // The choices up to level 9 are filled in as well; an open one would come first and hide
        // what this test is about.
        Assert.That(new[] { "upgradeButton", "maxLevelBox" }.Select(name => Dialogs.CurrentDialog!.Object.Find<SceneObject>(name)!.Active),
            Is.EqualTo(new[] { false, true }));
    }

    [Test]
    public void A_recipe_is_bought_and_raised_with_a_choice_at_the_third_level()
    {
        // The recipe is taken away so that it can be bought, and the parts are added on both sides
        // so that the final comparison starts from equal counts.
        Profile.craftDataTemplates.RemoveAll(known => known.itemTemplateId == Gun);
        Profile.itemFragments.Add(Gun, 100);
        Record.itemFragmentsData.Add(Gun, 100);
        Dialogs.OpenDialog(new(Dialog.ItemUpgrade, new ItemUpgradeDialog.Settings(ProfileData.GetEquipment(Gun))));
        Game.Seconds(0.5);
        var (price, damage) = (Profile.softCash, Damage);
        Click("unlockButton");
        Assert.That(Profile.softCash, Is.EqualTo(price - ProfileData.GetEquipment(Gun).costSoft));
        Click("upgradeButton");
        Assert.That((Profile.GetItemUpgradeInfo(Gun).level, Damage > damage), Is.EqualTo((2, true)));
        // This click only opens the choice. The level stays at 2 until an ability is picked, and
        // the pick then raises it to 3.
        Click("upgradeButton");
        Assert.That(Profile.GetItemUpgradeInfo(Gun).level, Is.EqualTo(2), "The third level brings a choice");
        Click("secondAbilityPanel");
        Assert.That((Profile.GetItemUpgradeInfo(Gun).level, Profile.GetItemUpgradeInfo(Gun).abilities[3]), Is.EqualTo((3, 1)));
        Click("firstAbilityButton");
        Click(Dialogs.CurrentDialog!.Object.Find<AbilityButton>("firstAbilityButton")!.rerollButton.Object);
        // Changing the choice swaps the second ability for the first, and is paid from the 500 in
        // hard cash held before, not in coins.
        Assert.That((Profile.GetItemUpgradeInfo(Gun).abilities[3], Profile.hardCash),
            Is.EqualTo((0, 500 - ItemUpgradeTemplateList.Get(Gun, 3).resetCostHard)));
        Assert.That(Record.hardCash, Is.EqualTo(Profile.hardCash));
        Assert.That((Record.GetItemUpgradeInfo(Gun).level, Record.softCash, Record.itemFragmentsData.GetCount(Gun)),
            Is.EqualTo((3, Profile.softCash, Profile.itemFragments.GetCount(Gun))));
    }
}
