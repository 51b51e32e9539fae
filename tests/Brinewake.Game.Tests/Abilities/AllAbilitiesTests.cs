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

    /// <summary>Every ability in the tables can be created and has a complete description.</summary>
    [Test]
    public void EveryRowMakesOne()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        var rows = CrewAbilityTemplateList.Iterator.Concat<AbstractBaseAbilityTemplate>(WeaponAbilityTemplateList.Iterator).Concat(ShieldAbilityTemplateList.Iterator)
            .Concat(UtilityAbilityTemplateList.Iterator).Concat(ShipAbilityTemplateList.Iterator).Concat(CaptainAbilityTemplateList.Iterator);
        Assert.Multiple(() => { foreach (var row in rows) Assert.That(() => Tell(row.Create()), Does.Not.Contain("{"), row.id); });
    }

    static string Tell(IAbility ability) =>
        string.Format(Localization.Instance.Get(ability.GetDescriptionLocalizationKey()), ability.GetValuesForLocalization());
}
