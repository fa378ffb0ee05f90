/*
 * Leads the player to the trade board of a rarity. ShowTradeBoards lets Setup arrange the buttons
 * for the season and then calls ShowAfterCaution, which opens either the boards or the confirm
 * dialog. The opener's callback is set on the dialog that opens first, and the confirm dialog
 * hands it on to the boards. In both dialogs ActionOf turns a button's name into the step that
 * follows.
 */
#include "game/community/CommunityTradeBBSDialog.h"

#include <map>

#include "game/community/CommunityDateManager.h"
#include "game/community/CommunityUrlList.h"
#include "game/ui/ScreenCalls.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(CommunityTradeBBSDialog)
COMPONENT(CommunityTradeBBSConfirmDialog)

FILL_CALLS(ScreenCalls::ShowTradeBoards = [](int nowSeasonYear, ScreenCalls::Callback onClose) {
    Dialog<CommunityTradeBBSDialog>()->Setup(nowSeasonYear);
    CommunityTradeBBSDialog::ShowAfterCaution(std::move(onClose));
})

void CommunityTradeBBSDialog::Setup(int nowSeasonYear) {
    // The grid lays out its own children, so a season's buttons are moved under it before Layout
    // runs at the end.
    const auto take = [this](const std::vector<Ref<Node>>& buttons, const char* mark) {
        for (const auto& button : buttons) {
            button->SetActive(true);
            button->SetParent(&m_Grid->Owner(), Keep::LocalPlace);
        }
        m_MjsBBS_Sprite->SetSprite(mark);
    };
    // A season year is the calendar year in another count, 2500 for 2025 and 2400 for 2024. Other
    // values move no buttons and leave the sprite as it is.
    if (nowSeasonYear == 2500) take(m_lstButtons_2025, "rarity_mj");
    if (nowSeasonYear == 2400) take(m_lstButtons_2024, "rarity_mjs");
    m_Grid->Layout();
}

void CommunityTradeBBSDialog::ShowAfterCaution(Action onClose) {
    // The dialogs call back with a number, the opener expects none, so it is dropped here. An
    // empty onClose is allowed.
    const auto callback = [onClose = std::move(onClose)](int) {
        if (onClose) onClose();
    };
    if (CommunityDateManager::IsDue30DaysOpenedTradeBbsConfirmDialog()) {
        const auto boards = Dialog<CommunityTradeBBSDialog>();
        boards->SetCloseCallback(callback);
        boards->Show(true);
    } else {
        const auto caution = Dialog<CommunityTradeBBSConfirmDialog>();
        caution->SetCloseCallback(callback);
        caution->Show(true);
    }
}

CommunityMenuDialog::Action CommunityTradeBBSDialog::ActionOf(const std::string& button) {
    using enum CommunityUrlList::Board;
    // Two buttons may share a board, as the plain and the Under button of Vanguard do. The keys
    // are views of literals, which live as long as the program.
    static const std::map<std::string_view, CommunityUrlList::Board> boards{
        {"RarityTriumphTradeButton", TriumphRareBbs},
        {"RarityFearlessTradeButton", FearlessRareBbs},
        {"RarityHeroicTradeButton", HeroicRareBbs},
        {"RarityMajesticTradeButton", MajesticRareBbs},
        {"RarityProminenceTradeButton", ProminenceRareBbs},
        {"RaritySkyWordTradeButton", SkyWordRareBbs},
        {"RarityVanguardTradeButton", VanguardRareBbs},
        {"RarityUnderVanguardTradeButton", VanguardRareBbs},
        {"RarityGloriousTradeButton", GloriousRareBbs},
        {"RarityUnderGloriousTradeButton", GloriousRareBbs},
        {"RarityExtremeTradeButton", ExtremeRareBbs},
        {"RarityUnderExtremeTradeButton", ExtremeRareBbs},
        {"RarityDiamondTradeButton", DiamondRareBbs},
        {"RarityUnderDiamondTradeButton", DiamondRareBbs},
        {"RarityUltimateTradeButton", UltimateRareBbs},
        {"RarityUnderUltimateTradeButton", UltimateRareBbs},
        {"RarityMasterTradeButton", MasterRareBbs},
        {"RarityUnderMasterTradeButton", MasterRareBbs},
        {"RarityBrixaTradeButton", BrixaRareBbs},
        {"RaritySSTradeButton", SSRareBbs},
        {"RarityUnderSTradeButton", SRareBbs}};
    const auto found = boards.find(button);
    return ToPage(found == boards.end() ? "" : CommunityUrlList::BoardUrl(found->second));
}

CommunityMenuDialog::Action CommunityTradeBBSConfirmDialog::ActionOf(const std::string& button) {
    // Reading the help page does not count as having passed the caution: the save below is reached
    // by GoToBBSButton alone.
    if (button == "label_message") return ToPage(CommunityUrlList::HelpCautionTrade);
    if (button != "GoToBBSButton") return nullptr;
    CommunityDateManager::SaveOpenedTradeBbsConfirmDialog();
    // Whoever opened this hears when the boards close.
    Dialog<CommunityTradeBBSDialog>()->SetCloseCallback(m_cCloseCallback);
    // The boards open when the returned action is run, not while the button is being looked up.
    return [] { Dialog<CommunityTradeBBSDialog>()->Show(true); };
}

}  // namespace game
