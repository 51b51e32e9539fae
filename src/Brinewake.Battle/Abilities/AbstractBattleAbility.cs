/*
 * Binds an ability to one side of a battle and manages its two kinds of subscriptions: moments of
 * the battle, chosen by flags, and events of BattleEventManager, each with its own handler. Init
 * drops the old subscriptions, stores the battle and the side, subscribes to the flags in Hooks
 * and then calls OnInit. A subclass overrides the moment methods and names their flags in Hooks or
 * passes them to Listen later. The ship and graph properties read BattleLogic, so they work only
 * after Init.
 */
namespace Brinewake.Battle.Abilities;

/// <summary>Base of abilities that act in battle. Init binds the ability to the battle, again at every reset.</summary>
public abstract partial class AbstractBattleAbility(AbstractBaseAbilityTemplate template) : AbstractAbility(template)
{
    const string SHORT_DESCRIPTION_PREFIX = "ability_description_short_";

    protected readonly TargetFilter targetFilter = new(template.filter);
    readonly List<(BattleEvents Event, Action<object?> Handler)> subscriptions = [];
    AbilityHooks listening;

    public SimpleBattleLogic BattleLogic { get; private set; } = null!;
    public bool IsPlayer { get; private set; }
    protected Ship OwnShip => IsPlayer ? BattleLogic.playerShip : BattleLogic.enemyShip;
    protected Ship OpponentShip => IsPlayer ? BattleLogic.enemyShip : BattleLogic.playerShip;
    protected BattleGraph Graph => BattleLogic.graph;

    public void Init(SimpleBattleLogic battleLogic, bool isPlayer)
    {
        // Must run before the new battle is stored, because StopListening removes the handlers
        // from whatever BattleLogic refers to at that time. It also clears the flags, without
        // which Listen would skip them in the new battle.
        if (BattleLogic != null) StopListening();
        (BattleLogic, IsPlayer) = (battleLogic, isPlayer);
        Listen(Hooks);
        OnInit();
    }

    /// <summary>The ability's owner is not known yet at this point.</summary>
    protected virtual void OnInit() { }

    // ---- moments of the battle

    protected virtual AbilityHooks Hooks => AbilityHooks.None;
    protected virtual void OnBattleStarted() { }
    protected virtual void OnBoardingStarted() { }
    protected virtual void OnBattleEnded() { }
    protected virtual void OnBattleUpdate(float deltaTime) { }

    protected void Listen(AbilityHooks hooks)
    {
        // Keeps only flags that are not active yet, so no moment is handled twice. With
        // BattleStarted active, a request for BattleStarted and BattleUpdate adds just
        // BattleUpdate.
        hooks &= ~listening;
        listening |= hooks;
        if (hooks.HasFlag(AbilityHooks.BattleStarted)) BattleLogic.onBattleStarted += OnBattleStarted;
        if (hooks.HasFlag(AbilityHooks.BoardingStarted)) BattleLogic.onBoardingStarted += OnBoardingStarted;
        if (hooks.HasFlag(AbilityHooks.BattleEnded)) BattleLogic.onBattleEnded += OnBattleEnded;
        if (hooks.HasFlag(AbilityHooks.BattleUpdate)) BattleLogic.onBattleUpdate += OnBattleUpdate;
    }

    protected void StopListening(AbilityHooks hooks)
    {
        // Flags that are not active are dropped, so stopping twice is harmless.
        hooks &= listening;
        listening &= ~hooks;
        if (hooks.HasFlag(AbilityHooks.BattleStarted)) BattleLogic.onBattleStarted -= OnBattleStarted;
        if (hooks.HasFlag(AbilityHooks.BoardingStarted)) BattleLogic.onBoardingStarted -= OnBoardingStarted;
        if (hooks.HasFlag(AbilityHooks.BattleEnded)) BattleLogic.onBattleEnded -= OnBattleEnded;
        if (hooks.HasFlag(AbilityHooks.BattleUpdate)) BattleLogic.onBattleUpdate -= OnBattleUpdate;
    }

    protected void Listen(BattleEvents battleEvent, Action<object?> handler)
    {
        // The handler is remembered because Unsubscribe needs it again. Unlike the flags, repeated
        // pairs are not filtered out here.
        subscriptions.Add((battleEvent, handler));
        BattleEventManager.Subscribe(battleEvent, handler);
    }

    /// <summary>Stops the ability for the rest of the battle.</summary>
    protected void StopListening()
    {
        StopListening(listening);
        foreach (var (battleEvent, handler) in subscriptions) BattleEventManager.Unsubscribe(battleEvent, handler);
        subscriptions.Clear();
    }

    // ---- display

    protected CaptainAbilityView? GetAbilityView() =>
        AbstractBattleUI.DoesInstanceExist()
            ? AbstractBattleUI.Instance.GetAbilityContainer(IsPlayer).CreateCaptainAbility(template.icon,
                SHORT_DESCRIPTION_PREFIX + template.description) : null;

    protected BoosterAbilityView? GetAbilityView(string boosterTemplateId)
    {
        if (!AbstractBattleUI.DoesInstanceExist()) return null;
        // From here on, template is the booster's and hides the ability's own, so icon and text
        // both come from the booster.
        var template = BoosterTemplateList.Get(boosterTemplateId);
        var text = string.Format(Localization.Instance.Get(template.GetLocalizationDescriptionKey()),
            BoosterFactory.Create(template)!.GetBoosterValues());
        return AbstractBattleUI.Instance.GetAbilityContainer(IsPlayer).CreateBoosterAbility(template.icon, text);
    }
}
