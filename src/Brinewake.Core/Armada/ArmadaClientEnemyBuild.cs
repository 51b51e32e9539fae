/*
 * Holds one opponent's profile with its slot and end time.
 */
namespace Brinewake.Core.Armada;

public sealed class ArmadaClientEnemyBuild
{
    public ProfileData? profile;
    public int slotIndex;
    public long endTime;
}
