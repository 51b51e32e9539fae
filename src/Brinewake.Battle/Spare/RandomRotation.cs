namespace Brinewake.Battle.Spare;

/// <summary>Turns things of one kind so that no two look alike.</summary>
public sealed class RandomRotation : Component
{
    public Vector3 range;

    protected override void OnCreated()
    {
        var chance = World.Random.Looks;
        Object.Angles = range * new Vector3(chance.Value, chance.Value, chance.Value);
    }
}
