/*
 * Joins the season and the slot event as two tabs under one header. Show keeps a pointer to the
 * caller's PennantData, plays an opening if one is due, then ShowUI resets everything to the
 * season tab and starts Welcome, which tells the news one by one. Clicks on a tab slide between
 * the two panels, with m_slide guarding against a second slide. The ranking hides this node and
 * brings it back through a callback.
 */
#include "game/events/miracle/top/TopUI.h"

#include "engine/motion/Tween.h"
#include "game/pennant/events/TobboEventRequests.h"
#include "game/pennant/top/Pennant_TopScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game::FruitsRush {

COMPONENT(FruitsRush::TopUI)

EventData* TopUI::Event() const {
    // Read from the data at each call, never kept, and only valid after Show has set m_TopData.
    // Callers test for null because the season goes on without the event.
    auto& event = m_TopData->eventData.miracleSlot;
    return event ? &*event : nullptr;
}

bool TopUI::TouchEnable() const {
    return !m_slide.Running() && !m_EventUI->IsBusy();
}

void TopUI::Show(PennantData& data) {
    m_AtlasManager.LoadAtlas();
    m_TopData = &data;
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::PENNANT, nullptr);
    const int opening = Event() ? Event()->openingStageId : 0;
    // Stage 0 means there is no opening. Otherwise ShowUI runs as the opening's callback, so
    // nothing of this screen is set up before then.
    if (opening == 0) return ShowUI();
    Owner().GetAbove<Pennant_TopScene>()->ShowOpening(opening, Bind(this, &TopUI::ShowUI));
}

void TopUI::ShowUI() {
    Owner().SetActive(true);
    m_TobboEveRankingUI->Hide();
    m_CutInUI->Setup();
    m_EventHeader->Owner().SetActive(Event() != nullptr);
    if (Event()) m_EventHeader->Show(*Event());
    CurrentTab = Tab::Pennant;
    UpdateTab(CurrentTab);
    m_EventUI->Hide();
    // A former slide may have left the season 1000 to the left; it must return to the middle
    // before it is shown.
    m_PennantUI->Owner().SetLocalPosition(Vec3(0));
    m_PennantUI->Show(*m_TopData);
    StartWelcome(Welcome());
}

void TopUI::Hide() {
    Owner().SetActive(false);
    m_PennantUI->Hide();
    m_EventUI->Hide();
    m_AtlasManager.UnloadAtlas();
}

// News

Routine TopUI::Welcome() {
    if (Event()) co_await Explain(TutorialIds::MIRACLESLOT_TOP);
    co_await m_PennantUI->ShowNews();
    // Without the event only the season's news is told; everything below dereferences Event().
    if (!Event()) co_return;
    TellOfEnd();
    co_await ShowModes();
    co_await m_EventHeader->ShowGains(*Event());
}

bool TopUI::HasNews() const {
    return PennantTopUIBase::HasNews() || m_EventUI->IsBusy() || m_EventUI->HasNews();
}

void TopUI::TellOfEnd() {
    // The exchange clears the flag in the shared data, so the message appears once per reply.
    if (std::exchange(Event()->endDialog, 0) < 1) return;
    Tell("イベント終了", "ペナントイベントは終了しました。\n結果はお知らせからご覧ください。");
}

