#pragma once

#include <functional>
#include <memory>
#include <string>

#include "game/app/SceneBase.h"
#include "game/data/UrlListEnum.h"
#include "game/events/leaguebattle/BrixaSeriesRankingTop.h"
#include "game/events/leaguebattle/BrixaSeries_ED.h"
#include "game/events/leaguebattle/BrixaSeries_GameInfoUI.h"
#include "game/events/leaguebattle/BrixaSeries_HeaderFooter.h"
#include "game/events/leaguebattle/BrixaSeries_MainUI.h"
#include "game/events/leaguebattle/BrixaSeries_MapManager.h"
#include "game/events/leaguebattle/BrixaSeries_TopUI.h"
#include "toolkit/Atlas.h"

namespace game {

/// The map on which two leagues fight for areas. What the player sees first follows from the
/// server's record: a story, the tally, the choice of a league, the battle, or its result.
class BrixaSeries_TopScene : public SceneBase {
public:
    INNER_ENUM(STATE, NONE = 0, OP, MAP, AREASELECT)
    using Action = std::function<void()>;

    void OnBegin() override;
    void onEnterScene() override;
    void onLeaveScene() override;
    bool GrowsOld() const override {
        return !m_GameInfoUI->IsAnnouncing() && !m_Ranking_new->Owner().Active();
    }

    // For the panels

    void ChangeState(STATE state);
    void ChangeArea(int nAreaID);
    /// Spends energy; without any it asks how to get some.
    void ShowToBattingDialog();
    void ShowRecoverEnergyDialog();
    void ChangeScene(const std::string& url);  // a web page
    void OnClickRanking();
    void BackFromRanking();

    void ShowED();  // the end of the event's story
    const BrixaSeries::SelectData& Data() const { return *m_SelectData; }

    FIELDS(m_TopUI, m_MainUI, m_HeaderFooter, m_MapManager, m_GameInfoUI, m_ED, m_Ranking_new,
           m_AtlasBrixaSeries)

private:
    void LoadAtlases();
    void PlayMusic() const;
    Routine Boot();
    void ReadReply(const JSONElement& reply);

    // What a reply leads to

    void RunAfterJsonLoad(bool bChangeState);  // without, the panels are only filled anew
    void ShowWhatIsDue(bool bChangeState);
    Routine ShowStory(Action onEnd);
    void ShowAggregate();  // while the server counts
    void ShowBattle(bool bChangeState);
    void ShowBetweenBattles();
    void AwaitNextBattle();
    Routine GoToBattle();
    Routine OpenBattle();
    void Setup();
    void ShowState(STATE state);
    void ShowComment();
    void ShowFooterButton(bool isAggregate);
    static void ShowFooterMenu();
    void HidePanels();

    // The league

    void ShowLeagueSelect();
    Routine SelectLeague();
    Routine ShowAdvancedSelect();
    Routine Join(int league);

    // Energy

    void StartBatting(int energy);
    Routine RecoverEnergy();
    void ShowEnergyIsFull();
    void SuccessRequestEnegy(const JSONElement& reply);
    static void ErrorRequestEnegy();

    Routine OpenRanking();

    /// To a page of the host, whatever runs.
    static void LeaveFor(UrlListEnum page);
    static void OnRecieveError();

    Need<BrixaSeries_TopUI> m_TopUI;
    Need<BrixaSeries_MainUI> m_MainUI;
    Need<BrixaSeries_HeaderFooter> m_HeaderFooter;
    Need<BrixaSeries_MapManager> m_MapManager;
    Need<BrixaSeries_GameInfoUI> m_GameInfoUI;
    Need<BrixaSeries_ED> m_ED;
    Need<BrixaSeriesRankingTop> m_Ranking_new;
    Ref<Atlas> m_AtlasBrixaSeries;

    STATE m_eState = STATE::NONE;
    std::shared_ptr<BrixaSeries::SelectData> m_SelectData =
        std::make_shared<BrixaSeries::SelectData>();
    size_t m_cCommentNextIndex = 0;
    BrixaSeriesRankingData m_RankingData_new;

    /// Set on the way to the batting: the next visit keeps the chosen area.
    static inline std::shared_ptr<BrixaSeries::SelectData> s_lastSelectData;
};

}  // namespace game
