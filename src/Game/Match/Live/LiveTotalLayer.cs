namespace Game;

/// <summary>A broadcast: first the line-ups, then the game.</summary>
public sealed class LiveTotalLayer : CommonLayer
{
    public enum LAYER_TYPE { LIVE_ENTER, LIVE }

    [Node] LiveEnterLayer m_liveEnterLayer = null!;
    [Node] LiveLayer m_liveLayer = null!;
    LAYER_TYPE m_layerType;

    protected override void OnStart()
    {
        base.OnStart();
        GameContext.Instance.PreventAuthRefresh(this);
    }

    /// <summary>The broadcast waits to be told its stage; only a sample brings one.</summary>
    public override void SetInfo(JsonNode? data)
    {
        if (!SampleGame.Take(data)) return;
        bool isLive = JsonUtils.GetInt(data, "lines") is > 0;
        SetInfo(isLive ? LAYER_TYPE.LIVE : LAYER_TYPE.LIVE_ENTER);
        if (isLive) m_liveLayer.Advance(JsonUtils.GetInt(data, "lines"));
    }

    public void SetInfo(LAYER_TYPE layerType)
    {
        if (m_layerType == LAYER_TYPE.LIVE || layerType is not (LAYER_TYPE.LIVE_ENTER or LAYER_TYPE.LIVE)) return;          // a game begins once
        m_layerType = layerType;
        m_liveLayer.Node.Active = layerType == LAYER_TYPE.LIVE;
        if (layerType == LAYER_TYPE.LIVE_ENTER)
        {
            m_liveEnterLayer.Node.Active = true;
            m_liveEnterLayer.SetInfo();
            return;
        }
        OffManager.Instance.AddFun(_ =>
        {
            if (m_liveEnterLayer == null) return;
            m_liveEnterLayer.Node.Active = false;
            m_liveEnterLayer.Node.Destroy();
        });
        m_liveLayer.SetInfo();
    }

    public override void OnClickBack()
    {
        if (m_layerType == LAYER_TYPE.LIVE) m_liveLayer.OnClickBack();
    }

    /// <summary>Goes on to the result, once the line-ups have been read.</summary>
    public void Skip()
    {
        if (m_layerType == LAYER_TYPE.LIVE) LiveMentEngine.Instance!.stop();
    }

    /// <summary>No need to skip twice: with the line-ups the game goes too, unless it has something to explain.</summary>
    public void SkipAll()
    {
        SetInfo(LAYER_TYPE.LIVE);
        if (!TutorialManager.IsRunning) Skip();
    }

    public void SetLiveSpeedToggle()
    {
        if (m_layerType == LAYER_TYPE.LIVE) m_liveLayer.onSpeedBtnClick();
    }
}
