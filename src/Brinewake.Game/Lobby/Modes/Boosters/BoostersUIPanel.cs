namespace Brinewake.Lobby.Modes.Boosters;

/// <summary>The player's boosters, one of which he may take into the next battle.</summary>
public sealed class BoostersUIPanel : Component
{
    public required Template<BoosterUIElement> boosterTemplate;
    public required SceneObject boostersContainer;

    protected override void OnEnabled() => Fill();

    void Fill()
    {
        boostersContainer.DestroyChildren();
        foreach (var owned in UserProfile.Instance.boosters.OrderBy(owned => BoosterTemplateList.Get(owned.templateId).sortingOrder))
            boosterTemplate.Copy(boostersContainer).Init(owned, ActivateBooster);
    }

    /// <summary>A second click leaves it at home.</summary>
    void ActivateBooster(string id)
    {
        var chosen = UserProfile.Instance.activeBooster == id ? "" : id;
        UserProfile.SetBooster(chosen);
        ServerConnection.SetBooster(chosen);
        Fill();
    }
}
