/*
 * Loads a ship's model, shows it in shipContainer and moves this object forward. ChangeShip starts
 * the load, and Show then replaces the old model, restarts the fade and runs the callback. Until
 * then the old model stays in place.
 */
namespace Brinewake.Lobby.Developers.Trials;

/// <summary>Moves a chosen ship straight ahead.</summary>
public sealed class SimpleShipMovement : Component
{
    float dissolveTimer;
    Ship? ship;
    /// <summary>
    /// Belongs to the latest ChangeShip. A newer call overwrites it, so the callback of an
    /// overtaken load never runs.
    /// </summary>
    Action? onShipLoaded;

    /// <summary>Units per second.</summary>
    public float speed;
    /// <summary>Seconds in which a new ship fades in.</summary>
    public float dissolveTime;
    public LowOceanController? ocean;
    public required SceneObject shipContainer;

    public ShipObject? ShipObject { get; private set; }

    public void ChangeShip(Ship next, Action? onShipLoaded)
    {
        (ship, this.onShipLoaded) = (next, onShipLoaded);
        ResourcesManager.ShipsFactory.GetOriginalAssetAsync(next.Data.GetModelId(), template =>
        {
            // If another ship was chosen in the meantime, only the last one is shown.
            if (this.Exists() && ship == next) Show(template);
        });
    }

    void Show(Template<SceneObject> template)
    {
        if (ShipObject.Exists()) ShipObject.Object.Destroy();
        ShipObject = template.Copy(shipContainer).Get<ShipObject>()!;
        ShipObject.Init(ship!, isBattleMode: ship!.Equipment.Count > 0, new(showSails: true, showCaptain: true), null);
        ocean?.Init(Object);
        ShipObject.SetMovementEffects(speed > 0);
        dissolveTimer = 0;
        // The fade goes from 1 to 0. Without a fade time the value must be 0 here, as OnFrame will
        // not change it.
        ShipObject.ShipRenderer.SetDissloveValue(dissolveTime > 0 ? 1 : 0);
        // Called last, so that the callback finds the new ShipObject ready.
        Once.Call(ref onShipLoaded);
    }

    protected override void OnFrame(float seconds)
    {
        Object.Position += Object.Forward * (speed * seconds);
        // A dissolveTime of 0 also returns here, which keeps the division below from dividing by
        // zero.
        if (!ShipObject.Exists() || dissolveTimer >= dissolveTime) return;
        // The limit lets the fade end at exactly 0: with 2 seconds, a timer of 0.5 gives 0.75, and
        // 2.1 is cut to 2.
        dissolveTimer = Math.Min(dissolveTime, dissolveTimer + seconds);
        ShipObject.ShipRenderer.SetDissloveValue(1 - dissolveTimer / dissolveTime);
    }
}
