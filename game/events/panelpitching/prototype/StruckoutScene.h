#pragma once

#include "game/app/SceneBase.h"
#include "game/batting/BattingManager.h"
#include "game/events/panelpitching/prototype/BattingData.h"

namespace game {

/// A batting scene for the board, with a play from a file. The pitcher waits for whoever goes on
/// from here.
class StruckoutScene : public SceneBase {
public:
    void OnBegin() override;
    void onEnterScene() override;

    const Struckout::BattingData& Data() const { return m_BattingData; }

    FIELDS(m_BattingManager)

private:
    void LoadedCallBack();

    Need<BattingManager> m_BattingManager;
    Struckout::BattingData m_BattingData;
};

}  // namespace game
