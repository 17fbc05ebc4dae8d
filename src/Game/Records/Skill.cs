namespace Game;

/// <summary>A card's skill as the card shows it, or an empty place for one.</summary>
public sealed class Skill
{
    public string title = "", descr = "", imgPath = "";
    public bool isEmpty = true;

    public Skill() { }

    public Skill(Skill skill) => (title, descr, imgPath, isEmpty) = (skill.title, skill.descr, skill.imgPath, skill.isEmpty);

    public Skill(JsonNode? data)
    {
        if (data is null) return;
        (title, descr, imgPath, isEmpty) = (JsonUtils.GetText(data, "title"), JsonUtils.GetText(data, "descr"), JsonUtils.GetText(data, "imgPath"), false);
    }

    public override string ToString() => $"[Skill] :  / title : [{title}] / descr : [{descr}] / imgPath : [{imgPath}] / isEmpty : [{isEmpty}]";
}
