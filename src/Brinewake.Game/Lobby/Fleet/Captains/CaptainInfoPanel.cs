/*
 * Describes one captain from his template and the player's profile. UpdateInfo shows the name and
 * level, then the fragments for the next level, the stats beside those of the next upgrade, and a
 * fresh row for each ability. It reads the profile anew each time, so it has to be called again
 * after a change.
 */
namespace Brinewake.Lobby.Fleet.Captains;

/// <summary>Everything about the chosen captain.</summary>
public sealed class CaptainInfoPanel : Component
{
    public required LocalizationKey captainName, captainLevel, captainDescription;
    public required Image captainImage;
    public required CaptainStat stats;
    public required Bar fragmentsSlider;
    public required Text fragmentsProgress;
    public required SceneObject abilitiesContainer;
    public required Template<CaptainAbilityPanel> abilityPanelPrefab;

    public void UpdateInfo(CaptainTemplate template)
    {
        var profile = UserProfile.Instance;
        var level = profile.GetCaptain(template.id)?.upgradeLevel ?? 0;
        var isComplete = template.FullyUpgraded(level);
        captainName.SetTextId(template.GetLocalizationNameKey());
        captainDescription.SetTextId(template.GetLocalizationDescriptionKey());
        captainLevel.Localize($"{level}");
        captainLevel.Object.Parent!.Active = level > 0;
        // The picture may arrive after the panel is gone, hence the check inside the callback.
        ResourcesManager.ItemsIconsFactory.GetIconAsync(template, sprite => { if (this.Exists()) captainImage.Sprite = sprite; });
        // A price of 0 means that there is no progress to count: the captain is either not owned
        // or at his last level.
        ShowFragments(template, level, level == 0 || isComplete ? 0 : template.UpgradeFragmentPrice(level + 1));
        var unit = ItemFactory.CreateItem(ProfileData.GetEquipment(template.crewTemplateId), profile.GetItemUpgradeInfo(template.crewTemplateId));
        // At the last level there is no next upgrade to compare with, so null is passed. For a
        // captain not owned the comparison is with level 1.
        stats.Init(unit, isComplete ? null : CaptainUpgradeTemplateList.Get(template.id, level + 1));
        // Without this the rows of the captain shown before would stay above the new ones.
        abilitiesContainer.DestroyChildren();
        foreach (var (ability, unlockLevel) in CaptainUpgradeTemplateList.GetAbilitiesInfo(template.id)) abilityPanelPrefab.Copy(abilitiesContainer).Reinit(ability, unlockLevel, template);
    }

    void ShowFragments(CaptainTemplate template, int level, int price)
    {
        var held = UserProfile.Instance.itemFragments.GetCount(template.id);
        fragmentsSlider.Object.Active = level > 0;
        fragmentsProgress.Value = price > 0 ? $"{held} / {price}" : "";
        // 30 held of 40 gives 0.75. Without a price the bar is full, which also avoids a division
        // by zero and paints it as ready.
        fragmentsSlider.Value = price > 0 ? (float)held / price : 1;
        fragmentsSlider.Rect.Paint = fragmentsSlider.Value >= 1 ? "bar.ready" : "bar";
    }
}
