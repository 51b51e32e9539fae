namespace Brinewake.Lobby.Modes;

/// <summary>The booster that the player has taken along.</summary>
public sealed class SkirmishActiveBoosterView : Component
{
    public required Image icon;

    public void Setup() => ResourcesManager.ItemsIconsFactory.GetIconAsync(BoosterTemplateList.Get(UserProfile.enabledBooster), sprite => { if (this.Exists()) icon.Sprite = sprite; });
}
