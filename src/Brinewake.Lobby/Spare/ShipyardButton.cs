namespace Brinewake.Lobby.Spare;

/// <summary>The button that opens the shipyard; hidden until the shipyard is unlocked.</summary>
public sealed class ShipyardButton : RestrictionButtonBig
{
    public required SceneObject mainObject;

    protected override void OnActivate()
    {
        base.OnActivate();
        mainObject.Active = true;
    }

    protected override void OnDeactivate(FunctionRestrictionsTemplate? restrictions)
    {
        base.OnDeactivate(restrictions);
        mainObject.Active = false;
    }
}
