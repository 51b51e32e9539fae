/*
 * Connects the selectors to a ship at sea, a target ship and the ability effects. Choosing a ship
 * creates its data, sets the captain and loads the model; only when the model is there does
 * InitCaptainAbility look for an ability to play. Choosing a captain keeps the model and replaces
 * just the captain and the ability. While abilityActive is set, OnFrame passes the time on to the
 * ability.
 */
namespace Brinewake.Lobby.Developers.Trials;

/// <summary>Shows any ship with any captain at sea, and plays his ability on request.</summary>
public sealed class AbilityTester : Component
{
    const string Target = "ship_sloop_gull";

    Ship? ship;
    bool abilityActive;
    ICaptainAbilityDebug? captainAbility;

    public required Dropdown shipSelector, captainSelector, effectSelector;
    public required Button abilityButton;
    public required Text abilityText;
    public required SimpleShipMovement shipMovement, targetMovement;
    public required ActiveAbilityAnimationTestingScript animations;

    protected override void OnStarted()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        shipSelector.Fill(ShipTemplateList.Iterator.Select(template => template.id), 0);
        captainSelector.Fill(CaptainTemplateList.Iterator.Select(template => template.id), 0);
        effectSelector.Fill(ActiveAbilityAnimationTestingScript.Names(World.Templates.Content), 0);
        // The handlers are attached after all lists are filled, so none can run while another list
        // is still empty.
        shipSelector.Changed += OnSelectedShipChanged;
        captainSelector.Changed += OnSelectedCaptainChanged;
        effectSelector.Changed += _ => animations.abilityName = effectSelector.Caption.Value;
        // The handlers cover later changes only, so the first effect is set here and the first
        // ship by the call at the end.
        animations.abilityName = effectSelector.Caption.Value;
        // The target's model loads asynchronously. Until the callback runs, targets stays empty
        // and animations.Use does nothing.
        targetMovement.ChangeShip(new(RecordOf(ShipTemplateList.Get(Target)), true, null), () => animations.targets = [targetMovement.ShipObject!]);
        OnSelectedShipChanged(shipSelector.Value);
    }

    public void OnSelectedShipChanged(int index)
    {
        ship = new(RecordOf(ShipTemplateList.Iterator[index]), false, null);
        // The captain must be set before the load, because the model is initialised from this ship
        // and shows her captain.
        ChangeShipCaptain();
        // If another ship is chosen during the load, this callback is dropped and only that of the
        // last choice runs.
        shipMovement.ChangeShip(ship, () =>
        {
            animations.casterShip = shipMovement.ShipObject;
            InitCaptainAbility();
        });
    }

    /// <summary>With the ship's initial equipment, if she has any.</summary>
    static ShipData RecordOf(ShipTemplate template) =>
        template.InitialEquipment is { } build ? BuildProfiles.Create(build, "tester").GetCurrentShip()! : new(template.id);

    public void OnSelectedCaptainChanged(int index)
    {
        ChangeShipCaptain();
        // Without a model there is nothing to update yet. The callback of the pending load will
        // set up the ability, and the ship already has the new captain.
        if (!shipMovement.ShipObject.Exists()) return;
        shipMovement.ShipObject.CreateCaptain();
        InitCaptainAbility();
    }

    /// <summary>
    /// The index fits because the selector was filled in the order of this list.
    /// </summary>
    public void ChangeShipCaptain() => ship?.ReinitCaptain(new(CaptainTemplateList.Iterator[captainSelector.Value].id, 1));

    public void InitCaptainAbility()
    {
        // The old ability must be stopped before its reference is replaced, since nothing here
        // could stop it later.
        captainAbility?.Stop();
        // The next ability has not been played yet, so OnFrame must not update it.
        abilityActive = false;
        // The ship's own ability comes first. The sailor's is used if there is none or if it does
        // not implement ICaptainAbilityDebug.
        captainAbility = ship?.CaptainAbility as ICaptainAbilityDebug ?? AbilityOfSailor();
        abilityButton.Interactable = captainAbility != null;
        if (captainAbility is ShipSpeed) captainAbility.Init(ship!);
        ShowState();
    }

    /// <summary>Most captains' abilities belong to their sailor, who is only created for a battle.</summary>
    ICaptainAbilityDebug? AbilityOfSailor() =>
        ship?.Captain is not { } captain ? null : CaptainUpgradeTemplateList.GetAbilitiesInfo(captain.templateId)
            .Where(ability => CrewAbilityTemplateList.Contains(ability.abilityUnlock))
            .Select(ability => CrewAbilityTemplateList.Get(ability.abilityUnlock).Create()).OfType<ICaptainAbilityDebug>().FirstOrDefault();

    public void ToggleAbility()
    {
        if (captainAbility == null) return;
        abilityActive = !abilityActive;
        if (abilityActive) captainAbility.Play();
        else captainAbility.Stop();
        // The text depends on abilityActive, so it is written after the switch.
        ShowState();
    }

    public void Use() => animations.Use();

    /// <summary>
    /// Until the first model has loaded, ShipObject is null and this does nothing, like the calls
    /// below.
    /// </summary>
    public void ToggleHide() => shipMovement.ShipObject?.ShipRenderer.ToggleHide();
    public void SetDissolve(float value) => shipMovement.ShipObject?.ShipRenderer.SetDissloveValue(value);
    public void SetBrightness(float value) => shipMovement.ShipObject?.ShipRenderer.SetShipBrightnessValue(value);
    public void ShowHitting() => shipMovement.ShipObject?.ShipRenderer.ShowShipHitting();
    public void ToggleBoxes()
    {
        if (shipMovement.ShipObject?.Object.Find<ShipColliders>() is { } colliders) colliders.showBoxes = !colliders.showBoxes;
    }

    void ShowState() => abilityText.Value = captainAbility == null ? "Needs a battle" : abilityActive ? "Stop the ability" : "Play the ability";

    protected override void OnFrame(float seconds)
    {
        if (abilityActive) captainAbility?.Update(seconds);
    }
}
