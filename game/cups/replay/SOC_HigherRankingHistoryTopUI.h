/*
 * Declares the view of one class in a past cup and the classes it can step through. The current
 * class is an index into Classes, changed by Slide alone, while the scene behind m_Scene holds the
 * cup and does the loading.
 */
#pragma once

#include <array>
#include <vector>

#include "game/cups/replay/SOC_HigherRankingHistoryData.h"
#include "game/playback/SOC_ScoreDigits.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

// Declared here because the scene's header includes this one.
class SOC_HigherRankingHistoryScene;

/// The best eight of a class in a past cup, its final and its rules.
class SOC_HigherRankingHistoryTopUI : public UtilUIBase {
public:
    // The scene casts these values to int and sends them as the class, so they have to match the
    // server's.
    INNER_ENUM(TournamentClass, WORLD = 10, MAJOR1 = 21, MAJOR2 = 22, PROFESSIONAL1 = 31,
               PROFESSIONAL2 = 32, PROFESSIONAL3 = 33)
    using Data = SOC_HigherRankingHistoryData::Winners_Data;

    void Show(const Data& data);
    // ChangeRank keeps the index within Classes, so no check is needed here.
    TournamentClass GetCurrentTournamentClass() const { return Classes[m_CurrentClassIndex]; }
    void ShowPrevRank() { ChangeRank(-1); }
    void ShowNextRank() { ChangeRank(1); }

    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    static std::string GetRankSpriteName(TournamentClass rank);

    FIELDS(m_Scene, m_SchedulePeriod, m_ScheduleMatchName, m_PrevRankButton, m_NextRankButton,
           m_Rank, m_ContentsParent, m_Battles, m_BattleScoreL, m_BattleScoreR, m_ReplayButtons,
           m_Best8TeamIcons, m_Best8TeamNames, m_ChampionL, m_ChampionR, m_FunNum, m_WinRate,
           m_MainRules, m_SubRules)

private:
    // The order of paging: previous goes towards WORLD, next towards PROFESSIONAL3.
    static constexpr std::array Classes{
        TournamentClass::WORLD,         TournamentClass::MAJOR1,
        TournamentClass::MAJOR2,        TournamentClass::PROFESSIONAL1,
        TournamentClass::PROFESSIONAL2, TournamentClass::PROFESSIONAL3};

    void ChangeRank(int step);
    Routine Slide(int step);
    void SetupRank();
    void SetupWinners(const Data& data, bool isHomeBeaten);
    void SetupBattleResult(const Data& data);
    void SetupRule(const Data& data);

    Need<SOC_HigherRankingHistoryScene> m_Scene;
    Need<Label> m_SchedulePeriod, m_ScheduleMatchName;
    Need<Node> m_PrevRankButton, m_NextRankButton;
    Need<SpriteView> m_Rank;
    Need<Node> m_ContentsParent;                                       // slides from class to class
    std::vector<Ref<Node>> m_Battles;                                  // rows of the final
    std::vector<Ref<SOC_ScoreDigits>> m_BattleScoreL, m_BattleScoreR;  // home, visitor
    // Has to be as long as m_Battles, like the score lists: one loop indexes all of them.
    std::vector<Ref<Node>> m_ReplayButtons;
    // Needs an entry for each name, as the loop runs over m_Best8TeamNames.
    std::vector<Ref<SpriteView>> m_Best8TeamIcons;
    std::vector<Ref<Label>> m_Best8TeamNames;
    Need<SpriteView> m_ChampionL, m_ChampionR;
    std::vector<Ref<Label>> m_FunNum, m_WinRate;  // of both in the final
    std::vector<Ref<Label>> m_MainRules, m_SubRules;
    int m_CurrentClassIndex = 0;
};

}  // namespace game
