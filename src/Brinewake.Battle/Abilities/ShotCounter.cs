namespace Brinewake.Battle.Abilities;

/// <summary>True at every n-th question. It counts what it is asked about: shots, turns or blows, never time.</summary>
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
