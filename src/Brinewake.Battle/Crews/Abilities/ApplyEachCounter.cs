namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Returns true at every n-th call; never if n is below 1.</summary>
sealed class ApplyEachCounter(int applyEach)
{
    int left = applyEach - 1;

    public int ApplyEach => applyEach;
    public void Reset() => left = applyEach - 1;

    public bool TryApply()
    {
        if (left-- != 0) return false;
        Reset();
        return true;
    }
}
