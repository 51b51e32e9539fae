using System.Text.Json;

namespace Brinewake.Core.Tables;

static class TableFile
{
    /// <summary>Parses the file and passes on its contents. Any exception names the file.</summary>
    public static void Read(ITemplateList table, Stream stream, Action<JsonElement> read)
    {
        try
        {
            using var file = JsonDocument.Parse(stream);
            read(file.RootElement);
        }
        catch (Exception fault)
        {
            throw new BadDataException($"Error reading data file {table.GetFileName()} Error: {fault.Message}", fault);
        }
    }
}
