/*
 * Shows the common menu and carries out the chosen row once the menu has closed. Show takes the
 * shared menu data and the player's id, sets the badges and slides the dialog in. A tap puts the
 * follow-up into the close callback and then calls Close, so the new page, scene or dialog comes
 * after the menu has gone. The event row differs: it first fetches the events, and the menu stays
 * open until the reply is there.
 */
#include "game/ui/dialogs/CommonMenuDialog.h"

#include "engine/input/Clipboard.h"
#include "game/app/Debug.h"
#include "game/app/SceneType.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/ScreenCalls.h"
#include "game/ui/Screens.h"
#include "game/ui/bars/DBRequesEvent_Info_2016.h"
#include "game/ui/bars/EventInfoTopData.h"
#include "game/ui/bars/EventListUI.h"
#include "game/ui/bars/MenuUrlList.h"
#include "game/ui/widgets/CountBadge.h"

namespace game {

COMPONENT(CommonMenuDialog)

namespace {

// This row never reaches GoTo, which has no case for it.
constexpr int EventsNo = 2;

void OpenPage(int menuId) {
    // Without the qualifier the name would find only this function, which takes an int and not a
    // path.
    game::OpenPage(MenuUrlList::getMenuUrl(menuId));
}

}  // namespace

void CommonMenuDialog::Show(std::function<void(int)> closeCallback,
                            std::shared_ptr<CommonData::MenuData> menuData,
                            const std::string& pID) {
    m_MenuData = std::move(menuData);
    m_PlayerId = pID;
    // Without a record the counts come from a default MenuData, while the two nodes below stay as
    // they were.
    const CommonData::MenuData shown = m_MenuData ? *m_MenuData : CommonData::MenuData();
    SetPresentCount(shown.presentCount);
    // Cleared challenges count only while the daily challenge is open.
    SetMissionCount(shown.isDailyChallengeOpen ? shown.dailyChallengeClearCount : 0);
    if (m_MenuData) {
        m_DailyChallenge->SetActive(shown.isDailyChallengeOpen);
        m_TitleIsNew->SetActive(shown.isNewAchievement);
    }
    m_cCloseCallback = std::move(closeCallback);
    PlayInAnimation(nullptr);
}

void CommonMenuDialog::SetPresentCount(int number) {
    CountBadge::Show(m_PresentCount->Get<Label>(), number, MAX_PRESENT_COUNT, "9999+");
}

void CommonMenuDialog::SetMissionCount(int number) {
    CountBadge::Show(m_DailyChallengeNumber->Get<Label>(), number, MAX_PRESENT_COUNT, "9999+");
}

void CommonMenuDialog::Close() {
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

void CommonMenuDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    m_nSelectNo = nNum;
    GuiSoundHelper::PlayOKSound();
    if (nNum == EventsNo) return (void)StartRoutine(DBRequestEventInfo());
    // This replaces the callback given to Show and must be set before Close. The base reports
    // m_nSelectNo to it, which is how GoTo learns the row.
    m_cCloseCallback = Bind(this, &CommonMenuDialog::GoTo);
    Close();
}

Routine CommonMenuDialog::DBRequestEventInfo() {
    const JSONElement reply = co_await Ask<DBRequesEvent_Info_2016>().OrElse(&LeaveForNews);
    EventInfoTopData events;
    events.Deserialize(reply);
    // The events are copied into the callback, because the local ones are gone when the menu has
    // slid out.
    m_cCloseCallback = [events](int) { Dialog<EventListUI>()->Open(events.eventList); };
    Close();
}

void CommonMenuDialog::GoTo(int selectNo) {
    // Row numbers are not page ids: row 4 opens id 14, "/news/presentlist", and row 6 opens id 1,
    // "/menu/item". A change to the table in MenuUrlList must be followed here.
    switch (selectNo) {
        case 1:
            return OpenPage(0);
        case 3:
            return OpenPage(5);
        case 4:
            return OpenPage(14);
        case 5:
            return OpenPage(15);
        case 6:
            return OpenPage(1);
        case 7:
            return OpenScene(SceneType::MEDAL_EXCHANGE);
        case 8:
            return OpenPage(4);
        case 9:
            // Hands over the shared record itself, not the copy that Show made for its badges.
            return ScreenCalls::ShowDailyChallenges(m_MenuData, {}, {});
        case 10:
            return OpenPage(8);
        case 11:
            return OpenScene(SceneType::PRIZE);
        case 12:
            return CopyPlayerId();
        default:
            Debug::LogError("default: selectNo = {}", selectNo);
    }
}

void CommonMenuDialog::CopyPlayerId() {
    if (m_PlayerId.empty()) return;  // some screens open the menu without it
    Clipboard::SetText(m_PlayerId);
    Tell("プレイヤーIDコピー", "クリップボードにコピーしました。");
}

}  // namespace game
