using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Brinewake.GameServer.Storage;

/// <summary>
/// Stores players, their texts and their builds. Each text is written to a file first and to the database second. If they differ at the next start,
/// the newer one counts.
/// </summary>
sealed class Store : IDisposable
{
    public const string ProfileKey = "offline_profile";
    const int Remembered = 10, Corrupt = 11, NotADatabase = 26;
    /// <summary>The mode in which players meet one opponent at a time.</summary>
    const string Duels = "skirmish";
    const int InUseOnWindows = unchecked((int)0x80070020), InUseOnLinux = 11, InUseOnMac = 35;

    readonly ServerOptions options;
    readonly FileStream owner;
    readonly Lock gate = new();
    readonly Database database;
    readonly Dictionary<(long Player, string Mode), List<string>> met = [];
    /// <summary>For each player, the opponent whom he has seen but not fought, and the power of his own ship then.</summary>
    readonly Dictionary<long, (Build Build, int Power)> awaited = [];
    readonly HashSet<(long Player, int Request)> counted = [];

    public Store(ServerOptions options)
    {
        this.options = options;
        Directory.CreateDirectory(PlayersFolder);
        owner = Own(Path.Combine(options.Folder, "server.lock"));
        try
        {
            database = Open(Path.Combine(options.Folder, "server.db"));
            database.InTransaction(() =>
            {
                database.Run("delete from builds where player=$1", Build.Nobody);
                foreach (var build in options.AuthoredBuilds) AddBuild(build);
            });
        }
        catch
        {
            database?.Dispose();
            owner.Dispose();
            throw;
        }
    }

    static FileStream Own(string path)
    {
        try { return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException fault) when (fault.HResult is InUseOnWindows or InUseOnLinux or InUseOnMac) { throw new AlreadyRunningException(); }
    }

    string PlayersFolder => Path.Combine(options.Folder, "players");
    string PlayerFolder(long player) => Path.Combine(PlayersFolder, player.ToString(CultureInfo.InvariantCulture));
    /// <summary>Keys come from clients, so they are escaped before they become file names.</summary>
    VersionedText Files(long player, string key) =>
        new(Path.Combine(PlayerFolder(player), "slot-" + Uri.EscapeDataString(key)), text => IsSound(key, text), options);

    static bool IsSound(string key, string text)
    {
        if (key != ProfileKey) return true;
        try { return JsonNode.Parse(text) is JsonObject document && document.ContainsKey("version") && document.ContainsKey("profile"); }
        catch (JsonException) { return false; }
    }

    // ---- opening the database

    Database Open(string path)
    {
        try
        {
            var sound = new Database(path);
            CatchUp(sound);
            return sound;
        }
        catch (Exception fault) when (fault is SqliteException { SqliteErrorCode: Corrupt or NotADatabase } or InvalidDataException)
        {
            options.Log($"The database is set aside and made anew from the files: {fault.Message}");
            SetAside(path);
            var fresh = new Database(path);
            CatchUp(fresh);
            return fresh;
        }
    }

    void SetAside(string path)
    {
        var time = options.Clock.GetUtcNow().ToString("yyyyMMdd-HHmmss", CultureInfo.InvariantCulture);
        foreach (var file in new[] { path, path + "-wal", path + "-shm" })
            if (File.Exists(file)) File.Move(file, $"{file}.damaged-{time}", overwrite: true);
    }

    /// <summary>Adds what only the files contain: everything if the database was lost, or the last save if the program was killed.</summary>
    void CatchUp(Database into)
    {
        foreach (var folder in Directory.EnumerateDirectories(PlayersFolder))
        {
            if (!long.TryParse(Path.GetFileName(folder), CultureInfo.InvariantCulture, out var player) || !File.Exists(DeviceFile(player))) continue;
            into.Run("insert or ignore into players(id, uid) values($1, $2)", player, File.ReadAllText(DeviceFile(player)));
            foreach (var slot in Directory.EnumerateDirectories(folder, "slot-*"))
                CatchUp(into, player, Uri.UnescapeDataString(Path.GetFileName(slot)["slot-".Length..]));
        }
    }

    void CatchUp(Database into, long player, string key)
    {
        var stored = into.Rows("select number from slots where player=$1 and key=$2", row => row.GetInt64(0), player, key).FirstOrDefault();
        var files = Files(player, key);
        if (files.Newest <= stored) return;
        try
        {
            if (files.Read() is { } newest && newest.Number > stored) Put(into, player, key, newest.Number, newest.Text);
        }
        catch (IOException fault) { options.Log(fault.Message); }
    }

    static void Put(Database into, long player, string key, long number, string text) =>
        into.Run("insert into slots(player, key, number, value) values($1, $2, $3, $4) on conflict do update set number=$3, value=$4",
            player, key, number, text);

    // ---- players and their texts

    public long Player(string uid)
    {
        lock (gate)
        {
            if (Find(uid).Count == 0) database.Run("insert into players(uid) values($1)", uid);
            var player = Find(uid)[0];
            NameFiles(player, uid);
            return player;
        }
    }

    string DeviceFile(long player) => Path.Combine(PlayerFolder(player), "device.txt");

