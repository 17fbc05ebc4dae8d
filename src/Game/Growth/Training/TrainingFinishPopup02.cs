namespace Game;

/// <summary>Ends a training at once, for AP or with an item.</summary>
public sealed class TrainingFinishPopup02 : PayOrItemPopup
{
    public static void create(string name, int price, int itemNum, string texItemPath, Action pay, Action useItem, bool isAccumulate) =>
        Open<TrainingFinishPopup02>(name, isAccumulate).SetInfo(price, itemNum, texItemPath, pay, useItem);
}
