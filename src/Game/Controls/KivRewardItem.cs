namespace Game;

/// <summary>An item with its picture and amount; money looks different from all others. One that can be touched tells its name.</summary>
public sealed class KivRewardItem : Component
{
    public enum REWARD_ITEM_TYPE { MONEY, OTHER }

    const string STR_IMG_PATH = "itemAttr/", STR_IMG_TYPE = ".png", Drawn = "item/";

    [Node(Optional = true)] TextureWidget? _textureRewardItem;
    [Node(Optional = true)] KivSwitch? _switchRewardItemType;
    [Node(Optional = true)] Label? _lbMoneyRewardItem, _lbOtherRewardItem;
    KivRewardItemData _data = new("", 0);
    string _originMoneyRewardItemLabelText = "", _originOtherRewardItemLabelText = "";

    public void SetInfo(KivRewardItemData data)
    {
        _data = data;
        InitOriginTexts();
        SetTexture();
        SetAmount();
        TooltipToggle.Name(Node, data.itemAttrCode, data.amount);
    }

    /// <summary>The texts that the template wrote are the formats.</summary>
    public void InitOriginTexts()
    {
        if (_lbMoneyRewardItem != null && _originMoneyRewardItemLabelText == "") _originMoneyRewardItemLabelText = _lbMoneyRewardItem.Text;
        if (_lbOtherRewardItem != null && _originOtherRewardItemLabelText == "") _originOtherRewardItemLabelText = _lbOtherRewardItem.Text;
    }

    /// <summary>An item without a downloaded picture shows the drawn one.</summary>
    public void SetTexture()
    {
        if (_textureRewardItem == null) return;
        KivUtils.SetTexture(STR_IMG_PATH + _data.itemAttrCode + STR_IMG_TYPE, _textureRewardItem);
        _textureRewardItem.Texture ??= VResources.Load(Drawn + _data.itemAttrCode.ToLowerInvariant().Replace('_', '-')) as Texture;
    }

    public REWARD_ITEM_TYPE GetRewardItemType() => _data.itemAttrCode.Contains("CASH") || _data.itemAttrCode.Contains("AP") ? REWARD_ITEM_TYPE.MONEY : REWARD_ITEM_TYPE.OTHER;

    public void SetAmount()
    {
        if (_switchRewardItemType != null) _switchRewardItemType.SetCase(GetRewardItemType().ToString());
        if (_lbMoneyRewardItem != null) _lbMoneyRewardItem.Text = TextFormat.Fill(_originMoneyRewardItemLabelText, KivUtils.ConvertComma(_data.amount));
        if (_lbOtherRewardItem != null) _lbOtherRewardItem.Text = TextFormat.Fill(_originOtherRewardItemLabelText, _data.amount);
    }
}
