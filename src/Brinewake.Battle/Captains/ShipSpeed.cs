/*
 * Raises the own ship's speed during the active phase of TimedCaptainAbility and plays a ship
 * effect with it. Apply and Remove change the speed, while OnBattleUpdate ends the effect ahead of
 * the timer. The effect object arrives through an asset callback, so CreateEffect starts it late
 * if the ability or the preview is already running. The debug methods drive only the effect and
 * leave the speed alone.
 */
namespace Brinewake.Battle.Captains;

/// <summary>Makes the ship faster for a while. A bonus still active when boarding starts is kept.</summary>
public sealed class ShipSpeed : TimedCaptainAbility, ICaptainAbilityDebug
{
    readonly DataParameter speedMod;
    readonly string fx;
    ShipSpeedEffect? shipSpeedEffect;
    /// <summary>
    /// Finish sets finished to make Remove keep the bonus. isShown is the preview's counterpart of
    /// isActive.
    /// </summary>
    bool finished, isShown;

    public ShipSpeed(AbstractBaseAbilityTemplate template) : base(template) => (speedMod, fx) = (Upgradable("speed"), values.Text("fx"));

    protected override void OnInit()
    {
        base.OnInit();
        finished = false;
        if (OwnShip.shipObject is { } ship) AbilityEffect.Load(fx, asset => CreateEffect(asset, ship, !IsPlayer));
    }

    void CreateEffect(Template<SceneObject> asset, ShipObject ship, bool isEnemy)
    {
        if (!ship.Exists() || shipSpeedEffect.Exists()) return;
        shipSpeedEffect = asset.Copy(ship.Object).Get<ShipSpeedEffect>();
        shipSpeedEffect?.Init(ship, isEnemy);
        // Apply or the preview's Play may have come before the asset, when there was no effect to
        // play.
        if (isActive || isShown) shipSpeedEffect?.Play();
    }

    protected override void Apply()
    {
        OwnShip.IncreaseSpeed(speedMod);
        shipSpeedEffect?.Play();
    }

    protected override void OnBattleUpdate(float deltaTime)
    {
        // Stops early, because the ship needs a while to return to an upright position.
        if (shipSpeedEffect is { state: ShipSpeedEffect.State.Started } effect && timer <= effect.shipRotationTime) effect.Stop();
        base.OnBattleUpdate(deltaTime);
    }

    protected override void Remove()
    {
        // A normal expiry takes the bonus back and leaves the effect to OnBattleUpdate. After
        // Finish no more updates are expected, so the effect is stopped here.
        if (finished) shipSpeedEffect?.Stop();
        else OwnShip.DecreaseSpeed(speedMod);
    }

    protected override void Finish()
    {
        // Has to be set before the base call, which reaches Remove through Deactivate.
        finished = true;
        base.Finish();
    }

    // ---- preview without a battle

    void ICaptainAbilityDebug.Init(Ship ship)
    {
        if (ship.shipObject is { } shown) AbilityEffect.Load(fx, asset => CreateEffect(asset, shown, ship.IsEnemy));
    }

    void ICaptainAbilityDebug.Play()
    {
        isShown = true;
        shipSpeedEffect?.Play();
    }

    void ICaptainAbilityDebug.Stop()
    {
        if (isShown) shipSpeedEffect?.Stop();
        isShown = false;
    }

    void ICaptainAbilityDebug.Update(float deltaTime) { }

    public override float[] GetValues() => [speedMod.Get(), duration.Get(), cooldown.Get()];
    public override string[] GetValuesForLocalization() => [speedMod.GetString(), duration.GetString(), cooldown.GetString()];
}
