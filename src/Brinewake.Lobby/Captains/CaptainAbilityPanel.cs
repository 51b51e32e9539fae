/*
 * Shows one ability at the level that the player's captain has reached, greyed behind a lock until
 * the captain's level is high enough. Reinit sets Ability and AbilityLevel and must run before
 * they are read. Clicks and hovering go out as events that carry the card itself, so one handler
 * can serve several cards.
 */
namespace Brinewake.Lobby.Captains;

/// <summary>One of a captain's abilities, unlocked or not.</summary>
public sealed class CaptainAbilityPanel : Component, IHover
{
    public required Image icon;
    public required Text nameLabel;
    public required LocalizationKey levelLabel, lockedLabel;
    public required SceneObject lockPanel;

    public event Action<CaptainAbilityPanel>? onClick;
    public event Action<CaptainAbilityPanel, bool>? Hovered;

    public IAbility Ability { get; private set; } = null!;
    public int AbilityLevel { get; private set; }

    public void Reinit(string abilityId, int unlockLevel, CaptainTemplate template)
    {
        // A captain missing from the profile counts as level 0, so an ability with unlock level 1
        // is locked for him.
        var level = UserProfile.Instance.GetCaptain(template.id)?.upgradeLevel ?? 0;
        var upgrades = CaptainUpgradeTemplateList.GetAvailableUpgradesForAbility(abilityId, template.id, level);
        // The id may come from either list; the crew list is asked when the captain list lacks it.
        Ability = CaptainAbilityTemplateList.Contains(abilityId)
            ? CaptainAbilityTemplateList.Get(abilityId).Create() : CrewAbilityTemplateList.Get(abilityId).Create();
        Ability.ApplyUpgrades(upgrades);
        // Without upgrades an ability is at level 1; two available upgrades make it level 3.
        AbilityLevel = upgrades.Count + 1;
        nameLabel.Show(Ability.GetNameLocalizationKey());
        levelLabel.Localize($"{AbilityLevel}");
        lockedLabel.Localize($"{unlockLevel}");
        SetLocked(level < unlockLevel);
        AbilityPicture.Show(Ability, icon);
    }

    void SetLocked(bool value)
    {
        lockPanel.Active = value;
        nameLabel.Object.Active = levelLabel.Object.Active = !value;
        icon.Grey = value ? 1 : 0;
        Rect.Paint = value ? "panel.well" : "choice.on";
    }

    public void OnClick() => onClick?.Invoke(this);
    public void OnEnter(Pointer pointer) => Hovered?.Invoke(this, true);
    public void OnExit(Pointer pointer) => Hovered?.Invoke(this, false);
}
