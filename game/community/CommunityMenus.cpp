/*
 * Holds the menus for recruiting, friends and trading, each a table from button names to steps.
 * Most steps open a page, some a scene or the trade boards. A name that isn't listed gives an
 * empty action, and then the menu stays open.
 */
#include "game/community/CommunityMenus.h"

#include "game/app/Common.h"
#include "game/app/SceneType.h"
#include "game/community/CommunityBBSDialog.h"
#include "game/community/CommunityUrlList.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(CommunityRecruitDialog)
COMPONENT(CommunityFriendDialog)
COMPONENT(CommunityTradeDialog)

using Urls = CommunityUrlList;

void CommunityRecruitDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    // Replaces the plain close of the base, so that closing leads back to the boards menu.
    CloseThen([] { Dialog<CommunityBBSDialog>()->Show(true); });
}

void CommunityRecruitDialog::SetSearchLeagueButtonEnable(bool isEnable) {
    ShowEnabled(*m_SearchLeagueButton, isEnable);
    // Kept beside the look because ActionOf chooses by it. It starts as false, so until this is
    // called with true, the search button leads to the message about level 10 and not to the
    // league search.
    m_LeagueButtonEnable = isEnable;
}

CommunityMenuDialog::Action CommunityRecruitDialog::ActionOf(const std::string& button) {
    if (button == "RecruitFriendButton") {
        return ToPage(Urls::BoardUrl(Urls::Board::FriendRecruitBbs));
    }
    if (button == "RecruitLeagueMemberButton") {
        return ToPage(Urls::BoardUrl(Urls::Board::LeagueMemberBbs));
    }
    if (button != "SearchLeagueButton") return nullptr;
    if (m_LeagueButtonEnable) return [] { OpenScene(SceneType::LEAGUE_TOP_LEAGUE_SEARCH); };
    return [] { Tell("オリジナルリーグ", "オリジナルリーグへ加入するにはレベル10以上が必要です"); };
}

CommunityMenuDialog::Action CommunityFriendDialog::ActionOf(const std::string& button) {
    if (button == "FriendListButton") return ToPage(Urls::FriendList);
    if (button == "FriendSearchButton") return ToPage(Urls::FriendSearch);
    return nullptr;
}

CommunityMenuDialog::Action CommunityTradeDialog::ActionOf(const std::string& button) {
    if (button == "TradeButton") return ToPage(Common::Url(UrlListEnum::TRADE));
    // Unlike the pages, this passes along a way back, so the player can return from the boards to
    // this menu.
    if (button == "TradeBBSButton") return ToTradeBoards();
    if (button == "TradeSearchButton") return ToPage(Urls::TradeSearch);
    if (button == "TradePersonnelButton") {
        return [] { OpenScene(SceneType::Dugout_Tradestorage); };
    }
    return nullptr;
}

}  // namespace game
