namespace Server;

/// <summary>What the lobby asks of features that have not opened. Each of these goes when its feature comes.</summary>
static class NotOpenYet
{
    /// <summary>There is no guided tutorial: any step from 20 on means that it is over.</summary>
    [Get("/tutorial/@current"), Post("/tutorial/reset")]
    public static object Tutorial() => new { tutorialStep = 20 };

    [Post("/tutorial/finish")]
    public static object FinishTutorial() => new { isFinished = true };
}
