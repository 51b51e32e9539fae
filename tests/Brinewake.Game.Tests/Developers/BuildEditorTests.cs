/*
 * Works the build editor as a user would, with drags, clicks and keys, and checks that builds keep
 * their content through text and saving, and that changed work is not dropped without a question.
 * Workshop.Build selects the build to edit, so it is set before Open. Input takes effect over the
 * following frames, which is why the tests run a few before reading the editor's state.
 */
using Brinewake.Lobby.Developers.BuildEditing;

namespace Brinewake.Game.Tests.Developers;

public class BuildEditorTests : ToolTest
{
    [Test]
    public void Every_written_build_goes_through_its_text_and_back() => Assert.Multiple(() =>
    {
        foreach (var build in EquipmentTemplateList.Iterator)
        {
            // Compares the text of the build with the text of what was read back from it, so any
            // field that the text carries must survive. The broken flag is compared too, and the
            // id in the message names each build that fails.
            var read = BuildText.Read(build.id, BuildText.Write(build));
            Assert.That((BuildText.Write(read), read.isBrokenTemplate), Is.EqualTo((BuildText.Write(build), build.isBrokenTemplate)), build.id);
        }
    });

    [Test]
    public void A_build_is_shown_and_saved_as_it_was_written()
    {
        var build = EquipmentTemplateList.Get("SkirmishEnemy7");
        Workshop.Build = build;
        // A sheet with nothing but its header. The saved cells are then looked up by these column
        // names.
        Sheets.Write(nameof(EquipmentTemplateList), "id\tship\tupgrades\tcaptain\t*item_level\tequipment_map\n");
        Open<GDBuildEditor>("build_editor");
        Game.Click("saveBuild");
        var cells = Sheets.Saved.Single().Cells!;
        Assert.That((cells["ship"], cells["captain"], cells["*item_level"], cells["equipment_map"]),
            Is.EqualTo((build.shipTemplateId, "captain_default,1", BuildText.Levels(build), BuildText.Deck(build))));
    }

    [Test]
    public void A_new_deck_has_the_power_of_its_text()
    {
        Workshop.Build = new() { id = "petrel", shipTemplateId = "ship_sloop_wren" };
        var power = Open<GDBuildEditor>("build_editor").shipModel.stats.powerValue;
        var empty = power.Value;
        Game.Drag("crew_rifleman", Headless.PointOf(Game.Find<SceneObject>("equipment_slot_1_1")));
        Game.Frames(2);
        // The same deck gets its power in two ways, first from the drag and then from applying its
        // text. Both must agree, and differ from the empty deck, or the drag might have done
        // nothing.
        var placed = power.Value;
        Game.Click("applyText");
        Game.Frames(2);
        Assert.That(placed, Is.EqualTo(power.Value).And.Not.EqualTo(empty));
    }

    [Test]
    public void A_level_below_an_ability_takes_its_choice_away()
    {
        var offer = ItemUpgradeTemplateList.Iterator.First(row => row.HasAbilities);
        var window = Open<GDBuildEditor>("build_editor").itemsUpgradesWindow;
        Dictionary<string, ItemUpgradeInfo>? applied = null;
        window.Show(new Dictionary<string, ItemUpgradeInfo>
        {
            [offer.equipmentTemplateId] = new()
            {
                level = offer.level,
                abilities = { [offer.level] = 1 },
            }
        }, all => applied = all);
        Game.Frames(1);
        var (panel, pair) = (window.Object.Find<ItemUpgradesEditorPanel>()!, window.Object.Find<ItemAbilityPairEditor>()!);
        // The text is the level, then the level of the ability and the choice made there. For an
        // offer at level 5 with the second ability chosen it reads "5-5/1".
        Assert.That(panel.GetUpgradeInfo().SerializeForTable(), Is.EqualTo($"{offer.level}-{offer.level}/1"));
        pair.OnAbilityCardClick(1);
        Assert.That(panel.GetUpgradeInfo().abilities, Is.Empty, "chosen twice is not chosen");
        pair.OnAbilityCardClick(0);
        panel.OnLevelChanged(0);
        // OnLevelChanged counts from 0, so this returns to the offer's own level after a visit to
        // the lowest one. The choice made before must not come back: for level 5 the text is just
        // "5".
        panel.OnLevelChanged(offer.level - 1);
        window.OnApplyClick();
        Assert.That(applied!.Single().Value.SerializeForTable(), Is.EqualTo($"{offer.level}"));
    }

    [Test]
    public void Nothing_drops_a_changed_deck_without_a_question()
    {
        var editor = Open<GDBuildEditor>("build_editor");
        Game.Drag("crew_rifleman", Headless.PointOf(editor.shipModel.grid.Slots.First(slot => slot is { IsActive: true, IsAnyItemInSlot: false }).Object));
        Game.Frames(2);
        var deck = editor.equipmentTemplate.Value;
        // Each entry would abandon the changed deck in its own way, and closing the whole display
        // is one of them. After each the question must appear, since the loop answers it with
        // keepWork.
        Action[] waysOut =
        [
            () => World.Ui.Type(Key.Escape),
            () => Game.Click("leave"),
            () => Choose(editor.buildsDropdown),
            () => Choose(editor.shipsDropdown),
            () => Assert.That(World.Display.MayClose(), Is.False),
        ];
        foreach (var leave in waysOut)
        {
            leave();
            Game.Frames(2);
            Game.Click("keepWork");
            Game.Frames(2);
            // Keeping the work must leave the same editor open with the deck as it was after the
            // drag.
            Assert.That((editor.Exists(), editor.equipmentTemplate.Value), Is.EqualTo((true, deck)));
        }
        Choose(editor.buildsDropdown);
        Game.Click("dropWork");
        Game.Frames(2);
        Assert.That(editor.unsaved.IsThere(), Is.False);
    }

    /// <summary>
    /// Works the list by keyboard: Enter opens it, Down moves to the next entry and Enter takes it.
    /// </summary>
    void Choose(Dropdown list)
    {
        World.Ui.SetFocus(list);
        foreach (var key in new[] { Key.Enter, Key.Down, Key.Enter }) World.Ui.Type(key);
        Game.Frames(1);
    }

    [Test]
    public void Escape_closes_the_item_levels_before_the_editor()
    {
        var editor = Open<GDBuildEditor>("build_editor");
        Game.Click("itemLevels");
        // A single Escape must close only the inner window; the frames after it give the closing
        // time to finish.
        World.Ui.Type(Key.Escape);
        Game.Frames(6);
        Assert.That((editor.Exists(), editor.itemsUpgradesWindow.Object.Active), Is.EqualTo((true, false)));
    }

    [Test]
    public void A_deck_whose_ship_was_deleted_gives_way_to_the_first_build()
    {
        // No ship has this id, yet the editor must still open with a ship in its model.
        Workshop.Build = new() { id = "petrel", shipTemplateId = "ship_that_sank" };
        Assert.That(Open<GDBuildEditor>("build_editor").shipModel.Ship, Is.Not.Null);
    }
}
