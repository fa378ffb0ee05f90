#pragma once

#include "game/events/boardgame/SugorokuGameUtil.h"

namespace game::SugorokuGame {

/// The land under the squares: Japan, Hawaii or the moon.
class MapManager : public Component {
public:
    void Show(int stageId) {
        m_NormalMap->SetActive(SugorokuGameUtil::IsNormalMap(stageId));
        m_HawaiiMap->SetActive(SugorokuGameUtil::IsHawaiiMap(stageId));
        m_MoonMap->SetActive(SugorokuGameUtil::IsMoonMap(stageId));
    }

    FIELDS(m_NormalMap, m_HawaiiMap, m_MoonMap)

private:
    Need<Node> m_NormalMap, m_HawaiiMap, m_MoonMap;
};

}  // namespace game::SugorokuGame
