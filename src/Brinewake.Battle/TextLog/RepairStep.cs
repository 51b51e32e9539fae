/*
 * Words the line for a repair; ChangeStep sums repeated repairs by one sailor.
 */
namespace Brinewake.Battle.TextLog;

public sealed class RepairStep(float time, Entity self, Entity sailor, float repaired) : ChangeStep(time, self, sailor, repaired)
{
    protected override string Value => $"{self} отремонтирован на [{amount} здоровья] от {other}";
}
