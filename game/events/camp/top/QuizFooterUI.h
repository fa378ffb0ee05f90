#pragma once

#include <vector>

#include "game/events/camp/data/QuizBattingRequests.h"
#include "game/ui/UtilUIBase.h"
#include "game/ui/dialogs/EnergyRecovery.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game::QuizBatting {

class EnergyRecoverDialog : public EnergyListDialog {};
class EnergyRecoverDialog2 : public EnergyAmountDialog {};

/// The energy for quizzes, with a clock for the next point; the way into a quiz, to the rankings
/// and to the event's pages.
class QuizFooterUI : public UtilUIBase {
public:
    static constexpr int GREETEDMAX = 10;  // a day
    using Payment = DBRequestEnergyRecover::Payment;

    /// What the server wants to hear.
    static Payment PaymentOf(const EnergyRecovery& recovery);
    static EnergyStock StockOf(const TopData& top);
    /// "次の回復まで" and the minutes and seconds.
    static std::string RefreshText(int seconds);

    void Show();
    void Hide() { Owner().SetActive(false); }
    void Setup();
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_EnergyIcon, m_EnergyRecoverTime, m_EnergyRecoverButton, m_BattingButton,
           m_OpinionButton, m_BattingFrame)

private:
    void SetRefreshTime(int seconds);
    Routine UpdateEnergyRefreshTime(int seconds);
    void StartBatting();
    void OpenQuiz();
    Routine Recover();
    Routine ShowRankings();  // fetched anew each time
    Routine AskForOpinion();

    std::vector<Ref<SpriteView>> m_EnergyIcon;  // one for each point
    Need<Label> m_EnergyRecoverTime;
    Need<Button> m_EnergyRecoverButton, m_BattingButton, m_OpinionButton;
    Need<Node> m_BattingFrame;
    bool m_IsRecover = false;  // the player is being asked how
};

}  // namespace game::QuizBatting
