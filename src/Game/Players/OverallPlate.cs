namespace Game;

/// <summary>The overall in a row of a list: a plate for the kind of card, in the colour of its grade, with room for three digits.</summary>
static class OverallPlate
{
    public static void Show(Player player, int overall, KivSwitch kind, KivSwitch room, KivColorChanger colour, params ReadOnlySpan<Label> numbers)
    {
        var text = overall.ToString();
        foreach (var number in numbers) number.Text = text;
        kind.SetCase(player.playerType switch { PlayerType.CLASSIC => "classic", PlayerType.ULTIMATE or PlayerType.ULTIMATE_FA => "ultimate", _ => "default" });
        room.SetCase(overall > 99 ? "100" : "normal");
        colour.SetColor(Player.GetCost(overall) - 1);
    }
}
