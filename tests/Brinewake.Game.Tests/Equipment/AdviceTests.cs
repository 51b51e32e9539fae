/*
 * Checks the advice given after a defeat against real battles and against what the player can own
 * by then. The ids of the tips are read once, before the tests run, and become the cases of both
 * tests. Access to the game's tables goes through a helper that sets up a world with the shared
 * content and disposes of it afterwards.
 */
namespace Brinewake.Game.Tests.Equipment;

/// <summary>The decks that the player is shown after a defeat.</summary>
public class AdviceTests
{
    static readonly string[] tips = Read(() => SkirmishTipTemplateList.Iterator.Select(tip => tip.id).ToArray());

    /// <summary>
    /// Rows are read while the world exists, so a caller must return finished values, such as an
    /// array, and not a lazy query.
    /// </summary>
    static T Read<T>(Func<T> rows)
    {
        using var world = new World(1) { Templates = { Content = GameContent.Shared } };
        GameStart.Prepare(world);
        GameDataLoader.Instance.CheckDataIsLoaded();
        return rows();
    }

    [TestCaseSource(nameof(tips))]
    public void The_advised_deck_wins(string id)
    {
        const int Battles = 20;
        var (deck, enemy) = Read(() => SkirmishTipTemplateList.Get(id) is var tip ? (tip.counterTemplate, tip.enemyTemplate) : default);
        // The seeds 1 to 20 make the battles repeatable, and 15 of the 20 must be won.
        var won = ParallelEnumerable.Range(1, Battles).Count(seed => BattleRunner.Run(deck, enemy, seed).winner == "player");
        Assert.That(won, Is.AtLeast(Battles * 3 / 4));
    }

    /// <summary>He may have no captain on board, his items are not upgraded, and he can only buy the ship with what he has won.</summary>
    [TestCaseSource(nameof(tips))]
    public void Whoever_meets_the_opponent_can_equip_the_advised_deck(string id) => Read(() =>
    {
        var tip = SkirmishTipTemplateList.Get(id);
        var build = EquipmentTemplateList.Get(tip.counterTemplate);
        var opponent = int.Parse(tip.enemyTemplate["SkirmishEnemy".Length..]);
        // Adds up the rewards for the opponents before this one, at their lowest amounts. For
        // opponent 3 these are the rewards of 0, 1 and 2; for opponent 0 there are none.
        var won = Enumerable.Range(0, opponent).SelectMany(beaten => RewardTemplateList.GetByTag($"skirmish_enemy_{beaten}"))
            .ToLookup(reward => reward.type, reward => reward.count.valueFrom);
        var (level, experience) = (1, won[RewardItemType.Experience].Sum());
        // Pays for levels until the rest is too small. With 250 points and steps of 100 and 200,
        // level 2 is reached and 150 points remain.
        for (; experience >= LevelTemplateList.Get($"level{level}").xpToNextLevel; level++)
            experience -= LevelTemplateList.Get($"level{level}").xpToNextLevel;
        var player = BuildProfiles.Create(build, "ship");
        var ship = new Ship(player.ships[0], false, player);
        Assert.That((build.captain!.templateId, build.upgrades.Count, build.itemUpgrades.Values.Max(item => item.level)),
            Is.EqualTo((GameParameters.defaultCaptain, 0, 1)));
        Assert.That(build.ShipTemplate.costPurchaseSoft, Is.AtMost(won[RewardItemType.Soft].Sum()));
        Assert.That(ship.Equipment.Select(item => item.Data.Template.levelRequired).Append(build.ShipTemplate.levelRequired), Has.All.AtMost(level));
        Assert.That(ship.ReadyToBattle());
        return true;
    });
}
