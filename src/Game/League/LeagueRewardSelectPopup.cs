namespace Game;

/// <summary>Lets the player choose between two rewards of the season, and the years that players may come from.</summary>
public sealed class LeagueRewardSelectPopup : UIPopup
{
    public delegate void ConfirmCallback(LeagueRewardOption option);

    [Node] YearRanges m_years = null!;
    [Node] TextureWidget m_texReport1 = null!, m_texReport2 = null!;
    [Node] List<Label> m_listLbReport1 = [], m_listLbReport1_1 = [], m_listLbReport2 = [], m_listLbReport2_1 = [];
    [Node] List<KivSwitch> m_listSwitchType1 = [], m_listSwitchType2 = [];
    [Node] KivRadio m_radioReport = null!;
    new LeagueRewardOption m_option = new();
    RewardOptions? m_initOptions;
    ConfirmCallback? m_confirmCallback;

    public static void create(RewardOptions? options, ConfirmCallback confirmCallback, bool isAccumulate) =>
        Open<LeagueRewardSelectPopup>("leagueRewardSelectPopup", isAccumulate).SetInfo(options, confirmCallback);

    public void ShowSample(JsonNode data) => SetInfo(new(data["options"]), null);

    public void SetInfo(RewardOptions? options, ConfirmCallback? confirmCallback)
    {
        (m_initOptions, m_confirmCallback, m_option) = (options, confirmCallback, new());
        if (!m_option.yearOption.Validate()) m_option.reset();
        SetReportOption();
        m_option.yearOption.SetAllSelect();
        m_years.SetInfo(m_option.yearOption);
    }

    void SetReportOption()
    {
        var options = m_initOptions?.options ?? [];
        if (options.Count > 0) Show(options[0], m_texReport1, m_listLbReport1, m_listLbReport1_1, m_listSwitchType1);
        if (options.Count > 1) Show(options[1], m_texReport2, m_listLbReport2, m_listLbReport2_1, m_listSwitchType2);
        m_radioReport.SetToggle(m_option.reportOption.ToString());
    }

    static void Show(RewardOptionContent option, TextureWidget picture, List<Label> first, List<Label> second, List<KivSwitch> layouts)
    {
        RewardPicture.Show(picture.Node, option.itemImgPath);
        foreach (var label in first) label.Text = option.content.FirstOrDefault() ?? "";
        foreach (var label in second) if (option.content.Count > 1) label.Text = option.content[1];
        KivUtils.SetSwitchList(layouts, option.content.Count > 1 ? "2line" : "1line");
    }

    void OnClickConfirm()
    {
        if (!m_option.yearOption.Validate()) return;
        m_option.reportOption = int.Parse(m_radioReport.PressedButtonKey);
        m_option.save();
        Hide();
        m_confirmCallback?.Invoke(m_option);
    }

    public override void onBackBtnClick() => OnClickConfirm();
}
