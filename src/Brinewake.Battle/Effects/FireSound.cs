namespace Brinewake.Battle.Effects;

/// <summary>
/// All fires together are one sound, heard from the middle of them. Up to four make it louder. Nobody puts them out after the battle, but they must not
/// crackle on behind its results.
/// </summary>
public sealed class FireSound : Component
{
    const float Fade = 0.4f, EndFade = 5;
    PlayingSound? crackling;

    protected override void OnFrame(float seconds)
    {
        var (fires, isOver) = (Fire.All, BattleLogic.Instance.IsBattleEnded);
        if (fires.Count == 0 || isOver || World.TimeScale == 0)
        {
            crackling?.Stop(isOver ? EndFade : Fade);
            crackling = null;
            return;
        }
        var (strength, middle) = (0f, Vector3.Zero);
        foreach (var fire in fires) (strength, middle) = (strength + fire.Strength, middle + fire.Object.WorldPosition);
        Object.WorldPosition = middle / fires.Count;
        if ((crackling ??= World.Sounds.Play("fire_burns", on: Object)) is { } sound) sound.Volume = MathF.Min(1, MathF.Sqrt(strength) / 2);
    }
}
