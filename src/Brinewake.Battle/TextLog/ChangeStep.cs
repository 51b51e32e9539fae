/*
 * Merges health changes of the same item through the same source: amounts are added, while the
 * health shown comes from the later step.
 */
namespace Brinewake.Battle.TextLog;

/// <summary>An item has lost or gained health through another.</summary>
public abstract class ChangeStep(float time, Entity self, Entity other, float amount) : LogStep(time)
{
    protected Entity self = self;
    protected readonly Entity other = other;
    protected float amount = amount;

    protected override bool TakeOver(LogStep later)
    {
        if (later is not ChangeStep change || !self.IsSame(change.self) || !other.IsSame(change.other)) return false;
        (self, amount) = (change.self, amount + change.amount);
        // Starts at 1, so two merges give 3.
        combinedCount++;
        return true;
    }
}
