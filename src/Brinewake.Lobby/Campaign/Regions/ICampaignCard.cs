namespace Brinewake.Lobby.Campaign.Regions;

/// <summary>A region in the list. Its template lies in content/region-cards.</summary>
public interface ICampaignCard
{
    SceneObject Object { get; }

    /// <param name="onClick">The player leaves the list by this card.</param>
    void Init(int mapIndex, int regionIndex, Action onClick, Action onInit);
    CampaignCardType GetCardType();
    void SetColor(string color);
    void PlayUnlockAnimation();
}
