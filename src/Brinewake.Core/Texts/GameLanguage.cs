/*
 * Lists the languages by short name; cn, kr and jp differ from the device tags zh, ko and ja,
 * which Localization maps itself.
 */
namespace Brinewake.Core.Texts;

public enum GameLanguage
{
    [Name("en")] English,
    [Name("ru")] Russian,
    [Name("es")] Spanish,
    [Name("fr")] French,
    [Name("pt")] Portuguese,
    [Name("pl")] Polish,
    [Name("de")] German,
    [Name("it")] Italian,
    [Name("th")] Thai,
    [Name("id")] Indonesian,
    [Name("cn")] ChineseSimplified,
    [Name("kr")] Korean,
    [Name("jp")] Japanese,
}
