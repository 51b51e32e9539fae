namespace Brinewake.Game.Tests;

/// <summary>Clicks like a player who expects something to happen.</summary>
sealed class ClickWatcher(PlayedGame game)
{
    const int Glances = 10, OtherButton = 2, MostSteps = 300;
    const double Pause = 0.1, LongestMessage = 3;
    static readonly string[] marksOfTheChosen = ["selector", "selectedBorder", "selectionObjects"];

    Ui Ui => game.World.Ui;

    /// <summary>
    /// Clicks, and waits up to a second until something changes that does not change all the time, or the game reports something, such as a request.
    /// Returns what is wrong, or null.
    /// </summary>
    /// <param name="byKeys">Uses the Tab and Enter keys instead of the mouse, if possible.</param>
    public string? FaultOf(SceneObject thing, bool byKeys)
    {
        // The Tab key would close a tooltip.
        var isInTooltip = thing.FindAbove<PopupHintWindow>() != null;
        if (!isInTooltip) CloseMessages(Hand.PointOf(thing));
        var focus = byKeys && !isInTooltip ? thing.Get<IFocus>() : null;
        if (focus != null && !LeadTo(focus, thing)) return "cannot be reached with the Tab key";
        var before = Watch(out var restless);
        if (!CanClick(thing)) return null;
        var (mayBeIgnored, reports) = (MayBeIgnored(thing), game.Reports);
        if (focus != null) game.Type(Key.Enter);
        else game.Press(Hand.PointOf(thing));
        for (var i = 0; i < Glances; i++)
        {
            if (mayBeIgnored || game.Reports > reports || game.World.Display.QuitAsked || !new Look(game.World).Resembles(before, restless))
                return null;
            game.Pass(Pause);
        }
        return focus != null ? "does nothing on Enter" : "does nothing";
    }

    /// <summary>Any click closes a tooltip, which is not the effect that the player wants. Other messages end by themselves.</summary>
    void CloseMessages(Vector2 at)
    {
        game.Pass(Pause);
        game.Press(Vector2.One, OtherButton);
        Ui.Move(at);
        game.Pass(LongestMessage);
    }

    /// <summary>Returns false if the thing could be clicked, but never gets the focus.</summary>
    bool LeadTo(IFocus focus, SceneObject thing)
    {
        for (var step = 0; step < MostSteps; step++)
        {
            if (Ui.Focus == focus || !CanClick(thing)) return true;
            game.Type(Key.Tab);
        }
        return false;
    }

    /// <summary>Returns the last look, and the keys of all elements that changed without a click.</summary>
    Look Watch(out HashSet<int> restless)
    {
        restless = [];
        var last = new Look(game.World);
        for (var i = 0; i < Glances; i++)
        {
            game.Pass(Pause);
            var now = new Look(game.World);
            restless.UnionWith(now.ChangesSince(last));
            last = now;
        }
        return last;
    }

    bool CanClick(SceneObject thing) => thing.InUse && new Hand(game.World).HindranceOf(thing) == null;

    /// <summary>
    /// What is already shown or chosen stays so. Text inputs wait for letters, decks and the sea answer only to some clicks, and the results of a
    /// battle may just have ended the animation that a click would have hurried.
    /// </summary>
    bool MayBeIgnored(SceneObject thing) =>
        thing.Rect!.Paint?.EndsWith(".on", StringComparison.Ordinal) == true
        || marksOfTheChosen.Any(mark => thing.Find<SceneObject>(mark) is { InUse: true })
        || thing.Get<ShopButton>() is { } way && way.shopCategory == ShopCategoryButton.activeButton?.Category
        || thing.Components.ToArray().Any(part => part is RaidMapMarker or GearItem { CurrentState: GearItem.State.InSlot }
            or TextInput or CampaignSea or EquipmentEquipZone or BaseItem)
        || game.World.Root.Find<BattleDebriefing>()?.CurrentStep is { IsShowed: false };
}
