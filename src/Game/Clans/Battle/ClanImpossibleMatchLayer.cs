namespace Game;

/// <summary>For a clan that takes no part in the league this week.</summary>
public sealed class ClanImpossibleMatchLayer : ClanMatchCommonLayer
{
    [Node] KivButton _btnSubmit = null!;

    public override void SetInfo(JsonNode data)
    {
        base.SetInfo(data);
        _btnSubmit.SetEnable(submittable);
    }

    protected override void ShowTime(ulong end) { }
}
