/*
 * Presents a season from the player's data: pictures, title, remaining time, a summary of free
 * rewards and a button to buy the ticket. Init fills all of this before it calls the base class.
 * The reward cards are kept in a list so that a later setup can replace them.
 */
namespace Brinewake.Lobby.News;

/// <summary>Announces the start of a season.</summary>
public sealed class DialogBattlePassAnnouncement : AbstractAnnouncementDialog
{
    const string ANNOUNCEMENT_LOCALIZATION_KEY = "battle_pass_announcement_", Ticket = "bp_premium";

    readonly List<RewardCard> rewardCards = [];

    public required LocalizationKey mainInfoLabel, title;
    public required Image headerImage, mainInfoImage, croppedImage;
    public required SceneObject croppedIconObject, rewardContainer, priceNote;
    public required Template<RewardCard> rewardCardTemplate;
    public required IAPBuyButton iapBuyButton;
    /// <summary>Header for seasons without their own picture.</summary>
    public required Sprite defaultSprite;
    /// <summary>Maximum number of reward kinds shown.</summary>
    public int kinds = 6;

    /// <param name="obj">The player's <see cref="BattlePassData"/>.</param>
    public override void Init(object? obj, Action onInitComplete)
    {
        Setup((BattlePassData)obj!);
        iapBuyButton.Init(ShopContentList.Get(Ticket), null);
        // Both are shown only while the ticket is not purchased. Without a battle pass the pattern
        // fails, which hides them too.
        iapBuyButton.Object.Active = priceNote.Active = UserProfile.Instance.battlePass is { purchased: false };
        base.Init(obj, onInitComplete);
    }

    void Setup(BattlePassData battlePassData)
    {
        // A season id without a template ends the setup before any picture, card or text is
        // touched.
        if (!BattlePassTemplateList.TryGetValue(battlePassData.id, out var season)) return;
        ShowPictures(season);
        ShowRewards(battlePassData, season.milestones);
        title.SetTextId("battle_pass_" + season.title);
        mainInfoLabel.SetTextId(ANNOUNCEMENT_LOCALIZATION_KEY + season.id);
        subheaderLabel.Value = string.Format(Localization.Instance.Get("battle_pass_until"),
            Utils.FormatTimeForShortEvent(Utils.GetTimeLeft(Utils.ModifyEndDateForBattlePass(season.endDate))));
    }

    /// <summary>Some pictures are cropped by a frame, others are not.</summary>
    void ShowPictures(BattlePassTemplate season)
    {
        headerImage.Sprite = defaultSprite;
        if (season.headerImage.Length > 0)
            headerImage.ShowIcon(season.headerImage);
        // Both places start hidden because the icon arrives later, and only its callback shows the
        // one that was chosen. A season without an icon leaves both hidden.
        croppedIconObject.Active = mainInfoImage.Object.Active = false;
        if (season.icon.Length == 0) return;
        var (image, place) = season.isIconCropped ? (croppedImage, croppedIconObject) : (mainInfoImage, mainInfoImage.Object);
        // The dialog may be gone by the time the icon has loaded, so its existence is checked
        // before its parts are touched.
        ResourcesManager.ItemsIconsFactory.GetIconAsync(season.icon, icon => { if (this.Exists()) (image.Sprite, place.Active) = (icon, true); });
    }

    /// <summary>The total rewards of all milestones.</summary>
    void ShowRewards(BattlePassData season, int steps)
    {
        // Init can run again on the same dialog. Without this, the old cards would stay beside the
        // new ones.
        foreach (var card in rewardCards) card.Object.Destroy();
        rewardCards.Clear();
        // Levels count from 0, so 3 steps give the tags of levels 0, 1 and 2. They are summarised
        // together, and only the first lines, up to kinds, become cards.
        string[] tags = [.. Enumerable.Range(0, steps).Select(level => BattlePassData.FreeRewardTag(season.GetBaseMilestoneRewardTag(level)))];
        foreach (var line in RewardSummary.GetForShop(tags).Take(kinds))
        {
            var card = rewardCardTemplate.Copy(rewardContainer);
            card.Setup(line, true);
            card.ActivateFragments(false);
            rewardCards.Add(card);
        }
    }

    /// <summary>
    /// Closing is passed on as a callback, so this method does not close the dialog itself.
    /// </summary>
    public void PerformBPPurchase() =>
        BattlePassDialog.BuyTicket(DialogController, ShopContentList.Get(Ticket), iapBuyButton.ShownPrice, TryToDeactivate);

    public void OpenBattlePassDialog()
    {
        TryToDeactivate();
        DialogController.OpenDialog(new(Dialog.BattlePass));
    }
}
