#pragma once

#include <map>
#include <optional>

#include "game/events/slugger/YakyuBanData.h"
#include "game/events/slugger/YakyuBanTopData.h"
#include "game/events/slugger/top/YakyuBanMatchingView.h"
#include "game/events/slugger/top/YakyuBanTopView.h"
#include "game/ui/Ask.h"
#include "game/ui/dialogs/EnergyRecoveryDialogs.h"

namespace game {

/// Leads through the top of the event: what is to be announced first, then what the player taps.
/// Taps on its screens count while `bTouchEnable`.
class YakyuBanTopController : public Component {
public:
    using Action = std::function<void()>;

    void OnFrame() override;

    /// Asks for the top record; `onReady` runs once, when the first one shows.
    void GameStart(Action onReady);
    void ShowTopView();
    void SetUpTopView();  // of what is known

    // What buttons do

    void PushSelectBattle();
    void ShowSelectBattle();
    void SelectBattle(int userId, int index);
    void ShowRecoverDialog();
    void ShowPanelPositionDialog(int worldId);
    void ShowOpinionBox();
    void ShowAssistGaugeOption();
    void ChangeHelpScene();
    void ChangeBoardScene();
    void ChangeRankingScene();
    void ChangeSPDugout();
    void CloseYakyuban();
    void OpinionBoxConfirmDialogCallback(int select);

    void ResetEventData();  // on the development server
    /// Shows the top as it is after that.
    Routine ReloadAfter(ServerAnswer change);

    bool bTouchEnable() const { return m_bTouchEnable; }
    void SetTouchEnable(bool enable) { m_bTouchEnable = enable; }

    FIELDS(m_Top, m_Matching, m_HeaderTitle, m_DailyTime, m_Header)

private:
    void ShowHeader();
    bool IsOver() const;

    // The opening

    Routine GetTopData();
    Routine OpenTop();
    Routine ShowStory();
    Routine ShowtopViewComplete();  // all that is due, until the scene changes or nothing is
    bool TryToResume();
    Routine AskForResume();
    Routine ShowFinishedRound();
    Routine ShowReward();

    // Battles and energy

    Routine ChooseBattle();
    Routine NotifyLackOfEnergy();
    Routine ShowMatching();
    Routine RecoverEnergy();
    EnergyStock Stock() const;
    Routine ShowPanels(int worldId);

    Need<YakyuBanTopView> m_Top;
    Need<YakyuBanMatchingView> m_Matching;
    Need<Label> m_HeaderTitle;
    Need<Label> m_DailyTime;
    Need<Node> m_Header;
    std::optional<YakyuBan::TopData> m_TopData;  // none before the first reply
    YakyuBan::SelectBattleData m_SelectBattleData;
    std::map<int, std::vector<YakyuBanData::BattingPanel>> m_CachePanelInfo;  // by world
    Action m_Callback;
    bool m_bTouchEnable = false;
};

}  // namespace game
