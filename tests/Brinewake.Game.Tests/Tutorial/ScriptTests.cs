using Brinewake.Game.Tests.FirstHour;

namespace Brinewake.Game.Tests.Tutorial;

/// <summary>The first steps of a new player, in the game as it is delivered: once as they are meant, once as nobody meant them.</summary>
public class ScriptTests
{
    PlayedGame game = null!;

    [SetUp] public void Open() => game = new();
    [TearDown] public void Close() => game.Dispose();

    static ProfileData Player => UserProfile.Instance;
    static (int, int) Position => (Player.tutorialSequenceIndex, Player.tutorialSequenceStepIndex);
    static TutorialController Tutorial => TutorialController.Instance;
    static string? Step => Tutorial.CurrentStep is { IsActive: true } step ? $"{Tutorial.CurrentSequence!.id} {step.inEditorName}" : null;

    [Test]
    public void A_new_player_follows_the_script()
    {
        game.Start(seed: 1);
        game.Until(() => game.CanPress("nextButton"), "somebody who speaks");
        Assert.That(game.World.RealTime, Is.LessThan(10), "seconds before the player can act");
        Listen();
        Await("1 pier");
        Assert.That(Position, Is.EqualTo((1, 0)));
        game.Press("openEquipmentButton");
        Await("1 cover");
        PlaceSailor("crew_rifleman", 0, 2);
        Await("1 save");
        game.Press("saveButton");
        AwaitPosition(2, 0);

        Fight();
        Assert.That(UserProfile.isWinLastBattle);
        Await("2 pier");
        game.Press("openEquipmentButton");
        Await("2 room");
        PlaceSailor("crew_brawler", 1, 1);
        Await("2 room_2");
        PlaceSailor("crew_deckhand", 1, 2);
        Await("2 room_3");
        PlaceSailor("crew_deckhand", 1, 3);
        Await("2 save");
        game.Press("saveButton");
        AwaitPosition(8, 0);
        Assert.That(Player.isTutorialEnded);
        Assert.That(Player.GetCurrentShip()!.GetSlot(new(0, 2)).EquipmentId, Does.Contain("crew_rifleman"));

        Fight();
        // Winifred boards. Her battle waits until the player has been told what happens then.
        ComeHome();
        game.Press("battleButton");
        game.Press("fightButton");
        game.Press("fightButtonContainer");
        game.Until(() => game.Scene != "LobbyScene" && Step == "0 swords", "the word about the swords");
        Assert.That(BattleLogic.Instance.IsStartDelayed);
        game.Press("closeButton");
        game.Press("closeButton");
        game.Until(() => game.CanPress("progressHintText"), "the end of the battle");
        Assert.That(UserProfile.IsHintViewed(Hint.Skirmish));
    }

    // ---- what he does

    void Await(string step) => game.Until(() => Step == step, () => $"Waited in vain for step {step}; now it is {Step ?? "none"}, at {Position}");
    void AwaitPosition(int sequence, int step) => game.Until(() => Position == (sequence, step), () => $"Waited in vain to be at {(sequence, step)}; now it is {Position}");

    /// <summary>Somebody speaks, and a press goes on.</summary>
    void Listen() => game.Until(() =>
    {
        if (game.CanPress("nextButton")) game.Press("nextButton");
        return game.Scene == "LobbyScene";
    }, "the end of the intro");

    void PlaceSailor(string card, int x, int y) => game.Drag(card, Hand.PointOf(game.World.Root.Find<EquipmentGrid>()!.GetSlot(new(x, y))!.Object));

    void Fight()
    {
        ComeHome();
        game.Press("battleButton");
        game.Press("fightButton");
        game.Press("fightButtonContainer");
        game.Until(() => game.CanPress("progressHintText"), "the end of the battle");
        game.Until(() =>
        {
            if (new[] { "nextStepButtonContainer", "exitButton" }.FirstOrDefault(game.CanPress) is { } next) game.Press(next);
            else game.Press(game.Middle);
            return game.Scene == "LobbyScene";
        }, "the way home");
        ComeHome();
    }

    /// <summary>Until nothing that he has won is still to be shown.</summary>
    void ComeHome() => game.Until(() =>
    {
        if (new[] { "nextStepButtonContainer", "backButton" }.FirstOrDefault(game.CanPress) is { } next) game.Press(next);
        return game.CanPress("battleButton") && UserProfile.DeferredRecourcesReward.IsEmpty && !UserProfile.isPlayerLevelUp;
    }, () => $"Waited in vain for a calm harbour, with {LobbyUI.Instance.DialogController.CurrentDialogName}, {Step} at {Position}, {game.World.Root.Find<TopDataPanel>()!.IsPanelInteractable}");
}
