namespace Brinewake.Lobby.Animations;

/// <summary>Lets the events of a clip start and stop particles.</summary>
public sealed class EventsForUIParticle : Component
{
    public Particles? uiParticle;

    public void Play() => uiParticle?.Play();
    public void Stop() => uiParticle?.Stop();
}
