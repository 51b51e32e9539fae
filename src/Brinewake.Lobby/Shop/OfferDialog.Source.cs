namespace Brinewake.Lobby.Shop;

public sealed partial class OfferDialog : AbstractDialog
{
    /// <summary>What has led the player to an offer.</summary>
    public enum Source { Trigger, TrialBattles, LastChance, Manual, Cheats }
}
