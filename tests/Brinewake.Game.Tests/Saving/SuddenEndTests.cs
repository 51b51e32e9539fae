using System.Globalization;

namespace Brinewake.Game.Tests.Saving;

/// <summary>Kills the real program at random moments. Every new start must find all earlier changes.</summary>
public class SuddenEndTests
{
    static readonly int rounds = Rounds.Or(4);

    [Test]
    public void Nothing_is_lost_when_the_program_is_killed()
    {
        using var folder = new Game.Tests.TemporaryFolder();
        var (moments, changed, starts) = (new Random(1), 0, 0);
        for (var round = 0; round < rounds || starts < 2; round++)
        {
            // The same player must be found even if the preferences are lost.
            if (starts == 1) foreach (var settings in Directory.GetFiles(folder.Path, "preferences.json*")) File.Delete(settings);
            using var program = BuiltProgram.Start("save-trial", "--data", folder.Path);
            program.ErrorDataReceived += (_, _) => { };
            program.BeginErrorReadLine();
            // Later rounds allow more time, since a busy computer takes longer to start.
            var killed = Task.Delay(moments.Next(500, 3000 + 1000 * round)).ContinueWith(_ => program.Kill());
            while (program.StandardOutput.ReadLine() is { } line)
            {
                var count = int.Parse(line.Split(' ')[1], CultureInfo.InvariantCulture);
                Assert.That(count, Is.GreaterThanOrEqualTo(changed), $"round {round}: {line}");
                changed = count;
                if (line.StartsWith("found", StringComparison.Ordinal)) starts++;
            }
            killed.Wait();
            program.WaitForExit();
        }
        Assert.That(changed, Is.GreaterThan(0));
    }
}
