namespace Game;

/// <summary>Says why nothing can be picked now.</summary>
public sealed class DailyPickImpossibleLayer : CommonLayer
{
    sealed class State
    {
        public DailyPickLobbyDateInfo date = new(null);
        public string infoType = "";
    }

    public const string DAILYPICK_IMPOSSIBLE_TYPE_NOGAME = "NOGAME", DAILYPICK_IMPOSSIBLE_TYPE_NOPREDICT_W = "NOPREDICTW", DAILYPICK_IMPOSSIBLE_TYPE_NOPREDICT_P = "NOPREDICTP";

    [Node] DailyPickHeader header = null!;
    [Node] KivSwitch switchInfo = null!;

    // what the next one to open shows
    public static DailyPickLobbyDateInfo date { get => Stage.Current.One<State>().date; set => Stage.Current.One<State>().date = value; }
    public static string infoType { get => Stage.Current.One<State>().infoType; set => Stage.Current.One<State>().infoType = value; }

    public override void SetInfo(JsonNode? data)
    {
        base.SetInfo(data!);
        header.SetInfo(date);
        switchInfo.SetCase(infoType is "" ? DAILYPICK_IMPOSSIBLE_TYPE_NOGAME : infoType);
        // The next day's games take its place, also on the way back.
        AskAfter(JsonUtils.GetULong(data, "refreshDate"), () => UILobby.Instance.OpenOnOtherWay(() => LayerBackHelper.Instance.RemoveAllAnyCase(LAYER_TYPE.DAILY_PICK_IMPOSSIBLE),
            JsonUtils.IsNotNull(data, "type") ? UILobby.Instance.GetDailyPickPMain : UILobby.Instance.GetDailyPickWMain));
    }

    public void ShowSample(JsonNode data)
    {
        (date, infoType) = (new(JsonUtils.GetNode(data, "date")), DAILYPICK_IMPOSSIBLE_TYPE_NOPREDICT_W);
        SetInfo(null);
    }
}
