#pragma once

#include <deque>

#include "game/pennant/top/PennantTopBlocks.h"
#include "game/pennant/top/PennantTopPanel.h"
#include "game/pennant/top/PennantTopSeasonEffect.h"
#include "game/ui/tutorials/TutorialIds.h"

namespace game {

/// A top on which the mascot's home-run event or the championship may show.
class PennantTopWithEvents : public PennantTopPanel {
public:
    void OnFrame() override;

    void Show(PennantData& data) override;
    void Hide() override;
    Routine ShowTobboEveRanking();

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(PennantTopPanel, m_BattleButton, m_ChallengeButton, m_TobboRashButton,
              m_GameCountParent, m_SeasonEffect, m_QvxTopUI, m_TobboEveUI, m_TobboEveRankingUI)

protected:
    /// The event runs: its block takes its place on the screen.
    virtual void SetEventView(bool isEvent) = 0;
    /// Calls back when all have been read.
    virtual void ShowTutorials(Action callback) = 0;
    /// The player sees the screen, and nothing lies over it.
    virtual void OnIdle() {}
    virtual Routine LightFlames() = 0;

    bool IsMascotEvent() const { return m_Data->eventData.IsMiracleBatting(); }
    /// The tutorials of the season and the event.
    void AddSeasonTutorials(std::deque<TutorialIds>& ids) const;

private:
    void OnLeave() override;
    void InitializePennantTop();
    void ShowEvent();
    Routine Welcome();
    void TellOfEvent();
    void HideTobboEveRanking();
    std::string RushLine() const;
    Routine EndRush();  // has come while the screen was open

    Need<Node> m_BattleButton, m_ChallengeButton;  // of the race and of the strong
    Need<Node> m_TobboRashButton;                  // in the place of both during the rush
    Need<Node> m_GameCountParent;                  // today's matches, which an event doesn't limit
    Need<PennantTopSeasonEffect> m_SeasonEffect;
    // None until the areas of these events put them into the scene file
    Ref<PennantChampionshipBanner> m_QvxTopUI;
    Ref<PennantEventBlock> m_TobboEveUI;
    Ref<PennantEventRanking> m_TobboEveRankingUI;
    TobboEvent::RankingData m_TobboRankingData;
};

}  // namespace game
