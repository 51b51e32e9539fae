namespace Brinewake.Battle.Settings;

public sealed class MachinegunSettings : WeaponSettings
{
    /// <summary>Accuracy by how far the ships are apart, from 0 to 1.</summary>
    public Curve accuracyCurve = new(Vector2.UnitY, Vector2.One);
}
