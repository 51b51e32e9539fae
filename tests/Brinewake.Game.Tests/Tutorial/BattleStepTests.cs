/*
 * Runs hand-made tutorial steps inside a battle to check how one follows another. Run adds a
 * sequence to the tutorial's data and starts it; the tests then advance the battle with Step. A
 * component that counts its questions shows how often conditions are asked, and the first child of
 * the main canvas shows whether a cover lies there.
 */
namespace Brinewake.Game.Tests.Tutorial;

/// <summary>In battles a tutorial step begins in the same frame in which the last one ends.</summary>
public class BattleStepTests : BattleTest
{
    sealed class Never : Component, IRunCondition
    {
        public int Asked { get; private set; }
        /// <summary>
        /// The count is raised before it is compared, so the first answer is already 1 == 0, and
        /// the condition is never met.
        /// </summary>
        public bool Check() => ++Asked == 0;
    }

    static TutorialController Tutorial => TutorialController.Instance;
    static SceneObject FirstOfAll => Tutorial.mainCanvas!.Object.Children[0];

    static void Run(params TutorialStep[] steps)
    {
        var data = Tutorial.Object.Find<TutorialData>()!;
        var sequence = data.Object.Add<TutorialSequence>();
        sequence.steps.AddRange(steps);
        // A step has to know its sequence and index before the tutorial starts.
        for (var i = 0; i < steps.Length; i++) steps[i].Init(sequence.id, i);
        data.sequenses.Add(sequence);
        Tutorial.StartTutorial();
    }

    [Test]
    public void Steps_that_send_each_other_back_let_the_battle_go_on()
    {
        var never = new SceneObject(World, "never", Tutorial.Object).Add<Never>();
        // Both conditions fail, so step 0 sends to step 1 and back again. As steps follow within
        // one frame, this would never leave the frame without a limit. Over ten frames at least 10
        // questions show that the steps still run, and at most 100 that they are held back.
        Run(new() { conditionsContainer = never.Object, forceStepIndex = 1 }, new() { conditionsContainer = never.Object, forceStepIndex = 0 });
        Step(10);
        Assert.That(never.Asked, Is.InRange(10, 100));
    }

    [Test]
    public void The_next_step_keeps_the_cover_that_it_needs()
    {
        // Taken before any step runs, so this is the first child without a cover.
        var open = FirstOfAll;
        var (first, second) = (Tutorial.Object.Add<ClickAnywhereTrigger>(), Tutorial.Object.Add<ClickAnywhereTrigger>());
        Run(new() { trigger = first, blockWorldSpaceUI = true }, new() { trigger = second, blockWorldSpaceUI = true });
        Assert.That(FirstOfAll, Is.Not.EqualTo(open));
        // The first event ends one covered step and begins another, so the cover must still be
        // there. The second event ends the last step and must remove it.
        GlobalEventManager.SendEvent(GlobalEvents.OnTutorialStepTrigger);
        Step();
        Assert.That(FirstOfAll, Is.Not.EqualTo(open));
        GlobalEventManager.SendEvent(GlobalEvents.OnTutorialStepTrigger);
        Step();
        Assert.That(FirstOfAll, Is.EqualTo(open));
    }
}
