namespace Game;

/// <summary>A press anywhere gives a popup its only answer, once there was time to see it.</summary>
public sealed class AnswerAnywhere : Component
{
    const float Seen = .5f;                     // seconds; the second press of a double click isn't meant for it

    double shownAt;

    protected override void OnEnable() => shownAt = Stage.Current.RealTime;

    void OnClick()
    {
        if (Stage.Current.RealTime - shownAt >= Seen) Node.GetAbove<UIPopup>()!.Answer();
    }
}
