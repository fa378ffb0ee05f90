/*
 * Fills the match header with the inning, the teams and one of two variants. Init sets the shared
 * labels, then picks the event or the normal header by whether the match has an event status. The
 * inning text is renewed through SetInningText at each change of half.
 */
#include "game/playback/battle/BattleHeaderController.h"

#include "engine/data/Date.h"
#include "game/app/Baseball_System.h"
#include "game/ui/widgets/SequentialNumberSpriteController.h"

namespace game::Playback {

COMPONENT(BattleHeaderController)

void BattleHeaderController::Init(const MatchResult& match) {
    SetInningText(match.Progress.Inning, match.Progress.TopBottom);
    m_teamTextLeft->SetColour(Colour::Yellow);
    // The player's own team is on the left in yellow, whichever side bats first.
    m_teamTextLeft->SetText(match.TeamDataList[match.MyOffenceOrder].Name);
    m_teamTextRight->SetText(match.TeamDataList[match.OpponentOffenceOrder()].Name);

    const bool isEvent = match.EventStatus.has_value();
    Owner().Find("Header")->SetActive(!isEvent);
    Owner().Find("EventHeader")->SetActive(isEvent);
    if (isEvent) {
        m_eventText->SetText(match.EventStatus->LimitText);
    } else {
        InitNormalHeader(match);
    }
}

void BattleHeaderController::InitNormalHeader(const MatchResult& match) {
    const Ref<Node> name = Owner().Find("Header/ClassName");
    // Without the node or its controller the class is left out, and the date still appears.
    if (const auto sprite = name ? name->Get<SequentialNumberSpriteController>() : nullptr) {
        sprite->Init();
        sprite->Setup(match.ClassLevel);
    }
    m_dayText->SetText(Date::Local(Date::Now()).Format("yyyy.M.d(ddd)"));
}

void BattleHeaderController::SetInningText(int inning, int topBottom) {
    m_inningText->SetText(Baseball_System::Util::GetInningText(inning, topBottom == 1));
}

}  // namespace game::Playback
