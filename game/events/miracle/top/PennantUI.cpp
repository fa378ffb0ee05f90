/*
 * Drives the season tab within the slot event's top: news is told in a fixed order, each part
 * awaited, and a touch counts only while both the base panel and TopUI, the owner of the ranking
 * request, allow it.
 */
#include "game/events/miracle/top/PennantUI.h"

#include "game/events/miracle/top/TopUI.h"
#include "game/resources/GuiSoundHelper.h"

namespace game::FruitsRush {

COMPONENT(FruitsRush::PennantUI)

TopUI& PennantUI::Top() const {
    return *Owner().GetAbove<TopUI>();
}

bool PennantUI::TouchEnable() const {
    return PennantTopPanel::TouchEnable() && Top().TouchEnable();
}

Routine PennantUI::ShowNews() {
    co_await ShowResults();
    co_await ShowStreakEnd();
}

void PennantUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "EventRankingButton") return PennantTopPanel::OnClickMisc(obj);
    if (!TouchEnable()) return;
    GuiSoundHelper::PlayOKSound();
    Top().DBRequestTobboEveRanking();
}

}  // namespace game::FruitsRush
