namespace Brinewake.Game.Tests.Shop;

/// <summary>The offer that follows the purchase of a ship.</summary>
public class ShipOfferTests : FleetScreensTest
{
    protected override Services Services() =>
        new Services().Add<AdsService>().Add<IStore, LocalStore>().Add<SalesController>().Add<IOnlineServices, LocalOnlineServices>().Add<OnlineServicesInitializer>().Add<CloudServicesManager>().Add<Settings>()
            .Add<IRoutineRunner>(_ => new SceneObject(World, "Runner", World.Root).Add<RoutineRunner>()).Add<ProductRewardPresenter>();

    [SetUp]
    public void BuyShip()
    {
        (Profile.level, Record.level) = (20, 20);
        Open<EquipmentScreen>(() => Lobby.OpenEquipmentScreen(), LobbyScreen.Equipment);
        Open<ShipChangeScreen>(() => Lobby.OpenShipScreen(-1, "ship_frigate_heron"), LobbyScreen.Ship);
        Click("buyButton");
        Until(() => Lobby is { CurrentScreen: LobbyScreen.ShipOffer, ScreenChanging: false });
        Wait();
    }

    [Test]
    public void An_offer_that_ends_takes_the_player_back([Values] bool isAsked)
    {
        if (isAsked)
        {
            Click("buyButton");
            Until(() => Dialogs.CurrentDialog is StoreConfirmDialog { IsOpened: true });
            Wait();
        }
        Utils.UpdateTimeDiff(Profile.shipAdaptiveOfferData!.endTime);
        Game.Seconds(1.5);
        Dialogs.CurrentDialog?.TryToDeactivate();
        Until(() => Lobby is { CurrentScreen: LobbyScreen.Equipment, ScreenChanging: false });
    }

    [Test]
    public void After_the_reward_the_player_gets_back_to_the_harbour([Values] bool isOver)
    {
        Click("buyButton");
        Until(() => Dialogs.CurrentDialog is StoreConfirmDialog { IsOpened: true });
        Wait();
        if (isOver) Utils.UpdateTimeDiff(Profile.shipAdaptiveOfferData!.endTime);
        Game.Seconds(1.5);
        ((StoreConfirmDialog)Dialogs.CurrentDialog!).Accept();
        Until(() => Dialogs.CurrentDialog is RewardDialog { IsOpened: true });
        Until(() =>
        {
            if (Dialogs.CurrentDialogName == Dialog.RewardRemastered) World.Ui.Type(Key.Enter);
            return Dialogs.CurrentDialogName == Dialog.None;
        });
        Until(() => Lobby is { CurrentScreen: LobbyScreen.Equipment, ScreenChanging: false });
        Wait();
        Lobby.OpenPreviousScreen();
        Until(() => Lobby is { CurrentScreen: LobbyScreen.Home, ScreenChanging: false });
        Wait();
        Assert.That((Dialogs.CurrentDialogName, World.Root.Find<BlurService>()!.IsActive), Is.EqualTo((Dialog.None, false)));
    }
}
