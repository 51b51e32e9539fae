/*
 * Passes when the profile holds at least the required amount for every trigger. An empty list of
 * triggers passes as well.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class CurrencyEnoughCondition : Component, IRunCondition
{
    public enum CurrencyType { Soft, Hard, CaptainMedals, Fragments }

    public sealed class CurrencyTrigger
    {
        public CurrencyType type;
        public int value;
        /// <summary>
        /// Key into the profile's fragment counts, read only for the type Fragments.
        /// </summary>
        public string fragmentsId = "";
    }

    public CurrencyTrigger[] triggers = [];

    public bool Check() => Array.TrueForAll(triggers, trigger => AmountOf(trigger) >= trigger.value);

    /// <summary>
    /// Fragments without an entry count as 0, so they fail any positive requirement. A type without
    /// a case here throws, so a new currency needs its own line.
    /// </summary>
    static int AmountOf(CurrencyTrigger trigger) => trigger.type switch
    {
        CurrencyType.Soft => UserProfile.Instance.softCash,
        CurrencyType.Hard => UserProfile.Instance.hardCash,
        CurrencyType.CaptainMedals => UserProfile.Instance.captainMedals,
        CurrencyType.Fragments => UserProfile.Instance.itemFragments.fragments.GetValueOrDefault(trigger.fragmentsId),
        _ => throw new NotImplementedException($"{trigger.type}"),
    };
}
