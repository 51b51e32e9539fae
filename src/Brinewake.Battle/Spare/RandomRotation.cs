namespace Brinewake.Battle.Spare;

/// <summary>Rotates objects randomly, so that equal ones look different.</summary>
public sealed class RandomRotation : Component
{
    public Vector3 range;

    protected override void OnCreated()
    {
        var chance = World.Random.Effects;
        Object.Angles = range * new Vector3(chance.Value, chance.Value, chance.Value);
    }
}
