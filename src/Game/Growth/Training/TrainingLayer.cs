namespace Game;

/// <summary>The club's training: the places where players train, and the list to choose from.</summary>
public sealed class TrainingLayer : CommonLayer
{
    const string Choosing = "choosing";

    sealed record Choice(int Place, int Player, bool KeepsPoints, TrainingListPlayerList.Order Order);

    [Node] TrainingMainLayer trainingMainLayer = null!;
    [Node] TrainingListLayer trainingListLayer = null!;
    InstructInfo m_infoData = new();
    long toldAt;

    public TrainingMainLayer TrainingMainLayer => trainingMainLayer;
    public TrainingListLayer TrainingListLayer => trainingListLayer;
    public InstructInfo Info => m_infoData;
    /// <summary>The place in hand, as the server counts them from 1.</summary>
    public int numSelectSlot { get; set; }

    public override void SetInfo(JsonNode data)
    {
        SetInstInfoData(new(data));
        if (JsonUtils.GetInt(data, "sampleCard") is var card and > 0) SetActiveListLayer(m_infoData.roster?.GetPlayer(card));      // for previews
        else if (GetPreObj(Choosing, false) is Choice begun && IsEmpty(begun.Place))
        {
            numSelectSlot = begun.Place;
            trainingListLayer.List.Sorted = begun.Order;
            SetActiveListLayer(m_infoData.roster?.GetPlayer(begun.Player));
            if (begun.KeepsPoints) trainingListLayer.RightPanel.KeepPoints();
        }
        else SetActiveMainLayer();
        KeepPlace(trainingListLayer.List.View);
    }

    public override bool CommonUpdateJob()
    {
        SetObjForParam(Choosing, trainingListLayer.Node.Active ? new Choice(numSelectSlot, trainingListLayer.Selected?.playerId ?? -1, trainingListLayer.RightPanel.KeepsPoints, trainingListLayer.List.Sorted) : null);
        return base.CommonUpdateJob();
    }

    bool IsEmpty(int place) => m_infoData.slots.ElementAtOrDefault(place - 1)?.status is null or InstructInfo.INSTRUCT_SLOT_STATUS_EMPTY;

    public void SetActiveMainLayer()
    {
        (trainingMainLayer.Node.Active, trainingListLayer.Node.Active) = (true, false);
        trainingMainLayer.SetInfo(this);
        HasTurned();
    }

    /// <summary>With a player selected, or with none.</summary>
    public void SetActiveListLayer(TeamPlayer? player)
    {
        (trainingMainLayer.Node.Active, trainingListLayer.Node.Active) = (false, true);
        trainingListLayer.SetInfo(this, player);
        HasTurned();
    }

    /// <summary>Takes the info of an answer, with its roster.</summary>
    public void SetInstInfoData(InstructInfo info)
    {
        (m_infoData, toldAt) = (info, GameData.Instance.ServerTime);
        if (info.roster is { } roster) GameContext.Instance.SetRoster(roster, true);
    }

    internal override void OnRewarded() => KivNetAPI.getInstructInfo(this, data =>
    {
        SetInstInfoData(new(data));
        // A player may have come, or one trains at this place already.
        if (trainingListLayer.Node.Active && IsEmpty(numSelectSlot)) trainingListLayer.Renew();
        else SetActiveMainLayer();
    });

    // Resets cost less on some days only.
    protected override void OnUpdate()
    {
        if (KivUtils.IsTodayEvent((ulong)toldAt)) return;
        toldAt = GameData.Instance.ServerTime;
        WhenFree(() => KivNetAPI.getInstructInfo(this, data =>
        {
            SetInstInfoData(new(data));
            bool keepsPoints = trainingListLayer.RightPanel.KeepsPoints;
            if (trainingListLayer.Node.Active) SetActiveListLayer(trainingListLayer.Selected); else SetActiveMainLayer();
            if (keepsPoints) trainingListLayer.RightPanel.KeepPoints();
        }));
    }

    protected override void GoBack()
    {
        if (trainingListLayer.Node.Active) SetActiveMainLayer(); else base.GoBack();
    }

    void OnClickHelp() => HelpPopup.create("CL_HelpTraining_001", true);
}
