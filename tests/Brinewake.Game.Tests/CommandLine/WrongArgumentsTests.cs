/*
 * Starts the built program once per faulty command line and checks that it exits with code 1,
 * writes nothing to standard output and leaves exactly one line on standard error, which contains
 * the named word. The arguments are split at single spaces. The write time of Rivals.tsv, taken
 * before the start and again after the exit, shows whether the run has touched that sheet.
 */
namespace Brinewake.Game.Tests.CommandLine;

/// <summary>A typing error ends the program with one sentence that names it, before it opens a window or writes a file.</summary>
public class WrongArgumentsTests
{
    /// <summary>
    /// The second value is the faulty word itself, except for crew_hamer, where the message must
    /// offer the right spelling.
    /// </summary>
    [TestCase("--full-screen", "--full-screen")]
    [TestCase("play --size", "--size")]
    [TestCase("play --date tomorrow", "tomorrow")]
    [TestCase("play --server localhost:80", "localhost:80")]
    [TestCase("play --picture sheet.jpg", "sheet.jpg")]
    [TestCase("tools nosuch", "nosuch")]
    [TestCase("frames battle --player nobody", "nobody")]
    [TestCase("picture nosuch sheet.png", "nosuch")]
    [TestCase("sound crew_hamer hammer.wav", "crew_hammer")]
    [TestCase("simulate --ramp --count 0", "--count")]
    [TestCase("simulate --campaign nosuch", "nosuch")]
    [TestCase("simulate --ramp --campaign", "--ramp")]
    [TestCase("simulate --ramp --log logs", "--log")]
    [TestCase("simulate --ramp --count 2 --count 3", "--count")]
    [TestCase("picture lobby/plate_enemy sheet.png --enemy ramp_1", "--enemy")]
    [TestCase("rivals --ships nosuch", "nosuch")]
    [TestCase("rivals --weigh --ships ship_brig_tern", "--ships")]
    public void End_the_program_with_one_sentence(string line, string named)
    {
        var opponents = new FileInfo(Path.Combine(Folders.Content, "sheets", "Rivals.tsv"));
        var written = opponents.LastWriteTimeUtc;
        using var program = BuiltProgram.Start(line.Split(' '));
        // Both streams are read while the program runs, since a full pipe would block it until the
        // time limit.
        var output = program.StandardOutput.ReadToEndAsync();
        var errors = program.StandardError.ReadToEndAsync();
        if (!program.WaitForExit(TimeSpan.FromMinutes(1))) program.Kill();
        // A killed program may take a moment to end, and its exit code can't be read before that.
        program.WaitForExit();
        Assert.Multiple(() =>
        {
            Assert.That(program.ExitCode, Is.EqualTo(1));
            Assert.That(output.Result, Is.Empty);
            Assert.That(errors.Result.TrimEnd().Split('\n'), Has.Length.EqualTo(1).And.One.Contains(named));
            // FileInfo keeps what it has read, so without this the old time would be compared with
            // itself.
            opponents.Refresh();
            Assert.That(opponents.LastWriteTimeUtc, Is.EqualTo(written));
        });
    }
}
