namespace Brinewake.Lobby.Tutorial.Starts;

/// <summary>Tells whether a sequence may begin now. As it stands it never does.</summary>
public class BaseTutorialTrigger : Component
{
    public virtual bool Evaluate() => false;
}
