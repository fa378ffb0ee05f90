/*
 * Shows the boss, the balls left and the score of a raid attack, and passes the footer's pause
 * click to the scene. Setup fills in what the raid data tells of the boss; SetBallCount and
 * SetScore then bring the header up to date. A score is drawn by a routine after a delay, so it
 * appears later than the call.
 */
#include "game/events/raid/BattingRaidHeaderUI.h"

#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/app/UtilSystem.h"
#include "game/batting/modes/DigitSprites.h"
#include "game/events/raid/BattingRaidScene.h"
#include "game/events/raid/UtilRaid.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(BattingRaidHeaderUI)
COMPONENT(BattingRaidFooterUI)

void BattingRaidHeaderUI::OnBegin() {
    // The first digit's scale serves as the model that UpdateScore gives to all digits in use.
    if (!m_Score.empty()) m_ScoreScale = m_Score[0]->Owner().LocalScale();
}

void BattingRaidHeaderUI::Setup(const Raid::RaidData& data) {
    const float life = static_cast<float>(data.eventRaid.bossHp) / 100;
    // The casts keep the fraction: 150 by 200 gives 0.75, where whole numbers would give 0.
    const float length =
        static_cast<float>(m_ProgressMax) / static_cast<float>(m_PrograssBar->Width());
    m_PrograssBar->SetFill(life < 1 ? life * length : 1);
    const Raid::QuestBoss& boss = data.questBoss;
    UtilRaid::SetUpStar(*m_PitcherStarParent, m_PitcherStar, *m_PitcherStarRushParent,
                        m_PitcherStarRushStar, boss.rank, boss.bossRarityRank);
    // Without a pitcher the stars are set, but picture, team and name stay as they were.
    if (!boss.pitcher) return;
    App::Texture()->load(m_Thumnail, boss.pitcher->ThumbnailUrl());
    UtilSystem::SetMiniTeamIcom(m_PitcherTeam, boss.pitcher->Team());
    m_PitcherName->SetText(boss.pitcher->Name());
}

void BattingRaidHeaderUI::SetBallCount(int nCount) {
    for (int i = 0; i < static_cast<int>(m_Ball.size()); ++i) {
        m_Ball[i]->Owner().SetActive(i < nCount);
    }
    // The total is the number of lamps, so the scene's maximum has to match it.
    m_BallText->SetText(fmt::format("残り[ffff00]{}[-]/{}", nCount, m_Ball.size()));
}

void BattingRaidHeaderUI::SetScore(int nScore) {
    StartRoutine(UpdateScore(nScore));
}

Routine BattingRaidHeaderUI::UpdateScore(int nScore) {
    constexpr float shake = 0.05f, shakeSeconds = 0.5f;
    co_await Seconds(m_ScoreAnimDelay);
    // Compared after the wait, with the score shown by then. An equal score ends here too, so the
    // 0 set at the start of a game neither redraws nor shakes anything.
    if (nScore <= m_CurrentScore) co_return;
    m_CurrentScore = nScore;
    const size_t used = DigitSprites::Show(m_Score, nScore, m_ScoreSpriteName);
    for (size_t i = 0; i < used; ++i) m_Score[i]->Owner().SetLocalScale(m_ScoreScale);
    DigitSprites::PlaceLeftOfUnits(m_Score, used, m_ScoreScale.x);
    Tween::Shake(m_Thumnail->Owner(), {shake, shake, 0}, {.seconds = shakeSeconds});
    if (m_ScoreAnimation) m_ScoreAnimation->Play(m_ScoreAnimName);
}

void BattingRaidFooterUI::Setup(BattingRaidScene& scene) {
    m_Scene = &scene;
}

void BattingRaidFooterUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name().find("Pause") == std::string::npos) return;
    GuiSoundHelper::PlayNoSound();
    // Setup must have run before this click, since it sets m_Scene.
    m_Scene->TogglePause(true);
}

}  // namespace game
