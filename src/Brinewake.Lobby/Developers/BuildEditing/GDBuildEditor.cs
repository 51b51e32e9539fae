/*
 * Shows a build as a ship on a grid, lets the user change it and turns the result back into a
 * build for saving, fighting or uploading. Show builds the ship and controls from an
 * EquipmentTemplate, and Current reads them back into a new one. Changes only set isChanged; the
 * next OnFrame then rewrites the text and the list of faults. The field saved holds the text to
 * compare with, so Open clears it and the first text written afterwards takes its place. Before a
 * battle the build is left in the workshop, where OpenFirst finds it again.
 */
using System.Text.RegularExpressions;
using Brinewake.Lobby.Developers.ShipGrid;

namespace Brinewake.Lobby.Developers.BuildEditing;

/// <summary>Edits ships with all existing items. A build can be saved, tested in battle and uploaded as an opponent for others.</summary>
public sealed partial class GDBuildEditor : AbstractBuildEditor
{
    const string Sheet = nameof(EquipmentTemplateList);

    readonly EquipmentPaletteSettings palette = new();
    readonly List<Toggle> shipUpgradesList = [];
    Workshop? workshop;
    Ship ship = null!;
    Dictionary<string, ItemUpgradeInfo> itemsUpgrades = [];
    /// <summary>
    /// The captain's last known cell, which CaptainPlaceOn prefers as long as it is free.
    /// </summary>
    Vector2Int captainPlace;
    /// <summary>
    /// Gathers any number of changes within a frame into one rewrite of the text.
    /// </summary>
    bool isChanged;
    /// <summary>The text of the build as last opened or saved; null until it has been written.</summary>
    string? saved;
    /// <summary>
    /// The build to which the list returns while the user is asked about unsaved work.
    /// </summary>
    string openedBuildId = "";

    public required TextInput buildId;
    public required Dropdown enemiesDropdown;
    public required Scroll inventory;
    public required SceneObject itemsContainer, upgradesContainer;
    public required Template<EquipmentItemForEditor> itemTemplate;
    public required Template<Toggle> upgradeToggleSample;
    public required MatchmakingWindow matchmakingWindow;
    public required UnsavedWork unsaved;
    public required InfoPopup popup;
    public required Text faults;

    void Construct(Workshop? workshop) => this.workshop = workshop;

    /// <summary>
    /// Casts the dropdown's place to the enum, which works because the options are the enum's own
    /// names in order of value. This holds only while the values run from 0 without gaps.
    /// </summary>
    GridAxesType gridAxesType => (GridRotationMode)rotationDropdown.Value switch
    {
        GridRotationMode.Left => GridAxesType.LookToLeft,
        GridRotationMode.Right => GridAxesType.LookToRight,
        _ => GridAxesType.None,
    };

