/*
 * Opens the shop at one category. Its state is set once, on creation, from whether the shop dialog
 * exists, and not from what the player has unlocked.
 */
namespace Brinewake.Lobby.Restrictions;

/// <summary>Opens a category of the shop. Enabled whenever the shop exists.</summary>
public sealed class ShopButton : AbstractRestrictionButton, IDestination
{
    DialogController? dialogController;

    public ShopCategory shopCategory;
    /// <summary>Shown while the shop does not exist yet.</summary>
    public SceneObject? visual;
    public bool isHiddenWithoutShop;

    public bool Exists => ResourcesManager.DialogFactory.Has(Dialog.Shop);

    void Construct(DialogController? dialogController) => this.dialogController = dialogController;

    protected override void OnCreated()
    {
        var opener = Object.Get<Button>()!;
        opener.Clicked += OnClick;
        opener.Interactable = Exists;
        if (visual != null) visual.Active = !Exists;
        if (isHiddenWithoutShop) Object.Active = Exists;
    }

    /// <summary>
    /// Without a dialog controller a click does nothing.
    /// </summary>
    public void OnClick() => dialogController?.OpenShop(shopCategory);

    /// <summary>
    /// Both overrides are empty so that locking and unlocking leave the state from OnCreated alone.
    /// </summary>
    protected override void OnActivate() { }
    protected override void OnDeactivate(FunctionRestrictionsTemplate? restrictions) { }
}
