/*
 * Holds the managers of the armada and raid under way, reached through PerWorld like the rest of
 * UserProfile's state. Either is null when none has been set.
 */
namespace Brinewake.Core.Profile;

public static partial class UserProfile
{
    sealed class Sequences
    {
        public ArmadaDataManager? Armada;
        public RaidDataManager? Raid;
    }
    static readonly PerWorld<Sequences> sequences = new();

    /// <summary>The chain of battles under way.</summary>
    public static ArmadaDataManager? ArmadaManager { get => sequences.Value.Armada; set => sequences.Value.Armada = value; }
    public static RaidDataManager? RaidManager { get => sequences.Value.Raid; set => sequences.Value.Raid = value; }
}
