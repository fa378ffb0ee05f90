#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/events/leaguebattle/SelectData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Announces a battle's begin, its tally and result, and the winner of the event. Each has a clip
/// that calls its event at the end.
class BrixaSeries_GameInfoUI : public UtilUIBase {
public:
    void OnFrame() override;
    void OnDestroy() override;

    void ShowBegine(const BrixaSeries::SelectData& cData, Action callback);
    void ShowAggregate(const BrixaSeries::SelectData& cData, Action callback);
    void ShowResult(const BrixaSeries::SelectData& cData, Action callback);
    void ShowEnd(const BrixaSeries::SelectData& cData, Action callback);
    void ShowEndAfter(const BrixaSeries::SelectData& cData);

    /// More follows when it has ended.
    bool IsAnnouncing() const { return m_EndCallback != nullptr; }

    void ShowBegineEvent() { CallBack(); }
    void ShowAggregateEvent() { CallBack(); }
    void ShowResultEvent() { CallBack(); }
    void ShowEndEvent() { CallBack(); }

    /// `onBegin` runs when the next battle begins.
    void Init(std::shared_ptr<BrixaSeries::SelectData> data, Action onBegin);
    void Setup(const BrixaSeries::SelectData& cData, bool isAggregate);
    void SetUpNextInfo(const BrixaSeries::SelectData& cData);

    void OnClickMisc(const Ref<Node>&) override {}

    /// The next battle's begin as the server writes it: "6月13日" and "18:00".
    static std::string StartText(const std::string& date, const std::string& time, int year);
    /// It is past, and the player, who is here `since` then, came three seconds later at most.
    static bool IsStartBattle(const std::string& start, int64_t now, int64_t since);

    FIELDS(m_Date, m_CentralLogo, m_PacificLogo, m_IdleDate, m_Open1, m_Open2, m_CentralAreaCount,
           m_PacificAreaCount, m_CentralWinCount, m_PacificWinCount, m_End1, m_End2, m_TeamBar,
           m_TeamFoot, m_TeamIcon, m_TeamName, m_TotalPoint, m_TotalPointRanking, m_DailyPoint,
           m_DailyPointRanking, m_ResultUI, m_AggregateObject, m_BattleCount, m_LastResult,
           m_NextInfo, m_CentralWin, m_PacificWin, m_WinSprite, m_ResultWin)
    METHODS(BrixaSeries_GameInfoUI, ShowBegineEvent, ShowAggregateEvent, ShowResultEvent,
            ShowEndEvent)

private:
    using WinSprites = std::array<Ref<SpriteView>, 3>;

    void CallBack();
    std::string NextStart() const;
    void LoadLetterings(const char* name, const Ref<PictureView>& first,
                        const Ref<PictureView>& second);
    void LoadEndLetterings() { LoadLetterings("ZOK_close_moji0{}", m_End1, m_End2); }
    void SetupResult(const BrixaSeries::SelectData& cData);
    static void ShowWinCount(const WinSprites& sprites, int count);
    static bool IsCentralWin(const BrixaSeries::SelectData& cData);

    Need<Label> m_Date;  // which battle
    Need<SpriteView> m_CentralLogo, m_PacificLogo;
    Need<Label> m_IdleDate;              // of the next battle
    Need<PictureView> m_Open1, m_Open2;  // lettering of the begin
    Need<Label> m_CentralAreaCount, m_PacificAreaCount;
    WinSprites m_CentralWinCount, m_PacificWinCount;  // for one digit, and two for two
    Need<PictureView> m_End1, m_End2;
    Need<SpriteView> m_TeamBar, m_TeamFoot, m_TeamIcon;
    Need<Label> m_TeamName, m_TotalPoint, m_TotalPointRanking, m_DailyPoint, m_DailyPointRanking;
    Need<Node> m_ResultUI, m_AggregateObject, m_BattleCount, m_LastResult, m_NextInfo;
    Need<Node> m_CentralWin, m_PacificWin;  // decorations of the winner
    Need<SpriteView> m_WinSprite, m_ResultWin;

    Action m_EndCallback;
    std::shared_ptr<BrixaSeries::SelectData> m_Data;  // while the next battle is awaited
    Action m_onBegin;
    int64_t m_awaitsSince = 0;
};

}  // namespace game
