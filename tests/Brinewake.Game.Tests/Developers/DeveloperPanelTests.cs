/*
 * Checks several developers' tools: the log, the frame chart, the cheats, the item maker and the
 * battle sequence editor. The tools are either opened through the workshop of ToolTest or copied
 * straight from their template into its world. Only the test of a player's view builds a second
 * game, which gets no workshop.
 */
using Brinewake.Core.Developers.Logging;
using Brinewake.Lobby.Developers.BattleSequence;
using Brinewake.Lobby.Developers.Cheating;
using Brinewake.Lobby.Developers.CustomProfiler;
using Console = Brinewake.Core.Developers.Logging.Console;

namespace Brinewake.Game.Tests.Developers;

public class DeveloperPanelTests : ToolTest
{
    [Test]
    public void The_log_keeps_the_latest_entries_and_cuts_long_ones()
    {
        // The log is reached through static calls, so entries written before this test would
        // otherwise count too.
        Console.Clear();
        Console.Log(null);
        for (var i = 0; i < 250; i++) Console.Info($"{i}");
        Console.UnhandledError(new string('x', 20000), ConsoleChannelType.Network);
        var log = Console.GetFullConsoleLog();
        // What is left are the 200 numbers from 50 to 249 and the error after them, its text cut
        // from 20000 characters to 16000.
        Assert.That((log.Count, log[0].Text, log[^1].LogType, log[^1].Text.Length), Is.EqualTo((201, "50", ConsoleLogType.Error, 16000)));
    }

    [Test]
    public void The_longest_frame_nearly_fills_the_chart()
    {
        Workshop.Bar.ToggleProfiler();
        var panel = World.Root.Find<FrameRate>()!;
        // The longest sample sets the upper limit: 0.05 gives a column of 92, half of it 46, and a
        // sample of zero still gives 1.
        for (var i = 0; i < panel.samplesCount; i++) panel.Add(i == 0 ? 0.05f : i == 1 ? 0 : 0.025f);
        var (columns, limits) = (panel.Columns().ToList(), panel.CalcLimits());
        Assert.That((columns[0], columns[1], columns[2], limits.min, limits.max), Is.EqualTo((92, 1, 46, 0f, 0.05f)));
    }

    [Test]
    public void A_player_finds_no_way_to_the_cheats()
    {
        using var game = new Headless(Content);
        GameStart.Prepare(game.World);
        var cheats = game.World.Templates.Copy<CheatsManager>("developers/cheats", game.World.Root);
        game.Frames(2);
        Assert.That((cheats.CheatsButton.Destroyed, cheats.CheatsPanel.Destroyed, cheats.giveItemScreen.Destroyed), Is.EqualTo((true, true, true)));
    }

    [Test]
    public void A_weapon_brings_its_own_abilities_and_another_one_only_its_own()
    {
        var screen = World.Templates.Copy("developers/cheats", World.Root).Find<GiveEquipmentScreen>()!;
        screen.Object.Active = true;
        // The row needs at least one ability, and all of them must be in the ability table, so
        // that the expected text can list them just as the row does.
        var armed = WeaponTemplateList.Iterator.First(row => row.abilities.Length > 0 && row.abilities.All(WeaponAbilityTemplateList.Contains));
        screen.OnFilterClick(CreateItemType.Weapon);
        Game.Frames(2);
        screen.OnDropDownChanged(EquipStatType.Template, "", armed.id);
        Assert.That($"{screen.CreatedItem}", Is.EqualTo($"Weapon [ Template: {armed.id}, Abilities: [ {string.Join(", ", armed.abilities)} ]"));
        var plain = WeaponTemplateList.Iterator.First(row => row.abilities.Length == 0);
        screen.OnDropDownChanged(EquipStatType.Template, armed.id, plain.id);
        Assert.That(screen.CreatedItem.abilities, Is.Empty);
    }

    [Test]
    public void Builds_are_summed_over_all_their_battles()
    {
        BattleTemplate Battle(string player, string enemy) => new() { playerBuildId = player, enemyBuildId = enemy };
        // The numbers are the wins of the player's build and of the enemy's. Build a wins 3 as
        // player and 4 as enemy, which makes 7, and loses 1 and 0, which makes 1.
        Assert.That(GDBattleSequenceEditor.Sum([new(Battle("a", "b"), 3, 1), new(Battle("c", "a"), 0, 4)]),
            Is.EqualTo(new BattleResult[] { new("a", 7, 1), new("b", 1, 3), new("c", 0, 4) }));
    }

    [Test]
    public void A_battle_against_a_deleted_build_can_be_given_the_first_one()
    {
        var editor = Open<GDBattleSequenceEditor>("battle_sequence");
        Game.Click("addBattle");
        Game.Frames(1);
        var panel = editor.battlesContainer.FindAll<BattleTemplatePanel>().Last();
        // No build has this id, so the dropdown starts without a valid choice. Enter, Down and
        // Enter must then land on the first build.
        panel.Init(new() { playerBuildId = "deleted", enemyBuildId = "deleted" });
        World.Ui.SetFocus(panel.playerBuildDropdown);
        foreach (var key in new[] { Key.Enter, Key.Down, Key.Enter }) World.Ui.Type(key);
        Game.Frames(1);
        Assert.That(panel.template.playerBuildId, Is.EqualTo(EquipmentTemplateList.First().id));
        // The changed battle was not saved, so leaving has to bring up the question first.
        Game.Click("leave");
        Assert.That(editor.unsaved.Object.Active, Is.True);
    }
}
