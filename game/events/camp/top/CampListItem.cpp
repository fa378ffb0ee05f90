/*
 * Draws one camp of the map in one of three looks, chosen by its status: closed, on offer or in
 * training. Init stores the record and draws it at once; Show then makes the panel visible and, in
 * training, starts a clock that writes the remaining time back into the shared record. When the
 * time is over, the clock calls Init itself, so the panel changes its look without help from
 * outside.
 */
#include "game/events/camp/top/CampListItem.h"

#include <algorithm>

#include "engine/data/Date.h"
#include "game/events/camp/MileDigits.h"
#include "game/ui/widgets/RowScroll.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::CampListItem)

CampListItem::Arrows CampListItem::Arrows::Of(TrainingType type, int level) {
    constexpr int five = 5;
    switch (type) {
        case TrainingType::AWAKING:
        case TrainingType::GRADE:
            // Level 5 is five plain arrows; level 7 is 7 / 5 + 7 % 5 = 3, of which the first gets
            // the picture for five.
            if (level > five) return {level / five + level % five, true};
            return {level, false};
        case TrainingType::SUB_ABILITY:
            // Level 8 gives 8 - 8 + 1 = 1 arrow; level 5 would give -2, which is held at 0.
            return {std::max(level - SUBABILITY_MIN_LEVEL + 1, 0), false};
        default:
            return {level, false};
    }
}

std::string CampListItem::TimeText(int seconds) {
    // Rounded up to whole minutes: 1 second is still 0:01, and 3541 seconds are (3541 + 59) / 60 =
    // 60 minutes, so 1:00. Negative times count as 0.
    const int minutes = (std::max(seconds, 0) + 59) / 60;
    return fmt::format("{}:{:02}", minutes / 60, minutes % 60);
}

void CampListItem::Init(const Camp& camp, Action onFinished) {
    m_Data = camp;
    m_FinishProgressCallback = std::move(onFinished);
    Setup();
}

void CampListItem::Setup() {
    // Only an offer turns arrows on, and no look turns them off, so those of the last camp would
    // stay without this.
    for (const auto& arrow : m_Arrow) arrow->Owner().SetActive(false);
    m_Area->SetSprite(fmt::format("map_{}", m_Data->region));
    m_ComplateEffect->Stop();
    switch (m_Data->Status()) {
        case CampStatus::DISABLED:
            return ShowDisabled();
        case CampStatus::ENABLED:
            return ShowOffer();
        case CampStatus::PROCESSING:
            return ShowTraining();
    }
}

void CampListItem::ShowDisabled() {
    m_Panel->SetSprite("panel_frame_0");
    m_Panel->Owner().SetActive(true);
    for (const Ref<Node>& part :
         {Ref<Node>(&m_TrainingIcon->Owner()), Ref<Node>(&m_TrainingCategory->Owner()),
          Ref<Node>(m_IsComplate), Ref<Node>(m_IsTraining), Ref<Node>(m_MileInfo),
          Ref<Node>(m_TimeInfo), Ref<Node>(m_ComplatedFrame)}) {
        part->SetActive(false);
    }
    Get<Button>()->SetEnabled(false);
}

void CampListItem::ShowOffer() {
    m_Panel->SetSprite(fmt::format("panel_frame_{}", m_Data->type));
    m_TrainingIcon->SetSprite(fmt::format("panel_icon_{}", m_Data->type));
    m_TrainingCategory->SetSprite(fmt::format("panel_category_{}_{}", m_Data->type, m_Data->level));
    ShowPanelArrows();
    ShowMiles(m_MileNumber, m_Data->requiredMile);
    m_Panel->Owner().SetActive(true);
    m_TrainingIcon->Owner().SetActive(true);
    m_TrainingCategory->Owner().SetActive(true);
    m_MileInfo->SetActive(true);
    m_IsComplate->SetActive(false);
    m_IsTraining->SetActive(false);
    m_TimeInfo->SetActive(false);
    m_ComplatedFrame->SetActive(false);
    Get<Button>()->SetEnabled(true);
}

void CampListItem::ShowTraining() {
    const bool isFinished = m_Data->IsFinished();
    m_TrainingCategory->SetSprite(fmt::format("panel_category_{}_{}", m_Data->type, m_Data->level));
    m_Panel->SetSprite("panel_frame_0");
    m_TrainingCharaThumbnail->Owner().SetActive(!isFinished);
    m_ComplateCharaThumbnail->Owner().SetActive(isFinished);
    ShowRowPicture(isFinished ? m_ComplateCharaThumbnail : m_TrainingCharaThumbnail,
                   m_Data->GetThumbnailUrl());
    if (!isFinished) m_Time->SetText(TimeText(m_Data->remainingTime));
    m_IsComplate->SetActive(isFinished);
    m_ComplatedFrame->SetActive(isFinished);
    m_IsTraining->SetActive(!isFinished);
    m_TimeInfo->SetActive(!isFinished);
    m_Panel->Owner().SetActive(!isFinished);
    m_MileInfo->SetActive(false);
    m_TrainingIcon->Owner().SetActive(false);
    m_TrainingCategory->Owner().SetActive(true);
    Get<Button>()->SetEnabled(true);
    if (!isFinished) return;
    m_ComplateEffect->Play();
    if (m_FinishProgressCallback) m_FinishProgressCallback();
}

void CampListItem::ShowPanelArrows() {
    const Arrows arrows = Arrows::Of(m_Data->TrainingType(), m_Data->level);
    const std::string sprite = fmt::format("panel_arrow_{}", m_Data->type);
    // A level beyond the number of arrow sprites shows all of them and no more.
    for (int i = 0; i < std::min(arrows.count, static_cast<int>(m_Arrow.size())); ++i) {
        m_Arrow[i]->Owner().SetActive(true);
        m_Arrow[i]->SetSprite(i == 0 && arrows.isFirstFive ? sprite + "_over5" : sprite);
    }
}

void CampListItem::Show() {
    Owner().SetActive(true);
    // Else two clocks could write to the same label.
    StopRoutines("CountDown");
    if (m_Data->Status() == CampStatus::PROCESSING) StartRoutine(CountDown(), "CountDown");
}

void CampListItem::Hide() {
    StopRoutines("CountDown");
    Owner().SetActive(false);
}

void CampListItem::PlayIdleAnimation() {
    m_Animation->Play("PanelIdle");
}

Routine CampListItem::CountDown() {
    const Camp camp = m_Data;
    // A fixed end keeps slow frames from adding up to an error; each frame works out the rest
    // anew.
    const int64_t end = Date::Now() + camp->remainingTime;
    while (camp->remainingTime > 0) {
        co_await NextFrame();
        camp->remainingTime = static_cast<int>(std::max<int64_t>(end - Date::Now(), 0));
        m_Time->SetText(TimeText(camp->remainingTime));
    }
    // A record that came in below 0 skips the loop; MainUI looks for exactly 0 when it collects
    // finished camps.
    camp->remainingTime = 0;
    Init(camp, nullptr);
}

}  // namespace game::QuizBatting
