/*
 * Plays the lobby with random input and checks two things: that something can be clicked before
 * long, and that no granted rating disappears. Each deed presses Escape, grants a reward or clicks
 * a button, and then lets a random number of frames pass. All choices come from dice, which is
 * seeded by the test case. At the end the open dialogs are closed, and the rating in the profile
 * plus the deferred one must equal granted.
 */
namespace Brinewake.Game.Tests.Rewards;

/// <summary>Clicks random buttons while rewards arrive at any time. The player must always be able to go on and must lose nothing.</summary>
public class WildPlayerTests : FleetScreensTest
{
    const int Deeds = 500, MostIdle = 60;

    /// <summary>
    /// The last 30 clicks, printed when the player is stuck.
    /// </summary>
    readonly Queue<string> story = [];
    Random dice = null!;
    /// <summary>
    /// The rating the player must end up with: what he had at the start plus all that Grant has
    /// added.
    /// </summary>
    int granted;

    protected override Services Services() =>
        new Services().Add<AdsService>().Add<IStore, LocalStore>().Add<SalesController>().Add<IOnlineServices, LocalOnlineServices>().Add<OnlineServicesInitializer>().Add<CloudServicesManager>().Add<Settings>()
            .Add<IRoutineRunner>(_ => new SceneObject(World, "Runner", World.Root).Add<RoutineRunner>()).Add<ProductRewardPresenter>();

    /// <summary>The lobby only connects its dialogs to services that already exist.</summary>
    protected override void Prepare(ServerProfileData player) => World.Services.Get<ProductRewardPresenter>();

    [TestCase(1), TestCase(2)]
    public void He_is_never_stuck_and_gets_what_he_is_given(int seed)
    {
        (dice, granted) = (new(seed), Profile.skirmishRating);
        for (int deed = 0, idle = 0; deed < Deeds; deed++)
        {
            if (!LobbyUI.DoesInstanceExist()) ComeBackFromBattle();
            // 8 in 100 deeds are Escape, 4 are rewards and 88 are clicks. Only clicks change idle,
            // so it counts failed clicks in a row.
            var choice = dice.Next(100);
            if (choice < 8) World.Ui.Type(Key.Escape);
            else if (choice < 12) Grant();
            else idle = ClickAnything() ? 0 : idle + 1;
            Assert.That(idle, Is.LessThan(MostIdle),
                () => $"Stuck on {Lobby.CurrentScreen}, {Dialogs.CurrentDialogName}, after\n{string.Join('\n', story)}");
            // One pause in three lasts 2 to 7 seconds, which lets animations end; the others stay
            // under a second, so that the next deed may interrupt them.
            Game.Frames(dice.Next(3) == 0 ? dice.Next(60, 200) : dice.Next(1, 30), 1 / 30f);
        }
        Until(() =>
        {
            if (LobbyUI.DoesInstanceExist()) Dialogs.CloseCurrentDialog();
            // Dialogs that only open by hand wait for the home screen.
            return !LobbyUI.DoesInstanceExist()
                || Dialogs.CurrentDialogName == Dialog.None && Dialogs.DialogStackHead is { dialogName: Dialog.None } or { onlyManualOpen: true };
        });
        Assert.That(Profile.skirmishRating + UserProfile.DeferredRecourcesReward.skirmishRating, Is.EqualTo(granted));
    }

    void ComeBackFromBattle()
    {
        UserProfile.battleParameters = null;
        World.Scenes.Load(GameStart.Scenes + "LobbyScene");
        Until(() => LobbyUI.DoesInstanceExist() && !Lobby.ScreenChanging);
    }

    void Grant()
    {
        (Record.softCash, Record.hardCash) = (1000000, 10000);
        var reward = new Reward { softCash = dice.Next(200), hardCash = dice.Next(5), experience = dice.Next(300) };
        // Rating is added only while neither screen nor dialog is changing. Reward and granted get
        // the same number, from 1 to 8, and must stay in step. Money is set to fixed amounts
        // above, so it could not show a loss.
        if (!Lobby.ScreenChanging && !Dialogs.DialogChanging) granted += reward.skirmishRating = dice.Next(1, 9);
        var handler = World.Root.Find<QuickRewardHandler>()!;
        if (dice.Next(2) == 0) handler.HandleInstantWithPartsReward(reward);
        else if (Lobby.CurrentScreen != LobbyScreen.Home) handler.HandleDeferredReward(reward);
        else
            Dialogs.OpenReward(new(), null, [new(reward, "lootbox_crate"), new(new Reward { softCash = 5 }, "lootbox_storm")],
                AdditionalViewType.Lootbox);
    }

    bool ClickAnything()
    {
        var buttons = World.Root.FindAll<Button>()
            .Where(button => button.Object.InUse && button.Interactable && Ui.IsInteractable(button.Object)).ToArray();
        dice.Shuffle(buttons);
        // After the shuffle, the first button that nothing covers is a random one of those within
        // reach.
        if (Array.Find(buttons, button => Game.Hand.CoverOf(button.Object) == null)?.Object is not { } chosen) return false;
        story.Enqueue($"{Lobby.CurrentScreen}, {Dialogs.CurrentDialogName}: {chosen.Name}");
        if (story.Count > 30) story.Dequeue();
        Game.Hand.Click(chosen);
        return true;
    }
}
