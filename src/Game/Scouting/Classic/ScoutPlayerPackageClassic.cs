namespace Game;

/// <summary>One framed pack of the hall.</summary>
public sealed class ScoutPlayerPackageClassic : Component
{
    const string Prefix = "PACK_PLAYER_C_";

    [Node] Node _textureBG = null!;
    [Node] Label _labelName = null!;
    string code = "";

    public void SetInfo(JsonNode? pack)
    {
        code = Prefix + JsonUtils.GetString(pack, "playerPackCode");
        _labelName.Text = JsonUtils.GetString(pack, "name");
        RewardPicture.Show(_textureBG, JsonUtils.GetString(pack, "imgPath"));
    }

    // The same page, prices and free pack as in the shop.
    void OnPackClick()
    {
        SoundPlayer.Instance.Play("EF_009");
        GameContext.Instance.RefreshTokenInventory(() => KivNetAPI.GetScoutCardPackMain(this, data =>
        {
            var shop = new ScoutCardPackMainInfo(data);
            LayerChangeHelper.Create<ScoutCardPackPlayerListLayerChangeHelper>().ChangeLayer(new()
            {
                ["scoutCardPackInfoPack"] = shop.Find(code), [ScoutCardPackUtils.CARDPACK_MILEAGE_PARAM_KEY] = shop.mileageInfo,
            });
        })).Forget(this);
    }
}
