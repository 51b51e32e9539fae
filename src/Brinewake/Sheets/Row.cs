namespace Brinewake.Program.Sheets;

/// <summary>One row of a sheet: text by column. Columns with a star only feed the rules and never reach the data file.</summary>
sealed class Row(string place) : Dictionary<string, string>
{
    /// <summary>"sheets/X.tsv(12,1)", for complaints.</summary>
    public string Place => place;

    public string Id => Get("id");
    public string Get(string column) => GetValueOrDefault(this, column);
    public int Number(string column) => (int)Fraction(column);
    public float Fraction(string column) => Get(column) is { Length: > 0 } text ? Utils.ParseFloat(text) : 0;
    public string[] List(string column) => Get(column) is { Length: > 0 } text ? text.Split(',') : [];

    /// <summary>An empty value leaves the column out.</summary>
    public Row With(string column, object? value)
    {
        if (FormattableString.Invariant($"{value}") is { Length: > 0 } text) this[column] = text;
        return this;
    }

    /// <summary>For numbers that follow a rule, unless the author wrote one.</summary>
    public Row Unless(string column, object value) => Get(column).Length > 0 ? this : With(column, value);

    static string GetValueOrDefault(Row row, string column) => row.TryGetValue(column, out var text) ? text : "";
}
