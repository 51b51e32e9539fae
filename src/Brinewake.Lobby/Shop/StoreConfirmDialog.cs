namespace Brinewake.Lobby.Shop;

/// <summary>
/// Opens before every purchase with a real-money price. It says that nothing is charged, and grants the product if the player agrees. Opened by <see
/// cref="DialogController.BuyInStore"/>.
/// </summary>
public sealed class StoreConfirmDialog : StandaloneDialog
{
    /// <param name="ShopId">The product to record as bought. It differs if this one replaces another, for example at a discount.</param>
    public sealed record Purchase(ShopProduct Product, StorePrice Price, Action<Reward, List<RewardAdditionalData>?> OnBought,
        Action? OnDeclined, string ShopId);

    const int MostInARow = 5;

    WaitingScreen waitingScreen = null!;
    Purchase purchase = null!;
    bool isAccepted;

    public required SceneObject singleContainer, severalContainer;
    public required Template<RewardCard> rewardCardPrefab;
    public required Image productIcon;
    public required LocalizationKey productName;
    public required Text price;

    void Construct(WaitingScreen waitingScreen) => this.waitingScreen = waitingScreen;

    public override void Init(object? obj, Action onInitComplete)
    {
        (purchase, isAccepted) = ((Purchase)obj!, false);
        productName.SetTextId(purchase.Product.name);
        price.Value = purchase.Price.Text;
        ShowContents(purchase.Product.GetContents());
        base.Init(obj, onInitComplete);
    }

    void ShowContents(List<RewardItemData> lines)
    {
        // A season ticket is not listed as an entry, so the product's picture is shown for it.
        var isAlone = lines.Count == 1 && !purchase.Product.IsBattlePass;
        var container = isAlone ? singleContainer : severalContainer;
        severalContainer.DestroyChildren();
        singleContainer.DestroyChildren();
        severalContainer.Active = !isAlone && lines.Count > 0;
        singleContainer.Active = isAlone;
        productIcon.Object.Active = !isAlone;
        purchase.Product.LoadPicture(icon => productIcon.Sprite = icon);
        foreach (var line in lines.Take(MostInARow))
        {
            var card = rewardCardPrefab.Copy(container);
            card.hidePlusOnValue = true;
            card.Setup(line, true);
            card.ActivateFragments(false);
        }
    }

    public void Accept()
    {
        isAccepted = true;
        TryToDeactivate();
    }

    public override void Deactivate()
    {
        base.Deactivate();
        // Keeps other dialogs from opening before the reward.
        if (isAccepted) waitingScreen.EnableSneaky();
        // By then the dialog below is active again.
        World.AfterTick(isAccepted ? Take : () => purchase.OnDeclined?.Invoke());
    }

    void Take()
    {
        var taken = purchase;
        ServerConnection.IAPClaimProduct(taken.Product.id, (reward, additionalRewards, _) =>
        {
            waitingScreen.Disable();
            taken.OnBought(reward ?? new Reward(), additionalRewards);
        });
        ServerConnection.IAPSaveProductData(taken.ShopId, taken.Product.androidId,
            taken.Price.Value.ToString(System.Globalization.CultureInfo.InvariantCulture));
    }
}
