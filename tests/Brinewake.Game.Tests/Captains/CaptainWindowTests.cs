namespace Brinewake.Game.Tests.Captains;

public class CaptainWindowTests : FleetScreensTest
{
    [TestCase(Key.Enter), TestCase(Key.Space)]
    public void The_key_that_describes_an_ability_also_closes_the_description(Key key)
    {
        Dialogs.OpenDialog(new(Dialog.CaptainUnlock));
        Until(() => Dialogs.CurrentDialog is CaptainUnlockDialog { IsOpened: true });
        Wait();
        World.Ui.SetFocus(World.Root.Find<CaptainAbilityPanel>()!.Object.Get<Button>());
        foreach (var isDescribed in new[] { true, false, true })
        {
            World.Ui.Type(key);
            Game.Frames(2);
            Assert.That(World.Root.Find<CaptainAbilityDescriptionPanel>()!.Object.Active, Is.EqualTo(isDescribed));
        }
    }
}
