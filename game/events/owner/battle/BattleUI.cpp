/*
 * Presents the score and outcome of the game held in ManagementData::gameResultData. Show prepares
 * everything while the outcome signs are still off, then starts the entrance, whose clip calls
 * PlayEffect, ShowResult, GrayscaleBackgroundIfNeed and ChangeBGM at its own moments. OnShown
 * follows the entrance with the commentary, and the close button leads on to the standings or out
 * of the scene.
 */
#include "game/events/owner/battle/BattleUI.h"

#include "game/app/SoundCalls.h"
#include "game/events/owner/battle/BattleScene.h"
#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/data/ManagementUtil.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"

namespace game::Management {

COMPONENT(Management::BattleUI)

void BattleUI::Show() {
    Setup();
    Owner().SetActive(true);
    SoundCalls::PlaySE("umpire_voice_01", 1);
    PlayInAnimation(Bind(this, &BattleUI::OnShown));
}

void BattleUI::Setup() {
    const GameResult& result = *ManagementData::gameResultData;
    const auto& bundles = AssetBundleManager::order();
    for (const auto& [logo, team] : {std::pair(m_UserTeamLogo, result.user.teamId),
                                     std::pair(m_OpponentTeamLogo, result.opponentUser.teamId)}) {
        // The large logos are textures loaded from a bundle under the sprite's name plus "b",
        // unlike m_TeamLogo below, which takes the sprite itself.
        logo->SetTexture(bundles->Load<Texture>(
            AssetBundleId::COMMON2016, ManagementUtil::ClubSprite("TeamLogo", team) + "b"));
    }
    ShowScore(result.userGameResultScores.winScore, m_UserScore, *m_UserScoreGrid);
    ShowScore(result.userGameResultScores.lossScore, m_OpponentScore, *m_OpponentScoreGrid);
    m_TeamLogo->SetSprite(ManagementUtil::ClubSprite("TeamLogo", result.userEventData.teamId));
    m_GetMoney->SetText(ManagementUtil::GetMoneyConvertToString(result.gainedFund) + "pt");
    // All signs start off, since the clip's steps turn on only what fits the outcome. One left on
    // would give the result away early.
    for (const auto& sign : {m_BattleEffect, m_GreyBackground, m_Lose, m_Draw, m_Win}) {
        sign->SetActive(false);
    }
}

void BattleUI::ShowScore(int score, const Digits& digits, DigitRow& grid) {
    const std::string text = std::to_string(score);
    // Digits are filled from the left and spare ones hidden: 7 shows "lose_7" and hides the second
    // sprite, 12 shows "lose_1" and "lose_2". With two sprites a score has to stay below 100, as
    // further digits are cut off.
    for (size_t i = 0; i < digits.size(); ++i) {
        digits[i]->Owner().SetActive(i < text.size());
        if (i < text.size()) digits[i]->SetSprite(fmt::format("lose_{}", text[i]));
    }
    // The number of visible digits may have changed, so the row has to be laid out again.
    grid.LayoutNextUpdate();
}

void BattleUI::OnShown() {
    const bool isWin = ManagementData::gameResultData->IsWin();
    SoundCalls::PlaySE(isWin ? "commentary_49-2" : "commentary_50", 1);
    if (isWin) m_WinUI->Show(nullptr);
}

void BattleUI::PlayEffect() {
    m_BattleEffect->SetActive(ManagementData::gameResultData->IsWin());
}

void BattleUI::ShowResult() {
    const GameResult& result = *ManagementData::gameResultData;
    m_Win->SetActive(result.IsWin());
    m_Draw->SetActive(result.IsDraw());
    // What is neither a win nor a draw is a loss, so exactly one of the three signs is on unless
    // IsWin and IsDraw both hold.
    m_Lose->SetActive(!result.IsWin() && !result.IsDraw());
}

void BattleUI::GrayscaleBackgroundIfNeed() {
    m_GreyBackground->SetActive(!ManagementData::gameResultData->IsWin());
}

void BattleUI::ChangeBGM() {
    const bool isWin = ManagementData::gameResultData->IsWin();
    // A draw counts as no win here, so it gets the losing jingle, just as it gets the grey
    // background and the second commentary.
    SoundCalls::PlayBGMById(isWin ? "jingle_battle_win" : "jingle_battle_lose", 1);
}

void BattleUI::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    // An exhibition skips the RESULT view and goes straight to the list of players.
    if (ManagementData::IsExhibitionFromOfficeData()) return BattleScene::I()->Leave();
    BattleScene::I()->ChangeMainView(BattleScene::MainView::RESULT);
}

}  // namespace game::Management
