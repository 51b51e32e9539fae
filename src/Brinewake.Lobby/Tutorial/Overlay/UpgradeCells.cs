namespace Brinewake.Lobby.Tutorial.Overlay;

/// <summary>The cells that an upgrade unlocks on the player's current ship.</summary>
static class UpgradeCells
{
    public static string? First(int shipUpgrade)
    {
        if (UserProfile.Instance?.GetCurrentShip() is not { } ship) return null;
        if (ship.template.slots.FirstOrDefault(slot => slot.requiredUpgrade == shipUpgrade) is { } slot)
            return EquipmentSlot.GetTutorialId(slot.coords);
        World.Current.Log.Warn($"У корабля {ship.templateId} нету улучшений номер {shipUpgrade} ");
        return null;
    }
}
