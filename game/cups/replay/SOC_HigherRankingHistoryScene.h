/*
 * Ties the loaded winners to the view that shows them. The scene holds the cup and the data, the
 * top view holds the class, and the two call each other: the view asks for another class, cup or
 * replay, the scene hands it fresh data through Show. The dialog gives back a place in the list,
 * which the scene turns into the id of a cup.
 */
#pragma once

#include "engine/input/Gestures.h"
#include "game/app/SceneBase.h"
#include "game/cups/replay/SOC_HigherRankingHistoryTopUI.h"
#include "game/resources/AtlasManager.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/PictureView.h"
#include "toolkit/RowList.h"

namespace game {

/// The winners of past cups.
class SOC_HigherRankingHistoryScene : public SceneBase {
public:
    using TournamentClass = SOC_HigherRankingHistoryTopUI::TournamentClass;

    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override { m_AtlasManager.UnloadAtlas(); }
    void onEnterScene() override;
    void onLeaveScene() override;

    /// Of that class in the chosen cup.
    Routine DBRequestWinners(TournamentClass rank) { return Load(static_cast<int>(rank)); }
    void ShowPastSchedule() { StartRoutine(ChooseSchedule()); }
    void StartReplay(int matchNum);  // from 1

    FIELDS(m_AtlasManager, m_BG, m_TopUI)

private:
    Routine Open();
    // Below 0 the class isn't sent; the cup comes from m_CurrentScheduleId.
    Routine Load(int classId);
    Routine ChooseSchedule();
    void OnSwipeEnd(const Swipe& swipe);

    Baseball::AtlasManager m_AtlasManager;
    Need<toolkit::PictureView> m_BG;
    Need<SOC_HigherRankingHistoryTopUI> m_TopUI;
    // Replaced as a whole by Load.
    SOC_HigherRankingHistoryData::Winners_Data m_Data;
    int m_CurrentScheduleId = -1;  // the cup; -1: the latest
};

/// Past cups to choose from. Reports the place in the list.
class SOC_HigherRankingHistoryPastScheduleDialog : public UtilUIDialogBase {
public:
    using PastSchedule = SOC_HigherRankingHistoryData::PastSchedule;

    void Show(const std::vector<PastSchedule>& list, CloseCallback closeCallback);
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_TournamentList)

private:
    Need<toolkit::RowList> m_TournamentList;
    // Kept for OnClickSelect, which looks up whether the cup was cancelled.
    std::vector<PastSchedule> m_list;
};

}  // namespace game
