/*
 * Loads a sample play from a JSON resource, hands its players and stadium to the batting manager
 * and, when that calls back, stops the pitching, ends the scene's preparation and starts the
 * music.
 */
#include "game/events/panelpitching/prototype/StruckoutScene.h"

#include "game/app/GameData.h"
#include "game/app/SoundCalls.h"
#include "game/play/stadium/GlobeController.h"
#include "game/resources/TextAsset.h"

namespace game {

COMPONENT(StruckoutScene)

void StruckoutScene::OnBegin() {
    // Without that node in the world, the scene gives way to the level selection.
    if (!World::Find("ApplicationManager")) World::Load("DebugSelectLevel");
}

void StruckoutScene::onEnterScene() {
    const auto document = Resources::Load<TextAsset>("SampleJson/BrixaSeries_BattingStart");
    if (!document) return;
    // Starts from defaults, so that nothing of an earlier entry remains.
    m_BattingData = {};
    Struckout::BattingData::Deserialize(m_BattingData, JSONElement(document->text));
    const auto& stadium = m_BattingData.areaInfo.cStadiumDataModel;
    GameData::StadiumDataModel = stadium;
    m_BattingManager->Load(m_BattingData.cBatterParam, m_BattingData.cPitcherParam, stadium,
                           GlobeId::DayClear, Bind(this, &StruckoutScene::LoadedCallBack));
}

void StruckoutScene::LoadedCallBack() {
    m_BattingManager->SetStopPitching(true);
    notifyEndPrepareScene();
    SoundCalls::PlayBGMById("sp_batting2015", 1);
}

}  // namespace game
