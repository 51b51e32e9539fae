/*
 * Checks where a shown text comes from, how a change of language reaches texts already on the
 * screen, and which player names are accepted. Texts are looked up by key in the current language,
 * with the server's table first, then the game's own, then English, and at last the key itself.
 * Names pass through a chain of rules whose first failure gives the error code. BadWordChecker is
 * also tested alone, against disguised abuse and against harmless words that resemble it.
 */
namespace Brinewake.Game.Tests.Texts;

public class TextTests : GameTest
{
    [Test]
    public void A_new_language_shows_at_once_everywhere()
    {
        var text = Add<Text>();
        var key = text.Object.Add<LocalizationKey>();
        key.format = LocalizationKey.Format.UPPERCASE;
        key.SetTextId("dialog_profile_edit_error_name_too_long");
        // The argument and the upper case belong to the key, not to the text shown at the moment,
        // so the German text below must have both as well.
        key.Localize("16");
        var plain = Add<Text>();
        plain.Key = "quality_low";
        Assert.That(text.Value, Does.StartWith("16 LETTERS"));
        var told = 0;
        GlobalEventManager.Subscribe(GlobalEvents.LanguageChanged, () => told++);
        Localization.Instance.ChangeLanguage(GameLanguage.German);
        // Changing to the language already in use must not send the event again, so the count
        // stays at 1.
        Localization.Instance.ChangeLanguage(GameLanguage.German);
        Assert.That((told, text.Value, plain.Value), Is.EqualTo((1, "HÖCHSTENS 16 ZEICHEN.", "Schlicht")));
    }

    [Test]
    public void A_missing_text_shows_in_English_and_an_unknown_key_shows_itself()
    {
        // This is the array that the localization itself reads. The entry is therefore put back in
        // the finally block, or later users would miss the text.
        var texts = TextFiles.Of(GameLanguage.Indonesian);
        var at = Array.FindIndex(texts, text => text.Key == "quality_low");
        var taken = texts[at];
        texts[at] = new("taken_away", "");
        try { Localization.Instance.ChangeLanguage(GameLanguage.Indonesian); }
        finally { texts[at] = taken; }
        Assert.That((Localization.Instance.Get("quality_low"), Localization.Instance.Get("no_such_key")), Is.EqualTo(("Plain", "no_such_key")));
    }

    [Test]
    public void Texts_of_the_server_s_tables_stand_over_the_game_s()
    {
        using var saved = new TemporaryFolder();
        Device.Current.SavedFolder = saved.Path;
        UserProfile.TablesLoaded = true;
        // Of two rows with one key the first counts, so "Twice" is not used. A key that starts
        // with "//" is a note and leaves the game's text alone, as does a row without any text. A
        // null translation falls back to the row's English, and a row without a key is skipped.
        // The written \n in the text becomes a line break.
        saved.Write("Templates/Localization.json", """
            [{"key":"quality_low","en":"Bare","de":"Karg"},{"key":"quality_low","en":"Twice"},{"key":"//quality_high","en":"Note"},
             {"key":"quality_medium","en":"Two\\nlines","de":null},{"en":"no key"},{"key":"quality_ultra"}]
            """);
        Localization.Instance.ChangeLanguage(GameLanguage.German);
        Assert.That(new[] { "quality_low", "quality_medium", "quality_high", "quality_ultra" }.Select(Localization.Instance.Get),
            Is.EqualTo(new[] { "Karg", "Two\nlines", "Schön", "Prächtig" }));
    }

    [Test]
    public void Tips_never_come_twice_in_a_row()
    {
        var last = "";
        for (var i = 0; i < 100; i++)
        {
            var tip = Localization.Instance.GetRandomTipKey();
            Assert.That(tip, Does.StartWith("loading_screen_tip_").And.Not.EqualTo(last));
            last = tip;
        }
    }

    [Test]
    public void Enemies_have_as_many_names_as_there_are_texts()
    {
        var texts = Localization.Instance;
        Assert.That((texts.EnemyNames1Count, texts.EnemyNames2Count, texts.GetEnemyName(0, 1)),
            Is.EqualTo((Count("enemy_nickname_"), Count("enemy_name_"), "Iron Barnacle")));

        // The expected numbers are counted from the files, so new names need no change here.
        static int Count(string start) => TextFiles.Of(GameLanguage.English).Count(text => text.Key.StartsWith(start, StringComparison.Ordinal));
    }

    /// <summary>
    /// At most the two largest units are told: 90061 seconds are 1 day, 1 hour, 1 minute and 1
    /// second, shown as "1d 1h".
    /// </summary>
    [TestCase(50, "50s"), TestCase(7260, "2h 1m"), TestCase(90061, "1d 1h")]
    public void Times_are_told_in_the_language_s_pattern(int seconds, string text) =>
        Assert.That(Utils.FormatTimeForLeague(seconds, true), Is.EqualTo(text));

