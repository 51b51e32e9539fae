namespace Brinewake.Battle.Weapons;

public sealed class MachinegunSettings : WeaponSettings
{
    /// <summary>Accuracy as a function of the ships' distance, from 0 to 1.</summary>
    public Curve accuracyCurve = new(Vector2.UnitY, Vector2.One);
}
