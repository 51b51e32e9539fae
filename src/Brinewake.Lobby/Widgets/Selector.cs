/*
 * Both buttons move one index through the texts. Each choice updates the label, hides a button
 * that would pass an end unless the list is looped, and then reports the new index. Init shows its
 * text without reporting it, and needs a valid index, since the text is read at once.
 */
namespace Brinewake.Lobby.Widgets;

/// <summary>Shows one of several texts, with buttons for the previous and next ones.</summary>
public sealed class Selector : Component
{
    Action<int>? callback;
    IReadOnlyList<string> values = [];
    int currentValue;

    public required Text label;
    public required Button previousButton, nextButton;
    /// <summary>Whether the first text follows the last.</summary>
    public bool isLooped;

    protected override void OnCreated()
    {
        previousButton.Clicked += OnPreviousClicked;
        nextButton.Clicked += OnNextClicked;
    }

    public void Init(Action<int> callback, IReadOnlyList<string> keys, int current)
    {
        (this.callback, values, currentValue) = (callback, keys, current);
        ShowValue();
    }

    public int GetValue() => currentValue;
    public void OnPreviousClicked() => Choose(currentValue - 1);
    public void OnNextClicked() => Choose(currentValue + 1);

    void Choose(int value)
    {
        // Adding the count keeps a step below zero in range: with 3 texts, -1 becomes 2 and 3
        // becomes 0.
        currentValue = (value + values.Count) % values.Count;
        ShowValue();
        callback?.Invoke(currentValue);
    }

    void ShowValue()
    {
        label.Show(values[currentValue]);
        previousButton.Object.Active = isLooped || currentValue > 0;
        nextButton.Object.Active = isLooped || currentValue < values.Count - 1;
    }
}
