namespace Brinewake.Battle.Abilities;

/// <summary>Returns true at every n-th call, such as every n-th shot. The first call does so, too, unless Reset was called before.</summary>
public sealed class ShotCounter(int cooldown)
{
    int current;

    public int Cooldown => cooldown;
    public void Reset() => current = cooldown;

    public bool TryApply()
    {
        if (--current > 0) return false;
        current = cooldown;
        return true;
    }
}
