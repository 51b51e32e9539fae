/*
 * Scales ice blocks up from nothing and down again. Enable and Disable set the direction and the
 * timer, and OnFrame does the scaling until the timer runs out, when it starts the particles or
 * hides the blocks.
 */
namespace Brinewake.Battle.Ships.AbilityModels;

/// <summary>Ice that grows on both sides of the hull and melts again.</summary>
public sealed class IcebergVisualLogic : BaseAbilityVisualLogic
{
    public IcebergIceBlock[] iceBlocks = [];
    public float appearTime = 1, disappearTime = 1;

    float timer, totalTime;
    bool isDisappear;

    public void Enable()
    {
        (isDisappear, timer, totalTime) = (false, appearTime, appearTime);
        foreach (var block in iceBlocks)
        {
            block.Object.Scale = Vector3.Zero;
            block.Object.Active = true;
        }
    }

    public void Disable() => (isDisappear, timer, totalTime) = (true, disappearTime, disappearTime);

    protected override void OnFrame(float seconds)
    {
        if (timer <= 0) return;
        timer -= seconds;
        // The share of time left. With 0.5 of 2 seconds left it is 0.25, so growing ice has a
        // scale of 0.75 and melting ice 0.25. Clamping makes the last frame end at exactly 1 or 0.
        var left = Math.Clamp(timer / totalTime, 0, 1);
        foreach (var block in iceBlocks)
        {
            block.Object.Scale = new(isDisappear ? left : 1 - left);
            if (timer > 0) continue;
            if (isDisappear) block.Object.Active = false;
            else block.appearParticles.Active = true;
        }
    }
}
