namespace Brinewake.Lobby.Amulets;

/// <summary>Leads to the amulets, and puts the chosen one on the player's current ship.</summary>
public sealed class AmuletShopButton : Component
{
    const AmuletStorageType Storage = AmuletStorageType.Default;

    DialogController dialogController = null!;
    bool isApplying;

    /// <summary>What the ship already has.</summary>
    public AmuletsList? playerAmuletsList;

    void Construct(DialogController dialogController) => this.dialogController = dialogController;

    protected override void OnCreated() => Object.Get<Button>()!.Clicked += OpenAmuletShop;

    protected override void OnEnabled() => playerAmuletsList?.Init(UserProfile.Instance.activeShip);

    void OpenAmuletShop() =>
        dialogController.OpenDialog(new(Dialog.AmuletShop, new AmuletShop.Settings(OnAmuletSelected, [UserProfile.Instance.activeShip])));

    void OnAmuletSelected(string amuletId)
    {
        var (ship, amulets) = (UserProfile.Instance.activeShip, UserProfile.Instance.amuletsStorage);
        // A second one is refused by the rules service, which ends the game.
        if (isApplying) return;
        if (!amulets.CanApplyAmuletOnShip(ship, amuletId, Storage))
        {
            Finish();
            return;
        }
        isApplying = true;
        ServerConnection.ApplyAmulet(ship, amuletId, Storage, () =>
        {
            amulets.ApplyAmuletOnShip(ship, amuletId, Storage);
            Finish();
        });
    }

    void Finish()
    {
        isApplying = false;
        if (dialogController.CurrentDialog is not AmuletShop shop) return;
        shop.ClearAmuletSelection();
        shop.UpdateCards();
    }
}
