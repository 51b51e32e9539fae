namespace Brinewake.Lobby.Rewards.Ceremony;

/// <summary>
/// The chest in the middle of the reward dialog. Its opened action runs after the opening animation, when its contents rise out of it. Its light
/// stays behind them.
/// </summary>
public sealed class LootboxAnimationObject : AbstractAdditionalDialogObject
{
    LootboxAnimation currentAnimation = null!;
    LootboxType lootboxType;
    bool isWaiting, isHurried;

    public required LootboxAnimation[] lootboxAnimations;

    /// <summary>The text id of this chest's own name; if empty, its kind is named.</summary>
    public string OwnName { get; set; } = "";

    protected override void OnCreated()
    {
        foreach (var one in lootboxAnimations) one.Clicked += OnOpenLootbox;
    }

    public override void Init(object? obj, AbstractDialog parentDialog, Action<AbstractAdditionalDialogObject>? onInitComplete)
    {
        lootboxType = (LootboxType)obj!;
        currentAnimation = Array.Find(lootboxAnimations, one => one.lootboxType == lootboxType)!;
        foreach (var one in lootboxAnimations) one.container.Active = false;
        base.Init(obj, parentDialog, onInitComplete);
    }

    public override void Show()
    {
        base.Show();
        Run(Opening());
    }

    IEnumerator<Wait> Opening()
    {
        var chest = currentAnimation;
        ShowWindow(chest);
        yield return Wait.Until(() => !isWaiting);
        chest.Play(chest.openClip);
        AudioPlayer?.Play(lootboxType == LootboxType.Common ? "chest_open" : "chestRare_open");
        var end = World.Time + chest.length;
        yield return Wait.Until(() => isHurried || World.Time >= end);
        chest.openWindow.Active = false;
        chest.Play(chest.givenClip);
        onOpenedAction?.Invoke();
    }

    void ShowWindow(LootboxAnimation chest)
    {
        (isWaiting, isHurried) = (true, false);
        chest.container.Active = chest.openWindow.Active = true;
        chest.openTitleRT.Active = chest.openDescriptionRT.Active = true;
        chest.particles?.Stop();
        chest.Play(chest.idleClip);
        AudioPlayer?.Play("chest_land");
        chest.openTitleText.SetTextId("item_name_"
            + (OwnName.Length > 0
                ? OwnName : lootboxType switch { LootboxType.Rare => "lootbox_rare", LootboxType.Captain => "captain_chest", _ => "lootbox" }));
        Scale(chest, chest.outScale, 1, chest.enableWindowTime).Ease(Ease.OutBack);
    }

    /// <summary>Called when the player clicks the chest. The second click shows its contents at once.</summary>
    public void OnOpenLootbox()
    {
        var chest = currentAnimation;
        isHurried = !isWaiting;
        isWaiting = false;
        if (!isHurried)
            Scale(chest, 1, chest.outScale, chest.disableWindowTime).Ease(Ease.InBack)
                .Then(() => chest.openTitleRT.Active = chest.openDescriptionRT.Active = false);
    }

    Tween Scale(LootboxAnimation chest, float from, float to, float seconds) =>
        Tween(from, to, seconds, scale => chest.openTitleRT.Scale = chest.openDescriptionRT.Scale = new(scale, scale, 1)).Sparing();
}
