namespace Game;

/// <summary>What goes on in a category of packs.</summary>
public sealed class ScoutCardPackTabButtonSlot : Component
{
    [Node] Node notiEvent = null!, notiObjSale = null!, notiObjMonster = null!;
    [Node] KivLabelParser labelParserMonsterPercent = null!;

    public void SetInfo(List<ScoutCardPackInfoPack> packs)
    {
        if (TutorialManager.IsRunning) packs = [];              // one thing at a time
        notiEvent.Active = packs.Exists(p => p.GetFreePack() is { } free && ScoutCardPackUtils.IsFreeBuyableCardPack(free));
        notiObjSale.Active = packs.Exists(p => p.GetSalePack() is not null);
        var monsters = packs.Select(p => p.GetMonsterEvent()).FirstOrDefault(p => p is not null);
        notiObjMonster.Active = monsters is not null;
        if (monsters is not null) labelParserMonsterPercent.SetString($"{KivUtils.ChangeMultiplyFromPercent(monsters.monsterProbRatio)}");
    }
}
