namespace Brinewake.Lobby.Restrictions;

/// <summary>Says which dialog a button's click opens.</summary>
public sealed class LeadsToDialog : Component, IDestination
{
    public Dialog dialog;

    public bool Exists => ResourcesManager.DialogFactory.Has(dialog);
}
