namespace Brinewake.Lobby.Rewards.Ceremony;

/// <summary>Ids of the things that a new level has unlocked.</summary>
public readonly record struct NewEntities(List<string> items, List<string> ships, List<string> captains)
{
    /// <summary>The lobby marks them as new until the player has looked at them.</summary>
    public void MarkNew()
    {
        NewEntitiesService.AddNewTemplatesNotification(items, TemplateNotificationType.Equipment);
        NewEntitiesService.AddNewTemplatesNotification(ships, TemplateNotificationType.Ship);
        NewEntitiesService.AddNewTemplatesNotification(captains, TemplateNotificationType.Captain);
    }
}
