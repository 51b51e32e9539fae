/*
 * Checks the sounds from recipe to loudspeaker without playing any. Recipes are read from the
 * content folder, Synthesiser renders them to samples, and the tests measure peak, energy,
 * frequencies and jumps in these. Others cover what happens around a recording: InstanceLimiter
 * chooses which sound a blow gets, Loop and LoopMixer continue and fade loops, and Archive keeps
 * rendered recordings on disk.
 */
using Brinewake.Desktop.Audio;

namespace Brinewake.Desktop.Tests;

public class SoundTests
{
    static readonly string folder = Path.Combine(Folders.Content, "sounds");
    /// <summary>
    /// Reads the folder again at each use.
    /// </summary>
    static IEnumerable<Recipe> Recipes => Recipe.ReadAll(folder);

    [Test]
    public void The_game_knows_every_recipe_with_its_length()
    {
        var known = SoundFiles.Read(folder);
        Assert.That(known.Select(sound => (sound.Key, sound.Value.Loop)), Is.EquivalentTo(Recipes.Select(recipe => (recipe.Name, recipe.Loop))));
        Assert.That(known["music_port"].Category, Is.EqualTo(SoundFiles.MusicCategory));
    }

    /// <summary>Long pieces of music are left out; they are synthesised in the same way.</summary>
    [Test]
    public void Every_sound_is_heard_and_none_clips() => Assert.Multiple(() =>
    {
        foreach (var recipe in Recipes.Where(recipe => recipe.Seconds < 20))
        {
            var recording = Synthesiser.Render(recipe);
            // As an int, since Math.Abs throws for the lowest short, -32768.
            var loudest = recording.Samples.Max(sample => Math.Abs((int)sample));
            // One array holds all takes, with the samples of the channels interleaved. The length
            // is rounded per take before it is multiplied, so that takes have equal lengths.
            Assert.That(recording.Samples, Has.Length.EqualTo((int)Math.Round(recipe.Seconds * Synthesiser.Rate) * recording.Channels * recipe.Takes),
                recipe.Name);
            // The peak is in decibels below full scale: -6 would mean a loudest sample of about
            // 16400.
            Assert.That(20 * Math.Log10(loudest / 32767.0), Is.EqualTo(recipe.Peak).Within(0.1), recipe.Name);
            // A clipped wave stays at its highest value for many samples; a clean one touches it
            // only a few times.
            Assert.That(recording.Samples.Count(sample => Math.Abs((int)sample) == loudest), Is.LessThan(4), recipe.Name);
        }
    });

    [Test]
    public void The_takes_of_a_sound_differ_but_are_equally_loud()
    {
        var recording = Synthesiser.Render(Recipes.Single(recipe => recipe.Name == "crew_strike"));
        var takes = Enumerable.Range(0, recording.Takes).Select(take => recording.Take(take).Samples).ToArray();
        // The energy of the difference relative to that of the first sound: 0 for equal sounds,
        // about 2 for unrelated ones of equal loudness.
        double Difference(short[] one, short[] other) => Energy(one.Zip(other, (a, b) => a - b)) / Energy(one.Select(sample => (int)sample));
        Assert.Multiple(() =>
        {
            foreach (var take in takes.Skip(1))
            {
                Assert.That(Energy(take.Select(sample => (int)sample)), Is.EqualTo(Energy(takes[0].Select(sample => (int)sample))).Within(5).Percent);
                Assert.That(Difference(take, takes[0]), Is.GreaterThan(0.5));
            }
        });
        // The square is taken as a double, since the difference of two samples can reach 65535,
        // whose square is too large for an int.
        static double Energy(IEnumerable<int> samples) => samples.Sum(sample => (double)sample * sample);
    }

