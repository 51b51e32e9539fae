namespace Brinewake.Lobby.Restrictions;

/// <summary>Names the dialog that a button opens.</summary>
public sealed class LeadsToDialog : Component, IDestination
{
    public Dialog dialog;

    public bool Exists => ResourcesManager.DialogFactory.Has(dialog);
}
