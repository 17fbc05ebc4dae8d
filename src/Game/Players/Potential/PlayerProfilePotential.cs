namespace Game;

/// <summary>The third page: a set of lamps for each rating. Those lit make the card better; each step may light one more or put all out.</summary>
public sealed partial class PlayerProfilePotential : ProfilePage
{
    const int None = -1;

    [Node] Node m_grid = null!, m_goSlot = null!, m_goSlot_ultimate = null!, m_goHint = null!;
    [Node] KivRadio m_radio = null!;
    [Node] KivSwitch m_switchPrice = null!, m_switchProb = null!, m_switchPotentialButton = null!;
    [Node] Label m_lbPrice = null!, m_lbProb = null!;
    [Node] KivLabelChangerParser m_lbHint = null!;
    [Node] KivButton m_buttonPotentialUp = null!, m_buttonPotentialAutoUp = null!, m_buttonPotentialAutoStop = null!;
    readonly List<PlayerProfilePotentialStatInfoSlot> rows = [];
    int shownId, selected = None;
    int steps;                                              // since the page was opened or the last automatic run began

    PotentialItems Items => Layer.PotentialItems!;
    PotentialStat Selected => PotentialUtils.GetPotentialStat(Card, selected);

    protected override void OnDisable() => shownId = 0;     // each visit begins with new rows, none of them chosen

    protected override void Draw()
    {
        if (shownId != Card.playerId) MakeRows();
        for (int i = 0; i < rows.Count; i++) rows[i].Show(PotentialUtils.GetPotentialStat(Card, i));
        ShowSet();
        ShowStep();
        m_switchPotentialButton.SetCase(isAuto ? "AUTO" : "DEFAULT");
    }

    void MakeRows()
    {
        foreach (var row in rows) row.Node.DestroyNow();
        rows.Clear();
        m_radio.toggleButtons.Clear();
        (shownId, steps) = (Card.playerId, 0);
        m_goSlot.Active = m_goSlot_ultimate.Active = false;
        for (int i = 0; i < PlayerRatings.Count; i++)
        {
            var row = Rows.Add(PotentialUtils.IsUltimate(Card.playerType) ? m_goSlot_ultimate : m_goSlot, m_grid);
            rows.Add(row.Get<PlayerProfilePotentialStatInfoSlot>()!);
            rows[i].SetInfo(i, Card);
            m_radio.AddToggleButton(row.Get<KivToggleButton>()!);
        }
        m_radio.DeselectAllButtons();
        Select(Layer.View.Work as int? ?? None);
        m_radio.SetToggle(selected);
    }

    void Select(int rating)
    {
        selected = rating;
        Layer.View = Layer.View with { Work = rating };
    }

    void OnPressStat()
    {
        int index = int.Parse(m_radio.PressedButtonKey);
        if (index == selected) return;
        if (isAuto)
        {
            m_radio.SetToggle(selected);                    // it goes on with the one it began with
            return;
        }
        Select(index);
        ShowStep();
    }

    // ---- a step

    void ShowStep()
    {
        bool isPossible = selected != None && Selected.curr < Selected.max;
        m_switchPrice.SetCase(isPossible ? "TRUE" : "FALSE");
        m_switchProb.SetCase(isPossible ? "TRUE" : "FALSE");
        int all = PotentialUtils.GetMaxPotentialStatSum(Card, -1), lit = PotentialUtils.GetCurrPotentialStatSum(Card);
        m_goHint.Active = all > 0 && (selected != None || lit < all);           // nothing to pick while it sleeps, nor when all is lit
        m_lbHint.SetLabel(selected == None ? 0 : isPossible ? 1 : 2);
        var whyNot = all == 0 ? "Potential_Asleep" : lit >= all ? "Potential_Done" : selected == None ? "Potential_Pick" : "Potential_AllLit";
        m_buttonPotentialUp.SetEnable(isPossible, whyNot);
        m_buttonPotentialAutoUp.SetEnable(isPossible, whyNot);
        if (!isPossible) return;
        m_lbPrice.Text = KivUtils.ConvertComma(PotentialUtils.GetPotentialStatUpPrice(Selected.curr + 1, Card.playerType));
        m_lbProb.Text = $"{PotentialUtils.GetPotentialStatUpProb(Selected.curr + 1, Card.playerType)}";
    }

    void OnClickPotentialUp()
    {
        void Train(bool useItem) => Step(useItem, None, None).Forget();
        int price = PotentialUtils.GetPotentialStatUpPrice(Selected.curr + 1, Card.playerType);
        var name = PlayerRatings.NameOf(Card, selected);
        if (Items.statUpItemCnt > 0) PlayerPayPopup.create("PlayerProfilePotentialUpItemPopup", Train, MetaInfoItem.PictureOf(PotentialItems.Training), Items.statUpItemCnt, "EVT_AP_N", price, name);
        else PlayerConfirm.create("PlayerProfilePotentialUpApPopup", () =>
        {
            Popup.Instance.HideAll();
            Train(false);
        }, price, name);
    }

    /// <summary>False when the server didn't let it happen.</summary>
    async Task<bool> Step(bool useItem, int goalStat, int goalCount)
    {
        var (index, before) = (selected, Selected);
        var data = await Ask((answer, refused) => KivNetAPI.PlayerPotentialUp(this, Card.playerId, PotentialUtils.GetStatName(Card, index), useItem, steps, goalStat, goalCount, answer, refused));
        if (data is null) return false;
        using (EmptyPopup.create())
        {
            Keep(data);
            await Own(rows[index].ShowStep(before, Selected, JsonUtils.GetInt(data, "result") == 1));
            steps++;
        }
        Layer.Redraw();
        return true;
    }

    void Keep(JsonNode data)
    {
        Layer.KeepPotentialItems(data);
        Layer.Keep(data, "teamPlayer");
    }

    // The answer, or none when the server refused. A lost one comes when it is asked for again.
    Task<JsonNode?> Ask(Action<KivNetAPI.SuccessCallback, KivNetAPI.ErrorCallback> send)
    {
        var answer = new TaskCompletionSource<JsonNode?>();
        return Own(KivNetAPI.Watch(isRefused =>
        {
            if (isRefused) answer.TrySetResult(null);
        }, () =>
        {
            send(data => answer.TrySetResult(data), (code, errorParams) =>
            {
                answer.TrySetResult(null);
                return Layer.OnRefused(code, errorParams);
            });
            return answer.Task;
        }));
    }

    void OnClickHelp() => HelpPopup.create("CL_HelpPotentialTap_001", false);
}
