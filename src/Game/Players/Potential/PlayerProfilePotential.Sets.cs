namespace Game;

// The set as a whole: its grade, a new one, a second one, and the lock that keeps it.
partial class PlayerProfilePotential
{
    const float CountTime = 1.65f, GradeAppears = .1f;      // together as long as the sound leads up to the grade

    [Node] KivSwitch m_switchOpen = null!, m_switchStorageCount = null!;
    [Node] KivSpriteChanger m_spriteChangerRank = null!, m_spriteChangerRankEffect = null!;
    [Node] Sprite m_spriteGauge = null!;
    [Node] Label m_lbCnt = null!;
    [Node] KivToggleButton m_toggleButtonStorageLock = null!, m_toggleButtonsPotentialSecond = null!, m_toggleButtonStorageExtend = null!;
    [Node] List<KivToggleButton> m_toggleButtonsPotentialFirst = [];
    [Node] KivButton m_buttonPotentialReset = null!;
    [Node("playerProfilePotentialRankInfo")] ClipPlayer m_rankClips = null!;

    void ShowSet()
    {
        int no = Card.potentialActiveSlotNo, all = PotentialUtils.GetMaxPotentialStatSum(Card, -1), lit = PotentialUtils.GetCurrPotentialStatSum(Card);
        var grade = all == 0 ? null : Card.GetPotentialGrade(-1).ToUpperInvariant();
        m_switchOpen.SetCase(all > 0 ? "TRUE" : "FALSE");
        m_spriteChangerRank.SetSprite(grade);
        m_spriteChangerRankEffect.SetSprite(grade);
        m_spriteGauge.Fill = all == 0 ? 0 : (float)lit / all;
        m_lbCnt.Fill(lit, all);
        m_toggleButtonStorageLock.SetState(Card.GetPotentialIsLock(no));
        m_buttonPotentialReset.SetEnable(!isAuto && !Card.GetPotentialIsLock(no), isAuto ? "AutoPotential_Busy" : "Potential_Locked");
        m_switchStorageCount.SetCase(Card.potentialStats.Count(s => s.status != PotentialStats.POTENTIAL_NOT_OPEN) > 1 ? "two" : "one");
        foreach (var first in m_toggleButtonsPotentialFirst) first.SetState(no == 1);
        m_toggleButtonsPotentialSecond.SetState(no == 2);
        m_toggleButtonStorageExtend.SetState(false);
    }

    // ---- a new set

    void OnClickPotentialOpen()
    {
        CommonYesNoPopup.create(Texts.Of("commonPopup_potential_001") + Odds, () => Reset(false).Forget(), null, true, false, "Potential_Wake");
    }

    void OnClickPotentialReset()
    {
        if (Items.resetItemCnt + Items.resetRUpItemCnt == 0) PlayerProfilePotentialNotEnoughItemPopup.create("PlayerProfilePotentialNotEnoughItemPopup", "RESET_POTENTIAL");
        else PlayerProfilePotentialResetPopup.create(Card, Items, useRUpItem => Reset(useRUpItem).Forget());
    }

    // Not every server tells them.
    string Odds => Items.OddsOf(Card.playerType) is { Length: > 0 } odds ? "\n" + Texts.Of("Potential_Odds", "\n" + odds) : "";

    async Task Reset(bool useRUpItem)
    {
        if (await Ask((answer, refused) => KivNetAPI.ResetPlayerPotential(this, Card.playerId, useRUpItem, answer, refused)) is not { } data) return;
        using (EmptyPopup.create())
        {
            Keep(data);
            GuideMissionManager.Instance.AddCountMission(new MissionCounterCorePlayerPotential(Card));
            foreach (var row in rows) row.Show(new());
            m_goHint.Active = false;                        // it spoke of the lamps that are gone
            SoundPlayer.Instance.Play(SoundPlayer.SOUND_POTENTIAL);
            m_spriteGauge.Fill = 0;
            Tween.Begin<FillTween>(m_spriteGauge.Node, CountTime).To = 1;
            await Seconds(CountTime);
            m_rankClips.Play($"ef_potentialReset_{PotentialUtils.GetPotentialResetEffectType(Card)}");
            await Seconds(GradeAppears);
            ShowSet();
            await Until(() => !m_rankClips.IsPlaying);
            await Own(Task.WhenAll(rows.Select((row, i) => row.ShowOpening(PotentialUtils.GetPotentialStat(Card, i)))));
        }
        Layer.Redraw();
    }

    // ---- two sets

    void OnClickStorageOne() => Choose(1);
    void OnClickStorageTwo() => Choose(2);

    void Choose(int no)
    {
        ShowSet();                                          // until the server has agreed
        if (Layer.IsHeldByTraining() || no == Card.potentialActiveSlotNo) return;
        CommonYesNoPopup.create(Texts.Of("commonPopup_potential_004", no), () => OpenOther((answer, refused) =>
            KivNetAPI.PlayerPotentialStorageActive(this, Card.playerId, no, answer, refused)), null, true, false, "Potential_Switch");
    }

    void OnClickStorageExpansion()
    {
        ShowSet();
        if (Layer.IsHeldByTraining()) return;
        if (Items.extendItemCnt == 0) PlayerProfilePotentialNotEnoughItemPopup.create("PlayerProfilePotentialStorageNotEnoughItemPopup", "EXTEND_POTENTIAL");
        else PlayerConfirm.create("PlayerProfilePotentialStorageBuyConfirmPopup", () =>
        {
            Popup.Instance.HideAll();
            OpenOther((answer, refused) => KivNetAPI.PlayerPotentialExtend(this, Card.playerId, answer, refused));
        }, Items.extendItemCnt);
    }

    void OnClickStorageLock()
    {
        bool isLock = !Card.GetPotentialIsLock(Card.potentialActiveSlotNo);
        void Send() => Change((answer, refused) => KivNetAPI.PlayerPotentialLock(this, Card.playerId, isLock, data =>
        {
            answer(data);
            if (isLock) ToastPopupManager.Instance.create(Texts.Of("Potential_LockHint"));
        }, refused));
        ShowSet();
        if (Layer.IsHeldByTraining()) return;
        if (isLock) Send(); else CommonYesNoPopup.create(Texts.Of("commonPopup_potential_005"), Send, null, true, false, "Potential_Unlock");
    }

    // In another set no rating is chosen yet.
    void OpenOther(Action<KivNetAPI.SuccessCallback, KivNetAPI.ErrorCallback> send) => Change((answer, refused) => send(data =>
    {
        shownId = 0;
        answer(data);
    }, refused));

    void Change(Action<KivNetAPI.SuccessCallback, KivNetAPI.ErrorCallback> send) => send(data =>
    {
        Keep(data);
        Layer.Redraw();
    }, Layer.OnRefused);
}
