/*
 * Turns an item's health changes into a brief flash on its models and a burst of particles. Init
 * subscribes to the item, a change with positive damage starts both effects, and destruction
 * unsubscribes. The flashing models are those active when CollectHitMaterials last ran, so it must
 * run again after they change.
 */
namespace Brinewake.Battle.Items;

/// <summary>Shows hits on an item by a flash and splinters.</summary>
public class EquipmentBattleEffects : Component
{
    const float HitAnimationTime = 0.2f, HitFlash = 0.4f;
    /// <summary>Weaker for fire, which damages everything near it each second: full flashes and splinters would hide the deck.</summary>
    const float BurnFlash = 0.12f;
    const string BurnLook = "embers";

    public Effect? hitParticles;
    public float hitParticlesDelay;

    readonly List<Model> hitMaterials = [];
    string? hitLook;
    protected AbstractEquipment? equipment;

    protected override void OnCreated() => CollectHitMaterials();

    public void CollectHitMaterials()
    {
        hitMaterials.Clear();
        foreach (var model in Object.FindAll<Model>()) if (model.Object.Active) hitMaterials.Add(model);
    }

    public virtual void Init(AbstractEquipment equipment)
    {
        this.equipment = equipment;
        equipment.onHealthChanged += StartHitAnimation;
    }

    protected override void OnDestroyed()
    {
        if (equipment != null) equipment.onHealthChanged -= StartHitAnimation;
    }

    protected virtual void StartHitAnimation(DamageInfo damageInfo)
    {
        if (damageInfo.damage <= 0) return;
        var burns = damageInfo.type == DamageType.Fire;
        // Kept from the first hit, before PlayParticles can overwrite it with embers, so that a
        // bullet after a fire gets the effect's own look back.
        hitLook ??= hitParticles?.Look;
        if (hitParticles != null) Run(PlayParticles(hitParticles, burns ? BurnLook : hitLook!));
        // The second loop runs backwards, so the flash value returns to 0.
        if (hitMaterials.Count > 0)
            Tween(0, burns ? BurnFlash : HitFlash, HitAnimationTime, UpgadeHitValues).Ease(Ease.InOutBack).Loops(2, back: true);
    }

    IEnumerator<Wait> PlayParticles(Effect particles, string look)
    {
        if (hitParticlesDelay > 0) yield return Wait.Seconds(hitParticlesDelay);
        particles.Stop();
        particles.Look = look;
        particles.Play();
    }

    void UpgadeHitValues(float value)
    {
        foreach (var model in hitMaterials) model.Values[ShipRenderer.PROPERTY_HIT] = value;
    }
}
