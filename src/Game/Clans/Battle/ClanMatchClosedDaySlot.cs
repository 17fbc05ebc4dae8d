namespace Game;

/// <summary>A match day of the week.</summary>
public sealed class ClanMatchClosedDaySlot : Component
{
    public enum STATE { LAST_DAY, TODAY, NEXT_DAY, NO_MATCH, MATCHED }

    const int ready = 0, playing = 1, closed = 2;

    [Node] KivSwitch m_switchState = null!;
    [Node] Node _listSprMarking = null!, goLive = null!;
    [Node] KivColorChanger colorChangerToday = null!;
    [Node] List<KivSpriteChanger> _listSprChangerResult = [];
    [Node] List<Label> _listLbScore = [];
    [Node] TextureWidget m_texStadium = null!, m_texStadiumNoMatch = null!, m_texStadiumLast = null!, m_texStadiumToday = null!;
    [Node] KivLabelChangerParser _labelChangerParserToday = null!, labelChangerParserDay = null!;
    ClanMatchClosedLayer _clanMatchClosedLayer = null!;
    CvCHistoryInfo m_info = new(null);

    public void SetInfo(int index, CvCHistoryInfo history, STATE state, ClanMatchClosedLayer.LAYER_TYPE mode, ClanMatchClosedLayer screen)
    {
        (m_info, _clanMatchClosedLayer) = (history, screen);
        labelChangerParserDay.SetLabel(index);
        m_switchState.SetCase(state switch { STATE.LAST_DAY => "lastday", STATE.TODAY => "today", STATE.NEXT_DAY => "nextday", STATE.NO_MATCH => "noMatch", _ => "matched" });
        switch (state)
        {
            case STATE.LAST_DAY or STATE.MATCHED:
                _listSprChangerResult.ForEach(r => r.SetSprite(history.Result));
                _listLbScore.ForEach(l => l.Fill(history.starCnt, history.otherStarCnt));
                KivUtils.SetTexture(history.otherStadiumImgPath, state == STATE.MATCHED ? m_texStadium : m_texStadiumLast);
                break;
            case STATE.TODAY:
                KivUtils.SetTexture(history.otherStadiumImgPath, m_texStadiumToday);
                int now = mode != ClanMatchClosedLayer.LAYER_TYPE.CVC_RESULT_SUMMARY ? ready : ClanMatchLayer.WasFinished ? closed : playing;
                _labelChangerParserToday.SetLabel(now);
                colorChangerToday.SetColor(now == closed ? 1 : 0);
                goLive.Active = now != closed;
                break;
            case STATE.NO_MATCH: KivUtils.SetTexture(history.stadiumImgPath, m_texStadiumNoMatch); break;
        }
    }

    public CvCHistoryInfo GetCvCHistoryInfo() => m_info;
    public void SetMarking(bool isShown) => _listSprMarking.Active = isShown;

    void OnClickDaySlot() => _clanMatchClosedLayer.OnClickDaySlot(m_info);
}
