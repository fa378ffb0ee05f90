/*
 * Brings up a season's top together with the mascot's event or the championship. Show keeps a
 * pointer to the record, lets an opening story run first, then fills the panel, picks the event's
 * block and starts the welcome, a routine that tells the news piece by piece. Frames, clicks and
 * routines read the record through m_Data, so it must outlive their use of it. Derived classes
 * supply the event view, the tutorials and the flames.
 */
#include "game/pennant/top/PennantTopWithEvents.h"

#include "game/app/GameData.h"
#include "game/pennant/events/TobboEventRequests.h"
#include "game/pennant/top/Pennant_TopScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game {

// Coming up

void PennantTopWithEvents::Show(PennantData& data) {
    m_Data = &data;
    GUIOverlayManager::I()->GetFooterUI()->Show(FooterUI::BUTTON::PENNANT, nullptr);
    // Stage 0 means that there is no story. Otherwise the panel is filled by the callback, which
    // takes the record from m_Data, so that is set first.
    const int opening = IsMascotEvent() ? data.eventData.miracle->openingStageId : 0;
    if (opening == 0) return InitializePennantTop();
    SceneRoot().ShowOpening(opening, Bind(this, &PennantTopWithEvents::InitializePennantTop));
}

void PennantTopWithEvents::InitializePennantTop() {
    PennantTopPanel::Show(*m_Data);
    const bool isRush = m_Data->IsTobboRash();
    m_BattleButton->SetActive(!isRush);
    m_ChallengeButton->SetActive(!isRush);
    m_TobboRashButton->SetActive(isRush);
    m_GameCountParent->SetActive(!IsMascotEvent());
    ShowEvent();
    StartWelcome(Welcome());
}

void PennantTopWithEvents::ShowEvent() {
    // Each block is put away first, as a new reply can bring another event or none. The plain view
    // set here is what remains when an event has ended.
    if (m_TobboEveUI) m_TobboEveUI->Hide();
    if (m_TobboEveRankingUI) m_TobboEveRankingUI->Hide();
    if (m_QvxTopUI) m_QvxTopUI->Hide();
    SetEventView(false);
    if (IsMascotEvent()) {
        const auto& event = *m_Data->eventData.miracle;
        // The particles start before the test for the end, so an ended event still has them and
        // lacks only its block.
        m_SeasonEffect->StartParticles(
            static_cast<PennantTopSeasonEffect::SeasonEffectType>(event.seasonEffectType));
        if (event.IsEventEnd()) return;
        SetEventView(true);
        if (!m_TobboEveUI) return;
        m_TobboEveUI->Show(*m_Data, Bind(this, [this] { StartRoutine(ShowTobboEveRanking()); }));
    } else if (m_Data->IsQVXOpen() && m_QvxTopUI) {
        m_QvxTopUI->InitQVXUI(*m_Data, Bind(this, [this] { SetTouchEnable(false); }));
    }
}

void PennantTopWithEvents::Hide() {
    PennantTopPanel::Hide();
    if (m_QvxTopUI) m_QvxTopUI->Hide();
    if (m_TobboEveUI) m_TobboEveUI->Hide();
}

void PennantTopWithEvents::OnLeave() {
    m_SeasonEffect->StopAllParticles();
}

// News

Routine PennantTopWithEvents::Welcome() {
    // One object plays both parts: the tutorials call it as their callback, and that lets the wait
    // below go on.
    const Answer<> read;
    ShowTutorials(read);
    co_await read;
    co_await ShowResults();
    OnIdle();
    if (!IsMascotEvent()) co_await LightFlames();
    co_await ShowStreakEnd();
    TellOfEvent();
}

