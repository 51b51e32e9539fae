namespace Brinewake.Program.Sheets;

/// <summary>
/// One row of a sheet, as text by column. Columns with a star are only used by the generating code and not written to the data file.
/// </summary>
sealed class Row(string place) : Dictionary<string, string>
{
    /// <summary>Such as "sheets/X.tsv(12,1)", for error messages.</summary>
    public string Place => place;

    public string Id => Get("id");
    public string Get(string column) => GetValueOrDefault(this, column);
    public int Number(string column) => (int)Fraction(column);
    public float Fraction(string column) => Get(column) is { Length: > 0 } text ? Utils.ParseFloat(text) : 0;
    public string[] List(string column) => Get(column) is { Length: > 0 } text ? text.Split(',') : [];

    /// <summary>Empty values are ignored.</summary>
    public Row With(string column, object? value)
    {
        if (FormattableString.Invariant($"{value}") is { Length: > 0 } text) this[column] = text;
        return this;
    }

    /// <summary>Sets a calculated value, unless the sheet contains one.</summary>
    public Row Unless(string column, object value) => Get(column).Length > 0 ? this : With(column, value);

    static string GetValueOrDefault(Row row, string column) => row.TryGetValue(column, out var text) ? text : "";
}
