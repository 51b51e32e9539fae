namespace Brinewake.Lobby.Armada;

/// <summary>Starts an armada battle, from whichever window it was prepared. If no fights are left, it offers one for sale.</summary>
public sealed class ArmadaDeparture(LobbyLogic lobbyLogic, PopupHintWindow? popupFadeWindow, IAudioService? audioPlayer)
{
    const string titlePopupBuyFightsKey = "title_popup_armada_buy_fights", descriptionPopupBuyFightsKey = "description_popup_armada_buy_fights";

    static ProfileData Player => UserProfile.Instance;

    /// <param name="anchor">The element beside which a further fight is offered.</param>
    /// <param name="onStayed">Called if the battle was not started.</param>
    public void SetSail(string[] ships, string enemyId, Rect anchor, Action onStayed)
    {
        if (Player.armadaAvailableFights > 0) Start(ships, enemyId);
        // A fight may have been added since the last request.
        else ServerConnection.GetArmadaInfo(() =>
        {
            if (Player.armadaAvailableFights > 0) Start(ships, enemyId);
            else
            {
                OfferFight(anchor);
                onStayed();
            }
        });
    }

    void Start(string[] ships, string enemyId)
    {
        lobbyLogic.Block();
        var armada = UserProfile.ArmadaManager = new(ships);
        armada.SetMMEnemy(Player.armada.GetEnemy(enemyId));
        Player.armada.RemoveEnemy(enemyId);
        ServerConnection.ArmadaStart(ships, armada.EnemyShipsCount, enemyId, () =>
        {
            armada.InitForBattle();
            UserProfile.currentBattleType = BattleType.Armada;
            HomeScreen.ActivateArmadaWindow = true;
            lobbyLogic.StartArmadaBattle();
        });
    }

    void OfferFight(Rect anchor)
    {
        if (popupFadeWindow == null || !anchor.Object.Exists()) return;
        var (title, description) = (Localization.Instance.Get(titlePopupBuyFightsKey), Localization.Instance.Get(descriptionPopupBuyFightsKey));
        popupFadeWindow.Show(title, description, anchor, OnBuyFights, "", true);
        popupFadeWindow.SetupButton("label_button_buy", RewardItemType.Hard, GameParameters.ArmadaAdditionalFightPrice);
    }

    void OnBuyFights()
    {
        if (Player.armadaAvailableFights >= GameParameters.ArmadaTotalFights
            || !UserProfile.TryCharge(RewardItemType.Hard, GameParameters.ArmadaAdditionalFightPrice, "Armada fights purchase"))
            return;
        audioPlayer?.Play("add_hard");
        ServerConnection.BuyArmadaFights(false, null);
        popupFadeWindow?.Hide(false);
    }
}
