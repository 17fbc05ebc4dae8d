namespace Game;

// How the wheel stands and turns.
public sealed partial class KivCoverPageScroll
{
    protected override void OnUpdate()
    {
        if (Count == 0) return;
        if (m_bLoop && Count < m_DrawUnits.Length) FillSlots();
        Place();
        Turn(Stage.Current.Delta);
        ShowPage();
    }

    // ---- places

    // From the front (0, 0, 1), turned about the vertical axis, then tilted and rolled.
    Vector3 Direction(float angle)
    {
        static (float Sin, float Cos) Of(float degrees) => MathF.SinCos(degrees * MathF.PI / 180);
        var ((sin, cos), (sinX, cosX), (sinZ, cosZ)) = (Of(angle), Of(m_fAngleX), Of(m_fAngleZ));
        float y = -cos * sinX, z = cos * cosX;
        return new(sin * cosZ - y * sinZ, sin * sinZ + y * cosZ, z);
    }

    void Place()
    {
        tUnitObject? front = null;
        float frontZ = -1;
        for (int i = 0; i < m_DrawUnits.Length; i++)
        {
            if (m_DrawUnits[i] is not { } unit || unit._trn == null) continue;
            var direction = Direction(m_fLocationAngle + (i - (m_iShowCnt - 1)) * m_fAngleOne);
            float t = (direction.Z - m_fLowZ) / (1 - m_fLowZ), size = float.Lerp(m_fMinSize, m_fMaxSize, t);
            bool isShown = direction.Z >= 0 && size > 0;
            MoveTo(unit._trn, isShown ? direction * m_fLen + new Vector3(0, m_fMoveY, 0) : outVec);
            if (!isShown) continue;
            unit._trn.LocalScale = new(size, size, 1);
            if (m_bUsePanel)
            {
                if (direction.Z > frontZ) (front, frontZ) = (unit, direction.Z);
            }
            else if (unit._spr != null) (unit._spr.Alpha, unit._spr.Depth) = (float.Lerp(m_fMinAlpha, 1, t), (int)(direction.Z * 100));
        }
        if (front is null) return;
        foreach (var unit in m_DrawUnits) if (unit is not null && unit._pnl != null) unit._pnl.Depth = m_iMinPanelDepth + (unit == front ? 1 : 0);
    }

    void MoveTo(Node page, Vector3 place)
    {
        if (m_bUseLocalPosition) page.LocalPosition = place; else page.Position = place;
    }

    // ---- turning

    void Turn(float seconds)
    {
        float half = m_fAngleOne / 2;
        m_fLocationAngle += m_fLocationMove + (m_bAutoScroll ? m_fAutoScrollSpeed * seconds : 0);
        m_fLocationMove = 0;
        bool atFirst = !m_bLoop && m_iNowCur <= 0, atLast = !m_bLoop && m_iNowCur >= Last;
        if (atFirst || atLast) m_bAlwaysMoveCheck = false;
        if (atFirst && m_fLocationAngle >= half) m_fLocationAngle = half - Near;
        if (atLast && m_fLocationAngle <= -half) m_fLocationAngle = Near - half;

        int before = m_iNowCur;
        for (; m_fLocationAngle < -m_fAngleOne; m_fLocationAngle += m_fAngleOne) m_iNowCur++;
        for (; m_fLocationAngle > m_fAngleOne; m_fLocationAngle -= m_fAngleOne) m_iNowCur--;
        bool isSettled = !m_bPress && !m_bAutoScroll && Glide(atFirst, atLast, half, 1 - MathF.Pow(1 - GlideShare, seconds * GlideRate));
        if (m_iNowCur == before && Math.Abs(m_fLocationAngle) > m_fAngleOne - 1)
        {
            // the neighbour is reached
            m_iNowCur += m_fLocationAngle < 0 ? 1 : -1;
            (m_bAlwaysMoveCheck, m_fLocationAngle) = (false, 0);
        }
        int reached = m_iNowCur;                // may lie beyond the ends
        if (reached != before) side = reached > before ? -1 : 1;
        m_iNowCur = m_bLoop ? Wrap(reached) : Math.Clamp(reached, 0, Last);
        if (isSettled && !m_bStop)
        {
            m_bStop = true;
            Tell(OnStopFun);
            if (Math.Sign(next) is var direction and not 0)
            {
                next -= direction;
                Turn(direction);
            }
        }
        if (reached == before) return;
        if (!m_bPress) m_fAngleAtPress = 0;
        if (m_bLoop || reached == m_iNowCur) Refill();
    }

    // Towards the neighbour after a flick, else to the nearest page; true once it stands there.
    bool Glide(bool atFirst, bool atLast, float half, float share)
    {
        float pushed = Math.Abs(m_fAngleAtPress), target;
        if (!(atFirst && atLast) && m_bStartMove && pushed >= m_fAngleToMove && pushed <= half && !m_bAlwaysMoveCheck)
        {
            if (m_fAngleAtPress > 0) target = atFirst || m_fLocationAngle < 0 ? 0 : m_fAngleOne;
            else target = atLast || m_fLocationAngle >= 0 ? 0 : -m_fAngleOne;
            m_fLocationAngle += (target - m_fLocationAngle) * share;
            if (Math.Abs(m_fLocationAngle) < Near || Math.Abs(m_fLocationAngle) > m_fAngleOne - 1) m_bStartMove = false;
            return false;
        }
        (m_bStartMove, m_fAngleAtPress) = (false, 0);
        bool isNear = !m_bAlwaysMoveCheck && Math.Abs(m_fLocationAngle) < Near;
        if (isNear) m_fLocationAngle = 0;
        target = m_bAlwaysMoveCheck || Math.Abs(m_fLocationAngle) >= half ? m_fLocationAngle < 0 ? -m_fAngleOne : m_fAngleOne : 0;
        m_fLocationAngle += (target - m_fLocationAngle) * share;
        return isNear;
    }
}
