namespace Game;

/// <summary>What a new card did for the club. It takes the place of the reveal below it, and leaves the closing to who opened it.</summary>
public abstract class PlayerGetPopup_Result : UIPopup
{
    public delegate void OkHandler();
    public delegate void LockHandler(Node toggle);

    const int MostMarks = 3;

    [Node(Optional = true)] protected KivToggleButton? m_toggleLock;
    [Node(Optional = true)] protected CardShow? m_show;
    [Node(Optional = true)] protected Node? m_goLock;
    [Node(Optional = true)] KivRefPrefab? m_refMarks;
    [Node(Optional = true)] Node? m_extras, record_Grid, record_Grid_Award, record_ItemSlot;
    [Node(Optional = true)] Table? table_record;
    PlayerMarkPopular? m_playerMarkPopular;
    bool _isClickedBackBtn;

    public event OkHandler? OnOk;
    public event LockHandler? OnLock;

    protected static T Open<T>(string name, OkHandler okHandler, LockHandler? lockHandler, bool isAccumulate) where T : PlayerGetPopup_Result
    {
        var popup = Open<T>(name, isAccumulate);
        popup.OnOk += okHandler;
        if (lockHandler is not null) popup.OnLock += lockHandler;
        if (Popup.Instance.GetSecondTopMost() is var reveal && reveal != null && reveal.GetBelow<PlayerGetPopup_Appear>() != null)
            OffManager.Instance.AddFun(_ => Popup.Instance.Hide(reveal));
        return popup;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (m_refMarks != null) m_refMarks.OnCreate += OnCreatePlayerMarkPopular;
    }

    public void OnCreatePlayerMarkPopular(Node marks) => m_playerMarkPopular = marks.Get<PlayerMarkPopular>();

    // ---- filling

    /// <summary>The holder of a big card hands it over when it has made it.</summary>
    protected static void Take(KivRefPrefab holder, Action<PlayerCardBig> keep) => holder.OnCreate += card => keep(card.Get<PlayerCardBig>()!);

    /// <summary>With what the team's equipment and deck add to him, if there is a team yet.</summary>
    internal static TeamPlayer InTeam(TeamPlayer own) => GameContext.Instance.GetRoster()?.Join(own) ?? own;

    protected static PlayerCardInfo Info(Player player, string mode, bool isEffectVisible, bool isTouchable) => new(player, mode, 0, isEffectVisible, isTouchable);

    /// <summary>How popular the player is, and the records of a card; nothing for a card without any.</summary>
    protected void ShowExtras(Player player, Player? withRecords = null, TraitUtils.RecordActiveType active = TraitUtils.RecordActiveType.None, bool isNew = false)
    {
        if (m_extras == null) return;
        m_playerMarkPopular!.SetInfo(player, MostMarks);
        if (withRecords is not null) TraitUtils.SetRecordInfo(withRecords, record_Grid!, record_Grid_Award!, table_record!, record_ItemSlot!, active, isNew);
        // an empty line takes a gap
        m_refMarks!.Node.Active = m_playerMarkPopular.Node.All<PlayerMarkPopularSlot>().Exists(m => m.Node.Active);
        table_record!.Node.Active = record_Grid!.Children.Count + record_Grid_Award!.Children.Count > 0;
        m_extras.Active = m_refMarks.Node.Active || table_record.Node.Active;
    }

    /// <summary>While the guide missions go on, nobody releases a core player, so there is nothing to lock.</summary>
    protected void HideLockOfCorePlayer(Player player)
    {
        var missions = GuideMissionManager.Instance;
        if (m_goLock != null && !missions.IsEndMissions() && missions.IsCorePlayer(player.playerId)) m_goLock.Active = false;
    }

    /// <summary>When all has been laid out, the clip begins. Until then the reveal below is seen, and not what the clip leads to.</summary>
    protected void PlayInNextFrame()
    {
        var all = Node.GetOrAdd<Widget>();
        all.Alpha = 0;
        OffManager.Instance.AddFun(_ =>
        {
            if (this == null) return;
            all.Alpha = 1;
            ShowAnim();
        });
    }

    protected virtual void ShowAnim() => Node.Get<ClipPlayer>()!.Play();

    // ---- the answer

    public void OnClickOk() => OnOk?.Invoke();
    public void OnClickLock(Node toggle) => OnLock?.Invoke(toggle);

    public override void onBackBtnClick()
    {
        if (_isClickedBackBtn || !CanLeave) return;
        _isClickedBackBtn = true;
        OffManager.Instance.AddFun(_ => OnOkFun());
    }

    void OnOkFun()
    {
        if (this != null) OnClickOk();
    }

    /// <summary>Whether the back key counts already.</summary>
    protected virtual bool CanLeave => true;
}
