/*
 * Shows the cup's medal exchange in two tabs, either with data handed to Show or with a list that
 * Enter fetches. Both ways meet in SetupObjects, which stores the data, fills the tab and offers
 * the tutorial. The reply to a purchase is a complete list too and takes the same path.
 * TAB_TYPE::NONE means that nothing has been filled yet: tab presses are ignored then, and the
 * next filling opens the items and plays the slide.
 */
#include "game/exchange/MedalExchangeTopUI.h"

#include "game/cups/soc/RegularTournament_Controller.h"
#include "game/cups/soc/SOCUtil.h"
#include "game/exchange/MedalExchangeDialog.h"
#include "game/exchange/MedalExchangeRequests.h"
#include "game/exchange/MedalItemLine.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(MedalExchangeTopUI)

using MedalExchange::MedalItemLineData;
using MedalExchange::SOCMedalItem_Data;

namespace {

constexpr float AnimOffset = 1152;  // to the right, out of the screen
constexpr const char* SlideName = "PlayInAnimation";

SOCMedalItem_Data Read(const JSONElement& reply) {
    SOCMedalItem_Data data;
    data.Deserialize(reply);
    return data;
}

}  // namespace

void MedalExchangeTopUI::OnWake() {
    RegularTournament_ViewBase::OnWake();
    // Remembers the resting places before a slide moves the parts. The index matches
    // m_InAnimTargetList.
    for (const auto& part : m_InAnimTargetList) m_places.push_back(part->LocalPosition());
}

// Opening

void MedalExchangeTopUI::Show(SOCMedalItem_Data data) {
    Owner().SetActive(true);
    m_BackButton->SetActive(false);
    SetupObjects(std::move(data));
}

void MedalExchangeTopUI::Enter(Action onOpened) {
    m_Callback_OnEnter = std::move(onOpened);
    m_Controller->SetHeaderActive(false);
    m_BackButton->SetActive(true);
    // Makes SetupObjects start on the items and slide in again, also when the view is entered a
    // second time.
    m_TabType = TAB_TYPE::NONE;
    // Keeps the parts off the screen while the list is being fetched. PlayInAnimation later sets
    // their proper starting points.
    for (const auto& part : m_InAnimTargetList) part->SetLocalPosition({AnimOffset, 0, 0});
    StartRoutine(Fetch());
}

Routine MedalExchangeTopUI::Fetch() {
    // Failure ends the opening as success does, and then goes back to the top view.
    const auto leave = [this] {
        FinishAnimation_In();
        ChangeScene(RT_VIEWTYPE::TOP);
    };
    const JSONElement reply =
        co_await Ask<MedalExchange::DBRequestRegularTournamentMedalItemList>().OrElse(leave);
    SetupObjects(Read(reply));
    FinishAnimation_In();
}

void MedalExchangeTopUI::Leave(Action onClosed) {
    m_Controller->SetHeaderActive(true);
    RegularTournament_ViewBase::Leave(std::move(onClosed));
}

void MedalExchangeTopUI::SetupObjects(SOCMedalItem_Data data) {
    m_CacheData = std::move(data);
    m_CurrentMedalCountLabel->SetText(std::to_string(m_CacheData.medal));
    // The tab is reset first because ChangeTabType does nothing for the type already set. After a
    // purchase on POWERUP, before is POWERUP, so that tab is filled with the new data and no slide
    // plays.
    const TAB_TYPE before = std::exchange(m_TabType, TAB_TYPE::NONE);
    ChangeTabType(before == TAB_TYPE::NONE ? TAB_TYPE::ITEM : before);
    if (before == TAB_TYPE::NONE) PlayInAnimation(nullptr);
    ShowTutorial();
}

void MedalExchangeTopUI::ShowTutorial() {
    if (!SOCUtil::IsNeedTutorial(TutorialIds::SOC_MEDAL)) return;
    const auto setTouch = [this](bool enable) {
        // The view can be without a controller; touch is then left as it is.
        if (m_Controller) m_Controller->SetTouchEnable(enable);
    };
    setTouch(false);
    SOCUtil::ShowTutorial(TutorialIds::SOC_MEDAL, Bind(this, [setTouch] { setTouch(true); }));
}

