/*
 * Connects the developers' cheat panel to the server. OnCreated hides the screens and, if a
 * workshop was supplied, binds each input field to a cheat; otherwise it removes the controls and
 * binds nothing. Submitted numbers and plain cheat buttons both end in the private Use, which
 * sends the cheat and decides from the reply whether to show a reward, check the idle income or
 * restart the client. Construct must run before OnCreated, because the workshop decides between
 * the two setups.
 */
using System.Globalization;

namespace Brinewake.Lobby.Developers.Cheating;

/// <summary>Cheats for developers while the game is running. Its buttons remove themselves in players' games.</summary>
public sealed class CheatsManager : Component
{
    Workshop? workshop;
    DialogController? dialogController;
    AFKIncomeController? afkIncomeController;
    AnrSupervisor? anrSupervisor;

    public required SceneObject cheatsButton, cheatPanel, giveItemScreen, campaignScreen, fragmentScreen, selectFightScreen,
        storyScreen, consentScreen;
    public required TextInput ratingInputField, levelInputField, softInputField, hardInputField, captainMedalsInputField, battlePassPointsInputField,
        dailyTaskPointsInputField, setGameDayField, addRewardInputField, armadaRatingInputField;
    public required Toggle isShipAdaptiveOfferBought;

    public SceneObject CheatsButton => cheatsButton;
    public SceneObject CheatsPanel => cheatPanel;

    void Construct(Workshop? workshop, DialogController? dialogController, AFKIncomeController? afkIncomeController, AnrSupervisor? anrSupervisor) =>
        (this.workshop, this.dialogController, this.afkIncomeController, this.anrSupervisor) =
            (workshop, dialogController, afkIncomeController, anrSupervisor);

    protected override void OnCreated()
    {
        foreach (var screen in new[] { cheatPanel, giveItemScreen, campaignScreen, fragmentScreen, selectFightScreen, storyScreen, consentScreen })
            screen.Active = false;
        // The workshop's presence marks a developer's game. Without it the remaining screens stay
        // inactive, as set above.
        if (workshop == null)
        {
            cheatsButton.Destroy();
            cheatPanel.Destroy();
            giveItemScreen.Destroy();
            return;
        }
        Bind(ratingInputField, Cheats.SetRating);
        Bind(levelInputField, Cheats.SetLevel);
        Bind(softInputField, Cheats.SoftCash);
        Bind(hardInputField, Cheats.HardCash);
        Bind(captainMedalsInputField, Cheats.CaptainsMedals);
        Bind(battlePassPointsInputField, Cheats.BattlePassPoints);
        Bind(dailyTaskPointsInputField, Cheats.DailyTaskPoints);
        Bind(setGameDayField, Cheats.SetGameDay);
        Bind(armadaRatingInputField, Cheats.SetRatingArmada);
        addRewardInputField.Submitted += tag =>
        {
            // The tag is checked locally, so an unknown one causes a warning instead of a request.
            // Empty input is ignored without a message.
            if (RewardTemplateList.GetByTag(tag).Any()) ServerConnection.CheatReward(tag, Show);
            else if (tag.Length > 0) World.Log.Warn($"No reward has the tag '{tag}'");
        };
        // The toggle is sent as a number: 1 for bought, 0 for not bought.
        isShipAdaptiveOfferBought.Changed += isBought => Use(Cheats.ResetShipAdaptiveOffer, isBought ? 1 : 0);
    }

    /// <summary>Sends the number when the input is submitted.</summary>
    static void Bind(TextInput field, Cheats cheat, Action<Cheats, int> use) => field.Submitted += text =>
    {
        // The invariant culture makes parsing independent of the device's language. " 42 " and
        // "-5" are accepted, "1,000" and "4.5" are not.
        if (!int.TryParse(text, CultureInfo.InvariantCulture, out var value))
        {
            if (text.Length > 0) World.Current.Log.Warn($"'{text}' is no number");
            return;
        }
        // Only a valid number clears the field; rejected text stays there to be corrected.
        field.Value = "";
        use(cheat, value);
    };

    void Bind(TextInput field, Cheats cheat) => Bind(field, cheat, Use);

    /// <summary>
    /// For cheats that need no number; they are sent with 0.
    /// </summary>
    public void Use(Cheats cheat) => Use(cheat, 0);

    /// <summary>
    /// The reply is handled in a fixed order: a reward that contains something is shown, even for
    /// GetAFKIncome; without one, GetAFKIncome closes the panel and checks the income; any other
    /// cheat restarts the client.
    /// </summary>
    void Use(Cheats cheat, int value) => ServerConnection.UseCheat(cheat, value, reward =>
    {
        // Changes without a reward only become visible after a new login.
        if (reward?.ThereAreRewards() == true) Show(reward);
        else if (cheat == Cheats.GetAFKIncome)
        {
            cheatPanel.Active = false;
            afkIncomeController?.CheatsCheckIncome();
        }
        else ServerConnection.Instance.SilentRestartGame();
    });

    /// <summary>Closes the panel, which would cover the reward.</summary>
    void Show(Reward? reward)
    {
        // Without a reward the panel stays open, so another cheat can be entered.
        if (reward == null) return;
        cheatPanel.Active = false;
        dialogController?.OpenReward(reward);
    }

    public void TogglePanel() => cheatPanel.Active = !cheatPanel.Active;
    public void OpenGiveItem() => Open(giveItemScreen);
    public void OpenCampaign() => Open(campaignScreen);
    public void OpenFragments() => Open(fragmentScreen);
    public void OpenFight() => Open(selectFightScreen);
    public void OpenStory() => Open(storyScreen);
    public void OpenConsent() => Open(consentScreen);
    public void GenerateAnr() => anrSupervisor?.CheatGenerateAnr();

    /// <summary>
    /// Hides the panel before showing the screen, so the panel does not remain open behind it.
    /// </summary>
    void Open(SceneObject screen)
    {
        cheatPanel.Active = false;
        screen.Active = true;
    }
}
