#include "game/community/CommunityTradeBBSDialog.h"

#include <map>

#include "game/app/SceneManager.h"
#include "game/community/CommunityDateManager.h"
#include "game/community/CommunityUrlList.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/ScreenCalls.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(CommunityTradeBBSDialog)
COMPONENT(CommunityTradeBBSConfirmDialog)

namespace {

using Urls = CommunityUrlList;

/// Older rarities share a board in some seasons: its button is another one.
const std::map<std::string, const char*> BOARDS = {
    {"RarityTriumphTradeButton", Urls::TriumphRareBbs},
    {"RarityFearlessTradeButton", Urls::FearlessRareBbs},
    {"RarityHeroicTradeButton", Urls::HeroicRareBbs},
    {"RarityMajesticTradeButton", Urls::MajesticRareBbs},
    {"RarityProminenceTradeButton", Urls::ProminenceRareBbs},
    {"RaritySkyWordTradeButton", Urls::SkyWordRareBbs},
    {"RarityVanguardTradeButton", Urls::VanguardRareBbs},
    {"RarityUnderVanguardTradeButton", Urls::VanguardRareBbs},
    {"RarityGloriousTradeButton", Urls::GloriousRareBbs},
    {"RarityUnderGloriousTradeButton", Urls::GloriousRareBbs},
    {"RarityExtremeTradeButton", Urls::ExtremeRareBbs},
    {"RarityUnderExtremeTradeButton", Urls::ExtremeRareBbs},
    {"RarityDiamondTradeButton", Urls::DiamondRareBbs},
    {"RarityUnderDiamondTradeButton", Urls::DiamondRareBbs},
    {"RarityUltimateTradeButton", Urls::UltimateRareBbs},
    {"RarityUnderUltimateTradeButton", Urls::UltimateRareBbs},
    {"RarityMasterTradeButton", Urls::MasterRareBbs},
    {"RarityUnderMasterTradeButton", Urls::MasterRareBbs},
    {"RarityBrixaTradeButton", Urls::BrixaRareBbs},
    {"RaritySSTradeButton", Urls::SSRareBbs},
    {"RarityUnderSTradeButton", Urls::SRareBbs}};

UtilUIDialogBase::CloseCallback OpenPage(const std::string& url) {
    return [url](int) {
        SceneManager::I()->changeSceneToWeb(url, false, ScreenAnimation::Type::BLACK_FADE);
    };
}

FILL_CALLS(ScreenCalls::ShowTradeBoards = [](int nowSeasonYear, ScreenCalls::Callback onClose) {
    const auto closed = [onClose](int) {
        if (onClose) onClose();
    };
    const auto boards = Dialog<CommunityTradeBBSDialog>();
    boards->Setup(nowSeasonYear);
    if (CommunityDateManager::IsDue30DaysOpenedTradeBbsConfirmDialog()) {
        boards->SetCloseCallback(closed);
        return boards->Show(true);
    }
    const auto caution = Dialog<CommunityTradeBBSConfirmDialog>();
    caution->SetCloseCallback(closed);
    caution->Show();
})

}  // namespace

void CommunityTradeBBSDialog::Setup(int nowSeasonYear) {
    const auto take = [this](const std::vector<Ref<Node>>& buttons, const char* sprite) {
        for (const Ref<Node>& button : buttons) {
            button->SetActive(true);
            button->SetParent(Ref<Node>(&m_Grid->Owner()), Keep::LocalPlace);
        }
        m_MjsBBS_Sprite->SetSprite(sprite);
    };
    if (nowSeasonYear == 2500) take(m_lstButtons_2025, "rarity_mj");
    if (nowSeasonYear == 2400) take(m_lstButtons_2024, "rarity_mjs");
    GUIOverlayManager::I()->SetCardTexture();  // has the marks of the rarities
    m_Grid->Layout();
}

void CommunityTradeBBSDialog::Show(bool animPlay) {
    if (animPlay) return PlayInAnimation(nullptr);
    SetActiveBlockTouch(true);
    Owner().SetLocalPosition({0, 0, 0});
    Owner().SetActive(true);
    SetButtonEnable(true);
    GUIOverlayManager::I()->SetBackScreen(true, GUIOverlayManager::DEFAULT_FADEOUT_DULATION);
}

void CommunityTradeBBSDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    const auto board = BOARDS.find(obj->Name());
    if (board != BOARDS.end()) SetCloseCallback(OpenPage(board->second));
    PlayOutAnimation(nullptr);
}

void CommunityTradeBBSDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

void CommunityTradeBBSConfirmDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "GoToBBSButton") {
        CommunityDateManager::SaveOpenedTradeBbsConfirmDialog();
        const auto boards = Dialog<CommunityTradeBBSDialog>();
        boards->SetCloseCallback(m_cCloseCallback);
        SetCloseCallback([boards](int) { boards->Show(true); });
    } else if (obj->Name() == "label_message") {
        SetCloseCallback(OpenPage(Urls::HelpCautionTrade));
    } else {
        return;
    }
    PlayOutAnimation(nullptr);
}

void CommunityTradeBBSConfirmDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
