/*
 * Adds a portrait, a name and a hover panel to the stage marker. The base class calls Configure
 * during Init, which resets the panel, and the pointer then switches between the plain name and
 * the details. The reward is worked out on the first hover, not when the map is built.
 */
namespace Brinewake.Lobby.Campaign.Map;

/// <summary>A stage whose opponent has a portrait and a name.</summary>
public sealed class CampaignBossButton : CampaignAbstractButton, IHover
{
    const int MostRewards = 3;

    public required Image portrait;
    public required SceneObject nameHUD;
    public required LocalizationKey nameText;
    /// <summary>Whether the name is always shown, not only while the pointer is over the marker.</summary>
    public bool isNameShown;
    /// <summary>Shown under the pointer: name and reward.</summary>
    public required SceneObject details;
    public required LocalizationKey detailsName;
    public required RewardPanel guardedReward;

    protected override void Configure(CampaignTemplate template)
    {
        portrait.Sprite = ProfileAvatarSettings.GetAvatar(template.icon);
        portrait.Grey = IsCompleted ? 1 : 0;
        nameText.SetTextId(GetName());
        detailsName.SetTextId(GetName());
        guardedReward.Object.Active = false;
        ShowDetails(false);
    }

    /// <summary>
    /// A nameId of "kraken" gives kraken_name. If that text is missing, a boss gets
    /// Campaign_Boss_default_name, while a stage that is neither boss nor mini boss keeps the
    /// missing key.
    /// </summary>
    public string GetName()
    {
        var key = Template.nameId + "_name";
        return Localization.Instance.HasKey(key) || Template.type is not (CampaignType.MiniBoss or CampaignType.Boss)
            ? key : $"Campaign_{Template.type}_default_name";
    }

    public void OnEnter(Pointer pointer)
    {
        // An active panel means that the reward is already filled in, so later hovers reuse it
        // until Configure hides it again. Completed stages show no reward.
        if (!IsCompleted && !guardedReward.Object.Active)
        {
            guardedReward.SetupReward(VictoryReward.Of(Template.rewardId,
                SimulatorHelper.CreateEnemyProfile(Template.equipmentTemplateId), MostRewards));
            guardedReward.Object.Active = true;
        }
        Object.Index = int.MaxValue;
        ShowDetails(true);
    }

    public void OnExit(Pointer pointer) => ShowDetails(false);

    /// <summary>
    /// The two names are never shown together: opening the details hides the one on the map, and
    /// closing them restores it only for an uncompleted stage with isNameShown.
    /// </summary>
    void ShowDetails(bool value) => (details.Active, nameHUD.Active) = (value, !value && isNameShown && !IsCompleted);
}
