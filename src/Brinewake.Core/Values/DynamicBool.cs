/*
 * Keeps a base value beside an override, which Get prefers until Revert drops it.
 */
namespace Brinewake.Core.Values;

/// <summary>A flag that can be overridden.</summary>
public sealed class DynamicBool(bool value)
{
    bool modifiedValue, isModified;

    public bool Get() => isModified ? modifiedValue : value;
    public bool GetOriginal() => value;
    /// <summary>
    /// Only 1 means true; 0 or 2 overrides with false.
    /// </summary>
    public void Modify(int newValue) => Modify(newValue == 1);
    public void Modify(bool newValue) => (modifiedValue, isModified) = (newValue, true);
    public void Revert() => isModified = false;
}
