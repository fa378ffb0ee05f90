/*
 * Fills the medal box panel from the season's data and passes the medal count on to the header of
 * the TopUI above it. Show has to come first, since it stores the pointer that the other methods
 * read. Data gives the base panel its boxes, and ShowMedals copies the boxes' medal count into the
 * event's parameters before ShowPoint displays it.
 */
#include "game/events/miracle/top/EventUI.h"

#include <algorithm>
#include <limits>

#include "game/events/miracle/top/MascotPages.h"
#include "game/events/miracle/top/TopUI.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/widgets/RowScroll.h"

namespace game::FruitsRush {

COMPONENT(FruitsRush::EventUI)

EventUI::EventUI()
    : BoxGachaPanel({AssetBundleId::MIRACLE_SLOT, 0.5f,
                     "トッボメダルが不足しています。\nミラクルホームランに参加して\n"
                     "トッボメダルを集めましょう！",
                     false}) {}

TopUI& EventUI::Top() const {
    return *Owner().GetAbove<TopUI>();
}

MiracleSlot::BoxData* EventUI::Data() const {
    // Null before the first Show, without a slot event, or when the event brings no lottery info.
    if (!m_Data || !m_Data->eventData.miracleSlot) return nullptr;
    auto& boxes = m_Data->eventData.miracleSlot->lotteryInfo;
    return boxes ? &*boxes : nullptr;
}

bool EventUI::IsCovered() const {
    return !Top().TouchEnable();
}

void EventUI::Show(PennantData& data) {
    m_Data = &data;
    Owner().SetActive(true);
    // The event itself must be present here; only its boxes may be missing, and then the step
    // reward still shows while the box area is hidden.
    m_stepIncentive.Setup(*data.eventData.miracleSlot);
    const auto* boxes = Data();
    m_GachaBoxParent->SetActive(boxes != nullptr);
    if (!boxes) return;
    SetupGrade(boxes->m_CurrentGrade);
    ShowPoint();
    StartRoutine(Welcome());
}

void EventUI::StepIncentive::Setup(const EventData& eventData) const {
    const int64_t total = eventData.parameters.totalPoint;
    const auto reward = eventData.GetNextStepIncentive();
    m_TotalMedal->SetText(fmt::format("[55ff55]{}枚[-]", total));
    // With the next reward at 500 medals and a total of 420, this reads 80. Without a next reward
    // it shows red dashes.
    m_NextMedal->SetText(eventData.nextMedalIncentive
                             ? fmt::format("{}枚", eventData.nextMedalIncentive->medal - total)
                             : "[ff0000]----枚[-]");
    ShowRowPicture(m_Texture, reward ? reward->imgPath : "");
}

/// The boxes' replies have them as they are; the header has its own.
void EventUI::ShowMedals() {
    m_Data->eventData.miracleSlot->parameters.currentPoint = Data()->m_UserGachaData.lotteryPoint;
    ShowPoint();
}

void EventUI::ShowPoint() {
    const int64_t medals = m_Data->eventData.miracleSlot->parameters.currentPoint;
    // The label stops at the largest int, while the header gets the full number and does its own
    // clamping.
    m_MedalLabel->SetText(
        fmt::format("{}枚", std::min<int64_t>(medals, std::numeric_limits<int>::max())));
    Top().Header().SetMedalNum(medals);
}

void EventUI::OnClickMisc(const Ref<Node>& obj) {
    const std::string& name = obj->Name();
    // Other buttons go to the base panel before the busy and covered checks, which here guard only
    // these two.
    if (name != "HelpButton" && name != "BoardButton") return BoxGachaPanel::OnClickMisc(obj);
    if (IsBusy() || IsCovered()) return;
    GuiSoundHelper::PlayOKSound();
    if (name == "HelpButton") return OpenPage("eventmiracleslot/help/");
    MascotPages::OpenBoard(m_Data->eventData.miracleSlot->isLeague != 0, m_Data->ver);
}

}  // namespace game::FruitsRush
