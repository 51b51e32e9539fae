/*
 * Leads the player from the stars to his reward. Rate stores the choice, SendRate saves it through
 * RateMeController and sends it, and the dialog then blocks itself until the server replies. A
 * rating below the threshold goes on to the feedback form, a better one to the review prompt and
 * then the reward window. An error unlocks the dialog again with the stars kept.
 */
namespace Brinewake.Lobby.Rating;

/// <summary>Asks for one to five stars. The reward is the same for every answer.</summary>
public sealed class RateMeDialog : StandaloneDialog
{
    const float StarDelay = 0.03f, Faded = 0.5f;

    RateMeTemplate rateTemplate = null!;
    IReviews reviews = null!;
    int rate;
    /// <summary>
    /// Keeps Deactivate from reporting zero stars on top of an answer that was already reported.
    /// </summary>
    bool isSent;

    public required Group rateWindow;
    public required SceneObject loadingScreen, rewardContainer;
    public required Button rateButton;
    public Button[] stars = [];
    public required Template<RewardCard> rewardCard;
    public Sprite emptyStar = new("icon/star-outline"), filledStar = new("icon/star");
    public required Colour emptyColour, filledColour;

    bool UserSatisfied => rate >= GameParameters.rateMeRatingThreshold;

    void Construct(IReviews reviews) => this.reviews = reviews;

    protected override void OnCreated()
    {
        for (var i = 0; i < stars.Length; i++)
        {
            // Each handler needs its own number; the loop variable is shared and would have its
            // final value by the time of a click.
            var number = i + 1;
            stars[i].Clicked += () => Rate(number);
        }
    }

    /// <param name="obj">A <see cref="RateMeTemplate"/>.</param>
    public override void Init(object? obj, Action onInitComplete)
    {
        (rateTemplate, rate, isSent) = ((RateMeTemplate)obj!, 0, false);
        ShowWaiting(false);
        // Nothing can be sent until a star is chosen, so a sent rating is at least 1.
        rateButton.Interactable = false;
        for (var i = 0; i < stars.Length; i++) ShowStar(i);
        rewardContainer.DestroyChildren();
        foreach (var line in new RewardSummary(rateTemplate.rewardTag).items) rewardCard.Copy(rewardContainer).Setup(line, true);
        base.Init(obj, onInitComplete);
    }

    /// <summary>Starts the cooldown even if the player does not answer.</summary>
    public override void Activate()
    {
        base.Activate();
        rateTemplate.SetParams();
        UserProfile.UpdateRateMeCooldown();
    }

    /// <summary>Stays open while waiting for the server, whose answer contains the reward.</summary>
    public override bool RequestDeactivation() => !loadingScreen.Active;

    public override void Deactivate()
    {
        // Closing without an answer is reported as 0, which no star can produce.
        if (!isSent) Report(0);
        base.Deactivate();
    }

    // ---- choosing the stars

    void Rate(int number)
    {
        if (number == rate) return;
        rate = number;
        rateButton.Interactable = true;
        // An earlier run may still be going. Both read the current rate, so they paint the same
        // result.
        Run(FillStars());
    }

    IEnumerator<Wait> FillStars()
    {
        for (var i = 0; i < stars.Length; i++)
        {
            ShowStar(i);
            // Stars above the choice are emptied without sound or pause. With 3 of 5 chosen, three
            // stars appear 0.03 seconds apart, then the last two are cleared together.
            if (i >= rate) continue;
            AudioPlayer?.Play("info_plus");
            yield return Wait.Seconds(StarDelay);
        }
    }

    /// <summary>
    /// Places count from 0 and ratings from 1, so a rating of 3 fills places 0, 1 and 2.
    /// </summary>
    void ShowStar(int place)
    {
        var image = stars[place].Object.Find<Image>()!;
        (image.Sprite, image.Colour) = place < rate ? (filledStar, filledColour) : (emptyStar, emptyColour);
    }

    // ---- sending the answer

    void Report(int stars) =>
        AnalyticsUtils.SendEvent("rate_me", new Dictionary<string, object> { ["stars"] = stars, ["placement"] = rateTemplate.id });

    public void SendRate()
    {
        isSent = true;
        Report(rate);
        ShowWaiting(true);
        // Stored before the request, so that RateMeController can send it again if no reply ever
        // comes.
        RateMeController.InitRateInfo(rateTemplate.id, rate);
        ServerConnection.RateApplication(rateTemplate.id, rate, HandleReward, HandleRateError);
    }

    void ShowWaiting(bool value)
    {
        loadingScreen.Active = value;
        rateWindow.Interactable = !value;
        rateWindow.Alpha = value ? Faded : 1;
    }

    void HandleReward(Reward? reward)
    {
        // Done before anything else, since the confirmed answer must be noted even if the dialog
        // is gone.
        RateMeController.NoteAnswer(rateTemplate.id, rate);
        // The feedback form takes the reward along and opens it when it closes.
        if (!UserSatisfied) GoOnTo(new(Dialog.Feedback, reward));
        else reviews.Ask(isDone =>
        {
            // If the review prompt was not completed, the store page opens instead; the reward
            // follows either way.
            if (!isDone) Utils.OpenStorePage();
            GoOnTo(new(Dialog.RewardRemastered, new RewardVisualData(reward ?? new Reward(), null, AdditionalViewType.None)));
        });
    }

    /// <summary>If the dialog is gone, for example after a restart, the next login brings the reward.</summary>
    void GoOnTo(DialogController.DialogStruct next)
    {
        if (!this.Exists() || !IsOpened) return;
        // RequestDeactivation refuses while the loading screen is active, so it must be hidden
        // before the dialog can close.
        loadingScreen.Active = false;
        DialogController.PutDialogInStack(next);
        TryToDeactivate();
    }

    /// <summary>Keeps the stars so that the player can try again.</summary>
    void HandleRateError()
    {
        // The player can answer again here, so the failed answer is not kept for a later attempt.
        RateMeController.DeleteRateInfo();
        if (this.Exists()) ShowWaiting(false);
    }
}
