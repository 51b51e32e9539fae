namespace Brinewake.Game.Tests;

/// <summary>Clicks like a player who expects something to happen.</summary>
sealed class ClickWatcher(PlayedGame game)
{
    const int Glances = 10, OtherButton = 2;
    const double Pause = 0.1, LongestMessage = 3;
    static readonly string[] marksOfTheChosen = ["selector", "selectedBorder", "selectionObjects"];

    /// <summary>
    /// Clicks, and returns whether anything happens within a second: something changes that does not change all the time, or the rules service is asked.
    /// </summary>
    public bool HasEffect(SceneObject thing)
    {
        CloseMessages(thing);
        var (before, restless) = (new Look(game.World), new HashSet<int>());
        for (var i = 0; i < Glances; i++)
        {
            game.Pass(Pause);
            var now = new Look(game.World);
            restless.UnionWith(now.ChangesSince(before));
            before = now;
        }
        if (!thing.InUse || new Hand(game.World).HindranceOf(thing) != null) return true;
        var (mayBeIgnored, reports) = (MayBeIgnored(thing), game.Reports);
        game.Press(Hand.PointOf(thing));
        for (var i = 0; i < Glances; i++)
        {
            if (mayBeIgnored || game.Reports > reports || game.World.Display.QuitAsked || !new Look(game.World).Resembles(before, restless)) return true;
            game.Pass(Pause);
        }
        return false;
    }

    /// <summary>Any click closes a tooltip, which is not the effect that the player wants. Other messages end by themselves.</summary>
    void CloseMessages(SceneObject thing)
    {
        var at = Hand.PointOf(thing);
        game.Pass(Pause);
        if (thing.FindAbove<PopupHintWindow>() == null) game.Press(at, OtherButton);
        game.Pass(LongestMessage);
    }

    /// <summary>
    /// What is already shown or chosen stays so. Text inputs wait for letters, decks and the sea answer only to some clicks, and the results of a battle
    /// may just have ended the animation that a click would have hurried.
    /// </summary>
    bool MayBeIgnored(SceneObject thing) =>
        thing.Rect!.Paint?.EndsWith(".on", StringComparison.Ordinal) == true
        || marksOfTheChosen.Any(mark => thing.Find<SceneObject>(mark) is { InUse: true })
        || thing.Get<ShopButton>() is { } way && way.shopCategory == ShopCategoryButton.activeButton?.Category
        || thing.Components.ToArray().Any(part => part is RaidMapMarker or TextInput or CampaignSea or EquipmentEquipZone or BaseItem)
        || game.World.Root.Find<BattleDebriefing>()?.CurrentStep is { IsShowed: false };
}
