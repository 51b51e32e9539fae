namespace Brinewake.Core.Naming;

/// <summary>Keeps abuse out of names that others read.</summary>
public static class BadWordChecker
{
    // Found anywhere in a name, so a fragment of harmless words must not stand here. In lower case.
    [Shared("never changes")]
    static readonly string[] BadWordList =
    [
        "fuck", "fuk u", "fvck", "phuck", "shithead", "bullshit", "bitch", "b1tch", "asshole", "arsehole", "a$$hole", "dickhead", "cocksucker",
        "motherf", "wanker", "whore", "slut", "cunt", "nigger", "n1gger", "nigga", "faggot", "f4ggot", "retard", "pedophile", "hitler", "heil h",
        "arschloch", "scheisse", "scheiße", "hurensohn", "wichser", "fotze", "merde", "putain", "connard", "encule", "enculé", "salope", "mierda",
        "pendejo", "hijo de puta", "cabron", "cabrón", "caralho", "filho da puta", "cazzo", "stronzo", "vaffanculo", "puttana", "kurwa", "skurwysyn",
        "chuj", "нахуй", "нахер", "хуйн", "хуёв", "хуев", "пизд", "п1зд", "бляд", "блядь", "ебать", "ебаный", "ебанут", "ёбан", "еблан", "уёб",
        "долбоеб", "долбоёб", "мудак", "мудил", "пидор", "пидар", "педик", "гандон", "гондон", "залупа", "шлюх", "ублюд", "говно", "гавно", "дерьмо",
        "чмо ",
    ];

    /// <summary>Towns, turpentine and little bicycles, which only hold such a word by their spelling.</summary>
    [Shared("never changes")]
    static readonly string[] harmless =
    [
        "scunthorpe", "snigger", "retardant", "en retard", "slutsk", "salopette", "cazzotto",
        "велосипедик", "энциклопедик", "логопедик", "ортопедик", "скипидар",
    ];

    public static bool IsKindString(string str)
    {
        var lowered = harmless.Aggregate(str.ToLowerInvariant(), (rest, word) => rest.Replace(word, " ", StringComparison.Ordinal));
        return !BadWordList.Any(word => lowered.Contains(word, StringComparison.Ordinal));
    }
}
