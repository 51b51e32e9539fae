namespace Brinewake.Game.Tests.Abilities;

public class AllAbilitiesTests : GameTest
{
    [Test]
    public void EachHasItsRow()
    {
        var told = CrewAbilityTests.Rows.Concat(ItemAbilityTests.Rows).Concat(CaptainAbilityTests.Rows).Concat(ShipAbilityTests.Rows)
            .Select(row => row.TestName!.Split('.')[^1]).ToHashSet();
        var all = GameCode.Types.Where(type => type is { IsAbstract: false, IsInterface: false } && type.IsAssignableTo(typeof(IAbility)));
        Assert.That(all.Select(type => type.Name).Where(name => !told.Contains(name)), Is.Empty);
    }

    /// <summary>The ship's fittings have texts of their own.</summary>
    const string FittingPrefix = "ship_gear_";

    /// <summary>Every ability in the tables can be created and has a complete description.</summary>
    [Test]
    public void EveryRowMakesOne()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        var rows = CrewAbilityTemplateList.Iterator.Concat<AbstractBaseAbilityTemplate>(WeaponAbilityTemplateList.Iterator).Concat(ShieldAbilityTemplateList.Iterator)
            .Concat(UtilityAbilityTemplateList.Iterator).Concat(ShipAbilityTemplateList.Iterator).Concat(CaptainAbilityTemplateList.Iterator)
            .Where(row => !row.id.StartsWith(FittingPrefix));
        Assert.Multiple(() => { foreach (var row in rows) Assert.That(() => Tell(row.Create()), Does.Not.Contain("{").And.Not.Contain("_"), row.id); });
    }

    /// <summary>Among the abilities that players choose, "30% more" means 30% of what the item has, and there is something to change.</summary>
    [Test]
    public void EveryChangeIsAsLargeAsTold()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        Assert.Multiple(() =>
        {
            foreach (var row in ItemUpgradeTemplateList.Iterator)
                foreach (var id in new[] { row.firstAbilityTemplateId, row.secondAbilityTemplateId }.Where(id => id.Length > 0))
                {
                    var item = ItemFactory.CreateItem(Utils.CreateEquipment(Utils.GetTemplateById(row.equipmentTemplateId)), null);
                    if (item.CreateAbilityFromTemplate(id) is not ParamModAbility { Param: not Parameter.Resist } change) continue;
                    float Value() => item.GetParameterValue(change.Param == Parameter.Repair ? Parameter.CannonRepair : change.Param, false);
                    var before = Value();
                    change.ApplyTo(item);
                    var share = change.Mod.IsValuePercent && !ParameterHelper.IsResist(change.Param);
                    Assert.That(Value(), Is.Not.EqualTo(before).And.EqualTo(share ? before * (1 + change.Mod.Get()) : before + change.Mod.Get())
                        .Within(share && before > 3 ? 1 : 0.001), $"{id} of {row.equipmentTemplateId}");
                }
        });
    }

    /// <summary>Whatever a fitting raises, players read it as "+6%", never as the "0.1" of a table.</summary>
    [Test]
    public void EveryFittingAddsPercents()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        Assert.That(ShipGearList.Iterator.Select(gear => string.Format(Localization.Instance.Get(gear.GetLocalizationDescriptionKey()),
            ShipAbilityTemplateList.Get(gear.abilityId).Create().GetValuesForLocalization())), Is.Not.Empty.And.All.Match(@" \+\d+%$"));
    }

    static string Tell(IAbility ability) =>
        string.Format(Localization.Instance.Get(ability.GetDescriptionLocalizationKey()), ability.GetValuesForLocalization());
}
