/*
 * Defines the value that travels in OfferDialog.Settings from the caller to OfferDialog.Activate,
 * which reports it with the showing.
 */
namespace Brinewake.Lobby.Shop.Offers;

public sealed partial class OfferDialog : StandaloneDialog
{
    /// <summary>Why an offer was opened.</summary>
    public enum Source
    {
        [Name("trigger")] Trigger,
        [Name("trial_battles")] TrialBattles,
        [Name("last_chance")] LastChance,
        [Name("manual")] Manual,
        [Name("cheats")] Cheats,
    }
}
