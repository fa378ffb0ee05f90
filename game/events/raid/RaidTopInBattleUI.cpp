/*
 * Keeps the battle part of the raid's top screen up to date. Show fills it from one shared
 * RaidTopData, and OnFrame then redraws what changes with the clock. Two flags switch the moving
 * parts: m_UpdateTelopEnable for the news, whose clip calls back into ChangeMonitor, and
 * m_EnableUpdateBossHp for the fall of the boss's HP, which follows ShakeCharaPosition. The
 * attack, the recovery and the call for help are handed to RaidTopScene.
 */
#include "game/events/raid/RaidTopInBattleUI.h"

#include "engine/motion/Tween.h"
#include "game/app/Debug.h"
#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"
#include "game/cards/data/MemberParam.h"
#include "game/events/raid/RaidTopEnergyDialogs.h"
#include "game/events/raid/RaidTopScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(RaidTopInBattleUI)

void RaidTopInBattleUI::Show(const Data& data, RaidTopScene& scene) {
    if (!data) return Debug::LogError("RaidTopData is null");
    m_Scene = &scene;
    m_data = data;
    Owner().SetActive(true);
    const Raid::Boss& boss = data->boss;
    ShowNewsBoard();
    ShowMarks();
    m_EndDate = UtilRaid::MomentOf(boss.expireAt);
    ShowTimeLeft();
    // Stops a fall still running from an earlier Show; otherwise the next OnFrame would overwrite
    // the HP set below.
    m_EnableUpdateBossHp = false;
    m_Boss->Show(boss);
    // With 5000 HP left and an untold last attack of 1000 the view starts at 6000.
    if (!scene.IsLastAttackTold()) m_Boss->ShowHp(boss, boss.currentHp + data->lastAttack);
    m_PointReturn.Setup(data->nextAttackCountBonus);
    m_MemberBornus.Setup(data->nextMemberBonus);
    m_LeagueComboBonus.Setup(data->nextLeagueComboBonus);
    m_BonusGrid->Layout();
    ShowEnergies();
    ShowRowPicture(m_EnemyTexture, boss.imgPathNoFrame);
}

void RaidTopInBattleUI::ShowMarks() {
    const Raid::Boss& boss = m_data->boss;
    const bool isRush = boss.IsStarRush(), isGrandZone = boss.isGloriousZone;
    m_StarRush->Owner().SetActive(isRush);
    m_StarRush->SetSprite(isGrandZone ? "Gzone_b" : "EXrush_b");
    m_DiamondAce->Owner().SetActive(!isRush && boss.IsDiamondAce() &&
                                    boss.m_BossRarityRank == MemberParam::RARITY_RANK_DIA);
    m_RaidBattingButtonImg->SetSprite(!isRush       ? "battle"
                                      : isGrandZone ? "button_GZone1"
                                                    : "button_EXAce1");
}

void RaidTopInBattleUI::ShowTimeLeft() {
    m_TimeLeft->SetText(m_EndDate ? UtilRaid::TimeUntil(*m_EndDate) : "更新中");
}

void RaidTopInBattleUI::OnFrame() {
    if (!m_data) return;
    if (m_EndDate) ShowTimeLeft();
    ShowEnergies();
    if (m_EnableUpdateBossHp) UpdateBossHp();
    if (m_UpdateTelopEnable && !m_data->eventTelops.empty()) UpdateTelop();
}

// The news

void RaidTopInBattleUI::ShowNewsBoard() {
    const Raid::Boss& boss = m_data->boss;
    m_TelopIndex = 0;
    // From 0 the first frame that takes any time drops below it, so the first line doesn't wait
    // for m_TelopWait.
    m_TelopTime = 0;
    m_UpdateTelopEnable = true;
    m_MonitorMessage->SetText("");
    m_Monitor->Owner().SetActive(!m_data->eventTelops.empty());
    m_Monitor->SetSprite(boss.IsStarRush()     ? "monitor"
                         : boss.isGloriousZone ? "monitor_GLR"
                                               : "monitor_exr");
}

