/*
 * Keeps an editable list of battles, fights each of them a chosen number of times on worker
 * threads and shows the outcome for each battle and each build. OnStarted copies the stored rows
 * into templates, whose objects the panels edit directly; OnSave compares them with the saved rows
 * and writes the difference in ids and all current rows. OnFight counts wins and losses by battle
 * index and hands them to ShowResults. The field fighting marks a run in progress, disables the
 * buttons and lets OnDestroyed cancel the run.
 */
using System.Globalization;
using Brinewake.Lobby.Developers.ShipGrid;

namespace Brinewake.Lobby.Developers.BattleSequence;

/// <summary>
/// Runs a list of battles in the background, several at once, to find builds that are too strong. The list is stored in its own table.
/// </summary>
public sealed class GDBattleSequenceEditor : Component
{
    const string InfoSaveTemplate = "Настройки сохранены в таблицу";
    const string Sheet = "Editor/BattlesTemplateList";

    /// <summary>
    /// Shares its objects with the panels, so a choice in a dropdown is already in this list.
    /// </summary>
    readonly List<BattleTemplate> templates = [];
    /// <summary>The battles as last saved.</summary>
    (string Id, string Player, string Enemy)[] saved = [];
    Workshop? workshop;
    /// <summary>
    /// Null when no battles are being fought.
    /// </summary>
    CancellationTokenSource? fighting;

    public required SceneObject battlesTable, battlesContainer, resultsTable, resultsContainer, versusTable, versusContainer;
    public required Template<BattleTemplatePanel> battlePanelTemplate;
    public required Template<BattleResultPanel> resultPanelTemplate;
    public required Template<VersusResultPanel> versusPanelTemplate;
    public required Button fightButton, saveButton;
    public required TextInput triesInput;
    public required Bar progress;
    public required Text progressText;
    public required UnsavedWork unsaved;
    public required InfoPopup popup;

    void Construct(Workshop? workshop) => this.workshop = workshop;

