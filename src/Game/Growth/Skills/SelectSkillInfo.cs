namespace Game;

/// <summary>The skills among which a wish ticket lets the player choose.</summary>
public sealed class SelectSkillInfo(JsonNode? data)
{
    const int Lowest = 1, Highest = 3;

    public readonly List<SelectSkillItem> items = JsonUtils.GetList(data, "items", i => new SelectSkillItem(i));
    public readonly Dictionary<string, List<SkillSelectInfo>> skills =
        Enumerable.Range(Lowest, Highest).ToDictionary(lv => $"skillsLv{lv}", lv => JsonUtils.GetList(data, $"skillsLv{lv}", s => new SkillSelectInfo(s)));
    public readonly List<string> usedSkillCodes = [.. JsonUtils.GetList(data, "usedSkillCode", code => $"{code}").Where(code => code is not ("" or "null"))];

    public List<SelectSkillItem> getItems() => [.. items.Where(i => i.no is >= Lowest and <= Highest).OrderBy(i => i.no)];

    public List<SkillSelectInfo> getSkills(string key, int level) => skills[$"skillsLv{level}"].FindAll(s => SkillPlaces.Has(key, s.skillPlayerPos));
}

/// <summary>A ticket for a skill of one's choice.</summary>
public sealed class SelectSkillItem(JsonNode? data)
{
    public readonly int no = JsonUtils.GetInt(data, "no"), count = JsonUtils.GetInt(data, "count");
    public readonly string imgPath = JsonUtils.GetText(data, "imgPath");
}

/// <summary>A skill that can be chosen.</summary>
public sealed class SkillSelectInfo(JsonNode? data)
{
    public readonly string title = JsonUtils.GetText(data, "title"), skillPlayerPos = JsonUtils.GetText(data, "skillPlayerPos"), skillImgPath = JsonUtils.GetText(data, "imgPath"), skillCode = JsonUtils.GetText(data, "skillCode"), descr = JsonUtils.GetText(data, "descr");
}
