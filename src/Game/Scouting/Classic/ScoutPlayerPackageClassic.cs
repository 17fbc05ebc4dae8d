namespace Game;

/// <summary>One framed pack of the hall.</summary>
public sealed class ScoutPlayerPackageClassic : Component
{
    [Node] Node _textureBG = null!, _goFree = null!;
    [Node] Label _labelName = null!;
    JsonNode? _packInfo;
    ScoutClassicMainLayer _scoutClassicMainLayer = null!;

    public string Code => JsonUtils.GetString(_packInfo, "playerPackCode");

    public void SetInfo(JsonNode? pack, ScoutClassicMainLayer layer)
    {
        (_packInfo, _scoutClassicMainLayer) = (pack, layer);
        _labelName.Text = JsonUtils.GetString(pack, "name");
        _goFree.Active = ScoutClassicMainLayer.HasFreeUnit(pack);
        RewardPicture.Show(_textureBG, JsonUtils.GetString(pack, "imgPath"));
    }

    void OnPackClick() => Open();

    internal void Open() => KivNetAPI.ClassicScoutPackInfo(this, Code, data => ClassicPlayerPackageBuyPopup.create(_packInfo, data, count => _scoutClassicMainLayer.Buy(Code, count)));
}
