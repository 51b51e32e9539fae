/*
 * Shows one captain's portrait, values, fragments, abilities and ship, read from his template and
 * the player's profile whenever UpdateInfo runs. UpdateInfo also rebuilds the ability cards and
 * subscribes to their events. All cards share one description panel, which hovering opens and
 * closes. A click pins it by activating abilityDescriptionBlocker, and that object's active state
 * is the only record of the pinning.
 */
namespace Brinewake.Lobby.Captains;

public sealed class CaptainInfoPanel : Component
{
    public sealed class AbilityCardsSettings
    {
        public float width, spacing;
    }

    /// <summary>
    /// The big settings apply from this number of abilities on: two cards use the default width and
    /// spacing, three the big ones.
    /// </summary>
    const int Many = 3;

    public required LocalizationKey captainName, captainLevel, captainDescription;
    public required Image captainImage;
    public required UnitStats stats;
    public required Bar fragmentsSlider;
    public required Text fragmentsProgress;
    public SceneObject[] maxLevelObjects = [];
    public required SceneObject fragments, abilitiesContainer, abilityDescriptionBlocker;
    public required AbilityCardsSettings containerDefaultSettings, containerBigSettings;
    public required Template<CaptainAbilityPanel> abilityPanelPrefab;
    public required CaptainAbilityDescriptionPanel abilityDescriptionPanel;
    public required EquippedUnitInfo shipInfo;

    public void UpdateInfo(CaptainTemplate template)
    {
        var profile = UserProfile.Instance;
        var level = profile.GetCaptain(template.id)?.upgradeLevel ?? 0;
        var isComplete = template.FullyUpgraded(level);
        // An open description belongs to a card that ShowAbilities is about to destroy, so it is
        // closed first.
        OnAbilityDescriptionBlockerClick();
        captainName.SetTextId(template.GetLocalizationNameKey());
        captainDescription.SetTextId(template.GetLocalizationDescriptionKey());
        captainLevel.Localize($"{level}");
        captainLevel.Object.Parent!.Active = level > 0;
        captainImage.ShowIcon(template);
        fragments.Active = level > 0;
        // The price is that of the next level: a captain at level 2 shows progress towards level
        // 3. A fully upgraded one has no next level, so 0 is passed.
        fragmentsSlider.ShowParts(fragmentsProgress, template.id, isComplete ? 0 : template.UpgradeFragmentPrice(level + 1));
        foreach (var mark in maxLevelObjects) mark.Active = isComplete;
        // The second unit is there for comparison and is null at the highest level.
        stats.Show(UnitAt(level), isComplete ? null : UnitAt(level + 1));
        ShowAbilities(template);
        shipInfo.Show(profile.GetShipByCaptain(template.id)?.template);

        // The values come from an item built from the captain's crew template. Level 0, a captain
        // not hired yet, is raised to 1, so his current and next units are both built at level 1.
        AbstractEquipment UnitAt(int level) =>
            ItemFactory.CreateItem(ProfileData.GetEquipment(template.crewTemplateId), new() { level = Math.Max(1, level) });
    }

    // ---- abilities

    void ShowAbilities(CaptainTemplate template)
    {
        var abilities = CaptainUpgradeTemplateList.GetAbilitiesInfo(template.id);
        var look = abilities.Count < Many ? containerDefaultSettings : containerBigSettings;
        // The cards are made anew each time, so their event handlers go with them and never pile
        // up.
        abilitiesContainer.DestroyChildren();
        abilitiesContainer.Rect!.Gap = look.spacing;
        foreach (var (ability, unlockLevel) in abilities)
        {
            var card = abilityPanelPrefab.Copy(abilitiesContainer);
            card.Rect.Width = look.width;
            card.Reinit(ability, unlockLevel, template);
            card.onClick += OnAbilityPanelClick;
            card.Hovered += OnAbilityPanelHover;
        }
    }

    void OnAbilityPanelClick(CaptainAbilityPanel card)
    {
        // Set before describing, so that the pointer leaving the card no longer hides the panel.
        abilityDescriptionBlocker.Active = true;
        Describe(card);
    }

    /// <summary>A click keeps the description open; without one, it closes when the pointer leaves the card.</summary>
    void OnAbilityPanelHover(CaptainAbilityPanel card, bool isOver)
    {
        // While a description is pinned, hovering over other cards neither replaces nor hides it.
        if (abilityDescriptionBlocker.Active) return;
        if (isOver) Describe(card);
        else abilityDescriptionPanel.Hide();
    }

    void Describe(CaptainAbilityPanel card)
    {
        abilityDescriptionPanel.PopulateInfo(card.Ability, card.AbilityLevel);
        abilityDescriptionPanel.Show(card.Rect);
    }

    public void OnAbilityDescriptionBlockerClick()
    {
        abilityDescriptionBlocker.Active = false;
        abilityDescriptionPanel.Hide();
    }
}
