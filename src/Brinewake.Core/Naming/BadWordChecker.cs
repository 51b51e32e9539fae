namespace Brinewake.Core.Naming;

/// <summary>Keeps offensive words out of names that others can read.</summary>
public static class BadWordChecker
{
    /// <summary>Words rejected anywhere in a name.</summary>
    [Shared("never changes")]
    static readonly string[] BadWordList = BadWords.All();

    /// <summary>Harmless names and words that contain an offensive one by chance.</summary>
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
