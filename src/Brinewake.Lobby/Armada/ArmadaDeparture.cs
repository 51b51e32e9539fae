namespace Brinewake.Lobby.Armada;

/// <summary>Sends a fleet against a rival, whichever window it was lined up in. Without a fight left one can be bought here.</summary>
public sealed class ArmadaDeparture(LobbyLogic lobbyLogic, PopupHintWindow? popupFadeWindow, IAudioService? audioPlayer)
{
    const string titlePopupBuyFightsKey = "title_popup_armada_buy_fights", descriptionPopupBuyFightsKey = "description_popup_armada_buy_fights";

    static ProfileData Player => UserProfile.Instance;

    /// <param name="anchor">What the offer of another fight stands beside.</param>
    /// <param name="onStayed">The fleet has not left.</param>
    /// <param name="onFightsChanged">The player has more fights than before.</param>
    public void SetSail(string[] ships, string enemyId, Rect anchor, Action onStayed, Action onFightsChanged)
    {
        if (Player.armadaAvailableFights > 0) Start(ships, enemyId);
        // One may have come back since anybody asked.
        else ServerConnection.GetArmadaInfo(() =>
        {
            if (Player.armadaAvailableFights > 0) Start(ships, enemyId);
            else
            {
                OfferFight(anchor, onFightsChanged);
                onStayed();
            }
        });
    }

    void Start(string[] ships, string enemyId)
    {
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

    void OfferFight(Rect anchor, Action onFightsChanged)
    {
        if (popupFadeWindow == null || !anchor.Object.Exists()) return;
        var (title, description) = (Localization.Instance.Get(titlePopupBuyFightsKey), Localization.Instance.Get(descriptionPopupBuyFightsKey));
        popupFadeWindow.Show(title, description, anchor, () => OnBuyFights(onFightsChanged), "", true);
        popupFadeWindow.SetupButton("label_button_buy", RewardItemType.Hard, GameParameters.ArmadaAdditionalFightPrice);
    }

    void OnBuyFights(Action onFightsChanged)
    {
        if (Player.hardCash < GameParameters.ArmadaAdditionalFightPrice || Player.armadaAvailableFights >= GameParameters.ArmadaTotalFights) return;
        audioPlayer?.Play("add_hard");
        UserProfile.ChargeHardCash(GameParameters.ArmadaAdditionalFightPrice, "Armada fights purchase");
        ServerConnection.BuyArmadaFights(false, onFightsChanged);
        popupFadeWindow?.Hide(false);
    }
}
