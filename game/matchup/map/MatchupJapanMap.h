#pragma once

#include "engine/graphics/MeshRenderer.h"
#include "game/Game.h"

namespace game {

/// On the model of the country: dresses it with the materials of its bundle.
class MatchupJapanMap : public Component {
public:
    void OnBegin() override;

    FIELDS(m_Japan, m_Sea, m_Sky)

private:
    Need<MeshRenderer> m_Japan, m_Sea, m_Sky;
};

/// Holds the country under the worlds of the quest map. The model comes from a bundle.
class MatchupJapanMapManager : public Component {
public:
    void OnBegin() override;

    void ShowJapanMap() { SetShown(true); }
    void HideJapanMap() { SetShown(false); }

    FIELDS(m_JapanMapPos)

private:
    void SetShown(bool shown) {
        if (m_JapanMap) m_JapanMap->SetActive(shown);
    }

    Vec3 m_JapanMapPos{0};
    Ref<Node> m_JapanMap;
};

}  // namespace game
