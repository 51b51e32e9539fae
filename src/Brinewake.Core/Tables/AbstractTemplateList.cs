using System.Diagnostics.CodeAnalysis;
using System.Text.Json;

namespace Brinewake.Core.Tables;

/// <summary>A design table: rows by id, in the order of the data file. The static members use the table of the running game.</summary>
public abstract class AbstractTemplateList<ThisType, TemplateType> : ITemplateList
    where ThisType : AbstractTemplateList<ThisType, TemplateType>, new()
    where TemplateType : AbstractTemplate
{
    static readonly PerWorld<ThisType> current = new();

    readonly Dictionary<string, int> places = new(StringComparer.Ordinal);
    readonly List<TemplateType> rows = [];

    public static ThisType Instance => current.Value;
    public static IReadOnlyList<TemplateType> Iterator => Instance.rows;
    public static int Count => Instance.rows.Count;

    /// <summary>Logs an error and returns null for an unknown id. Use TryGetValue if the id may be missing.</summary>
    public static TemplateType Get(string id)
    {
        if (TryGetValue(id, out var row)) return row;
        World.Current.Log.Error($"{typeof(TemplateType).Name} not found in {typeof(ThisType).Name} with id={id}");
        return null!;
    }

    public static bool TryGetValue(string? id, [NotNullWhen(true)] out TemplateType? row)
    {
        var table = Instance;
        row = id != null && table.places.TryGetValue(id, out var place) ? table.rows[place] : null;
        return row != null;
    }

    public static bool Contains(string? id) => id != null && Instance.places.ContainsKey(id);
    public static TemplateType First() => Instance.rows[0];
    public static TemplateType? FirstFiltered(Func<TemplateType, bool> predicate) => Iterator.FirstOrDefault(predicate);
    public static IEnumerable<TemplateType> AllFiltered(Func<TemplateType, bool> predicate) => Iterator.Where(predicate);
    public static TemplateType Random() => Instance.rows[Utils.Random(0, Count)];
    public static TemplateType? RandomFiltered(Func<TemplateType, bool> predicate) => Utils.Random(AllFiltered(predicate));
    public static int GetInternalIndex(string id) => Instance.places.GetValueOrDefault(id, -1);

    public virtual bool UseOldDeserialization => true;
    protected virtual bool InvalidDataShowError => false;
    public virtual string GetFileName() => typeof(ThisType).Name;
    protected virtual void ItemAdded(TemplateType item) { }
    protected virtual void OnClear() { }
    protected virtual void OnLoaded() { }
    protected virtual bool CheckDataIsValid(IReadOnlyDictionary<string, string> row) => true;
    protected virtual TemplateType CreateItem() => Activator.CreateInstance<TemplateType>();
    /// <summary>Creates the row object, for tables whose rows have different classes.</summary>
    protected virtual TemplateType CreateItem(JsonElement row) => CreateItem();

    public virtual void MakeCurrent() => current.Value = (ThisType)this;

    /// <summary>Only for tables not yet handed over; after that they are shared.</summary>
    public void Clear()
    {
        places.Clear();
        rows.Clear();
        OnClear();
    }

    public void AddItem(string id, TemplateType row)
    {
        if (!places.TryAdd(id, rows.Count)) throw new BadDataException($"The id '{id}' appears twice") { Column = "id" };
        rows.Add(row);
        ItemAdded(row);
    }

    public void Load(Stream stream) => TableFile.Read(this, stream, file =>
    {
        var (place, watch) = (0, ITableWatch.Current);
        // The first element only contains the column names.
        foreach (var row in file.EnumerateArray())
            if (place++ > 0) ReadRow(row, place - 1, watch);
        OnLoaded();
    });

    void ReadRow(JsonElement json, int place, ITableWatch? watch)
    {
        watch?.Begin(place);
        try
        {
            if (UseOldDeserialization) ReadTexts(WatchedTexts.Of(Columns.Texts(json)), place, isChecked: watch != null);
            else
            {
                var item = CreateItem(json);
                Columns.Read(item, json);
                item.Deserialized();
                AddItem(item.id, item);
            }
        }
        catch (Exception fault) when (watch != null) { watch.Refuse(fault); }
        catch (Exception fault)
        {
            throw new BadDataException($"{fault.Message} (row {place}{Columns.IdOf(json)})", fault);
        }
    }

    /// <param name="isChecked">Rows with invalid data are read as well, so that a check can say what is wrong in them.</param>
    void ReadTexts(IReadOnlyDictionary<string, string> row, int place, bool isChecked)
    {
        if (CheckDataIsValid(row) || isChecked && InvalidDataShowError)
        {
            var item = CreateItem();
            item.SetData(row);
            AddItem(item.id, item);
        }
        else if (InvalidDataShowError)
            World.Current.Log.Error($"{typeof(ThisType).Name} -- Record: {place} invalid data. Id: {row.Values.First()}");
    }
}
