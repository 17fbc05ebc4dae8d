namespace Game;

/// <summary>Gives the club another name, for its price.</summary>
public sealed class ChangeNamePopup : UIPopup
{
    public enum CASETYPE { WARNING_LENGTH, WARNING_DUPLICATE_TEAM_NAME, WARNING_FORBIDDEN_WORD, NOTENOUGH }

    // Characters that can't be seen: a Hangul filler, a circled number that some fonts leave out, and an empty Braille cell.
    const string Invisible = "\u3164\u3258\u2800";

    [Node] KivLogoChanger m_logoChanger = null!;
    [Node] Label m_lbName = null!, m_lbPrice = null!;
    [Node] Node m_inputName = null!;
    [Node] List<KivSwitch> m_switchPriceType = [];
    [Node] KivSwitch m_switchMsg = null!;
    [Node] KivButton btnOK = null!;
    [Node] KivLabelChangerParser m_lbWarning = null!;
    string? oldName;
    Action<Team>? changed;

    public static void create(Team team, Item price, Action<Team> onChanged, bool isAccumulate)
    {
        var popup = Open<ChangeNamePopup>("changeNamePopup", isAccumulate);
        popup.changed = onChanged;
        popup.Show(team, price);
    }

    public void ShowSample(JsonNode data) => Show(GameContext.Instance.GetTeam(), new(data));

    void Show(Team team, Item price)
    {
        oldName = team.teamName;
        m_logoChanger.SetInfo(GameContext.Instance.GetTeam().badgeCode);
        m_lbName.Text = oldName ?? "";
        Stage.Current.Keyboard.Focus = m_inputName;
        KivUtils.SetSwitchList(m_switchPriceType, price.paymentType == PaymentType.PAYMENT_TYPE_AP ? "AP" : "CASH");
        m_lbPrice.Text = KivUtils.ConvertComma(price.getPrice());
        m_switchMsg.SetCase(null);
        btnOK.SetEnable(false, "Club_TypeNew");
    }

    void OnChangeTextField()
    {
        bool hasBlank = m_lbName.Text.Contains(' ');
        var text = UIInputUtils.ReplaceEmojis(m_lbName.Text, "").Replace("\n", "").Replace(" ", "");
        if (text != m_lbName.Text) m_lbName.Text = text;
        m_switchMsg.SetCase(hasBlank ? "Warning" : null);              // the last one was about the name before
        if (hasBlank) m_lbWarning.SetLabel(3);
        btnOK.SetEnable(text != oldName && !HasInvisible(text), HasInvisible(text) ? "E_INVALID_CHARACTER" : "Club_TypeNew");
    }

    static bool HasInvisible(string name) => name.Any(Invisible.Contains);

    void onChangeBtnClick()
    {
        var name = m_lbName.Text.Replace("\n", "");
        if (name == oldName || name == "" || name.Contains(' '))
        {
            Hide();
            return;
        }
        if (name.Length < GameConstant.minTeamNameLength || name.Length > GameConstant.maxTeamNameLength) showMsg(CASETYPE.WARNING_LENGTH);
        else if (!HasInvisible(name)) KivNetAPI.ChangeTeamName(this, name, process, processError);
    }

    // The answer is the club itself; where it leaves that out, only the name is new.
    void process(JsonNode data)
    {
        var club = JsonUtils.GetNode(data, "team") ?? data;
        var team = GameContext.Instance.GetTeam();
        if (JsonUtils.IsNotNull(club, "teamId")) team = new(club); else team.teamName = m_lbName.Text;
        changed?.Invoke(team);
        Hide();
    }

    bool processError(string code, JsonNode? errorParams)
    {
        CASETYPE? reason = code switch
        {
            "NOT_ENOUGH_AP" or "NOT_ENOUGH_CASH" => CASETYPE.NOTENOUGH,
            "DUPLICATE_TEAM_NAME" => CASETYPE.WARNING_DUPLICATE_TEAM_NAME,
            "FORBIDDEN_WORD" => CASETYPE.WARNING_FORBIDDEN_WORD,
            "INVALID_TEAM_NAME_LENGTH" => CASETYPE.WARNING_LENGTH,
            _ => null,
        };
        if (reason is { } known) showMsg(known);
        return reason is not null;
    }

    void showMsg(CASETYPE reason)
    {
        m_switchMsg.SetCase(reason == CASETYPE.NOTENOUGH ? "notEnough" : "Warning");
        Stage.Current.Keyboard.Focus = m_inputName;             // for another name
        if (reason == CASETYPE.WARNING_LENGTH) m_lbWarning.SetLabel(0, $"{GameConstant.minTeamNameLength}", $"{GameConstant.maxTeamNameLength}");
        else if (reason != CASETYPE.NOTENOUGH) m_lbWarning.SetLabel(reason == CASETYPE.WARNING_FORBIDDEN_WORD ? 1 : 2);
    }
}
