/*
 * Compares the first id present, in the order template, equip, ship; without one nothing counts.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class ItemTemplate() : ArgumentCondition<string>(text => text)
{
    public override bool IsMet(ItemsEvent happened) =>
        (happened.template?.id ?? happened.equip?.templateId ?? happened.ship?.templateId) is { } id && id == Wanted;
}
