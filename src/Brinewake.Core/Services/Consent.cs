namespace Brinewake.Core.Services;

/// <summary>Whether the player agrees that data of his leave the device. In this edition none do, so nobody is bothered with the question.</summary>
public sealed class Consent
{
    public bool IsComplete { get; private set; }

    public void Ask() => World.Current.AfterTick(() => IsComplete = true);
}
