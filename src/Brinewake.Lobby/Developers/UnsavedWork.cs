namespace Brinewake.Lobby.Developers;

/// <summary>Asks for confirmation before unsaved changes would be lost.</summary>
public sealed class UnsavedWork : Component
{
    Action? next;

    public Func<bool> IsThere { get; set; } = () => false;

    protected override void OnCreated() => Object.Active = false;

    /// <summary>If it is called again, for example by a second Escape, the question is closed.</summary>
    public void Before(Action step)
    {
        if (IsThere()) (next, Object.Active) = (step, !Object.Active);
        else step();
    }

    public void Stay() => Object.Active = false;

    public void Drop()
    {
        Stay();
        next!();
    }
}
