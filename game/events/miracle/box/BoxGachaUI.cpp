/*
 * Adds lights, the mascot, step rewards and a developers' menu to the panel of boxes. Setup stores
 * the server's reply in m_Data, draws the box and starts Welcome, which ends in TellFirstNews.
 * From then on the base class drives the screen and calls back through the overrides: OnSlide
 * hides the lights, and SetupGrade brings them back with the next box.
 */
#include "game/events/miracle/box/BoxGachaUI.h"

#include <array>

#include "engine/debug/DebugGui.h"
#include "engine/graphics/Screen.h"
#include "game/app/Common.h"
#include "game/app/UtilSystem.h"
#include "game/data/UtilJSON.h"
#include "game/events/miracle/Pictures.h"
#include "game/events/miracle/box/EventLottery2Requests.h"
#include "game/events/miracle/box/MiracleSlotDebugRequests.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game::MiracleSlot {

COMPONENT(BoxGachaUI)

namespace {

void ShowInSize(PictureView& view, const std::string& name) {
    Pictures::ShowInItsSize(view, AssetBundleId::SLOT_BOXGACHA, name);
    // Needed on every call, because Hide has switched the nodes off before a slide.
    view.Owner().SetActive(true);
}

}  // namespace

// The lights

void BoxGachaUI::ShadowLight::Show(int grade) const {
    constexpr std::array lights{"grade1_2", "grade3_4", "grade5_6", "grade7_8", "grade9_10"};
    constexpr std::array shadows{"grade1_2", "grade3_4", "grade5_6", "grade7_8_9_10",
                                 "grade7_8_9_10"};
    const bool isGrade = grade >= 1 && grade < BoxData::LOOP_A;
    // Two grades share a light: 7 gives (7 - 1) / 2 = 3, so "grade7_8", and 9 gives 4, so
    // "grade9_10", while both have the shadow "grade7_8_9_10". Five pairs reach up to grade 10, so
    // LOOP_A can't be more than 11. Other grades use "loopABC".
    const auto pair = static_cast<size_t>(isGrade ? (grade - 1) / 2 : 0);
    const std::string light = isGrade ? lights[pair] : "loopABC";
    const std::string shadow = isGrade ? shadows[pair] : "loopABC";
    ShowInSize(*m_LightGrade_1, "light_" + light + "_1");
    ShowInSize(*m_LightGrade_2, "light_" + light + "_2");
    ShowInSize(*m_ShadowCase, "shadow_case_" + shadow);
    ShowInSize(*m_ShadowTobbo, "shadow_tobbo_" + shadow);
    ShowInSize(*m_Light, "light_white");
}

void BoxGachaUI::ShadowLight::Hide() const {
    for (const auto* view :
         {&m_LightGrade_1, &m_LightGrade_2, &m_ShadowCase, &m_ShadowTobbo, &m_Light}) {
        (*view)->Owner().SetActive(false);
    }
}

// The screen

BoxGachaUI::BoxGachaUI()
    : BoxGachaPanel({AssetBundleId::SLOT_BOXGACHA, 0.2f,
                     "トッボメダルが不足しているため\nトッボメダルガチャを回せません。", true}) {}

int BoxGachaUI::EventType() const {
    return m_Data && m_Data->m_GachaData.eventType != 0 ? m_Data->m_GachaData.eventType
                                                        : m_EventType;
}

void BoxGachaUI::Setup(const JSONElement& top, int eventType) {
    m_EventType = eventType;
    // A new BoxData is made each time, so nothing of an earlier reply remains. It must be filled
    // before SetupGrade and ShowMedals read it.
    m_Data.emplace().Deserialize(top);
    SetupGrade(m_Data->m_CurrentGrade);
    ShowInSize(*m_TobboTexture, "tobbo");
    ShowMedals();
    // Started outside m_Action, so the player isn't busy while the news is fetched.
    StartRoutine(Welcome());
}

void BoxGachaUI::SetupGrade(int grade) {
    BoxGachaPanel::SetupGrade(grade);
    m_ShadowLight.Show(grade);
}

Routine BoxGachaUI::TellFirstNews() {
    co_await TellNews();
    // Step rewards are asked for only on arrival, after stamps and a new box have been shown. News
    // after a draw goes straight to TellNews.
    if (m_Data->m_GachaData.hasStep) co_await ShowStepIncentives();
}

