/*
 * Keeps one map from key to text, built in layers, and answers lookups from it. CheckLoaded picks
 * the language of the device and loads on first use; ChangeLanguage reloads and then tells
 * listeners. Each reload also renews what depends on the language: the counts of enemy names, the
 * language of the text system, the decimal mark and the texts on screen. Lookups never fail, since
 * an unknown key is returned as its own text.
 */
namespace Brinewake.Core.Texts;

/// <summary>All texts in the current language. Missing texts are shown in English, unknown keys as they are.</summary>
public sealed class Localization : Singleton<Localization>
{
    const string Tip = "loading_screen_tip_";

    readonly Dictionary<string, string> localization = [];
    string lastSelectedTip = "";

    public Localization() => CheckLoaded();

    public GameLanguage CurrentLanguage { get; private set; }

    /// <summary>Separator for lists of names.</summary>
    public string Comma => CurrentLanguage is GameLanguage.ChineseSimplified or GameLanguage.Japanese ? "、" : ", ";
    /// <summary>Separator for words and sentences.</summary>
    public string Space => CurrentLanguage is GameLanguage.ChineseSimplified or GameLanguage.Japanese ? "" : " ";

    /// <summary>The number of first and last names available for enemies.</summary>
    public int EnemyNames1Count { get; private set; }
    public int EnemyNames2Count { get; private set; }

    /// <summary>
    /// Does nothing once there are texts, so it can be called repeatedly without undoing the
    /// player's choice of language.
    /// </summary>
    public void CheckLoaded()
    {
        if (localization.Count > 0) return;
        CurrentLanguage = GetDefaultLanguage();
        ReloadCurrentLanguage();
    }

    /// <summary>
    /// Chinese, Korean and Japanese need their own cases because their tags differ from the names
    /// in GameLanguage. Others are parsed as they are: "de" gives German, an unknown tag English.
    /// </summary>
    public static GameLanguage GetDefaultLanguage() => Device.Current.Language switch
    {
        "zh" => GameLanguage.ChineseSimplified,
        "uk" => GameLanguage.Russian,
        "ko" => GameLanguage.Korean,
        "ja" => GameLanguage.Japanese,
        var tag => Utils.TryParseEnum<GameLanguage>(tag, out var language) ? language : GameLanguage.English,
    };

    /// <summary>
    /// The event goes out after the reload, so that listeners such as LocalizationKey already find
    /// the new texts.
    /// </summary>
    public void ChangeLanguage(GameLanguage newLang)
    {
        if (newLang == CurrentLanguage) return;
        CurrentLanguage = newLang;
        ReloadCurrentLanguage();
        GlobalEventManager.SendEvent(GlobalEvents.LanguageChanged);
    }

    public void ReloadCurrentLanguage()
    {
        // Later layers overwrite earlier ones: English first as the fallback, then the current
        // language, then the downloaded texts. A key missing in one layer keeps the text of the
        // layer before.
        localization.Clear();
        Add(TextFiles.Of(GameLanguage.English));
        if (CurrentLanguage != GameLanguage.English) Add(TextFiles.Of(CurrentLanguage));
        Add(DownloadedTexts.Of(CurrentLanguage));
        // Must follow the last Add, as it counts keys in the finished map.
        EnemyNames1Count = CountUpFrom("enemy_nickname_");
        EnemyNames2Count = CountUpFrom("enemy_name_");
        World.Current.Text.Language = CurrentLanguage switch
        {
            GameLanguage.ChineseSimplified => "zh-CN",
            GameLanguage.Japanese => "ja",
            GameLanguage.Korean => "ko",
            _ => "en",
        };
        // The languages not named here, such as German or Russian, get a comma.
        World.Current.DecimalMark = CurrentLanguage is GameLanguage.English or GameLanguage.Thai or GameLanguage.ChineseSimplified
            or GameLanguage.Korean or GameLanguage.Japanese ? '.' : ',';
        // Comes last, so that texts are told again with the new language and decimal mark in
        // place.
        foreach (var text in World.Current.Root.FindAll<Text>()) text.Retell();
    }

    void Add(IEnumerable<KeyValuePair<string, string>> texts)
    {
        // Each shipped text stands on one line of its file, so a line break is written as a
        // backslash and an n and becomes a real one here.
        foreach (var (key, text) in texts) localization[key] = text.Replace(@"\n", "\n");
    }

    /// <summary>
    /// Counts from 0 up to the first gap: with the numbers 0, 1 and 3 the result is 2, and 3 is not
    /// reached. Numbers in the files must therefore be consecutive.
    /// </summary>
    int CountUpFrom(string key)
    {
        var count = 0;
        while (HasKey(key + count)) count++;
        return count;
    }

    public string Get(string key) => localization.GetValueOrDefault(key, key);
    public bool HasKey(string key) => localization.ContainsKey(key);
    /// <summary>
    /// Valid numbers run from 0 to one less than the matching count; beyond that the raw key
    /// appears in the name.
    /// </summary>
    public string GetEnemyName(int name1, int name2) => Get("enemy_nickname_" + name1) + Space + Get("enemy_name_" + name2);

    /// <summary>Never returns the same key twice in a row; empty if there is no other.</summary>
    public string GetRandomTipKey()
    {
        // With a single tip the first call returns it and the next finds nothing. The last tip is
        // then kept, not cleared.
        var key = Utils.Random(localization.Keys.Where(key => key.StartsWith(Tip, StringComparison.Ordinal) && key != lastSelectedTip));
        if (key != null) lastSelectedTip = key;
        return key ?? "";
    }

    /// <summary>Hints for a player who lost in this way: the title first, then the texts.</summary>
    public List<string> GetDefeatHintKeys(EndGameType endGameType)
    {
        var type = endGameType == EndGameType.Null ? "null" : Utils.WriteEnum(endGameType);
        // Only the first matching title is taken, while all matching bodies follow. Without a
        // title the list starts with a body.
        var title = localization.Keys.Where(key => key.StartsWith("defeat_hints_title_" + type, StringComparison.Ordinal)).Take(1);
        return [.. title, .. localization.Keys.Where(key => key.StartsWith("defeat_hint_body_" + type, StringComparison.Ordinal))];
    }

    /// <summary>
    /// This prefix fits the "defeat_hint_body_" keys of all types but not the titles, which begin
    /// with "defeat_hints_".
    /// </summary>
    public List<string> GetDefeatHintKeys() => [.. localization.Keys.Where(key => key.StartsWith("defeat_hint_", StringComparison.Ordinal))];
}
