namespace Brinewake.Lobby.Campaign.Map;

/// <summary>A stage whose captain has a face and a name.</summary>
public sealed class CampaignBossButton : CampaignAbstractButton, IHover
{
    public required Image portrait;
    public required SceneObject nameHUD;
    public required LocalizationKey nameText;
    /// <summary>Otherwise only while the pointer lies on him.</summary>
    public bool isNameShown;

    protected override void Configure(CampaignTemplate template)
    {
        portrait.Sprite = ProfileAvatarSettings.GetAvatar(template.icon);
        portrait.Grey = IsCompleted ? 1 : 0;
        nameText.SetTextId(GetName());
        nameHUD.Active = isNameShown && !IsCompleted;
    }

    public string GetName()
    {
        var key = Template.nameId + "_name";
        return Localization.Instance.HasKey(key) || Template.type is not (CampaignType.MiniBoss or CampaignType.Boss) ? key : $"Campaign_{Template.type}_default_name";
    }

    public void OnEnter(Pointer pointer) => nameHUD.Active = true;
    public void OnExit(Pointer pointer) => nameHUD.Active = isNameShown && !IsCompleted;
}
