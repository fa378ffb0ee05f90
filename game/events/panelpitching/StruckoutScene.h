#pragma once

#include <string>
#include <vector>

#include "game/app/SceneBase.h"
#include "game/events/panelpitching/PhaseElement.h"
#include "game/events/panelpitching/StruckoutData.h"
#include "game/resources/TextAsset.h"
#include "toolkit/Atlas.h"

namespace game::Struckout {

/// Root of the scenes of panel pitching. Its phases are the game; afterwards the event's top opens.
class StruckoutScene : public SceneBase {
public:
    void onEnterScene() override;
    void onLeaveScene() override;

    void GameStart(const JSONElement& reply);
    void LoadedCallBack();  // all is ready to be seen
    /// For developers, before the game has begun: lets them pick one of the layout's test games, of
    /// which the server hears nothing.
    void ChooseJson();

    FIELDS(m_GameMainPhase, m_Json, m_BombTestJson, m_AtlasStruckout)
    METHODS(StruckoutScene, ChooseJson)

private:
    Routine RequestGame();
    void StartChosen(const std::string& name);

    Need<PhaseElement> m_GameMainPhase;  // the first one
    Ref<TextAsset> m_Json;  // a game of its own, for a lesson; else the server is asked
    std::vector<Ref<TextAsset>> m_BombTestJson;
    Ref<Atlas> m_AtlasStruckout;
};

}  // namespace game::Struckout
