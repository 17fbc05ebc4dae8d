namespace Game;

/// <summary>Something can be paid for, or an item does it.</summary>
public abstract class PayOrItemPopup : UIPopup
{
    [Node] Label m_lbCash = null!, m_lbItem = null!;
    [Node] TextureWidget m_texItem = null!;
    Action? pay, useItem;

    protected void SetInfo(int price, int count, string imgPath, Action pay, Action useItem)
    {
        (m_lbCash.Text, this.pay, this.useItem) = (KivUtils.ConvertComma(price), pay, useItem);
        m_lbItem.Fill(count);
        KivUtils.SetTexture(imgPath, m_texItem);
    }

    void OnClickCash() => Answer(pay);
    void OnClickItem() => Answer(useItem);

    void Answer(Action? answer)
    {
        Hide();
        answer?.Invoke();
    }

    public virtual void ShowSample(JsonNode data) => SetInfo(JsonUtils.GetInt(data, "price"), JsonUtils.GetInt(data, "count"), JsonUtils.GetString(data, "imgPath"), () => { }, () => { });
}