    /// <summary>Twenty seconds of a fight in which the sound is wanted again and again.</summary>
    [TestCase(2, 40, 0, Description = "each blow can be told apart")]
    [TestCase(20, 3, 20, Description = "the rest belongs to the recording of several blows")]
    public void Blows_are_heard_one_by_one_until_there_are_too_many(int perSecond, int single, int several)
    {
        // At 2 blows a second, all 40 lie further apart than the rest of 0.1 seconds. At 20 a
        // second, only about 3 are heard singly before "blows" takes over, once a second for the
        // 20 seconds.
        var known = new Dictionary<string, SoundInfo> { ["blow"] = new(0.5f) { Rest = 0.1f, Many = "blows" }, ["blows"] = new(1.5f) { Rest = 1 } };
        var limiter = new InstanceLimiter();
        // The limiter remembers earlier calls, so the array keeps the two counts below from asking
        // it again. The cast avoids a whole-number division, which would put all blows of a second
        // at one time.
        var heard = Enumerable.Range(0, 20 * perSecond).Select(blow => limiter.Choose("blow", known["blow"], known, (double)blow / perSecond)).ToArray();
        Assert.That((heard.Count(sound => sound == "blow"), heard.Count(sound => sound == "blows")), Is.EqualTo((single, several)).Within(2));
    }

    /// <summary>Each vowel has resonances of its own, where it is louder than the others.</summary>
    [TestCase('i', 330), TestCase('e', 1800), TestCase('a', 1250), TestCase('o', 560)]
    public void A_voice_says_what_the_recipe_asks_for(char vowel, int resonance)
    {
        Assert.That("ieao".MaxBy(ShareAround), Is.EqualTo(vowel));

        double ShareAround(char said)
        {
            var samples = Synthesiser.Render(Recipe.Read(["call 0.4", $"  voice says={said} pitch=110 hold=0.4"]).Single()).Samples;
            // Adds up 21 frequencies from 90 to 110 % of the resonance, such as 297 to 363 for
            // 330, since a voice has energy only near multiples of its pitch. Dividing by the
            // whole energy makes loud and quiet vowels comparable.
            return Enumerable.Range(-10, 21).Sum(step => Strength(samples, resonance * (1 + step * 0.01))) / samples.Sum(sample => (double)sample * sample);
        }
    }

    /// <summary>
    /// The strength of one frequency, as in a Fourier transform. Summing the squares of the sine
    /// and cosine parts makes the phase irrelevant. The samples must be of a single channel, as
    /// each index counts as one moment.
    /// </summary>
    static double Strength(short[] samples, double frequency)
    {
        var (across, up) = (0.0, 0.0);
        for (var i = 0; i < samples.Length; i++)
        {
            var (sine, cosine) = Math.SinCos(Math.Tau * frequency * i / Synthesiser.Rate);
            (across, up) = (across + samples[i] * cosine, up + samples[i] * sine);
        }
        return across * across + up * up;
    }

    /// <summary>The samples count upwards, so that they show which part of the loop is heard.</summary>
    [TestCase(false, 8192), TestCase(true, 0), TestCase(true, 8192, 30000), TestCase(true, 3192, 5000, Description = "a shorter one")]
    public void A_loop_goes_on_where_it_was_unless_it_restarts_or_follows_another(bool restarts, int expected, int follower = 0)
    {
        var recording = new Recording([.. Enumerable.Range(0, 30000).Select(sample => (short)sample)], Channels: 1, Vary: 0);
        var piece = new float[8192 * 2];
        var first = new Loop(recording) { Left = 1 };
        first.AddTo(piece);
        // A piece of 8192 stereo frames moves the first loop to 8192. The same recording goes on
        // there unless it restarts; a follower takes over the place of the loop before it even if
        // it restarts, wrapped to its own length: 8192 - 5000 = 3192.
        var next = follower == 0 ? recording : new(new short[follower], Channels: 1, Vary: 0);
        Assert.That(LoopMixer.StartOf(next, restarts, follower == 0 ? null : first), Is.EqualTo(expected));
    }

    [TestCase("amb_battle"), TestCase("boardind_loop")]
    public void A_loop_ends_where_it_begins(string name)
    {
        var samples = Synthesiser.Render(Recipes.Single(recipe => recipe.Name == name)).Samples;
        var steps = new List<int>();
        // Compares every second sample, which is one channel of a stereo recording.
        for (var i = 2; i < samples.Length; i += 2) steps.Add(Math.Abs(samples[i] - samples[i - 2]));
        steps.Sort();
        // The jump from the last sample to the first must be smaller than the largest hundredth of
        // the steps within the loop, so the seam does not stand out.
        Assert.That(Math.Abs(samples[0] - samples[^2]), Is.LessThan(steps[(int)(steps.Count * 0.99)]));
    }

