using System.Globalization;

namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>Shows one entry of a reward. Initialized once its picture has been loaded.</summary>
public abstract class RewardCardBase : Component, IAsyncInitializable
{
    Action<IAsyncInitializable>? onInited;

    protected RewardItemData? data { get; private set; }

    public abstract bool IsInited { get; }
    public virtual void AddOnInitHandler(Action<IAsyncInitializable> onInit) => onInited += onInit;
    public virtual void RemoveOnInitHandler(Action<IAsyncInitializable> onInit) => onInited -= onInit;

    public virtual void Setup(RewardItemData data, bool showDepositCount) => this.data = data;

    protected void CheckDone()
    {
        if (IsInited) onInited?.Invoke(this);
    }

    /// <summary>Only English capitalizes every word of a name.</summary>
    protected static string TitleCase(string text) =>
        Localization.Instance.CurrentLanguage == GameLanguage.English
            ? CultureInfo.CurrentCulture.TextInfo.ToTitleCase(text)
            : text.Length > 0 ? char.ToUpper(text[0], CultureInfo.CurrentCulture) + text[1..] : text;
}
