namespace Game;

/// <summary>Lets the player choose between two rewards of the season, and the years that players may come from.</summary>
public sealed class LeagueRewardSelectPopup : UIPopup
{
    public delegate void ConfirmCallback(LeagueRewardOption option);

    const int LeastYears = 3;

    [Node] KivToggleButton m_toggleYear01 = null!, m_toggleYear02 = null!, m_toggleYear03 = null!, m_toggleYear04 = null!, m_toggleYear05 = null!, m_toggleYear06 = null!;
    [Node] TextureWidget m_texReport1 = null!, m_texReport2 = null!;
    [Node] List<Label> m_listLbReport1 = [], m_listLbReport1_1 = [], m_listLbReport2 = [], m_listLbReport2_1 = [];
    [Node] List<KivSwitch> m_listSwitchType1 = [], m_listSwitchType2 = [];
    [Node] KivRadio m_radioReport = null!;
    new LeagueRewardOption m_option = new();
    RewardOptions? m_initOptions;
    ConfirmCallback? m_confirmCallback;

    KivToggleButton[] Years => [m_toggleYear01, m_toggleYear02, m_toggleYear03, m_toggleYear04, m_toggleYear05, m_toggleYear06];

    public static void create(RewardOptions? options, ConfirmCallback confirmCallback, bool isAccumulate) =>
        Open<LeagueRewardSelectPopup>("leagueRewardSelectPopup", isAccumulate).SetInfo(options, confirmCallback);

    /// <summary>For previews.</summary>
    public void SetInfo(JsonNode data) => SetInfo(new(data["options"]), null);

    public void SetInfo(RewardOptions? options, ConfirmCallback? confirmCallback)
    {
        (m_initOptions, m_confirmCallback, m_option) = (options, confirmCallback, new());
        if (!m_option.yearOption.Validate()) m_option.reset();
        SetReportOption();
        m_option.yearOption.SetAllSelect();
        foreach (var year in Years) year.SetState(true);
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
        KivUtils.SetTexture(option.itemImgPath, picture);
        foreach (var label in first) label.Text = option.content.FirstOrDefault() ?? "";
        foreach (var label in second) if (option.content.Count > 1) label.Text = option.content[1];
        KivUtils.SetSwitchList(layouts, option.content.Count > 1 ? "2line" : "1line");
    }

    void OnPressYear(Node toggle)
    {
        var year = toggle.Get<KivToggleButton>()!;
        if (!year.IsSelected && m_option.yearOption.GetSelectedYearCount() <= LeastYears)
        {
            year.SetState(true);
            return;
        }
        var years = Years.Select(y => y.IsSelected ? 1 : 0).ToArray();
        var wanted = m_option.yearOption;
        (wanted.year1, wanted.year2, wanted.year3, wanted.year4, wanted.year5, wanted.year6) = (years[0], years[1], years[2], years[3], years[4], years[5]);
        m_option.save();
    }

    void OnClickConfirm()
    {
        SoundPlayer.Instance.Play("EF_009");
        if (!m_option.yearOption.Validate()) return;
        m_option.reportOption = int.Parse(m_radioReport.PressedButtonKey);
        m_option.save();
        Hide();
        m_confirmCallback?.Invoke(m_option);
    }

    public override void onBackBtnClick() => OnClickConfirm();
}