    /// <summary>
    /// The 17 letters up to Q break the limit of 16, and the 16 up to P keep it. Three blanks count
    /// as a name that is not empty. "Scunthorpe" passes although it contains an abusive word.
    /// </summary>
    [TestCase("", "empty", null)]
    [TestCase("ABCDEFGHIJKLMNOPQ", "too_long", "16")]
    [TestCase("Jean-Luc", "invalid_characters", null)]
    [TestCase("Big BITCHes", "is_abusive", null)]
    [TestCase("Scunthorpe", null, null)]
    [TestCase("Велосипедик", null, null)]
    [TestCase("Капитан Ёж_7", null, null)]
    [TestCase("   ", null, null)]
    [TestCase("Saltwater Nazim", null, null)]
    [TestCase("Командор", null, null)]
    [TestCase("ABCDEFGHIJKLMNOP", null, null)]
    public void A_name_fails_by_its_first_fault(string name, string? code, string? data)
    {
        // The order matters, since a name may break several rules and the first one decides the
        // message.
        IValidationRule<string>[] chain = [new StringNotEmpty(), new StringMaxLength(16),
            new StringInvalidCharactersRegExp(StringInvalidCharactersRegExp.Preset_PlayerName), new StringIsAbusive()];
        var failed = chain.FirstOrDefault(rule => !rule.Validate(name));
        // Single also demands that a rule with additional data gives exactly one value, here the
        // limit of 16.
        Assert.That((failed?.GetErrorCode(), failed?.GetErrorAdditionalData()?.Single()), Is.EqualTo((code, data)));
    }

    /// <summary>
    /// The disguises are digits for letters, blanks or underscores between them, doubled letters
    /// and Latin letters among Cyrillic ones. The checker answers whether a name is kind, so abuse
    /// gives false.
    /// </summary>
    [TestCase("Holy Shit"), TestCase("sh1t"), TestCase("F U C K"), TestCase("f_u_c_k"), TestCase("Fuuck"), TestCase("n1gga"), TestCase("Arschloch"), TestCase("Fils de Putain"), TestCase("Hijo de Puta")]
    [TestCase("Caralho"), TestCase("Che Cazzo"), TestCase("Kurwa Mać"), TestCase("Kontol"), TestCase("หน้าควย"), TestCase("大傻逼"), TestCase("씨발놈"), TestCase("おまえ死ね")]
    [TestCase("Хуйло"), TestCase("xyй"), TestCase("хyй"), TestCase("х у й"), TestCase("Пи3дец"), TestCase("Пезда"), TestCase("cyka"), TestCase("Суука"), TestCase("Г0ндон"), TestCase("На_Хуй")]
    public void Abuse_is_found_in_any_spelling(string name) => Assert.That(BadWordChecker.IsKindString(name), Is.False);

    /// <summary>
    /// Many of these contain a piece of an abusive word, as "Cockpit" does. When a rule in the
    /// checker is widened, this list shows what it catches by mistake. The names are checked one by
    /// one, so a failure lists the wrongly refused ones.
    /// </summary>
    [TestCase("Hancock, Dickens, Essex, Cassandra, Sheila, Moby Dick, Grapeshot, Cockpit, Therapist, Snigger, Shiitake")]
    [TestCase("Команда Корабля, Сабля, Гребля, Барсук, Астрахань, Учёба, Утварь, Подстрахуй, Ослаблять, Колебать, Эпидермис, Ричмонд, Олеговна, Талмуд, Педикюр, Небо, Требуха")]
    [TestCase("Disputa, Computadora, Cabrera, Coñac, Vergara, Escupidor"), TestCase("Salopette, En retard, Petit Mousse, Véronique, Députée"), TestCase("Aviador, Deputado, Comandante, Porto Seguro")]
    [TestCase("Cykada, Odporny, Podsłuchujący, Szopenista, Komputer"), TestCase("Fuchs, Dickicht, Heiland, Knigge, Marschall, Unheil"), TestCase("Penisola, Cazzotto, Mastroianni, Sporca")]
    [TestCase("ศิริพร, หีบสมบัติ, เหี้ยมหาญ, Siriporn"), TestCase("Merdeka, Anjing Laut, Memekakkan, Asuransi"), TestCase("操作员, 王小明, 鸡蛋"), TestCase("도시발전, 김민수, 보지마"), TestCase("Yamashita, Yoshitsune, Asuka, パチンコ, 死者の船")]
    public void Harmless_names_and_words_pass(string names) =>
        Assert.That(names.Split(", ").Where(name => !BadWordChecker.IsKindString(name)), Is.Empty);
}
