/*
 * Makes the button clickable and hides the optional lock container on activation, and does the
 * reverse on deactivation. Both go through one method, which keeps the two in step.
 */
namespace Brinewake.Lobby.Restrictions;

/// <summary>Has no room to say what unlocks it.</summary>
public sealed class RestrictionButtonSmall : AbstractRestrictionButton
{
    public SceneObject? restrictionsContainer;

    protected override void OnActivate() => Show(isLocked: false);
    protected override void OnDeactivate(FunctionRestrictionsTemplate? restrictions) => Show(isLocked: true);

    void Show(bool isLocked)
    {
        if (restrictionsContainer != null) restrictionsContainer.Active = isLocked;
        button.Interactable = !isLocked;
    }
}
