namespace Brinewake.Lobby.Spare;

/// <summary>The way into the shipyard, seen only once there is one.</summary>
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
