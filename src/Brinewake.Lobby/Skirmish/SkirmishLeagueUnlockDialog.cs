/*
 * Presents a reward together with the name, icon and lowest rating of its league. Init fills the
 * dialog and reports completion once the icon has arrived, and Activate fits the scroll and fades
 * in. OnExitClick fades out before it closes, and Deactivate brings back the top panel and then
 * tells the opener through onCloseAction.
 */
namespace Brinewake.Lobby.Skirmish;

/// <summary>Shows the reward when the player reaches a league for the first time.</summary>
public sealed class SkirmishLeagueUnlockDialog : AbstractDialog
{
    public sealed record Settings(RewardsWindow.RewardData rewardData, string leagueTemplateId)
    {
        public Settings(Reward reward, string leagueTemplateId)
            : this(new RewardsWindow.RewardData(reward, RewardsWindow.AdditionalViewType.None, EndGameType.Null, null), leagueTemplateId) { }
    }

    public required FadeAnimation fadeAnimation;
    public required LocalizationKey leagueName;
    public required Image leagueIcon;
    public required Text leagueMinRatingValue;
    public required RewardLogicComponent rewardLogic;
    public required Scroll rewardsScroll;
    public float mostWidth = 1860;

    public override bool HidesTopPanel => true;
    public override string OpenSound => "get_trophy_common";

    public override void Init(object? obj, Action onInitComplete)
    {
        // The argument must be a Settings; another type fails at this cast.
        var settings = (Settings)obj!;
        var league = SkirmishLeagueTemplateList.Get(settings.leagueTemplateId);
        // The base gets an empty callback because completion is reported below, with the icon.
        // Passing onInitComplete here as well could report it too early and twice.
        base.Init(obj, () => { });
        rewardLogic.Init(settings.rewardData.reward, true);
        leagueMinRatingValue.Value = $"{league.fromRating}";
        leagueName.SetTextId(league.GetNameLocalizationKey());
        ResourcesManager.ItemsIconsFactory.GetSkirmishLeagueIconAsync(league.id, sprite =>
        {
            // If the dialog is gone when the icon arrives, completion is not reported either.
            if (!this.Exists()) return;
            leagueIcon.Sprite = sprite;
            onInitComplete();
        });
    }

    public override void Activate()
    {
        base.Activate();
        // Only as wide as its cards, which keeps a few of them in the middle.
        rewardsScroll.Rect.Width = Math.Min(mostWidth, rewardsScroll.Rect.ContentSize.X);
        fadeAnimation.FadeIn();
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        // Paired with the call in Deactivate, without which the top panel would stay off after the
        // dialog closes.
        TopDataPanel.Enable(false);
    }

    public void OnExitClick() => fadeAnimation.FadeOut(TryToDeactivate);

    public override void Deactivate()
    {
        TopDataPanel.Enable(true);
        base.Deactivate();
        onCloseAction?.Invoke();
    }
}
