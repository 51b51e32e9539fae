namespace Brinewake.Core.Amulets;

public sealed class AmuletsTemplateList : AbstractTemplateList<AmuletsTemplateList, AmuletTemplate>
{
    public override bool UseOldDeserialization => false;
}
