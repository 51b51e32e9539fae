namespace Brinewake.Lobby;

/// <summary>A part that several dialogs load into themselves.</summary>
public abstract partial class AbstractAdditionalDialogObject : Component;
