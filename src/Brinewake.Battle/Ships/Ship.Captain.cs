/*
 * Gives the ship a captain, whose abilities depend on his upgrade level. ReinitCaptain collects
 * them, applies the passive ones to the ship and to the items aboard, and marks the crew member
 * who stands for him. Battle abilities only wait here until ResetForBattle initialises them.
 * Removal walks the same passive list with the same CanBeAppliedTo checks as applying does.
 */
namespace Brinewake.Battle.Ships;

public sealed partial class Ship
{
    List<AbstractInstantAbility> captaintPassiveAbilities = [];
    List<AbstractBattleAbility> captaintBattleAbilities = [];

    public CaptainData? Captain { get; private set; }
    public AbstractBattleAbility? CaptainAbility => captaintBattleAbilities.FirstOrDefault();

    public void ReinitCaptain(CaptainData? captainData)
    {
        if (captainData == null) return;
        if (Captain != null && Captain.templateId != captainData.templateId) RemoveCaptainAbilities();
        Captain = captainData;
        CollectCaptainAbilities();
        ApplyCaptainAbilities();
        var unit = CaptainTemplateList.Get(captainData.templateId).crewTemplateId;
        // Crew must already be filled at this point. If no sailor has the captain's template,
        // captainUnit becomes null and his abilities still apply.
        captainUnit = Crew.Find(crew => crew.TemplateId == unit);
        captainUnit?.MarkAsCaptain();
    }

    public void RemoveCaptain()
    {
        if (Captain == null) return;
        RemoveCaptainAbilities();
        captainUnit = null;
        Captain = null;
    }

    public AbstractEquipment CreateCaptainUnit(Slot slot, AbstractEquipmentData equipmentData, ProfileData? profile) =>
        Place(slot, equipmentData, profile, 0);

    void CollectCaptainAbilities()
    {
        (captaintPassiveAbilities, captaintBattleAbilities) = ([], []);
        // A ship without an owner passes, because null is not equal to false; only a function list
        // that lacks Captains stops the captain's abilities.
        if (Captain == null || Owner?.availableFunctions?.Contains(Functions.Captains) == false) return;
        foreach (var (id, level) in CaptainUpgradeTemplateList.GetAbilitiesInfo(Captain.templateId))
        {
            // An ability listed for level 5 is skipped while the captain is at level 4, and so is
            // an id without a template.
            if (Captain.upgradeLevel < level || !CaptainAbilityTemplateList.Contains(id)) continue;
            var ability = CaptainAbilityTemplateList.Get(id).Create();
            ability.ApplyUpgrades(CaptainUpgradeTemplateList.GetAvailableUpgradesForAbility(id, Captain.templateId, Captain.upgradeLevel));
            if (ability is AbstractInstantAbility passive) captaintPassiveAbilities.Add(passive);
            else if (ability is AbstractBattleAbility battle) captaintBattleAbilities.Add(battle);
            else World.Current.Log.Error($"Unknown ability {ability.GetType().Name}");
        }
    }

    void ApplyCaptainAbilities()
    {
        foreach (var ability in captaintPassiveAbilities)
        {
            if (ability.CanBeAppliedTo(this)) ability.ApplyTo(this);
            foreach (var item in Equipment) if (ability.CanBeAppliedTo(item)) ability.ApplyTo(item);
        }
    }

    void RemoveCaptainAbilities()
    {
        foreach (var ability in captaintPassiveAbilities)
        {
            if (ability.CanBeAppliedTo(this)) ability.RemoveFrom(this);
            foreach (var item in Equipment) if (ability.CanBeAppliedTo(item)) ability.RemoveFrom(item);
        }
    }
}
