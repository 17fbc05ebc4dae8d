namespace Game;

/// <summary>A goal of a growth package and its reward, which tells its name when it is touched.</summary>
public sealed class ShopPackageGrowthRewardSlot : Component
{
    const int FirstLeague = 34, SecondLeague = 17;          // of the leagues' names among the labels

    [Node] Label m_lbGoal = null!, m_lbCount1 = null!, m_lbCount2 = null!;
    [Node] TextureWidget m_texReward1 = null!, m_texReward2 = null!;
    [Node(Optional = true)] KivSwitch? m_switchStatus;
    Action? m_receive;

    /// <summary>An offer only shows what a goal gives; nobody receives it there.</summary>
    public void SetInfo(Product product, Goal goal, Action? receive = null)
    {
        bool isForLeagues = product.productAttrCode is "GROWTH_A" or "GROWTH_C" or "GROWTH_E";
        m_receive = receive;
        m_lbGoal.Id = isForLeagues ? "CL_ShopPackageProductLayer_002" : "Shop_GoalOverall";
        m_lbGoal.Fill(isForLeagues ? LeagueName(goal.overall) : KivUtils.ConvertComma(goal.overall));
        if (m_switchStatus != null) m_switchStatus.SetCase(goal.status);
        Show(m_texReward1, m_lbCount1, goal.itemImgPath1, goal.itemAttrCode1, goal.amount1);
        Show(m_texReward2, m_lbCount2, goal.itemImgPath2, goal.itemAttrCode2, goal.amount2);
    }

    // Tens count the leagues.
    static string LeagueName(int code) => code % 10 == 0 && code is >= 10 and <= 80
        ? Texts.Find($"CL_common_{(code == 10 ? FirstLeague : SecondLeague + code / 10 - 2):000}") ?? "" : "";

    static void Show(TextureWidget picture, Label count, string imgPath, string code, int amount)
    {
        picture.Node.Active = count.Node.Active = imgPath != "";
        if (imgPath == "") return;
        KivUtils.SetTexture(imgPath, picture);
        count.Text = KivUtils.IsMoney(imgPath) ? KivUtils.ConvertComma(amount) : amount > 1 ? $"×{KivUtils.ConvertComma(amount)}" : "";
        TooltipToggle.Name(picture.Node, code, amount);
    }

    void OnClickGetReward() => m_receive?.Invoke();
}
