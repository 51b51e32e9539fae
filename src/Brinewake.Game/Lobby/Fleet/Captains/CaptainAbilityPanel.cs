/*
 * Shows one ability as it works at the player's present captain level, and whether that level has
 * opened it. Reinit does all the work and can be called again for another ability.
 */
namespace Brinewake.Lobby.Fleet.Captains;

/// <summary>One ability of a captain, his by now or later.</summary>
public sealed class CaptainAbilityPanel : Component
{
    public required Image icon;
    public required Text nameLabel, description;
    public required LocalizationKey lockedLabel;
    public required SceneObject lockPanel;

    public void Reinit(string abilityId, int unlockLevel, CaptainTemplate template)
    {
        // A captain not yet owned counts as level 0, so an ability opened at level 1 shows as
        // locked.
        var level = UserProfile.Instance.GetCaptain(template.id)?.upgradeLevel ?? 0;
        // The id may belong to a captain or to a crew; the captain list is asked first and wins.
        var ability = CaptainAbilityTemplateList.Contains(abilityId) ? CaptainAbilityTemplateList.Get(abilityId).Create() : CrewAbilityTemplateList.Get(abilityId).Create();
        // Upgrades go in before the texts, which take their numbers from the ability.
        ability.ApplyUpgrades(CaptainUpgradeTemplateList.GetAvailableUpgradesForAbility(abilityId, template.id, level));
        nameLabel.Show(ability.GetNameLocalizationKey());
        description.Show(ability.GetDescriptionLocalizationKey(), ability.GetValuesForLocalization());
        lockPanel.Active = level < unlockLevel;
        icon.Grey = lockPanel.Active ? 1 : 0;
        lockedLabel.Localize($"{unlockLevel}");
        Rect.Paint = lockPanel.Active ? "panel.well" : "choice.on";
        AbilityPicture.Show(ability, icon);
    }
}
