/*
 * Ties an optional enemy profile to its slot index and end time.
 */
namespace Brinewake.Profile.Modes;

public sealed class ArmadaClientEnemyBuild
{
    public ProfileData? profile;
    public int slotIndex;
    public long endTime;
}
