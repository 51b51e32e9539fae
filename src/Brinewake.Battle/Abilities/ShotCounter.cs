namespace Brinewake.Battle.Abilities;

/// <summary>Returns true at every n-th call. Callers use it to count shots, turns or blows.</summary>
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
