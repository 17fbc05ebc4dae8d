namespace Game;

/// <summary>What goes on in a category of packs.</summary>
public sealed class ScoutCardPackTabButtonSlot : Component
{
    [Node] Node notiEvent = null!, notiObjSale = null!, notiObjMonster = null!;
    [Node] KivLabelParser labelParserMonsterPercent = null!;

    public void SetInfo(List<ScoutCardPackInfoPack> packs)
    {
        if (TutorialManager.IsRunning) packs = [];              // one thing at a time
        ShowFree([.. packs.Select(p => p.GetFreePack()).OfType<ScoutCardPackInfo>()]).Forget(this);
        notiObjSale.Active = packs.Exists(p => p.GetSalePack() is not null);
        var monsters = packs.Select(p => p.GetMonsterEvent()).FirstOrDefault(p => p is not null);
        notiObjMonster.Active = monsters is not null;
        if (monsters is not null) labelParserMonsterPercent.SetString($"{KivUtils.ChangeMultiplyFromPercent(monsters.monsterProbRatio)}");
    }

    // Now, or once the first of them is back.
    async Task ShowFree(List<ScoutCardPackInfo> packs)
    {
        notiEvent.Active = packs.Exists(ScoutCardPackUtils.IsFreeBuyableCardPack);
        if (notiEvent.Active || packs.Count == 0) return;
        long back = packs.Min(p => ScoutCardPackUtils.GetFreeTokenEndDate(p.freeTokenCode));
        await Until(() => GameData.Instance.ServerTime >= back);
        notiEvent.Active = true;
    }
}