    /// <summary>Stores the device's id in the player's folder, so that the files are sufficient without the database.</summary>
    void NameFiles(long player, string uid)
    {
        if (File.Exists(DeviceFile(player)) && File.ReadAllText(DeviceFile(player)) == uid) return;
        Directory.CreateDirectory(PlayerFolder(player));
        VersionedText.WriteWhole(DeviceFile(player), uid);
    }

    /// <summary>Swaps the players of two devices. Returns false if the given player does not exist.</summary>
    public bool Exchange(string uid, long player)
    {
        lock (gate)
        {
            if (database.Rows("select uid from players where id=$1", row => row.GetString(0), player) is not [var other]) return false;
            var former = Player(uid);
            if (former == player) return true;
            database.InTransaction(() =>
            {
                foreach (var (id, device) in new[] { (former, ""), (player, uid), (former, other) })
                    database.Run("update players set uid=$2 where id=$1", id, device);
            });
            NameFiles(player, uid);
            NameFiles(former, other);
            return true;
        }
    }

    public List<long> Players()
    {
        lock (gate) return database.Rows("select id from players order by id", row => row.GetInt64(0));
    }

    List<long> Find(string uid) => database.Rows("select id from players where uid=$1", row => row.GetInt64(0), uid);

    /// <summary>Called when a client has restarted and numbers its requests from 1 again.</summary>
    public void BeginRun(long player)
    {
        lock (gate)
        {
            database.Run("update players set last_save=0 where id=$1", player);
            counted.RemoveWhere(fight => fight.Player == player);
        }
    }

    /// <summary>
    /// Returns null only if the text was never written or was deleted. Throws if it cannot be read, since the client would start a new game after an
    /// empty answer.
    /// </summary>
    public string? Read(long player, string key)
    {
        lock (gate)
        {
            var stored = database.Rows("select value from slots where player=$1 and key=$2", row => row.GetString(0), player, key);
            var text = stored is [var found] && (found.Length == 0 || IsSound(key, found)) ? found : Files(player, key).Read()?.Text;
            return string.IsNullOrEmpty(text) ? null : text;
        }
    }

    /// <summary>A request older than the last stored one was repeated after a lost connection. Its text is only kept as a version.</summary>
    public void Write(long player, string key, string text, int request)
    {
        if (text.Length > 0 && !IsSound(key, text)) throw new InvalidDataException($"The text for '{key}' is no profile document");
        lock (gate)
        {
            var files = Files(player, key);
            var stored = database.Rows("select number from slots where player=$1 and key=$2", row => row.GetInt64(0), player, key).FirstOrDefault();
            var late = request < database.Rows("select last_save from players where id=$1", row => row.GetInt64(0), player).FirstOrDefault();
            var number = Math.Max(stored, files.Newest) + 1;
            files.Write(number, text, late);
            if (late) return;
            database.InTransaction(() =>
            {
                Put(database, player, key, number, text);
                database.Run("update players set last_save=$2 where id=$1", player, request);
            });
        }
    }

    // ---- opponents

    public void AddBuild(Build build)
    {
        lock (gate)
            database.Run("""
                insert into builds(id, mode, player, name, info, packed, rating, power) values($1, $2, $3, $4, $5, $6, $7, $8)
                on conflict do update set name=$4, info=$5, packed=$6, rating=$7, power=$8
                """, build.Id, build.Mode, build.Player, build.Name, build.Info, build.Packed, build.Rating, build.Power);
    }

    /// <summary>
    /// Finds another player's build with the most similar power, if possible one that the player has not met recently. Unless he wants another one, his
    /// last opponent waits while he changes his deck, but not while he takes a much stronger ship.
    /// </summary>
    public Build? FindBuild(long player, string mode, int from, int to, int power, bool unmet)
    {
        lock (gate)
        {
            if (!unmet && mode == Duels && awaited.TryGetValue(player, out var last) && last.Build.Rating >= from && last.Build.Rating <= to
                && Math.Abs(power - last.Power) <= last.Power / 4)
                return last.Build;
            if (!met.TryGetValue((player, mode), out var before)) met[(player, mode)] = before = [];
            var near = database.Rows("""
                select id, mode, player, name, info, packed, rating, power from builds
                where mode=$1 and player<>$2 and rating between $3 and $4 order by abs(power-$5), id
                """, row => new Build(row.GetString(0), row.GetString(1), row.GetInt64(2), row.GetString(3), row.GetString(4), row.GetString(5),
                    row.GetInt32(6), row.GetInt32(7)),
                mode, player, from, to, power);
            var found = near.Find(build => !before.Contains(build.Id)) ?? (unmet ? null : near.FirstOrDefault());
            if (found == null) return null;
            before.Add(found.Id);
            if (before.Count > Remembered) before.RemoveAt(0);
            if (mode == Duels) awaited[player] = (found, power);
            return found;
        }
    }

    /// <summary>A request repeated after a lost connection counts only once.</summary>
    public void CountFight(long player, int request, string build, bool won)
    {
        lock (gate)
        {
            if (awaited.TryGetValue(player, out var last) && last.Build.Id == build) awaited.Remove(player);
            if (counted.Add((player, request)))
                database.Run(won ? "update builds set wins=wins+1 where id=$1" : "update builds set losses=losses+1 where id=$1", build);
        }
    }

    public void Dispose()
    {
        lock (gate) database.Dispose();
        owner.Dispose();
    }
}
