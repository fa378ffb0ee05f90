#include "game/league/activity/LeagueMainViewActivityUI.h"

#include "game/app/SoundCalls.h"
#include "game/league/LeagueWidgets.h"
#include "game/league/activity/LeagueActivityListUI.h"
#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"

namespace game {

COMPONENT(LeagueMainViewActivityUI)

using League::LeagueData;

void LeagueMainViewActivityUI::Show() {
    LeaguePagedView::Show();
    if (!LeagueData::Top().isAcitivityUpdate) {
        return ShowEntries(false);  // with the pages that were loaded: the next one follows them
    }
    // Closing the notice asks once more. Then the feed that is held must do until the next visit.
    const auto giveUp = [this] { TellFailure(Bind(this, [this] { ShowEntries(false); })); };
    const auto again = [this, giveUp] { Request(Bind(this, giveUp)); };
    Request(Bind(this, [this, again] { TellFailure(Bind(this, again)); }));
}

void LeagueMainViewActivityUI::Request(Action failure) {
    LeagueUtil::DBRequestLeagueAcitivity(
        0, false, Bind(this, &LeagueMainViewActivityUI::ShowFirstPage), std::move(failure));
}

void LeagueMainViewActivityUI::TellFailure(Action onClose) {
    LeagueWidgets::Tell("出来事", "出来事の読み込みに失敗しました。",
                        [onClose = std::move(onClose)](int) { onClose(); });
}

void LeagueMainViewActivityUI::RequestPage(int page, Action success, Action failure) {
    LeagueUtil::DBRequestLeagueAcitivity(page, true, std::move(success), std::move(failure));
}

size_t LeagueMainViewActivityUI::EntryCount() const {
    return LeagueData::Top().activityInfo.size();
}

void LeagueMainViewActivityUI::ShowEntries(bool isAppend) {
    const auto& entries = LeagueData::Top().activityInfo;
    isAppend ? m_List->Update(entries, &LeagueActivityListUI::Setup)
             : m_List->Show(entries, &LeagueActivityListUI::Setup);
}

void LeagueMainViewActivityUI::OnClickMisc(const Ref<Node>& obj) {
    SoundCalls::PlayOKSound();
    if (obj->Name() == "Icon") obj->GetAbove<LeagueActivityListUI>()->OnClickThumbnail();
}

}  // namespace game