void MedalExchangeTopUI::PlayInAnimation(Action callback) {
    RegularTournament_ViewBase::PlayInAnimation(std::move(callback));
    for (size_t i = 0; i < m_InAnimTargetList.size(); ++i) {
        const auto& part = m_InAnimTargetList[i];
        // Ends a slide that still runs, or two would move the same part.
        Tween::Stop(part, SlideName);
        part->SetLocalPosition(m_places[i] + Vec3(AnimOffset, 0, 0));
        // Parts start 0.05 s apart: the third waits 0.1 s and arrives after 0.5 s.
        Tween::Move(part, m_places[i],
                    {.seconds = 0.4f,
                     .delay = 0.05f * static_cast<float>(i),
                     .easing = Easing::Linear,
                     .local = true,
                     .name = SlideName});
    }
}

// The list

void MedalExchangeTopUI::ChangeTabType(TAB_TYPE type) {
    if (type == m_TabType) return;
    m_TabType = type;
    const bool isItems = type == TAB_TYPE::ITEM;
    // OnClickMisc looks up the pressed row in m_shown, so this has to be the very list that is
    // given to m_List.
    m_shown = isItems ? m_CacheData.items : m_CacheData.GetSortedSOCPowerList();
    const auto fill = [held = m_CacheData.medal](Node& row, const MedalItemLineData& data) {
        row.Get<MedalItemLine>()->SetData(held, data);
    };
    m_List->Show(m_shown, fill);
    for (const auto& mark : m_LeftSelectionObjs) mark->SetActive(isItems);
    for (const auto& mark : m_RightSelectionObjs) mark->SetActive(!isItems);
}

void MedalExchangeTopUI::OnClickSelect(const Ref<Node>& obj, int nNum) {
    if (!obj->Name().starts_with("TabButton") || m_TabType == TAB_TYPE::NONE) return;
    GuiSoundHelper::PlayOKSound();
    // Returns before the change, so the items stay in view for players who have not joined.
    if (nNum != 0 && !m_CacheData.isJoinedSOC) {
        Tell("SOC戦力補強の開放",
             "スペシャルオーダーカップ(SOC)に\n参加していないため、\n使用できません。");
        return;
    }
    ChangeTabType(nNum != 0 ? TAB_TYPE::POWERUP : TAB_TYPE::ITEM);
}

void MedalExchangeTopUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    ChangeScene(RT_VIEWTYPE::TOP);
}

// Exchanging

void MedalExchangeTopUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() != "ExchangeButton") return;
    GuiSoundHelper::PlayOKSound();
    StartRoutine(RequestExchange(m_shown[m_List->RecordOf(*obj)]));
}

// The item is taken by value: m_shown may be replaced while the routine waits.
Routine MedalExchangeTopUI::RequestExchange(MedalItemLineData item) {
    const Answer<> agreed;
    Dialog<MedalExchangeDialog>()->Show(m_CacheData.medal, item, agreed);
    // The dialog calls agreed on YES only, so after another choice the routine goes no further and
    // nothing is sent.
    co_await agreed;
    // If the reply is lost, the list is fetched again, so that medals and rows come from the
    // server.
    const JSONElement reply =
        co_await Ask<MedalExchange::DBRequestRegularTournamentMedalExchange>(item.key).IfLost(
            [this] { StartRoutine(FetchAnew()); });
    Tell("BRIXAメダル交換所", "\n交換しました！\n");
    SetupObjects(Read(reply));
}

Routine MedalExchangeTopUI::FetchAnew() {
    const JSONElement reply =
        co_await Ask<MedalExchange::DBRequestRegularTournamentMedalItemList>().OrElse(LeaveForNews);
    // m_TabType is untouched until here, so the player stays on the same tab.
    SetupObjects(Read(reply));
}

}  // namespace game
