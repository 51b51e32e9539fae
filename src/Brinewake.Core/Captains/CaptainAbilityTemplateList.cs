/*
 * Keeps the captain ability templates and gives their item ids the prefix "captain_".
 */
namespace Brinewake.Core.Captains;

public sealed class CaptainAbilityTemplateList : AbstractAbilityTemplateList<CaptainAbilityTemplateList, CaptainAbilityTemplate>
{
    protected override bool IgnoreGeneralPrefix => true;
    protected override string GetItemIdPrefix() => "captain_";
}
