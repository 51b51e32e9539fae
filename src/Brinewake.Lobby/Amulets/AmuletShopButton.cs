namespace Brinewake.Lobby.Amulets;

/// <summary>Opens the amulet shop and puts the chosen amulet on the player's current ship.</summary>
public sealed class AmuletShopButton : Component
{
    const AmuletStorageType Storage = AmuletStorageType.Default;

    DialogController dialogController = null!;

    /// <summary>The amulets that the ship already has.</summary>
    public AmuletsList? playerAmuletsList;

    void Construct(DialogController dialogController) => this.dialogController = dialogController;

    protected override void OnCreated() => Object.Get<Button>()!.Clicked += OpenAmuletShop;

    protected override void OnEnabled() => playerAmuletsList?.Init(UserProfile.Instance.activeShip);

    void OpenAmuletShop() =>
        dialogController.OpenDialog(new(Dialog.AmuletShop, new AmuletShop.Settings(OnAmuletSelected, [UserProfile.Instance.activeShip])));

    void OnAmuletSelected(string amuletId)
    {
        var (ship, amulets) = (UserProfile.Instance.activeShip, UserProfile.Instance.amuletsStorage);
        if (amulets.CanApplyAmuletOnShip(ship, amuletId, Storage))
        {
            // Taken before the request: the rules service would refuse to use it twice, which restarts the game.
            amulets.ApplyAmuletOnShip(ship, amuletId, Storage);
            ServerConnection.ApplyAmulet(ship, amuletId, Storage, null);
        }
        if (dialogController.CurrentDialog is not AmuletShop shop) return;
        shop.ClearAmuletSelection();
        shop.UpdateCards();
    }
}
