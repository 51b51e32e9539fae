namespace Brinewake.Core.Missions;

/// <summary>Keeps a daily task from players who could not do it.</summary>
public abstract class Restriction
{
    public abstract void Setup(string arg);
    public abstract bool IsMet(ServerProfileData serverProfile);
}
