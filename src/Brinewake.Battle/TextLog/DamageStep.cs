/*
 * Prints damage to an item or ship, with the amounts of merged hits summed by ChangeStep.
 */
namespace Brinewake.Battle.TextLog;

public sealed class DamageStep(float time, Entity self, Entity damager, float damaged, bool destroyed) : ChangeStep(time, self, damager, damaged)
{
    bool destroyed = destroyed;

    protected override string Value => $"{self} получил [{amount} урона] {(destroyed ? " и был уничтожен" : "")} от {other}";

    protected override bool TakeOver(LogStep later)
    {
        if (!base.TakeOver(later)) return false;
        // The latest hit decides whether the merged line reports destruction.
        destroyed = ((DamageStep)later).destroyed;
        return true;
    }
}
