namespace Brinewake.Lobby.Campaign.Regions;

/// <summary>The card of a region. Its template is in content/region-cards.</summary>
public interface ICampaignCard
{
    SceneObject Object { get; }

    /// <param name="onClick">Called when the player opens the region.</param>
    void Init(int mapIndex, int regionIndex, Action onClick, Action onInit);
    CampaignCardType GetCardType();
    void SetColor(string color);
    void PlayUnlockAnimation();
}
