namespace Game;

/// <summary>A mission of the guide or of a club's first weeks.</summary>
public abstract class MissionInfo
{
    /// <summary>A place of the game, or none.</summary>
    public string link = "", title = "";
    public int lv, goalCnt, currCnt;
    /// <summary>Asks for all the others.</summary>
    public bool isAllClearMission;
    public bool isReceived;

    public bool IsClear() => currCnt >= goalCnt;
    public bool IsEndMission() => IsClear() && isReceived;
    public bool CanRecvReward() => IsClear() && !isReceived;
    public virtual string GetTitleString() => title;
}
