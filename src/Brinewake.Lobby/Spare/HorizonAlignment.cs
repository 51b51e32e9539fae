namespace Brinewake.Lobby.Spare;

/// <summary>Keeps its object upright, whatever it is attached to.</summary>
public sealed class HorizonAlignment : Component
{
    protected override void OnFrame(float seconds)
    {
        var ahead = Object.Forward;
        Object.WorldRotation = Quaternion.CreateFromYawPitchRoll(MathF.Atan2(ahead.X, ahead.Z), 0, 0);
    }
}
