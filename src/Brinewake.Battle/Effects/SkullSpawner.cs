/*
 * Waits for destroyed sections and reacts only to skeletons that have a model and
 * SpawnBonesOnDeath. Each bone template is copied once to the model's position and pushed away.
 */
namespace Brinewake.Battle.Effects;

/// <summary>Scatters the bones of a defeated skeleton.</summary>
public sealed class SkullSpawner : Component
{
    public Template<RigidBody>[] bonesPrefabs = [];
    public float power = 10, radius = 5, upForce = 1, distance = 1;

    protected override void OnCreated() => this.ListenInEachBattle(BattleEvents.ShipSectionDestroyed, OnSectionDestroyed);

    void OnSectionDestroyed(object? item)
    {
        if (item is not Crew { SpawnBonesOnDeath: true, template.type: CrewType.Skeleton, Model: { } model }) return;
        var chance = World.Random.Effects;
        foreach (var bone in bonesPrefabs)
        {
            var body = bone.Copy(model.Object.Parent!);
            body.Object.WorldPosition = model.Object.WorldPosition;
            // Each bone gets its own blast centre, up to distance away on each axis, so they fly
            // in different directions.
            var aside = new Vector3(chance.Range(-1f, 1f), chance.Range(-1f, 1f), chance.Range(-1f, 1f)) * distance;
            body.AddExplosion(power, body.Object.WorldPosition + aside, radius, upForce);
        }
    }
}