Routine BoxGachaUI::ShowStepIncentives() {
    const JSONElement reply = co_await Ask<DBRequestEventLottery2GetStepIncentive>(EventType());
    m_Data->UpdateUserGachaData(reply);
    const auto prizes = BoxData::Deserialize_IncentiveList(reply);
    // No reward was reached, so no dialog opens.
    if (prizes.empty()) co_return;
    // The colour tag opened here is closed by [-] after the last prize, so all the names stand in
    // red.
    std::string text = "規定のトッボメダルに到達したので\n[ff0000]";
    std::vector<std::string> pictures;
    for (const auto& prize : prizes) {
        text += prize.GetIncentive().text + "\n";
        pictures.push_back(prize.GetIncentive().GetImageURL());
    }
    co_await ShowGain("トッボメダル達成報酬", text + "[-]を獲得しました。", pictures);
}

void BoxGachaUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "HelpButton") return BoxGachaPanel::OnClickMisc(obj);
    // Help and back also work while only the server's news is awaited, unlike the buttons of the
    // base class.
    if (IsBusy() && !IsAwaitingNews()) return;
    GuiSoundHelper::PlayOKSound();
    OpenPage(fmt::format("eventlottery2/help/?eventType={}", EventType()));
}

void BoxGachaUI::OnClickBack(const Ref<Node>&) {
    if (IsBusy() && !IsAwaitingNews()) return;
    GuiSoundHelper::PlayNoSound();
    CloseBoxScene();
}

void BoxGachaUI::CloseBoxScene() {
    OpenPage("eventmiracleslot/help/");
}

// For developers

void BoxGachaUI::OnDebugGui() {
    if (!UtilSystem::IsDebug()) return;
    const auto width = static_cast<float>(Screen::Width());
    const auto height = static_cast<float>(Screen::Height());
    // Positions are shares of the screen, but the height of a button follows the width: at 720 x
    // 1280, (0.3, 0.1, 0.5) gives a button at 216, 128 that is 360 wide and 72 high.
    const auto button = [&](float x, float y, float size, const char* label) {
        return DebugGui::Button({x * width, y * height, size * width, 0.1f * width}, label);
    };
    // m_debugTouches both holds the touches and tells that the menu is open. It can be opened only
    // while no action runs.
    if (!m_debugTouches) {
        if (button(0.8f, 0.1f, 0.3f, "デバッグ") && !IsBusy()) {
            m_debugTouches = GUIOverlayManager::I()->HoldTouches();
        }
        return;
    }
    const auto choose = [this](Routine action) {
        // The touches are released before the action starts, so that its dialogs can be used.
        m_debugTouches.reset();
        Start(std::move(action));
    };
    if (button(0.3f, 0.1f, 0.5f, "ボックスを進める")) choose(ForceBoxChange());
    if (button(0.3f, 0.2f, 0.5f, "イベントデータをリセット")) choose(ResetEvent());
    if (button(0.3f, 0.3f, 0.5f, "100000メダル付与")) choose(AddMedals());
    if (button(0.3f, 0.4f, 0.5f, "戻る")) m_debugTouches.reset();
}

Routine BoxGachaUI::ForceBoxChange() {
    co_await Ask<DBRequestEventLottery2Develop_ForceBoxChange>(EventType());
    // The local data moves on only after the server has replied, and ChangeGrade then shows the
    // result.
    m_Data->ForceChange_NextBoxId();
    co_await ChangeGrade(true);
}

Routine BoxGachaUI::ResetEvent() {
    const bool isSure = co_await AskYesNo(
        "[ff0000]--注意--[-]",
        "リセットを実行すると全ボックスが獲得前の状態になります。\n実行しますか？");
    if (!isSure) co_return;
    co_await Ask<DBRequestEventLottery2Develop_ResetEventData>(EventType());
    // The boxes in m_Data are out of date after the reset, so the screen is left rather than
    // redrawn.
    LeaveForNewsPage();
}

Routine BoxGachaUI::AddMedals() {
    const JSONElement reply =
        co_await Ask<DBRequestEventMiracleSlotDebug_AddPoint>(100000).OrElse(&CloseBoxScene);
    bool isSuccess = false;
    UtilJSON::GetBool(isSuccess, "isSuccess", reply);
    if (isSuccess) OpenPage(Common::Url(UrlListEnum::NEWS_TOP));
}

}  // namespace game::MiracleSlot
