namespace Game;

/// <summary>A label with several texts.</summary>
public class KivLabelChangerParser : Component
{
    public List<string> ListId = [];

    public string GetLabelFormat(int i) => i >= 0 && i < ListId.Count && ListId[i] != "0" ? DataParser.Instance.getStringById(ListId[i]) : "";
}