    protected override void OnStarted()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        BattleTemplateList.Read();
        // Copies the rows, so that edits stay out of the loaded list until they are saved.
        templates.AddRange(BattleTemplateList.Iterator
            .Select(row => new BattleTemplate { id = row.id, playerBuildId = row.playerBuildId, enemyBuildId = row.enemyBuildId }));
        saved = Rows;
        // Tuples compare by value and SequenceEqual by order, so undoing an edit by hand also
        // counts as nothing unsaved.
        unsaved.IsThere = () => !Rows.SequenceEqual(saved);
        foreach (var template in templates) AddPanel(template);
        progress.Object.Active = false;
        ShowBattles();
    }

    protected override void OnDestroyed() => fighting?.Cancel();
    protected override void OnFrame(float seconds) => fightButton.Interactable = saveButton.Interactable = fighting == null;

    // ---- the list

    (string Id, string Player, string Enemy)[] Rows => [.. templates.Select(row => (row.id, row.playerBuildId, row.enemyBuildId))];

    void AddPanel(BattleTemplate template)
    {
        var panel = battlePanelTemplate.Copy(battlesContainer);
        panel.Init(template);
        panel.onDelete += gone => templates.Remove(gone);
    }

    /// <summary>Copies the last battle, since lists often test one build against many.</summary>
    public void OnAdd()
    {
        var last = templates.LastOrDefault();
        // Takes the number after the last underscore and adds 1 to the highest: battle_2 and
        // battle_7 give battle_8. An id without a number counts as 0, and an empty list gives
        // battle_1.
        var number = templates.Select(row => int.TryParse(row.id.Split('_')[^1], CultureInfo.InvariantCulture, out var taken) ? taken : 0)
            .DefaultIfEmpty().Max() + 1;
        var first = EquipmentTemplateList.First().id;
        templates.Add(new() { id = $"battle_{number}", playerBuildId = last?.playerBuildId ?? first, enemyBuildId = last?.enemyBuildId ?? first });
        AddPanel(templates[^1]);
        ShowBattles();
    }

    public void OnSave()
    {
        try
        {
            // Ids that were saved but are no longer in the list get a null record, which deletes
            // their row.
            var gone = saved.Select(row => row.Id).Except(templates.Select(row => row.id)).Select(id => new SheetChange(id, null));
            workshop!.Sheets.Save(Sheet, [.. gone, .. templates.Select(row => new SheetChange(row.id, row.ToRecord()))]);
            // Reached only if Save did not throw, so after a failure the edits still count as
            // unsaved.
            saved = Rows;
            popup.ShowInfo(InfoSaveTemplate);
        }
        catch (BadDataException fault) { popup.ShowError(fault.Message); }
    }

    // ---- running the battles

    public async void OnFight()
    {
        if (templates.Count == 0 || !int.TryParse(triesInput.Value, CultureInfo.InvariantCulture, out var tries) || tries < 1)
        {
            popup.ShowError("Add a battle, and say how often each is to be fought");
            return;
        }
        fighting = new();
        // An array of its own keeps the indexes of wins and losses steady if battles are added or
        // deleted during the run.
        var battles = templates.ToArray();
        var (wins, done) = (new int[battles.Length], 0);
        var losses = new int[battles.Length];
        progress.Object.Active = true;
        try
        {
            // One flat range covers all the fights, so that a slow battle does not hold up the
            // others. One processor is left free where there is more than one.
            await Parallel.ForAsync(0, battles.Length * tries, new ParallelOptions
            {
                CancellationToken = fighting.Token,
                MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount - 1),
            }, (number, _) =>
            {
                // Integer division finds the battle: with 3 tries, numbers 0 to 2 belong to battle
                // 0 and 3 to 5 to battle 1.
                var battle = number / tries;
                var winner = BattleRunner.Run(battles[battle].playerBuildId, battles[battle].enemyBuildId, number + 1).winner;
                // Several workers may count for the same battle at once, and a plain ++ could lose
                // a win. Any other winner counts for neither side.
                if (winner == "player") Interlocked.Increment(ref wins[battle]);
                else if (winner == "enemy") Interlocked.Increment(ref losses[battle]);
                var fought = Interlocked.Increment(ref done);
                // Workers do not touch the controls themselves but post the update, with the count
                // taken at that moment.
                World.Post(() => ShowProgress(fought, battles.Length * tries));
                return ValueTask.CompletedTask;
            });
            // The component may have been destroyed during the await, and its containers with it.
            if (this.Exists()) ShowResults([.. battles.Select((battle, i) => new BattleVersusResult(battle, wins[i], losses[i]))]);
        }
        catch (OperationCanceledException) { }
        catch (Exception fault) when (this.Exists()) { popup.ShowError(fault.Message); }
        fighting = null;
        if (this.Exists()) progress.Object.Active = false;
    }

    void ShowProgress(int fought, int all)
    {
        // A posted update can arrive after the component is gone. The cast to float prevents
        // integer division, which would give 0 until the last fight.
        if (this.Exists()) (progress.Value, progressText.Value) = ((float)fought / all, $"{fought} of {all}");
    }

    // ---- results

    void ShowResults(BattleVersusResult[] battles)
    {
        versusContainer.DestroyChildren();
        resultsContainer.DestroyChildren();
        foreach (var battle in battles) versusPanelTemplate.Copy(versusContainer).Populate(battle);
        // Sum enters each battle once for either side: if A beats B 3 to 1, A gets 3 wins and 1
        // loss, and B the reverse. Entries of the same build are then added up over all battles.
        foreach (var result in Sum(battles)) resultPanelTemplate.Copy(resultsContainer).Populate(result);
        ShowVersus();
    }

    /// <summary>Totals for each build, the most successful first.</summary>
    public static IEnumerable<BattleResult> Sum(IEnumerable<BattleVersusResult> battles) => battles
        .SelectMany(battle => new BattleResult[]
        {
            new(battle.template.playerBuildId, battle.leftBuildWinsCount, battle.rightBuildWinsCount),
            new(battle.template.enemyBuildId, battle.rightBuildWinsCount, battle.leftBuildWinsCount),
        })
        .GroupBy(result => result.buildId)
        .Select(build => new BattleResult(build.Key, build.Sum(result => result.win), build.Sum(result => result.lose)))
        .OrderByDescending(result => result.win - result.lose);

    public void ShowBattles() => Show(battlesTable);
    public void ShowVersus() => Show(versusTable);
    public void ShowBuilds() => Show(resultsTable);

    void Show(SceneObject table)
    {
        foreach (var one in new[] { battlesTable, resultsTable, versusTable }) one.Active = one == table;
    }
}
