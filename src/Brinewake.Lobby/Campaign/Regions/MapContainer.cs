/*
 * Builds the cards of one map in two rounds of callbacks. Init requests a template for each
 * region, and when the last has arrived, CreateCards copies them into regionsContainer and
 * initialises the cards. Each card reports to OnCardInited, and the last report calls
 * onInitComplete. The two counters hold how many answers are outstanding in each round.
 */
namespace Brinewake.Lobby.Campaign.Regions;

/// <summary>The regions of one map.</summary>
public sealed class MapContainer : Component
{
    const string DefaultCard = "region_default", SuperBossCard = "region_superboss";

    Template<SceneObject>?[] templates = [];
    ICampaignCard?[] cards = [];
    Action onCardClick = null!, onInitComplete = null!;
    string containerColor = "";
    int cardsLoadProgress, cardsInitProgress;

    public required LocalizationKey mapName;
    public required SceneObject regionsContainer;
    public required Rect background;

    public int MapIndex { get; private set; }

    public void Init(int mapIndex, Action onCardClick, Action onInitComplete, string containerColor)
    {
        (MapIndex, this.onCardClick, this.onInitComplete, this.containerColor) = (mapIndex, onCardClick, onInitComplete, containerColor);
        mapName.SetTextId($"map_name_{mapIndex}");
        background.Paint = "map." + containerColor;
        var regions = CampaignTemplateList.GetAllRegionIndexes(mapIndex);
        // The counter is full before the first request, so a callback that comes at once cannot
        // bring it to 0 early. Region numbers must run from 0 to Length - 1, as they index this
        // array.
        templates = new Template<SceneObject>[cardsLoadProgress = regions.Length];
        foreach (var region in regions) LoadCard(region);
    }

    void LoadCard(int region)
    {
        var factory = ResourcesManager.RegionCardsFactory;
        var own = $"region_{MapIndex}_{region}";
        // Super bosses share one card. For region 2 of map 1, region_1_2 is used if the factory
        // has it, otherwise region_default.
        factory.GetOriginalAssetAsync(CampaignTemplateList.IsSuperBossRegion(MapIndex, region)
            ? SuperBossCard : factory.Has(own) ? own : DefaultCard, card =>
        {
            templates[region] = card;
            if (--cardsLoadProgress == 0 && this.Exists()) CreateCards();
        });
    }

    /// <summary>In the order of the regions, whichever template was loaded first.</summary>
    void CreateCards()
    {
        cards = Array.ConvertAll(templates, template => template!.Copy(regionsContainer).Get<ICampaignCard>());
        cardsInitProgress = cards.Length;
        for (var region = 0; region < cards.Length; region++)
        {
            var wanted = CampaignTemplateList.IsSuperBossRegion(MapIndex, region) ? CampaignCardType.SupperBoss : CampaignCardType.Region;
            if (cards[region] is { } card && card.GetCardType() == wanted)
            {
                card.SetColor(containerColor);
                card.Init(MapIndex, region, onCardClick, OnCardInited);
                continue;
            }
            World.Log.Error(wanted == CampaignCardType.Region
                ? "Нет комнонента RegionCard у одной из карточек регионов." : "Нет комнонента SuperBossCard у карточки супер босса.");
            // A missing or unsuitable card counts as finished too; otherwise onInitComplete would
            // not be called.
            OnCardInited();
        }
    }

    void OnCardInited()
    {
        if (--cardsInitProgress == 0) onInitComplete();
    }

    public ICampaignCard? GetRegionCard(int region) => cards.ElementAtOrDefault(region);
}
