namespace Game;

/// <summary>A pack of classics: who may be inside, the odds, and the ways to buy it.</summary>
public sealed class ClassicPlayerPackageBuyPopup : UIPopup
{
    [Node] Label _labelTitle = null!, _labelInfo = null!;
    [Node] Node _textureSelectedPack = null!, _goSlot = null!;
    [Node] List<ClassicPackUnit> _units = [];
    string name = "";
    List<PackOdds> odds = [];

    /// <summary>The number of cards is handed over when the player has agreed.</summary>
    public static void create(JsonNode? pack, JsonNode content, Action<int>? buy) => Open<ClassicPlayerPackageBuyPopup>("ScoutClassicBuyPopup", false).SetInfo(pack, content, buy);

    public void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetNode(data, "pack"), data, null);

    void SetInfo(JsonNode? pack, JsonNode content, Action<int>? buy)
    {
        name = JsonUtils.GetString(pack, "name");
        odds = JsonUtils.GetList(content, "odds", o => new PackOdds(o));
        (_labelTitle.Text, _labelInfo.Text) = (name, JsonUtils.GetString(pack, "descr"));
        RewardPicture.Show(_textureSelectedPack, JsonUtils.GetString(pack, "imgPath"));
        ScoutPlayerCardSlot.Fill(_goSlot, content, StatType.STAT_TYPE_NATIVE);
        var units = JsonUtils.GetList(pack, "dispPlayerPackPrices", u => u);
        for (int i = 0; i < _units.Count; i++)
        {
            _units[i].Node.Active = i < units.Count;
            if (i < units.Count) _units[i].SetInfo(units[i], JsonUtils.GetString(pack, "playerPackCode"), name, buy);
        }
    }

    void OnClickOdds() => OddsPopup.create(name, odds);
}
