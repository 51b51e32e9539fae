namespace Brinewake.Core.Naming;

/// <summary>Keeps abuse out of names that others read.</summary>
public static class BadWordChecker
{
    /// <summary>Found anywhere in a name.</summary>
    [Shared("never changes")]
    static readonly string[] BadWordList = BadWords.All();

    /// <summary>Towns, badgers, rowers and Japanese families, which only hold such a word by their spelling.</summary>
    [Shared("never changes")]
    static readonly string[] harmless =
    [
        "scunthorpe", "slutsk", "snigger", "niggard", "swanker", "therapist", "pussycat", "pussyfoot", "shiitake", "ashit", "eshit", "ishit",
        "kshit", "oshit", "ushit",
        "penist", "penisola", "cazzott", "trapist", "salopett", "circunt", "merdeka", "memekak", "dildora", "cykad", "oporn", "odporn", "sporn",
        "achuj", "uchuj", "ychuj",
        "велосипедик", "энциклопедик", "логопедик", "ортопедик", "педикю", "педикул", "скипидар", "лапидар", "барсук", "трясучк",
        "сучков", "страху", "психу",
        "аблят", "еблят", "облят", "рблят", "ублят", "юблят", "лебать", "ребать", "икебан", "амёб", "лёб", "нёб", "пенист", "преминет", "еговн",
        "чмок", "корчмо", "ричмонд",
        "เหี้ยม", "เหี้ยน",
    ];

    public static bool IsKindString(string str)
    {
        var lowered = harmless.Aggregate(str.ToLowerInvariant(), (rest, word) => rest.Replace(word, " ", StringComparison.Ordinal));
        return !BadWordList.Any(word => lowered.Contains(word, StringComparison.Ordinal));
    }
}
