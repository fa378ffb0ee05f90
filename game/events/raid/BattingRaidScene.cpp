/*
 * Plays one attack on the raid boss, from the request that readies it to the one that reports it.
 * GameStart fetches the play and fills the header, and FadeEndCallback lets the pitching begin
 * once two effects are over. Each pitch is counted at its release and scored in
 * BattingResultCallback, after which CheckFinish allows another or starts EndFunction. The score
 * and the list of results gathered on the way are what EndFunction sends.
 */
#include "game/events/raid/BattingRaidScene.h"

#include "game/app/BrokenOffPlays.h"
#include "game/app/SceneType.h"
#include "game/data/UtilJSON.h"
#include "game/events/raid/DBRequestBatting_Raid.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(BattingRaidScene)

// The start

void BattingRaidScene::OnBegin() {
    AtBatScene::OnBegin();
    LoadAtlas(m_AtlasRaid, AssetBundleId::RAID2016, "Raid");
}

void BattingRaidScene::onLeaveScene() {
    // Undoes OnBegin in reverse: the raid's atlas goes before the base class leaves.
    UnloadAtlas(m_AtlasRaid);
    AtBatScene::onLeaveScene();
}

Routine BattingRaidScene::GameStart() {
    const JSONElement reply = co_await Ask<DBRequestBatting_Raid_Ready>(Raid::RaidData::reStart,
                                                                        Raid::RaidData::useEnergy)
                                  .OrElse(OnRecieveError);
    m_cData.Deserialize(reply.getElement("gameParam"));
    const auto& boss = m_cData.questBoss.pitcher;
    // If the data names no pitcher, one made from the user's team takes his place, so StartGame
    // gets a pitcher either way.
    StartGame(m_cData.batter, boss ? boss : std::make_shared<PitcherParam>(m_cData.user.team),
              m_cData.GetGlobeId());
    m_HeaderUI->Setup(m_cData);
    m_FooterUI->Setup(*this);
    m_HeaderUI->SetBallCount(m_nBallCountMax);
    m_HeaderUI->SetScore(0);
    m_ComboUI->SetCount(m_cData.comboCount);
}

void BattingRaidScene::FadeEndCallback() {
    // The steps are nested as callbacks: the start sign waits for the energy effect, and the first
    // pitch for the start sign.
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
    // The release has already counted this pitch, so the first result shows 10 - 1 = 9.
    m_HeaderUI->SetBallCount(m_nBallCountMax - m_nBallCount);
    m_BattingManager->SetInitMainCameraRotate(Quat(1, 0, 0, 0));
    int& combo = m_cData.comboCount;
    // `combo` refers into m_cData, so GetAddScore below is called with the new count in place.
    combo = BattingManager::IsContinueCombo(eResult) ? combo + 1 : 0;
    m_ComboUI->SetCount(combo);
    m_lstResult.push_back(eResult);

    const int result = static_cast<int>(eResult);
    const int score = m_cData.GetAddScore(result, true);
    const int base = m_cData.GetAddScore(result, false);
    m_nTotalScore += score;
    // With a score of 130 and a base of 100, this shows 100 and 30, while the total grows by 130.
    m_ScoerUI->ShowHide(base, score - base, nullptr);
    m_HeaderUI->SetScore(m_nTotalScore);
    CheckFinish();
}

void BattingRaidScene::CheckFinish() {
    // Comes before the choice, so that no further pitch starts by itself while the game ends.
    m_BattingManager->SetStopPitching(true);
    if (m_nBallCount >= m_nBallCountMax) {
        StartRoutine(EndFunction());
    } else {
        AllowPitchingLater();
    }
}

// The end

Routine BattingRaidScene::EndFunction() {
    m_FooterUI->Owner().SetActive(false);
    const ServerAnswer answer =
        Ask<DBRequestBatting_Raid_Result>(m_nTotalScore, m_lstResult, m_cData.hSeed)
            .DuringPlay()
            .OrElse(OnRecieveError);
    // The last ball is shown before the reply is used, however early that comes.
    co_await ShowLastBall();
    const JSONElement reply = co_await answer;
    World::Get<BrokenOffPlays>().Accept(SceneType::RAID_BATTING_2016);
    // A dialog in the reply takes the place of the success sign; both ways end at the raid's top.
    if (const JSONElement dialog = UtilJSON::GetRecord(reply, "dialog")) {
        std::vector<std::string> messages;
        UtilJSON::GetStringArray(messages, "messages", dialog);
        std::string title, text;
        UtilJSON::GetString(title, "title", dialog);
        for (const std::string& message : messages) text += message + "\n";
        co_await Tell(title, text);
    } else {
        co_await m_EndSuccessUI->ShowHide();
        co_await Seconds(1);
    }
    ChangeTo(SceneType::RAID_TOP_2016);
}

void BattingRaidScene::OnRecieveError() {
    ForceChangeTo(SceneType::RAID_TOP_2016);
}

}  // namespace game
