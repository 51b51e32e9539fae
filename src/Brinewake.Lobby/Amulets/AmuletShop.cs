namespace Brinewake.Lobby.Amulets;

/// <summary>Lists all amulets, to buy them and to choose one for a ship. The caller is told which one was chosen.</summary>
public sealed class AmuletShop : WindowDialog
{
    /// <param name="onAmuletSelected">Receives the id of the amulet that the player wants to use.</param>
    /// <param name="targetShipsId">The ships that it may be used on.</param>
    /// <param name="isAllowBuyInapplicableAmulets">Whether amulets are sold that none of these ships can take.</param>
    public sealed record Settings(Action<string>? onAmuletSelected, List<string> targetShipsId,
        AmuletStorageType storageType = AmuletStorageType.Default, bool isAllowBuyInapplicableAmulets = false);

    readonly List<AmuletCard> amuletCards = [];
    AmuletCard? selectedAmulet;
    Settings settings = null!;

    public required Template<AmuletCard> amuletCardTemplate;
    public required SceneObject cardsContainer;
    public required LocalizationKey rule;

    public bool HasSelectedAmulet => selectedAmulet != null;

    public override void Init(object? obj, Action onInitComplete)
    {
        settings = obj as Settings ?? new(null, [], isAllowBuyInapplicableAmulets: true);
        rule.SetTextId(settings.storageType == AmuletStorageType.Raid ? "amulet_shop_content_raid" : "amulet_shop_content");
        ClearAmuletSelection();
        if (amuletCards.Count == 0) CreateCards();
        foreach (var card in amuletCards)
            card.UpdateLimitations(settings.targetShipsId, settings.storageType, settings.isAllowBuyInapplicableAmulets);
        UpdateCards();
        base.Init(obj, onInitComplete);
    }

    void CreateCards()
    {
        foreach (var template in AmuletsTemplateList.Iterator)
        {
            var card = amuletCardTemplate.Copy(cardsContainer);
            card.Init(template);
            card.onApplyRequested += OnCardApplyRequested;
            amuletCards.Add(card);
        }
    }

    public override void Activate()
    {
        ClearAmuletSelection();
        UpdateCards();
        base.Activate();
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.ShowSoft(false);
    }

    /// <summary>Called after the chosen amulet was put on a ship, or could not be.</summary>
    public void UpdateCards() => amuletCards.ForEach(card => card.UpdateButtons());
    public void ClearAmuletSelection() => selectedAmulet = null;

    void OnCardApplyRequested(AmuletCard card)
    {
        selectedAmulet = card;
        settings.onAmuletSelected?.Invoke(card.TemplateId);
    }
}
