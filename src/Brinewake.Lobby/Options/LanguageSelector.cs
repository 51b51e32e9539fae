namespace Brinewake.Lobby.Options;

/// <summary>The list of languages by itself.</summary>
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

    public static void Fill(CustomDropdown list, Settings settings) =>
        list.Init(choice => settings.SetLanguage((GameLanguage)choice), [.. Settings.GetAvailableLanguages().Select(language => KeyStart + language)], (int)settings.Language);
}
