namespace Brinewake.Battle.Items;

/// <summary>An item that is hit flashes and throws splinters.</summary>
public class EquipmentBattleEffects : Component
{
    const float HitAnimationTime = 0.2f, HitFlash = 0.4f;

    public Effect? hitParticles;
    public float hitParticlesDelay;

    readonly List<Model> hitMaterials = [];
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
        if (hitParticles != null) Run(PlayParticles(hitParticles));
        if (hitMaterials.Count > 0) Tween(0, HitFlash, HitAnimationTime, UpgadeHitValues).Ease(Ease.InOutBack).Loops(2, back: true);
    }

    IEnumerator<Wait> PlayParticles(Effect particles)
    {
        if (hitParticlesDelay > 0) yield return Wait.Seconds(hitParticlesDelay);
        particles.Stop();
        particles.Play();
    }

    void UpgadeHitValues(float value)
    {
        foreach (var model in hitMaterials) model.Values[ShipRenderer.PROPERTY_HIT] = value;
    }
}
