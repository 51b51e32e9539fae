/*
 * Decides whether the panel covers the element, on each enabling and again at each change of the
 * player's functions. Without a loaded profile it logs an error and leaves the panel as it was.
 */
namespace Brinewake.Lobby.Restrictions;

/// <summary>Covers an element while its feature is locked.</summary>
public sealed class Restriction : Component
{
    public Functions function;
    public required RestrictionPanel restrictionPanel;

    protected override void OnEnabled()
    {
        this.Listen(GlobalEvents.PlayerFunctionsChanged, Refresh);
        Refresh();
    }

    void Refresh()
    {
        if (UserProfile.Instance == null)
        {
            World.Log.Error($"Попытка проинициализировать функционал ({function}) с ограничением до загрузки профиля.");
            return;
        }
        var isClosed = !UserProfile.HasFunction(function);
        // The panel gets its text and padlock before it appears; they are not refreshed while
        // unlocked.
        if (isClosed) restrictionPanel.SetupRestrictions(function);
        restrictionPanel.SetActive(isClosed);
    }
}