/// A mode that begins is told of once, however often the server does.
Routine TopUI::ShowModes() {
    EventData& event = *Event();
    // The static flags remember the mode last seen. They are updated before the first co_await and
    // fall back to false when a mode is over, so its next start is told again. A rush takes
    // precedence over the bonus mode.
    const bool isRushNew = event.IsTobboRashEffect && !PennantData::m_bShowTobboRash;
    const bool isZoneNew =
        !event.IsTobboRashEffect && event.IsBonusModeEffect && !PennantData::m_bShowMiracleZone;
    PennantData::m_bShowTobboRash = event.IsTobboRashEffect;
    PennantData::m_bShowMiracleZone = !event.IsTobboRashEffect && event.IsBonusModeEffect;
    if (isRushNew) {
        co_await m_CutInUI->ShowTobboRashEffect(false);
        co_await Explain(TutorialIds::MIRACLESLOT_TOBBO_RUSH);
    } else if (isZoneNew) {
        constexpr int pointsOfMatch = 20;
        const auto& zone = event.parameters;
        // Whole matches are wanted: 60 bonus points give 3, and 50 give 2, as the division drops
        // the rest.
        co_await m_CutInUI->ShowMiracleZoneEffect(zone.bonusMode, zone.bonusPoint / pointsOfMatch);
        if (event.IsMiracleZone()) co_await Explain(TutorialIds::MIRACLESLOT_MIRACLE_BONUS);
    } else if (!event.IsTobboRashEffect && !event.IsBonusModeEffect) {
        // End effects play only when neither mode is on, and at most one of them per call. Each
        // flag is cleared as it is read.
        if (std::exchange(event.IsFinishTobboRash, false)) {
            co_await m_CutInUI->ShowTobboRashFinishEffect();
        } else if (std::exchange(event.isFinishBonusMode, false)) {
            co_await m_CutInUI->ShowMiracleZoneFinishEffect();
        }
    }
}

// Tabs

void TopUI::OnClickMisc(const Ref<Node>& obj) {
    const std::string& name = obj->Name();
    if (name != "Pennant_Tab" && name != "Event_Tab") return;
    // A running slide blocks the tabs in every case. A busy event panel blocks them too, unless it
    // is merely awaiting news.
    if (!TouchEnable() && (m_slide.Running() || !m_EventUI->IsAwaitingNews())) return;
    const Tab tab = name == "Event_Tab" ? Tab::FruitsRush : Tab::Pennant;
    GuiSoundHelper::PlayOKSound();
    if (tab != CurrentTab && Event()) m_slide = StartRoutine(ChangeTabView(tab));
}

/// The season lies to the left of the boxes.
Routine TopUI::ChangeTabView(Tab tab) {
    constexpr float distance = 1000;
    const Tween::Options options{.seconds = 0.5f, .local = true};
    const bool isEvent = tab == Tab::FruitsRush;
    Node &season = m_PennantUI->Owner(), &boxes = m_EventUI->Owner();
    CurrentTab = tab;
    UpdateTab(tab);
    // Start positions are set outright, then both move by the same distance. Towards the event the
    // season goes from 0 to -1000 and the boxes from 1000 to 0; the way back mirrors this.
    season.SetLocalPosition({isEvent ? 0 : -distance, 0, 0});
    boxes.SetLocalPosition({isEvent ? distance : 0, 0, 0});
    season.SetActive(true);
    if (isEvent) m_EventUI->Show(*m_TopData);
    Tween::Move(season, {.x = isEvent ? -distance : 0}, options);
    const auto move = Tween::Move(boxes, {.x = isEvent ? 0 : distance}, options);
    // Both tweens share their options, so waiting for one covers both. Only then may the panel
    // that has left be switched off.
    co_await move;
    (isEvent ? season : boxes).SetActive(false);
}

void TopUI::UpdateTab(Tab tab) {
    m_TabButtons.at(0)->SetSprite(tab == Tab::Pennant ? "tab_penantA" : "tab_penant");
    m_TabButtons.at(1)->SetSprite(tab == Tab::FruitsRush ? "tab_eventA" : "tab_event");
}

// The event's ranking

void TopUI::DBRequestTobboEveRanking() {
    if (Event()) StartRoutine(ShowRanking());
}

Routine TopUI::ShowRanking() {
    const JSONElement reply = co_await Ask<TobboEvent::DBRequestMiracleSlotRanking>();
    TobboEvent::RankingData ranking;
    ranking.Deserialize(reply);
    // Runs when the player leaves the ranking. The event is tested again, and the header is drawn
    // anew together with its gains.
    const auto onBack = [this] {
        Owner().SetActive(true);
        m_TobboEveRankingUI->Hide();
        if (Event()) m_EventHeader->ShowWithGains(*Event());
    };
    Owner().SetActive(false);
    m_TobboEveRankingUI->Show(ranking, Event() && Event()->isLeague != 0, Bind(this, onBack));
}

}  // namespace game::FruitsRush
