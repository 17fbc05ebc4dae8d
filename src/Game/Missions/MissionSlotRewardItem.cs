namespace Game;

/// <summary>A reward's picture with its amount. It tells its name when touched.</summary>
public sealed class MissionSlotRewardItem : Component
{
    [Node] TextureWidget _texture = null!;
    [Node] KivSwitch _switchQuantity = null!;
    [Node] List<Label> _listLabelQuantity = [];

    public void SetInfo(string imgPath, int amount)
    {
        KivUtils.SetTexture(imgPath, _texture);
        KivUtils.SetSwitchRewardQuantity(_switchQuantity, imgPath, amount);
        KivUtils.SetLabelRewardQuantity(_listLabelQuantity, amount, imgPath, "×{0}");
        TooltipToggle.Name(Node, Path.GetFileNameWithoutExtension(imgPath), amount);
    }
}
