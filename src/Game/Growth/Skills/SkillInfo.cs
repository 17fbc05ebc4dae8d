namespace Game;

/// <summary>A skill in the skill book, with all its levels from the highest down.</summary>
public sealed class SkillInfo(JsonNode? data)
{
    /// <summary>The book's lists: fielders, pitchers, star players and their teams, classic cards.</summary>
    public static readonly string[] g_tabKey = ["F", "P", "AF", "AP", "AT_F", "AT_P", "CF", "CP"];

    public readonly string title = JsonUtils.GetText(data, "title"), skillPlayerPos = JsonUtils.GetText(data, "skillPlayerPos"), playerName = JsonUtils.GetText(data, "playerName"), descr = JsonUtils.GetText(data, "descr");
    public readonly List<string> skillImgPaths = Texts(data, "skillImgPaths"), skillCodes = Texts(data, "skillCodes");
    public readonly int maxLv = Math.Max(1, JsonUtils.GetInt(data, "maxLv"));
    public readonly List<Skill> skills = JsonUtils.GetList(data, "skills", s => new Skill(s));
    static List<string> Texts(JsonNode? data, string key) => [.. JsonUtils.GetList(data, key, t => t?.ToString()).Where(t => t is not null).Select(t => t!)];
}

/// <summary>All skills by the keys of the book's lists.</summary>
public sealed class SkillBookInfo(JsonNode? data)
{
    public readonly Dictionary<string, List<SkillInfo>> skillLists = SkillInfo.g_tabKey
        .Where(key => JsonUtils.GetNode(JsonUtils.GetNode(data, "skillAlbumItems"), key) is not null)
        .ToDictionary(key => key, key => JsonUtils.GetList(JsonUtils.GetNode(data, "skillAlbumItems"), key, s => new SkillInfo(s)));
}
