/*
 * Sets the object's visibility from the player's functions, on enabling and again at each change
 * of them. Without a loaded profile it only logs an error, and the object keeps its current state.
 */
namespace Brinewake.Lobby.Restrictions;

/// <summary>Shows an object only while its feature is unlocked.</summary>
public sealed class RestrictionObjectHide : Component
{
    public Functions function;
    public required SceneObject objectToShow;

    protected override void OnEnabled()
    {
        this.Listen(GlobalEvents.PlayerFunctionsChanged, OnFunctionChanged);
        OnFunctionChanged();
    }

    public void OnFunctionChanged()
    {
        if (UserProfile.Instance == null) World.Log.Error($"Попытка проинициализировать функционал ({function}) с ограничением до загрузки профиля.");
        else objectToShow.Active = UserProfile.HasFunction(function);
    }
}
