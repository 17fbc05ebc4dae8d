namespace Game;

/// <summary>Lets a guest whose account has a club of its own choose which to keep. The first club is on the right.</summary>
public sealed class NexoTeamChoicePopup : UIPopup
{
    [Node] Label m_lbTeamNameRight = null!, m_lbTeamNameLeft = null!, m_lbHighOverallRight = null!, m_lbHighOverallLeft = null!;
    [Node] KivLogoChanger m_logoChangerTeamLogoRight = null!, m_logoChangerTeamLogoLeft = null!;
    [Node] KivSpriteChanger m_sprChangerTeamRankRight = null!, m_sprChangerTeamRankLeft = null!;

    public static void create(string name1, string badge1, int overall1, string name2, string badge2, int overall2, bool isAccumulate)
    {
        var p = Open<NexoTeamChoicePopup>("nexoTeamChoicePopup", isAccumulate);
        Fill(p.m_lbTeamNameRight, p.m_logoChangerTeamLogoRight, p.m_lbHighOverallRight, p.m_sprChangerTeamRankRight, name1, badge1, overall1);
        Fill(p.m_lbTeamNameLeft, p.m_logoChangerTeamLogoLeft, p.m_lbHighOverallLeft, p.m_sprChangerTeamRankLeft, name2, badge2, overall2);
    }

    static void Fill(Label name, KivLogoChanger logo, Label overall, KivSpriteChanger grade, string teamName, string badge, int value)
    {
        name.Text = teamName;
        if (badge != "") logo.SetInfo(badge);
        overall.Text = KivUtils.ConvertComma(value);
        grade.SetSprite(GameConstant.GetOverallGrade(value));
    }

    void onSlotClickRight() => Choose(1, m_lbTeamNameRight);
    void onSlotClickLeft() => Choose(2, m_lbTeamNameLeft);

    static void Choose(int number, Label name) => NexoManager.Instance.onChoiceBtnClick(number, name.Text);

    void onOkClick() => Popup.Instance.Hide();

    public override void onBackBtnClick() => onOkClick();
}
