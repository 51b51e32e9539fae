namespace Brinewake.Core.Missions.Restrictions;

/// <summary>Met if enough upgrades are left.</summary>
public abstract class AvailableUpgradesRestriction : Restriction
{
    int minValue;

    public override void Setup(string arg) => minValue = int.Parse(arg);

    /// <summary>Remaining upgrades of each thing.</summary>
    protected abstract IEnumerable<int> Left(ServerProfileData player);

    public override bool IsMet(ServerProfileData serverProfile)
    {
        var sum = 0;
        return Left(serverProfile).Any(left => (sum += Math.Max(0, left)) >= minValue);
    }
}
