/*
 * Loads the AmuletTemplate rows, with the old deserialization switched off.
 */
namespace Brinewake.Core.Raids;

public sealed class AmuletsTemplateList : AbstractTemplateList<AmuletsTemplateList, AmuletTemplate>
{
    public override bool UseOldDeserialization => false;
}
