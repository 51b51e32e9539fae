/*
 * Produces the word list that BadWordChecker searches for inside names. All expands the words in
 * Worst through Spellings, appends the others unchanged and removes duplicates. The checker lowers
 * a name and then compares ordinally, so an entry containing a capital letter would never match.
 */
namespace Brinewake.Core.Naming;

/// <summary>Offensive words in the game's languages and their disguised spellings, all in lower case.</summary>
static class BadWords
{
    /// <summary>
    /// Inclusive: words of up to seven letters also get variants with separated letters.
    /// </summary>
    const int LongestSpelledOut = 7;

    /// <summary>
    /// Each character is replaced by the one at the same position: Cyrillic letters by similar Latin ones, and letters by similar digits.
    /// </summary>
    const string Cyrillic = "аеорсухк", Latin = "aeopcyxk", Letters = "бзочieas", Digits = "63041345";

    /// <summary>These words are checked in every disguised spelling.</summary>
    const string Worst = """
        хуй хуе хуё хуя хуи пизд пезд писд пздц бляд блять блеат сука суки сучк сучар сцук
        ебать ебану ебаны ебучий ебись еблан ёбан ёбну йоб заеб наеб выеб поеб проеб уеб уёб ъеб ъёб боеб боёб
        пидор пидар пидр педрил педераст педик гандон гондон мудак мудил мудоз залуп елда нахер нихер похер херня
        шлюх шлюш шалав курва потаскух проститут дроч задрот трахн трахат минет отсоси порнух педофил изнасил
        пенис мошонк клитор писюн письк сиськ мандав жоп сран срать срал срак насра обосса сыкло дрисн говн гавн дерьм пердун
        чмо ублюд гнида мразь падла дебил ушлеп ушлёп жидов пиндос ниггер негритос черномаз узкоглаз гитлер куколд выродок сдохни убейся
        fuck shit bitch cunt nigga
        """;

    /// <summary>
    /// Matched only as written, so a disguised form needs its own entry. Phrases with blanks belong
    /// here, because Worst is split at white space.
    /// </summary>
    [Shared("never changes")]
    static readonly string[] others =
    [
        "fvck", "phuck", "fcuk", "biatch", "fuk you", "asshole", "arsehole", "cocksuck", "dickhead", "big dick", "suck my", "wanker", "whore", "slut",
        "pussy", "penis", "vagina",
        "dildo", "blowjob", "pornhub", "porno", "nigger", "faggot", "retarded", "rapist", "pedophil", "kill your", "hitler", "sieg heil",
        "white power", "1488", "14 88",
        "arschloch", "scheiss", "scheiß", "hurensohn", "wichser", "fotze", "merde", "putain", "connard", "encul", "salope", "nique ta",
        "mierda", "pendejo", "cabron", "cabrón", "gilipoll", "de puta", "da puta", "caralh", "buceta", "cazzo", "stronz", "vaffan", "puttan",
        "kurw", "chuj", "pierdol", "jeban", "kontol", "ngentot", "bangsat", "memek", "blyat", "pidoras", "nahuy", "pizd", "xуй",
        "хyй", "cука", "сyка",
        "傻逼", "操你", "他妈的", "草泥马", "鸡巴", "婊子", "씨발", "개새끼", "병신", "좆까", "좆같", "지랄", "死ね", "ちんぽ", "まんこ", "くたばれ", "เหี้ย", "ควย", "เย็ด", "ไอ้สัส",
    ];

    /// <summary>
    /// A null separator splits at any white space, line breaks included. Distinct is needed because
    /// letters without a counterpart yield the unchanged word again.
    /// </summary>
    public static string[] All() =>
        [.. Worst.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).SelectMany(Spellings).Concat(others).Distinct()];

    /// <summary>
    /// For "case" this gives "c a s e", "c_a_s_e", "c4se", "ca5e", "cas3", "caase" and "casse"
    /// besides the word itself.
    /// </summary>
    static IEnumerable<string> Spellings(string word)
    {
        yield return word;
        // Exchanges all similar letters at once, while digits below replace one letter at a time.
        yield return string.Concat(word.Select(letter => Exchange(letter, Cyrillic, Latin)));
        if (word.Length <= LongestSpelledOut)
        {
            yield return string.Join(' ', word.AsEnumerable());
            yield return string.Join('_', word.AsEnumerable());
        }
        for (var at = 0; at < word.Length; at++)
        {
            yield return word[..at] + Exchange(word[at], Letters, Digits) + word[(at + 1)..];
            // The first and last letters need no doubling: "ccase" and "casee" still contain
            // "case".
            if (at > 0 && at < word.Length - 1) yield return word[..at] + word[at] + word[at..];
        }
    }

    /// <summary>
    /// Characters not found in from stay as they are. The strings are matched by position, so to
    /// must be at least as long as from.
    /// </summary>
    static char Exchange(char letter, string from, string to) => from.IndexOf(letter) is >= 0 and var at ? to[at] : letter;
}
