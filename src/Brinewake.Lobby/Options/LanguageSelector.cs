/*
 * Fills a dropdown with the available languages and passes the choice to the settings. Fill is
 * static, so that SettingsDialog can use it for its own dropdown.
 */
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
        var languages = Settings.GetAvailableLanguages();
        // Without this, Array.IndexOf below would give -1 for the current language. Labels are
        // built from the same sorted array, so a chosen index leads back to its language.
        if (!languages.Contains(settings.Language)) languages = [.. languages.Append(settings.Language).Order()];
        list.Init(choice => settings.SetLanguage(languages[choice]), Array.ConvertAll(languages, language => KeyStart + Utils.WriteEnum(language)),
            Array.IndexOf(languages, settings.Language));
    }
}
