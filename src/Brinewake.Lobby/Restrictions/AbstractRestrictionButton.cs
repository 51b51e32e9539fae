/*
 * Keeps a button in step with the player's unlocked functions. Enabling it and every change of
 * functions lead to OnFunctionChanged, which calls OnActivate for an open feature or locks the
 * button with a reason; subclasses decide how each state looks.
 */
namespace Brinewake.Lobby.Restrictions;

/// <summary>A button for a feature that is unlocked later. It updates as soon as the player's progress unlocks it.</summary>
public abstract class AbstractRestrictionButton : Component
{
    const string Why = "home_button_why_";

    protected Button button { get; private set; } = null!;

    public Functions function;

    protected override void OnEnabled()
    {
        button = Object.Get<Button>()!;
        this.Listen(GlobalEvents.PlayerFunctionsChanged, OnFunctionChanged);
        // Changes made while the button was disabled may have been missed, so the state is read
        // afresh.
        OnFunctionChanged();
    }

    public bool IsActive() => button != null && Object.Active;
    public bool IsOpen => UserProfile.HasFunction(function) && !IsComing;
    /// <summary>
    /// Only a destination that reports itself as not existing counts; a button without one is not
    /// held back.
    /// </summary>
    protected bool IsComing => Object.Get<IDestination>() is { Exists: false };

    public void Activate() { if (IsActive()) OnActivate(); }
    public void Deactivate(FunctionRestrictionsTemplate? restrictions) { if (IsActive()) Lock(restrictions); }

    /// <summary>A click on the locked button explains the reason.</summary>
    void Lock(FunctionRestrictionsTemplate? row)
    {
        // Set before OnDeactivate, so the subclass finds the reason in place.
        button.Why = Why + Utils.WriteEnum(ReasonFor(row));
        OnDeactivate(row);
    }

    /// <summary>
    /// A feature still to come outranks any restriction row. Without a row the reason is None.
    /// </summary>
    protected RestrictionsType ReasonFor(FunctionRestrictionsTemplate? row) =>
        IsComing ? RestrictionsType.ComingSoon : row?.GetRestrictionReason(UserProfile.Instance) ?? RestrictionsType.None;

    public void OnFunctionChanged()
    {
        // Nothing can be decided without a profile, so the button keeps its state; only the shop
        // may ask this early without an error in the log.
        if (UserProfile.Instance == null)
        {
            if (function != Functions.Shop)
                World.Log.Error($"Попытка проинициализировать функционал ({function}) с ограничением до загрузки профиля.");
            return;
        }
        // An inactive button gets only its clickable state; the subclass is not called.
        if (!IsActive()) button.Interactable = IsOpen;
        else if (IsOpen) OnActivate();
        else
            Lock(FunctionRestrictionsTemplateList.Contains(Utils.WriteEnum(function))
                ? FunctionRestrictionsTemplateList.Get(function) : null);
    }

    protected abstract void OnActivate();
    protected abstract void OnDeactivate(FunctionRestrictionsTemplate? restrictions);
}