void RaidTopInBattleUI::UpdateTelop() {
    m_TelopTime -= Time::Delta();
    if (m_TelopTime >= 0) return;
    // Off until ChangeMonitor has set the next line, or every frame would start the clip again.
    m_UpdateTelopEnable = false;
    RegisterPlayingAnimation("MonitorInOut");
}

void RaidTopInBattleUI::ChangeMonitor() {
    if (!m_data || m_TelopIndex >= m_data->eventTelops.size()) return;
    m_MonitorMessage->SetText(m_data->eventTelops[m_TelopIndex]);
    ++m_TelopIndex;
    m_TelopTime = m_TelopWait;
    // With 3 lines the index reaches 3 after the last one, the flag stays off and that line
    // remains on the board.
    m_UpdateTelopEnable = m_TelopIndex < m_data->eventTelops.size();
}

// The last attack

void RaidTopInBattleUI::ShakeCharaPosition() {
    SoundCalls::PlaySE("story_brake", 1);
    // The HP begins to fall only when the shaking is over, half a second later.
    Tween::Shake(m_EnemyTexture, {0.1f, 0.1f, 0},
                 {.seconds = 0.5f, .onComplete = Bind(this, [this] { PlayBossHpEffect(); })});
}

void RaidTopInBattleUI::PlayBossHpEffect() {
    m_UpdateBossHpTime = 0;
    m_EnableUpdateBossHp = true;
}

void RaidTopInBattleUI::UpdateBossHp() {
    m_UpdateBossHpTime += Time::Delta();
    // The fall takes one second. With 5000 HP left and an attack of 1000, after 0.25 s 250 are
    // taken and 750 still added, so 5750 is shown. From 1 s on nothing is added, so it ends
    // exactly on 5000 whatever the length of the frames, and the flag stops further calls.
    m_EnableUpdateBossHp = m_UpdateBossHpTime < 1;
    const auto attack = static_cast<double>(m_data->lastAttack);
    const auto taken = static_cast<int64_t>(attack * static_cast<double>(m_UpdateBossHpTime));
    const int64_t left = m_EnableUpdateBossHp ? m_data->lastAttack - taken : 0;
    m_Boss->ShowHp(m_data->boss, m_data->boss.currentHp + left);
}

// Energy and buttons

void RaidTopInBattleUI::RecoverEnergy(const Data& data) {
    m_data = data;
    ShowEnergies();
}

void RaidTopInBattleUI::ShowEnergies() {
    // Asked anew on each call, so a point that comes back with time appears without a new reply.
    const int energy = m_data->Energy();
    for (int i = 0; i < static_cast<int>(m_Energies.size()); ++i) {
        m_Energies[static_cast<size_t>(i)]->Owner().SetActive(i < energy);
    }
}

void RaidTopInBattleUI::ShowEnergyDialog() {
    const auto onAnswer = [this](int selection) {
        // SELECT_CLOSE matches none of the cases below, so closing the dialog just leaves the
        // player here.
        if (SceneManager::I()->IsSceneOver()) return;  // the boss has left
        if (selection == RaidTopEnergyDialog::SELECT_ONE) m_Scene->ChangeBattingScene(false);
        if (selection == RaidTopEnergyDialog::SELECT_MAX) m_Scene->ChangeBattingScene(true);
        if (selection == RaidTopEnergyDialog::SELECT_RECOVER) m_Scene->ShowRecoverDialog();
    };
    Dialog<RaidTopEnergyDialog>()->Show(m_data, Bind(this, onAnswer));
}

void RaidTopInBattleUI::OnClickMisc(const Ref<Node>& obj) {
    if (!m_data) return;
    if (obj->Name() == "RaidBattingButton") {
        GuiSoundHelper::PlayOKSound();
        // Comes before the check of the energy, so an attack that can be resumed needs no further
        // point.
        if (m_Scene->ResumeAttack()) return;
        if (m_data->Energy() < 1) return m_Scene->ShowRecoverDialog();
        ShowEnergyDialog();
    } else if (obj->Name() == "RequestSosButton") {
        GuiSoundHelper::PlayOKSound();
        m_Scene->DBRequestSOS();
    }
}

}  // namespace game
