namespace Game;

/// <summary>The menu that folds out of the left edge: settings, help, the fan site, the board of events and the account.</summary>
public sealed class MainSideButton : Component
{
    const int DialogClosed = 2001;
    const float BoardPause = 1;                 // seconds before the board may be opened again

    [Node] Node _sideGirdObj = null!, btnCustomBoard = null!, btnSns = null!, btnCafe = null!;
    [Node] KivSwitch _switchOpen = null!;
    MainLayer? _mainLayer;
    bool _bSideButtonOpened, _bCustomBoardOpened;

    static string CommunityUrl => GameConstant._communityUrlDic.GetValueOrDefault(LanguageManager.Instance.getCurrentLangType(), "");

    protected override void OnCreate()
    {
        _mainLayer = Node.GetAbove<MainLayer>();
        _sideGirdObj.Active = false;
        _switchOpen.SetCase("closed");
    }

    protected override void OnStart()
    {
        btnCustomBoard.Active = GameContext.Instance.isEventVisible();
        bool isKorean = LanguageManager.Instance.getCurrentLangType() == LanguageManager.LangKOStr;
        (btnSns.Active, btnCafe.Active) = (CommunityUrl != "" && !isKorean, CommunityUrl != "" && isKorean);
    }

    public void setTargetMainLayer(MainLayer mainLayer) => _mainLayer = mainLayer;

    public bool IsOpen => _bSideButtonOpened;

    internal void onClickSideOpenClose()
    {
        _bSideButtonOpened = !_bSideButtonOpened;
        Stage.Current.Touch.Renew();            // a double click opens it, too
        if (_bSideButtonOpened) _sideGirdObj.Active = true;
        _switchOpen.SetCase(_bSideButtonOpened ? "open" : "closed");
        Node.Get<ClipPlayer>()!.Play(_bSideButtonOpened ? "open" : "close");
    }

    [FromClip] void OnSideButtonTweenFinished() => _sideGirdObj.Active = _bSideButtonOpened;

    void onClickSetting()
    {
        if (_mainLayer != null) PopupSetting.create(_mainLayer, false);
    }

    void onClickHelp() => HelpPopup.create("", false);
    void onClickSns() => KivUtils.openURL(CommunityUrl);

    async Task onClickCustomBoard()
    {
        if (_bCustomBoardOpened) return;
        _bCustomBoardOpened = true;
        Indicator.Instance.show();
        try
        {
            QuillonManager.Instance.showCustomBoard();
            await RealSeconds(BoardPause);
        }
        finally
        {
            _bCustomBoardOpened = false;
            Indicator.Instance.hide();
        }
    }

    void onClickZund() => NexoManager.Instance.showDialog("cafe", Node.Name, nameof(processClosedDialog));

    void processClosedDialog(string text)
    {
        if (JsonUtils.GetInt(JsonNode.Parse(text), "error_code") != DialogClosed) return;
        Indicator.Instance.show();
        NexoManager.Instance.requestUserMe(Node.Name, nameof(processUserMe));
    }

    void processUserMe(string text)
    {
        Node.GetOrAdd<FacebookManager>().setFacebookId(text);
        Indicator.Instance.hide();
    }
}
