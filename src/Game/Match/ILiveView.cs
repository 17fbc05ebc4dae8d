namespace Game;

/// <summary>What the scripts of a broadcast can have shown. The top half of an inning is "up": the away side bats.</summary>
public interface ILiveView
{
    void showMent(string text, float delay, string fgColor, string bgColor, bool isBlink);
    void showStillCut(string name);
    void showInning(int inning, bool isUp, string stillCutName);
    void showBatter(bool isUp, int playerId, List<string> records);
    /// <summary>The pitch before it, B, C, S or F as in the replay, is known only to newer scripts.</summary>
    void showScoreboard(int inning, bool isUp, int homeScore, int awayScore, int ballCnt, int strikeCnt, int outCnt, string? pitch = null);
    void setOutCnt(int outCnt);
    void moveRunner(int fromBase, int toBase);
    void removeRunner(int @base);
    void updateScoreboard(int inning, bool isUp, string type, int value);
    void addScore(int inning, bool isUp, bool isLast);
    void setScore(int inning, bool isUp, int value);
    void changePitcher(bool isUp, int playerId);
    void setPitcher(bool isUp, int playerId);
    void setGameover(int inning, bool isUp);
    /// <summary>The place of who fields the ball, such as "CF", or the pitch of a strikeout is known only to newer scripts.</summary>
    void addHistory(bool isUp, int playerId, string code, string? place = null);
    void showBatterEffect();
    void showBatterSkills(List<string> codes);
    void showPitcherSkills(List<string> codes);
}
