namespace Brinewake.Core.Amulets;

public sealed class AmuletsTemplateList : AbstractTemplateList<AmuletsTemplateList, AmuletTemplate>
{
    public override bool UseOldDeserialization => false;

    /// <summary>Without those of amulets that are no longer in the table.</summary>
    public static IEnumerable<string> AbilitiesOf(IEnumerable<string> amulets) => amulets.Where(Contains).SelectMany(amulet => Get(amulet).abilities);
}