    protected override void OnStarted()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        captainsDropdown.Fill(CaptainTemplateList.Iterator.Select(template => template.id), 0);
        rotationDropdown.Fill(Enum.GetNames<GridRotationMode>(), 0);
        enemiesDropdown.Caption.Value = "SkirmishEnemy3";
        // Captains are left out of the cards because they are chosen in their own dropdown.
        foreach (var template in WeaponTemplateList.Iterator
            .Concat<AbstractEquipmentTemplate>(CrewTemplateList.AllFiltered(sailor => sailor.type != CrewType.Captain))
            .Concat(UtilityEquipmentTemplateList.Iterator))
            AddCard(template);
        buildsDropdown.Changed += OnBuildChosen;
        shipsDropdown.Changed += OnShipChosen;
        captainsDropdown.Changed += _ => ApplyCaptain();
        captainLevel.Submitted += _ => ApplyCaptain();
        captainSlot.Submitted += _ => ApplyCaptain();
        rotationDropdown.Changed += _ => Show(Current());
        // While saved is null the text of the opened build has not been written yet, so there is
        // nothing to compare.
        unsaved.IsThere = () => saved != null && CurrentBuildRaw != saved;
        OpenFirst();
    }

    /// <summary>Opens the build that was being edited before a battle, unless its ship has been deleted since.</summary>
    void OpenFirst()
    {
        var kept = workshop?.Build is { } build && ShipTemplateList.Contains(build.shipTemplateId) ? build : null;
        ShowBuilds(kept?.id);
        Open(kept ?? EquipmentTemplateList.Get(SelectedBuildId));
        // Has to follow Open, which clears saved. With the text from before the battle put back,
        // edits made then still count as unsaved.
        if (kept != null) saved = workshop!.SavedBuild;
    }

    void ShowBuilds(string? selected)
    {
        PopulateBuilds(selected);
        openedBuildId = SelectedBuildId;
        // Finds the enemy again by its text, since places shift when builds are added or deleted.
        // An enemy that is gone is replaced by the first build.
        enemiesDropdown.Fill(builds.Select(build => build.text), Math.Max(0, builds.FindIndex(build => build.text == enemiesDropdown.Caption.Value)));
    }

    void AddCard(AbstractEquipmentTemplate template)
    {
        var card = itemTemplate.Copy(itemsContainer);
        card.Object.Name = template.id;
        palette.AddItem(card);
        card.Init(ProfileData.GetEquipment(template.id), inventory, palette, Grid, onClick: null);
    }

    // ---- showing a build

    void Open(EquipmentTemplate build)
    {
        // Makes the next OnFrame take the text of this build as the saved one. Callers that use
        // Show alone keep the old text, so their changes count as unsaved.
        saved = null;
        Show(build);
    }

    void OnBuildChosen(int place)
    {
        // Puts the list back on the open build first, so that it is right if the user stays. Only
        // the callback moves to the chosen one, whose place still fits because the list is rebuilt
        // in the same order.
        PopulateBuilds(openedBuildId);
        unsaved.Before(() =>
        {
            PopulateBuilds(openedBuildId = builds[place].Data);
            Open(EquipmentTemplateList.Get(openedBuildId));
        });
    }

    /// <summary>Another ship begins with an empty deck.</summary>
    void OnShipChosen(int place)
    {
        // Returns the dropdown to the present ship until the user agrees to leave it.
        ShowShip();
        unsaved.Before(() => Open(new()
        {
            id = buildId.Value,
            shipTemplateId = ShipTemplateList.Iterator[place].id,
            captain = new(CaptainTemplateId, Math.Max(1, CaptainLevel)),
        }));
    }

    void ShowShip() =>
        shipsDropdown.Fill(ShipTemplateList.Iterator.Select(template => template.id), ShipTemplateList.GetInternalIndex(ship.Data.templateId));

    void Show(EquipmentTemplate build)
    {
        var profile = BuildProfiles.Create(build, "player");
        var captain = build.captain ?? new(GameParameters.defaultCaptain, 1);
        // The old ship must no longer set isChanged; on the first call there is none.
        ship?.onStatChanged -= OnShipChanged;
        ship = new(profile.GetCurrentShip()!, false, profile);
        (itemsUpgrades, captainPlace) = (new(build.itemUpgrades), build.captainSlotCoords);
        shipModel.Init(ship, [.. build.upgrades], gridAxesType, captain.templateId, captain.level, itemsUpgrades);
        foreach (var item in ship.Equipment.ToArray())
            Grid.DisplayItem(BaseItemFactory.Create(item, Grid, ItemViewType.TwoDimensional), item.SlotCoords);
        Grid.SetEquipmentPaletteForAllSlots(palette);
        if (gridAxesType == GridAxesType.None) Grid.AlignToParent();
        else Grid.AlignToParentByUsedSize();
        ShowControls(build);
        // Joined only after the items and controls are in place. The flag is then set by hand, so
        // that the text is written even without a change.
        ship.onStatChanged += OnShipChanged;
        isChanged = true;
    }

    void ShowControls(EquipmentTemplate build)
    {
        buildId.Value = build.id;
        ShowShip();
        // An unknown captain gives a negative index, which becomes the first in the list.
        captainsDropdown.Fill(CaptainTemplateList.Iterator.Select(template => template.id),
            Math.Max(0, CaptainTemplateList.GetInternalIndex(ship.Captain?.templateId ?? GameParameters.defaultCaptain)));
        captainLevel.Value = $"{build.captain?.level ?? 1}";
        upgradesContainer.DestroyChildren();
        shipUpgradesList.Clear();
        // Upgrades are numbered from 1, and the highest is included: a maximum of 3 gives toggles
        // 1, 2 and 3.
        for (var upgrade = 1; upgrade <= build.ShipTemplate.MaxUpgradeLevel; upgrade++) AddUpgrade(upgrade, build.upgrades.Contains(upgrade));
    }

    void AddUpgrade(int upgrade, bool isBought)
    {
        var toggle = upgradeToggleSample.Copy(upgradesContainer);
        toggle.Object.Find<Text>("number")!.Value = $"{upgrade}";
        toggle.Object.Name = $"upgrade_{upgrade}";
        // Set before the handler is attached, so that showing a bought upgrade does not count as a
        // change.
        toggle.Value = isBought;
        toggle.Changed += isOn =>
        {
            if (isOn) shipModel.ActivateUpgradeSlots(upgrade);
            else shipModel.DeactivateUpgradeSlots(upgrade);
            isChanged = true;
        };
        shipUpgradesList.Add(toggle);
    }

    // ---- reading the changes

    void OnShipChanged() => isChanged = true;

    protected override void OnFrame(float seconds)
    {
        if (!isChanged) return;
        // Cleared before the work, so that a change raised during it leads to another pass in the
        // next frame.
        isChanged = false;
        var build = Current();
        equipmentTemplate.Value = BuildText.Write(build);
        // Assigns only when saved is null, that is, for the first text after Open.
        saved ??= CurrentBuildRaw;
        captainPlace = build.captainSlotCoords;
        // Written as x-y, the form that ApplyCaptain reads: x 3 and y 5 become 3-5. A captain
        // without a cell leaves the field empty.
        captainSlot.Value = captainPlace == EquipmentTemplate.CAPTAIN_ERROR_COORDS ? "" : $"{captainPlace.x}-{captainPlace.y}";
        var found = workshop?.Sheets.FaultsOf(build).ToList() ?? [];
        faults.Value = found.Count == 0 ? "This build is ready for battle" : "Before it can fight: " + string.Join("; ", found);
    }

    EquipmentTemplate Current()
    {
        var deck = ShipEquipmentModel.DeckOf(ship);
        // Has to run before the deck is used below, because it may add the captain's slot to that
        // same list.
        var seat = CaptainPlaceOn(deck);
        // Leaves out empty places and the captain's marker, and names each item once, since
        // ToDictionary throws on a repeated key. Items without a chosen upgrade get a new
        // ItemUpgradeInfo.
        var items = deck.SelectMany(slot => slot.itemsTemplateId!).OfType<string>()
            .Where(item => item.Length > 0 && item != EquipmentTemplate.CAPTAIN_SLOT).Distinct();
        return new()
        {
            id = buildId.Value.Trim(),
            shipTemplateId = ship.Data.templateId,
            equipmentMap = deck,
            upgrades = [.. (shipModel.Upgrades ?? []).Order()],
            captain = new(CaptainTemplateId, Math.Max(1, CaptainLevel)),
            itemUpgrades = items.ToDictionary(item => item, item => itemsUpgrades.GetValueOrDefault(item) ?? new()),
            captainSlotCoords = seat,
        };
    }

    /// <summary>A captain without a sailor still needs a free cell: the chosen one, or else the last free one.</summary>
    Vector2Int CaptainPlaceOn(List<ShipSlotInfo> deck)
    {
        // If the deck already holds the captain's marker, his cell is read from there and nothing
        // is added.
        if (deck.Exists(slot => slot.itemsTemplateId!.Contains(EquipmentTemplate.CAPTAIN_SLOT))) return EquipmentTemplate.ParseCaptainSlot(deck);
        var free = Grid.Slots.Where(slot => slot is { IsActive: true, IsAnyItemInSlot: false }).Select(slot => slot.Coords).ToList();
        // On a full deck the captain gets no cell, and the error coordinates say so.
        if (free.Count == 0) return EquipmentTemplate.CAPTAIN_ERROR_COORDS;
        var seat = free.Contains(captainPlace) ? captainPlace : free[^1];
        deck.Add(new(seat, [EquipmentTemplate.CAPTAIN_SLOT, null]));
        return seat;
    }

    /// <summary>Moves the captain to the cell entered, if the deck has it.</summary>
    void ApplyCaptain() => Try(() =>
    {
        var build = Current();
        // Takes exactly two whole numbers that name another existing slot of the ship. Anything
        // else leaves the captain where he is, but his id and level are still applied.
        if (captainSlot.Value.Split('-') is [var row, var column] && int.TryParse(row, out var x) && int.TryParse(column, out var y)
            && build.ShipTemplate.GetSlot(x, y) != null && build.captainSlotCoords != new Vector2Int(x, y))
        {
            // Clears both the old cell and the new one, or the deck would hold two captains or two
            // entries for one cell. An item in the new cell is lost from the deck.
            build.equipmentMap.RemoveAll(slot => slot.Coords == build.captainSlotCoords || slot.Coords == new Vector2Int(x, y));
            build.equipmentMap.Add(new(x, y, [EquipmentTemplate.CAPTAIN_SLOT, null]));
        }
        Show(build);
    });

    /// <summary>
    /// Leaves saved alone, so a text that differs from it counts as unsaved work.
    /// </summary>
    public void OnApplyText() => Try(() => Show(BuildText.Read(buildId.Value, CurrentBuildRaw)));

    public void OnItemLevels() => itemsUpgradesWindow.Show(Current().itemUpgrades, chosen =>
    {
        // Has to come first, since Current takes the levels from this field.
        itemsUpgrades = chosen;
        Show(Current());
    });

    // ---- using the build

    public void OnSave() => Try(() =>
    {
        var build = Current();
        // Checked before anything is written, so a refused name leaves the table untouched.
        if (!BuildId().IsMatch(build.id)) throw new BadDataException($"'{build.id}' is not a valid build name: use only letters, digits and _");
        workshop!.Sheets.Save(Sheet, new SheetChange(build.id, new Dictionary<string, string>
        {
            [EquipmentTemplate.SHIP] = build.shipTemplateId,
            [EquipmentTemplate.UPGRADES] = build.SerializeShipUpgrade(),
            [EquipmentTemplate.CAPTAIN] = build.SerializeCaptainInfo(),
            ["*item_level"] = BuildText.Levels(build),
            [EquipmentTemplate.EQUIPMENT_MAP] = BuildText.Deck(build),
        }, Below: SelectedBuildId));
        // Follows a successful Save only; if Save throws, Try shows the message and the edits stay
        // unsaved.
        saved = BuildText.Write(build);
        ShowBuilds(build.id);
        popup.ShowInfo($"{build.id} is saved");
    });

    public void OnDelete() => Try(() =>
    {
        // Deletes the build named in the text field, which may differ from the one chosen in the
        // list.
        var id = buildId.Value.Trim();
        workshop!.Sheets.Save(Sheet, new SheetChange(id, null));
        // Only the lists are refreshed; the ship stays on the grid and can be saved again.
        ShowBuilds("");
        popup.ShowInfo($"{id} is deleted");
    });

    public void OnFight() => Try(() =>
    {
        (workshop!.Build, workshop.SavedBuild) = (Current(), saved);
        // Build and SavedBuild are set before the battle starts, so that OpenFirst can restore
        // both afterwards.
        workshop.Fight(BuildProfiles.Create(workshop.Build, "player"), BuildProfiles.Create(builds[enemiesDropdown.Value].Data, "enemy"));
    });

    /// <summary>Uploaded in the format in which players' ships are stored on the server.</summary>
    public void OnUpload() => Try(() =>
    {
        var profile = BuildProfiles.Create(Current(), "player");
        matchmakingWindow.Open(MMBuildsPacker.Pack(profile, [profile.activeShip]));
    });

    /// <summary>
    /// Shows expected failures as a message, such as a captain level that is not a number, which
    /// makes int.Parse throw a FormatException. Other kinds of exception pass through.
    /// </summary>
    void Try(Action change)
    {
        try { change(); }
        catch (Exception fault) when (fault is BadDataException or FormatException or ArgumentException or InvalidOperationException)
        {
            popup.ShowError(fault.Message);
        }
    }

    /// <summary>
    /// The + also refuses an empty name: deck_2 passes, deck 2 does not.
    /// </summary>
    [GeneratedRegex("^[A-Za-z0-9_]+$")] private static partial Regex BuildId();
}