    /// <summary>The loop is at full level all the time, so every sudden change would be audible.</summary>
    [Test]
    public void Music_begins_pauses_and_ends_without_a_click()
    {
        var loop = new Loop(new([.. Enumerable.Repeat((short)20000, 1000)], Channels: 1, Vary: 0)) { Left = 1, Right = 1 };
        var (heard, piece) = (new List<float>(), new float[8192]);
        // Clears the piece first because AddTo adds to what is there, then keeps the left channel
        // only.
        bool Supply()
        {
            Array.Clear(piece);
            var goesOn = loop.AddTo(piece);
            heard.AddRange(piece.Where((_, i) => i % 2 == 0));
            return goesOn;
        }
        Supply();
        loop.Held = true;
        Supply();
        Assert.That(heard[^1], Is.EqualTo(0).Within(1e-3));
        loop.Held = false;
        Supply();
        // Full level is 20000 / 32768 = 0.61. Each fade, down or up, is complete within one piece
        // of 4096 frames.
        Assert.That(heard[^1], Is.EqualTo(0.61f).Within(0.01f));
        loop.Ended = true;
        Assert.That(Supply(), Is.False);
        // At less than 0.001 per sample, a fade across the full level takes more than 600 samples.
        Assert.That(heard.Zip(heard.Skip(1), (one, next) => Math.Abs(next - one)).Max(), Is.LessThan(0.001));
    }

    [TestCase("button_common"), TestCase("boardind_loop")]
    public void A_recording_is_made_once_and_again_when_its_file_is_damaged(string name)
    {
        var root = Directory.CreateTempSubdirectory("brinewake");
        try
        {
            var recipe = Recipes.Single(recipe => recipe.Name == name);
            var last = recipe.Takes - 1;
            var made = Synthesiser.Render(recipe).Take(last).Samples;
            // A new Archive each time has nothing in memory, so what it returns comes from the
            // disk or is rendered again. The last take also shows that the file holds all of them.
            short[] Take() => new Archive(root.FullName, folder).Take(recipe).Take(last).Samples;
            Assert.That(Take(), Is.EqualTo(made));
            var file = root.GetFiles(name, SearchOption.AllDirectories).Single();
            var written = file.LastWriteTimeUtc;
            Assert.That(Take(), Is.EqualTo(made));
            // FileInfo keeps the time it has once read until it is refreshed. An unchanged time
            // proves that the second call only read the file.
            file.Refresh();
            Assert.That(file.LastWriteTimeUtc, Is.EqualTo(written));
            File.WriteAllText(file.FullName, "half");
            // Left by a game that was closed while it wrote.
            File.WriteAllText(file.FullName + ".123.new", "half");
            Assert.That(Take(), Is.EqualTo(made));
            // The damaged file has been replaced and the unfinished one beside it removed.
            Assert.That(root.GetFiles("*", SearchOption.AllDirectories), Has.Length.EqualTo(1));
        }
        finally { root.Delete(recursive: true); }
    }

    [Test]
    public void A_sound_file_takes_the_place_of_the_recipe_with_its_name()
    {
        var root = Directory.CreateTempSubdirectory("brinewake");
        try
        {
            short[] samples = [1000, -1000, 2000, -2000];
            File.WriteAllBytes(Path.Combine(root.CreateSubdirectory("mine").FullName, "bell.wav"),
                new Recording(samples, Channels: 2, Vary: 0).ToWav());
            // The file is found by name in a subfolder and returns the samples unchanged; a name
            // without a file gives null.
            Assert.That((Recording.Read(root.FullName, "bell")!.Samples, Recording.Read(root.FullName, "gong")),
                Is.EqualTo((samples, (Recording?)null)));
        }
        finally { root.Delete(recursive: true); }
    }

    /// <summary>
    /// A wrong option is named by itself, a wrong text for the voice as a whole.
    /// </summary>
    [TestCase("sine lowd=3", "lowd=3"), TestCase("voice says=hurra,ah", "hurra,ah"), TestCase("voice says=ahxoi", "ahxoi")]
    public void An_unknown_word_in_a_recipe_is_named(string layer, string word) =>
        Assert.That(() => Recipe.Read(["bell 1", "  " + layer]), Throws.TypeOf<FormatException>().With.Message.Contains(word));
}
