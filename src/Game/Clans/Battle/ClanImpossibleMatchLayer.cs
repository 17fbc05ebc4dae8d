namespace Game;

/// <summary>For a clan that takes no part in the league this week.</summary>
public sealed class ClanImpossibleMatchLayer : ClanMatchCommonLayer
{
    [Node] KivButton _btnSubmit = null!;
    [Node] KivRemainTimer _remainTimer = null!;

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        _btnSubmit.SetEnable(submittable);
        var header = new CvCHeaderInfo(JsonUtils.GetNode(data, "header"));
        _remainTimer.SetInfo(header.endDate);
        Begin(header);
    }

    // The timer counts by itself.
    protected override void ShowTime(ulong end) { }
}
