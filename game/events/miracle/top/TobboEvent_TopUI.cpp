/*
 * Shows the home-run event's block on the season's top and handles its buttons. Show takes the
 * figures from PennantData, keeps the league flag, version and ranking callback for later clicks,
 * and picks between the normal and the rush look. m_bTouchEnable guards every click and is cleared
 * before another page or the ranking opens. The atlas loaded in Show is released in OnDestroy.
 */
#include "game/events/miracle/top/TobboEvent_TopUI.h"

#include "game/app/Common.h"
#include "game/events/miracle/Pictures.h"
#include "game/events/miracle/top/MascotPages.h"
#include "game/pennant/events/TobboEventRequests.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"
#include "toolkit/TouchBox.h"

namespace game {

COMPONENT(TobboEvent_TopUI)

void TobboEvent_TopUI::Show(PennantData& data, Action showRanking) {
    // The event is read without a check, so the caller must make sure that it is present.
    const auto& event = *data.eventData.miracle;
    m_AtlasManager.LoadAtlas();
    m_showRanking = std::move(showRanking);
    Owner().SetActive(true);
    SetReadyRush(event.IsReadyRush());
    SetSpecial(event.IsTobboRash());
    SetMedalNum(event.nMedalNum());
    m_bTouchEnable = true;
    // The gauge counts in percent, the sprite's fill from 0 to 1: 45 gives a fill of 0.45 and the
    // text "45%".
    const auto showGauge = [](SpriteView& meter, Label& value, int percent) {
        meter.SetFill(static_cast<float>(percent) / 100);
        value.SetText(fmt::format("{}%", percent));
    };
    showGauge(*m_Meter, *m_MeterValue, event.nTobboRashGauge());
    showGauge(*m_StarMeter, *m_StarMeterValue, event.nStarRashGauge());
    m_DateLimit->SetText(event.strFinishTime);
    m_NextNum->SetText(fmt::format("{}枚", event.nIncentiveMedalNum()));
    m_NextGet->SetText(event.strIncentiveName());
    // Show may run again on the same object; a picture that already has its texture is not
    // requested twice.
    if (!m_TobboRashPicture->GetTexture()) {
        Pictures::Show(*m_TobboRashPicture, AssetBundleId::MIRACLE_BATTING, "font_TOBBOrush");
    }
    m_TobboRashEffect->Owner().SetActive(false);
    m_FadeBackImage->SetActive(false);
    m_bLeagueMember = event.isLeague != 0;
    m_strVer = data.ver;
}

void TobboEvent_TopUI::SetReadyRush(bool isReady) {
    m_TobboRushReady->SetSprite(isReady ? "meter_rushstart" : "meter_rushstart_off");
    m_TobboRushReady->Get<TouchBox>()->SetEnabled(isReady);
}

void TobboEvent_TopUI::SetSpecial(bool isRush) {
    m_BG->SetSprite(isRush ? "page_2" : "page_1");
    m_RushGauge->SetActive(!isRush);
    // During the rush its gauge and start button give way to the star gauge, so the two gauges are
    // never active together.
    m_TobboRushReady->Owner().SetActive(!isRush);
    m_StarGauge->SetActive(isRush);
}

void TobboEvent_TopUI::SetMedalNum(int count) {
    // The cap comes before the digits are split. Units come first: with four sprites, 307 is shown
    // by setting 7, 0, 3 and then 0, so leading places show zeros.
    count = std::min(count, PennantData::EventData::EventMiracleSlot::LIMIT_VIEW_MEDAL);
    for (const auto& digit : m_MedalNum) {
        digit->SetSprite(std::to_string(count % 10));
        count /= 10;
    }
}

void TobboEvent_TopUI::ShowTobboRash(SeasonEffectType effectType, Action callback) {
    // The season's particles rest while the effect plays and start with the new type once it ends;
    // the caller goes on only after that, through the callback.
    if (m_SeasonEffect) m_SeasonEffect->StopAllParticles();
    m_TobboRashEffect->Owner().SetActive(true);
    m_FadeBackImage->SetActive(true);
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::CHEER_6);
    m_TobboRashEffect->ShowHide([this, effectType, callback = std::move(callback)] {
        m_TobboRashEffect->Owner().SetActive(false);
        m_FadeBackImage->SetActive(false);
        if (m_SeasonEffect) m_SeasonEffect->StartParticles(effectType);
        if (callback) callback();
    });
}

void TobboEvent_TopUI::OnClickMisc(const Ref<Node>& obj) {
    if (!m_bTouchEnable) return;
    GuiSoundHelper::PlayOKSound();
    const std::string& name = obj->Name();
    if (name == "TobboRule") {
        m_bTouchEnable = false;
        OpenPage("eventmiracle/help/");
    } else if (name == "TobboRanking") {
        m_bTouchEnable = false;
        if (m_showRanking) m_showRanking();
    } else if (name == "TobboBorad") {
        // Touches stay enabled when OpenBoard returns false, so the player can go on using this
        // block.
        m_bTouchEnable = !MascotPages::OpenBoard(m_bLeagueMember, m_strVer);
    } else if (name == "TobboRashReady") {
        StartRoutine(AskForRush());
    }
}

Routine TobboEvent_TopUI::AskForRush() {
    // Refusing ends the routine before anything is sent, and the buttons keep working.
    if (!co_await AskYesNo("トッボラッシュ", "トッボラッシュを発動しますか？")) co_return;
    co_await AskToChange<TobboEvent::DBRequestTobboEveFever>();
    m_bTouchEnable = false;
    OpenPage(Common::Url(UrlListEnum::PENNANT));
}

}  // namespace game
