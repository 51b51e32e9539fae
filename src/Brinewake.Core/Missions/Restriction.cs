namespace Brinewake.Core.Missions;

/// <summary>Excludes a daily task for players who could not complete it.</summary>
public abstract class Restriction
{
    public abstract void Setup(string arg);
    public abstract bool IsMet(ServerProfileData serverProfile);
}
