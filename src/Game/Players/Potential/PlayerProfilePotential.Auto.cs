namespace Game;

// Training that goes on by itself until a goal.
partial class PlayerProfilePotential
{
    const int MostSteps = 1000;
    const float Pause = 1;

    bool isAuto, isAsked, isStopped;

    public bool IsPotentialAutoUpIng() => isAuto && !isStopped;

    void OnClickPotentialAutoUp()
    {
        PlayerProfilePotentialAutoInstructPopup.create(Card, Selected, Items.statUpItemCnt, (goalStat, goalCount) => RunAuto(goalStat, goalCount).Forget());
    }

    async Task RunAuto(int goalStat, int goalCount)
    {
        (isAuto, isStopped, isAsked) = (true, false, false);
        m_switchPotentialButton.SetCase("AUTO");
        ShowSet();                              // it stays as it is meanwhile
        try
        {
            for (steps = 0; steps < MostSteps;)
            {
                m_buttonPotentialAutoStop.SetEnable(false);
                if (!await Step(Items.statUpItemCnt > 0, goalStat, goalStat == None ? goalCount - steps : None)) return;
                if (Selected.curr == Selected.max || (goalStat == None ? steps >= goalCount : Selected.curr >= goalStat)) break;
                m_buttonPotentialAutoStop.SetEnable(true);
                await Rest();
                if (isStopped) return;
            }
            isStopped = true;                   // nothing holds the player any more
            await Seconds(Pause);               // the last step is worth seeing
            KivUtils.CreateCommonOkPopup(LOCALIZINGID.commonPopup_potential_002, null, false);
        }
        finally
        {
            isAuto = false;
            m_switchPotentialButton.SetCase("DEFAULT");
            ShowSet();
            ShowStep();
        }
    }

    // The player can stop it now. While he is asked, time stands still.
    async Task Rest()
    {
        for (float waited = 0; waited < Pause && !isStopped; waited = isAsked ? 0 : waited + Stage.Current.Delta) await NextFrame();
    }

    void OnClickPotentialAutoUpStop()
    {
        isAsked = true;
        CommonYesNoPopup.create(Texts.Of("commonPopup_potential_003"), () => isStopped = true, () => isAsked = false, true, false, "Potential_Stop");
    }
}
