/*
 * Lists the antialiasing steps that SettingsData can store, with their text names.
 */
namespace Brinewake.Core.Options;

public enum AntialiasingLevel { [Name("settings_disabled")] None, [Name("2x")] X2, [Name("4x")] X4, [Name("8x")] X8 }
