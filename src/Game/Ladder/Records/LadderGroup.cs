namespace Game;

/// <summary>A group of the ladder. Its code tells class and group.</summary>
public sealed class LadderGroup(JsonNode? data)
{
    const int GroupPart = 2, EventGroupPart = 3;

    public readonly string ladderGroupCode = JsonUtils.GetString(data, "ladderGroupCode"), name = JsonUtils.GetString(data, "name");
    /// <summary>What the places pay: a rank and its reward in turn, a line each.</summary>
    public readonly string rewardDescr = JsonUtils.GetString(data, "rewardDescr");
    public readonly string condDescr = JsonUtils.GetText(data, "condDescr");
    public readonly bool joinable = JsonUtils.GetBool(data, "joinable"), chkMaxHighOverall = JsonUtils.GetBool(data, "chkMaxHighOverall"), eventGroup = JsonUtils.GetBool(data, "eventGroup");
    public readonly int groupState = JsonUtils.GetInt(data, "groupState"), joinableCnt = JsonUtils.GetInt(data, "joinableCnt");

    public static List<LadderGroup> getList(JsonNode? data, string member) => JsonUtils.GetList(data, member, g => new LadderGroup(g));

    public string GetStrClass() => ladderGroupCode.Split('_')[0];

    public string GetStrGroup()
    {
        var parts = ladderGroupCode.Split('_');
        return eventGroup && parts.Length > EventGroupPart ? parts[EventGroupPart] : parts.Length > GroupPart ? parts[GroupPart] : "";
    }

    public bool isNClass() => ladderGroupCode.StartsWith('N');

    /// <summary>Class A asks for 60 or more from each player.</summary>
    public bool IsWarningAClass() => GetStrClass() == "A" && GameContext.Instance.GetRoster().Contains60OverallUnderFirstPlayer();

    /// <summary>Shows class and group in all labels of a switch between ordinary and event groups.</summary>
    public void ShowName(KivSwitch? type, List<KivLabelParser> labels)
    {
        if (type != null) type.SetCase(eventGroup ? "event" : "class");
        foreach (var label in labels) label.SetString(GetStrClass(), GetStrGroup());
    }
}
