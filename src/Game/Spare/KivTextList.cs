namespace Game;

/// <summary>
/// A growing log: a few labels show what can be seen of any number of lines. It follows the newest one unless the reader has
/// scrolled up.
/// </summary>
public class KivTextList : Component
{
    public sealed class TextCell(int index, Label label)
    {
        public int index = index;               // of the text it shows
        public readonly Label label = label;
    }

    public ScrollView? ScrollView;              // unless the template names it, the one above
    public Node? LabelPrefab;
    public int CellCount = 10, TopOffset = 100, BottomOffset = 100;   // beyond the view, where lines are still kept ready
    public int FontSize = 52;
    const int SpareCells = 2;
    protected List<TextCell> mlistTextCell = [];
    protected List<string> mlistText = [];
    protected int mStartHeight, mHeight, mCount, mTopIdx, mBottomIdx;  // the last two stand in the ring of cells
    protected int mHeightOffset = 24;
    int newHeight;                              // of the line added last: a high one must not look as if the reader had scrolled up

    /// <summary>What was rewritten in this frame, and with which text.</summary>
    public TextCell? ChangedCell { get; protected set; }
    public int ChangedIdx { get; protected set; }

    // how far it is scrolled
    int ViewY => (int)-ScrollView!.panel.ClipOffset.Y;
    int ViewHeight => (int)ScrollView!.panel.ClipSize.Y;

    protected override void OnCreate()
    {
        if (ScrollView == null) ScrollView = Node.GetAbove<ScrollView>();
    }

    protected override void OnStart()
    {
        if (ScrollView == null || LabelPrefab == null || LabelPrefab.GetBelow<Label>() == null) LegacyLog.LogError("The text list lacks its scroll view, or a template with a label.");
        ChangedCell = null;
    }

    protected override void OnUpdate()
    {
        ChangedCell = null;
        if (mTopIdx != mBottomIdx && mlistTextCell.Count > 0 && !isAddTop()) isAddBottom();
    }

    /// <summary>Adds a line and gives its label, or none while the reader is so far up that it isn't shown.</summary>
    public Label? Add(string text)
    {
        bool isFull = mlistTextCell.Count >= CellCount;
        mlistText.Add(text);
        if (isFull && (IsSeeBottomCell() || mlistTextCell[mBottomIdx].index < mCount - 1))
        {
            mHeight += newHeight = HeightOf(text);
            mCount++;
            updateScroll();
            return null;
        }
        if (isFull) addTopIdx(); else createTextCell();
        var cell = mlistTextCell[mBottomIdx];
        cell.index = mCount;
        cell.label.Text = text;
        Place(cell, mStartHeight - mHeight);
        ChangedCell = cell;
        mHeight += newHeight = cell.label.Height;
        mCount++;
        updateScroll();
        return cell.label;
    }

    public int SetTextSize(int size)
    {
        FontSize = size;
        foreach (var cell in mlistTextCell) cell.label.Size = size;
        updateTextCell();
        return FontSize;
    }

    public int SetTextSizeUp(int size) => SetTextSize(FontSize + size);

    public int SetTextSizeDown(int size)
    {
        SetTextSize(FontSize - size);
        ScrollView!.ResetPosition();
        return FontSize;
    }

    public virtual void Clear()
    {
        foreach (var cell in mlistTextCell) cell.label.Node.Destroy();
        ScrollView!.MoveTo(default);
        mlistTextCell.Clear();
        mlistText.Clear();
        ChangedCell = null;
        mBottomIdx = mStartHeight = mHeight = mCount = mTopIdx = newHeight = 0;
        Node.SetSize(Node.Width, 0);
    }

    public virtual string GetText(int idx) => mlistText[idx];
    public virtual int GetTextListSize() => mlistText.Count;
    public List<TextCell> GetListTextCell() => mlistTextCell;
    public int GetCellCount() => CellCount;

    /// <summary>Whether the reader has scrolled up, away from the end.</summary>
    public bool IsSeeBottomCell() => ViewY - mHeight < -BottomOffset - ViewHeight;

    // ---- the ring

    protected void createTextCell()
    {
        var label = LabelPrefab!.Copy(Node).GetBelow<Label>()!;
        label.Node.Active = true;
        label.Size = FontSize;
        mlistTextCell.Add(new(mCount, label));
        mBottomIdx = mlistTextCell.Count - 1;
        if (mBottomIdx == 0) CellCount = Math.Max(CellCount, ViewHeight / HeightOf("0") + SpareCells);       // a high view needs more
    }

    protected void addTopIdx() => (mBottomIdx, mTopIdx) = (mTopIdx, (mTopIdx + 1) % CellCount);
    protected void minusTopIdx() => (mTopIdx, mBottomIdx) = (mBottomIdx, (mBottomIdx + CellCount - 1) % CellCount);

    /// <summary>Brings in an earlier line where the reader comes near it, with a label that can't be seen.</summary>
    protected virtual bool isAddTop()
    {
        TextCell top = mlistTextCell[mTopIdx], bottom = mlistTextCell[mBottomIdx];
        if (ViewY + Y(top) >= top.label.Height + TopOffset || top.index == 0 || ViewY + Y(bottom) > -ViewHeight) return false;
        Rewrite(bottom, top.index - 1);
        Place(bottom, Y(top) + bottom.label.Height);
        minusTopIdx();
        return true;
    }

    /// <summary>The same for a later line.</summary>
    protected virtual bool isAddBottom()
    {
        TextCell top = mlistTextCell[mTopIdx], bottom = mlistTextCell[mBottomIdx];
        if (-BottomOffset - ViewHeight >= ViewY + Y(bottom) || bottom.index + 1 == GetTextListSize() || ViewY + Y(top) < top.label.Height) return false;
        Rewrite(top, bottom.index + 1);
        Place(top, Y(bottom) - bottom.label.Height);
        addTopIdx();
        return true;
    }

    protected void updateScroll()
    {
        Node.SetSize(Node.Width, mHeight + mHeightOffset);     // so that the bar knows of the lines without a label
        ScrollView!.UpdateScrollbars(true);
        int gap = ViewY - mHeight, height = ViewHeight;
        if (gap >= -height || gap + newHeight < -BottomOffset - height) return;
        ScrollView.MoveRelative(new(0, mHeightOffset - gap - height, 0));
        ScrollView.UpdateScrollbars(true);
    }

    protected void updateTextCell()
    {
        if (mlistTextCell.Count > 0)
        {
            mHeight = mStartHeight - Y(mlistTextCell[mTopIdx]);
            for (int i = 0; i < mlistTextCell.Count; i++)
            {
                var cell = mlistTextCell[(mTopIdx + i) % mlistTextCell.Count];
                Place(cell, mStartHeight - mHeight);
                mHeight += cell.label.Height;
            }
            for (int i = mlistTextCell[mBottomIdx].index + 1; i < GetTextListSize(); i++) mHeight += HeightOf(GetText(i));
        }
        updateScroll();
    }

    void Rewrite(TextCell cell, int index)
    {
        cell.label.Text = GetText(index);
        (cell.index, ChangedCell, ChangedIdx) = (index, cell, index);
        ScrollView!.UpdateScrollbars(true);
    }

    int HeightOf(string text) => (int)mlistTextCell[0].label.SizeOf(text).Y;

    static int Y(TextCell cell) => (int)cell.label.Node.LocalPosition.Y;
    static void Place(TextCell cell, int y) => cell.label.Node.LocalPosition = new(0, y, 0);
}
