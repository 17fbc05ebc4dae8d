namespace Game;

/// <summary>One page of the carousel.</summary>
public sealed class tUnitObject(Node node, bool hasPanel)
{
    public readonly Node _go = node, _trn = node;
    public readonly Sprite? _spr = node.Get<Sprite>();
    public readonly Panel? _pnl = hasPanel ? node.Get<Panel>() : null;
}
