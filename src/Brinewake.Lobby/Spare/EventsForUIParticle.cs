namespace Brinewake.Lobby.Spare;

/// <summary>Lets animation events start and stop an effect.</summary>
public sealed class EventsForUIParticle : Component
{
    public Effect? uiParticle;

    public void Play() => uiParticle?.Play();
    public void Stop() => uiParticle?.Stop();
}
