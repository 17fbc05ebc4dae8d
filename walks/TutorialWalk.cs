namespace Walks;

/// <summary>
/// Two new players are taught by the coach and do nothing but press what is lit: the first one straight through, with the end of the
/// program in between; the second one with fidgety fingers, a back key and a server that stumbles.
/// </summary>
public sealed class TutorialWalk : TaughtWalk
{
    protected override void Go()
    {
        Meet();
        Learn(until: 8);
        Crash();
        Meet();
        Learn();
        Check("the first presents wait", GameContext.Instance.getMainInfo().isNuMissionFinished == false);
        GoHome("the main screen is free");

        Do("another player comes", () => KivUserDefault.Instance.SetStringForKey("guest_uid", "1234123412341234"));
        Dice = new(Options.Seed);
        Meet("BOS");
        Learn();
        GoHome("the main screen is free again");
    }
}
