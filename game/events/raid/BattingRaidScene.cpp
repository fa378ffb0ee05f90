#include "game/events/raid/BattingRaidScene.h"

#include "game/data/UtilJSON.h"
#include "game/events/raid/DBRequestBatting_Raid.h"
#include "game/net/NetworkManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/dialogs/InfomationDialog.h"

namespace game {

COMPONENT(BattingRaidScene)

// The start

void BattingRaidScene::OnBegin() {
    AtBatScene::OnBegin();
    LoadAtlas(m_AtlasRaid, AssetBundleId::RAID2016, "Raid");
}

void BattingRaidScene::onLeaveScene() {
    UnloadAtlas(m_AtlasRaid);
    AtBatScene::onLeaveScene();
}

void BattingRaidScene::onEnterScene() {
    NetworkManager::order().request<DBRequestBatting_Raid_Ready>().run(
        Raid::RaidData::reStart, Raid::RaidData::useEnergy,
        Bind(this, &BattingRaidScene::GameStart), Bind(this, &BattingRaidScene::OnRecieveError));
}

void BattingRaidScene::GameStart(const std::string& json) {
    m_cData.Deserialize(JSONElement(json).getElement("gameParam"));
    const auto& boss = m_cData.questBoss.pitcher;
    StartGame(m_cData.batter, boss ? boss : std::make_shared<PitcherParam>(m_cData.user.team),
              m_cData.GetGlobeId());
    m_HeaderUI->Setup(m_cData);
    m_FooterUI->Setup(*this);
    m_HeaderUI->SetBallCount(m_nBallCountMax);
    m_HeaderUI->SetScore(0);
    m_ComboUI->SetCount(m_cData.comboCount);
}

void BattingRaidScene::FadeEndCallback() {
    m_UseEnergy->Show([this] {
        GuiSoundHelper::playSe(GuiSoundHelper::SeId::PLAYBALL);
        m_StartUI->ShowHide([this] { AllowPitching(); });
    });
}

// The pitch

void BattingRaidScene::PreBallReleaseCallback() {
    const Raid::QuestBoss& boss = m_cData.questBoss;
    SetClampedSpeed({boss.bS, boss.bS + boss.rS});
}

void BattingRaidScene::BallReleaseCallback(int nBallSpeed, EPITCHTYPE ePitchType) {
    AtBatScene::BallReleaseCallback(nBallSpeed, ePitchType);
    ++m_nBallCount;
}

void BattingRaidScene::BattingResultCallback(EBATTING_RESULT eResult, EBATTING_RESULT_DIRECTION,
                                             bool) {
    m_BattingManager->SetTimeScale(1);
    m_HeaderUI->SetBallCount(m_nBallCountMax - m_nBallCount);
    m_BattingManager->SetInitMainCameraRotate(Quat(1, 0, 0, 0));
    int& combo = m_cData.comboCount;
    combo = BattingManager::IsContinueCombo(eResult) ? combo + 1 : 0;
    m_ComboUI->SetCount(combo);
    m_lstResult.push_back(eResult);

    const int result = static_cast<int>(eResult);
    const int score = m_cData.GetAddScore(result, true);
    const int base = m_cData.GetAddScore(result, false);
    m_nTotalScore += score;
    m_ScoerUI->ShowHide(base, score - base, nullptr);
    m_HeaderUI->SetScore(m_nTotalScore);
    CheckFinish();
}

void BattingRaidScene::CheckFinish() {
    m_BattingManager->SetStopPitching(true);
    if (m_nBallCount >= m_nBallCountMax) {
        EndFunction();
    } else {
        AllowPitchingLater();
    }
}

// The end

void BattingRaidScene::EndFunction() {
    m_FooterUI->Owner().SetActive(false);
    NetworkManager::order().request<DBRequestBatting_Raid_Result>().run(
        m_nTotalScore, m_lstResult, m_cData.hSeed,
        Bind(this, &BattingRaidScene::SendResult_Callback),
        Bind(this, &BattingRaidScene::OnRecieveError));
}

void BattingRaidScene::SendResult_Callback(const std::string& json) {
    const JSONElement dialog = JSONElement(json).getElement("dialog");
    if (!dialog) return ShowResult();
    std::vector<std::string> messages;
    UtilJSON::GetStringArray(messages, "messages", dialog);
    std::string title, text;
    UtilJSON::GetString(title, "title", dialog);
    for (const std::string& message : messages) text += message + "\n";
    GUIOverlayManager::I()->GetDialog<InfomationDialog>()->Show(
        title, text, Bind(this, [this](int) { BackToSelectScene(); }), true);
}

void BattingRaidScene::OnRecieveError(int, const std::string&) {
    Raid::RaidData::hasFailed = true;
    ForceChangeTo(SceneType::RAID_TOP_2016);
}

void BattingRaidScene::ShowResult() {
    m_EndSuccessUI->ShowHide([this] {
        StopRoutines("WaitFunction");
        StartRoutine(WaitFunction(1, [this] { BackToSelectScene(); }), "WaitFunction");
    });
}

Routine BattingRaidScene::WaitFunction(float seconds, Action action) {
    co_await Seconds(seconds);
    action();
}

}  // namespace game
