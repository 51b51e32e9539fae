namespace Brinewake.Core.Amulets;

public sealed class AmuletsTemplateList : AbstractTemplateList<AmuletsTemplateList, AmuletTemplate>
{
    public override bool UseOldDeserialization => false;

    public static IEnumerable<string> AbilitiesOf(IEnumerable<string> amulets) => amulets.SelectMany(amulet => Get(amulet).abilities);
}
