// What the ways between screens name of features that are still to come. Whoever writes one in a file of its own deletes it here.
// A screen that is abstract can't be opened: the player learns that it is closed.
namespace Game;

public abstract class DailyPickPRecordChoiceLayer : CommonLayer;

public abstract class DailyPickPPlayerChoiceLayer : CommonLayer
{
    public abstract void SetResult(DailyPickPResult result);
}

public abstract class DailyPickImpossibleLayer : CommonLayer
{
    sealed class State
    {
        public DailyPickLobbyDateInfo? date;
        public string infoType = "";
    }

    public const string DAILYPICK_IMPOSSIBLE_TYPE_NOGAME = "NOGAME", DAILYPICK_IMPOSSIBLE_TYPE_NOPREDICT_W = "NOPREDICTW", DAILYPICK_IMPOSSIBLE_TYPE_NOPREDICT_P = "NOPREDICTP";

    // what the next one to open shows
    public static DailyPickLobbyDateInfo? date { get => Stage.Current.One<State>().date; set => Stage.Current.One<State>().date = value; }
    public static string infoType { get => Stage.Current.One<State>().infoType; set => Stage.Current.One<State>().infoType = value; }
}
