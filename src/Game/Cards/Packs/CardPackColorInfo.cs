namespace Game;

/// <summary>The colours of card packs.</summary>
public sealed class CardPackColorInfo : Component
{
    [Authored]
    public sealed class ColorInfo
    {
        public string key = "";
        public List<Colour> colorList = [];
    }

    public List<ColorInfo> Colors = [];

    public List<Colour>? GetColorList(string key) => Colors.Find(c => c.key == key)?.colorList;
}
