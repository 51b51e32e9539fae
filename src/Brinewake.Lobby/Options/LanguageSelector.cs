namespace Brinewake.Lobby.Options;

public sealed class LanguageSelector : Component
{
    const string KeyStart = "lang_selector_";
    Settings settings = null!;

    public CustomDropdown? languagesSelector;

    void Construct(Settings settings) => this.settings = settings;

    protected override void OnCreated()
    {
        if (languagesSelector != null) Fill(languagesSelector, settings);
    }

    /// <summary>The current language is always included, even if texts or fonts are missing.</summary>
    public static void Fill(CustomDropdown list, Settings settings)
    {
        var languages = Array.FindAll(Enum.GetValues<GameLanguage>(), language => language == settings.Language || Settings.IsAvailable(language));
        list.Init(choice => settings.SetLanguage(languages[choice]), Array.ConvertAll(languages, language => KeyStart + Utils.WriteEnum(language)),
            Array.IndexOf(languages, settings.Language));
    }
}