void PennantTopWithEvents::TellOfEvent() {
    auto& event = m_Data->eventData.miracle;
    if (!event) return;
    if (!IsMascotEvent()) {
        // The exchange zeroes the mark in the record, so the notice comes once for a reply that
        // sets it to 1 or more.
        if (std::exchange(event->endDialog, 0) < 1) return;
        Tell("イベント終了", "ペナントイベントは終了しました。\n結果はお知らせからご覧ください。");
        return;
    }
    // The flag is static and outlives the screen. Only a change from no rush to rush counts as
    // new, so the old value must be read before the next line overwrites it.
    const bool isNew = event->IsTobboRash() && !PennantData::m_bShowTobboRash;
    PennantData::m_bShowTobboRash = event->IsTobboRash();
    if (isNew && m_TobboEveUI) {
        m_TobboEveUI->ShowTobboRash(
            static_cast<PennantTopSeasonEffect::SeasonEffectType>(event->seasonEffectType),
            nullptr);
    }
}

void PennantTopWithEvents::AddSeasonTutorials(std::deque<TutorialIds>& ids) const {
    if (GameData::PennantYear == 2017) ids.push_back(TutorialIds::PENNANT_TOP_SEASON);
    if (IsMascotEvent() && m_Data->eventData.miracle->IsReadyRush()) {
        ids.push_back(TutorialIds::MIRACLE_READY_RUSH);
    }
}

void PennantTopWithEvents::OnFrame() {
    // The test covers frames that come before Show has set m_Data. The text is made anew each
    // frame, which keeps the time in it current.
    if (m_Data) m_Streak->ShowLine(m_Data->IsTobboRash() ? RushLine() : "");
}

std::string PennantTopWithEvents::RushLine() const {
    const auto& event = *m_Data->eventData.miracle;
    if (!event.IsRemainRushTime()) {
        return "[ffff00]ゴールデンチームを打ち負かせ！最後の一打席勝負！[-]";
    }
    return "[ffff00]＜トッボラッシュ残り時間[-][ff0000]" + event.GetRashEndAt() +
           "[-][ffff00]＞[-]";
}

// The event's ranking

Routine PennantTopWithEvents::ShowTobboEveRanking() {
    if (!IsMascotEvent() || !m_TobboEveRankingUI) co_return;
    const auto stay = [this] {
        if (m_TobboEveUI) m_TobboEveUI->SetTouchEnable(true);
    };
    // If the request fails, stay lets the event's block be touched again.
    const JSONElement reply = co_await Ask<TobboEvent::DBRequestTobboEveRanking>().OrElse(stay);
    // Emptied first, so that nothing from an earlier ranking remains where the reply has no value.
    m_TobboRankingData = {};
    m_TobboRankingData.Deserialize(reply);
    Owner().SetActive(false);
    if (m_TobboEveUI) m_TobboEveUI->Hide();
    // The record can change while the request is awaited, so the event is tested again before its
    // data is read.
    const bool isLeague = IsMascotEvent() && m_Data->eventData.miracle->isLeague != 0;
    m_TobboEveRankingUI->Show(m_TobboRankingData, isLeague,
                              Bind(this, &PennantTopWithEvents::HideTobboEveRanking));
}

void PennantTopWithEvents::HideTobboEveRanking() {
    Owner().SetActive(true);
    if (IsMascotEvent() && m_TobboEveUI) {
        m_TobboEveUI->Owner().SetActive(true);
        m_TobboEveUI->SetTouchEnable(true);
    }
    m_TobboEveRankingUI->Hide();
}

void PennantTopWithEvents::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "TobboRashButton") return PennantTopPanel::OnClickMisc(obj);
    if (!TouchEnable()) return;
    GuiSoundHelper::PlayOKSound();
    // The button can outlast the rush. While the rush runs it asks for a match, and afterwards it
    // tells of the end and reloads.
    if (m_Data->IsTobboRash()) return RequestMatching(BattleType::RATING);
    StartRoutine(EndRush());
}

Routine PennantTopWithEvents::EndRush() {
    co_await Tell("トッボラッシュ", "トッボラッシュは終了しました。");
    // The scene runs the reload, since it hides this screen and shows it again on the way.
    SceneRoot().StartRoutine(SceneRoot().Initialize());
}

}  // namespace game
