namespace Brinewake.Core.Missions.Restrictions;

/// <summary>Enough must be left to improve.</summary>
public abstract class AvailableUpgradesRestriction : Restriction
{
    int minValue;

    public override void Setup(string arg) => minValue = int.Parse(arg);

    /// <summary>What each thing can still take.</summary>
    protected abstract IEnumerable<int> Left(ServerProfileData player);

    public override bool IsMet(ServerProfileData serverProfile)
    {
        var sum = 0;
        return Left(serverProfile).Any(left => (sum += Math.Max(0, left)) >= minValue);
    }
}
