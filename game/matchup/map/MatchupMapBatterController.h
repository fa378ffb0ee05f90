#pragma once

#include "game/Game.h"
#include "game/batting/BatterModel.h"
#include "game/data/TeamId.h"

namespace game {

/// A small batter of a club on a map, in place of the mascot.
class MatchupMapBatterController : public Component {
public:
    bool HasBatterModel() const { return bool(m_BatterModel); }
    void Init(TeamId eTeamId);
    void SetPosition(Vec3 position) { Owner().SetPosition(position); }
    void Show() { SetShown(true); }
    void Hide() { SetShown(false); }

    FIELDS(m_BatterParent)
    Ref<Node> m_BatterParent;

private:
    void SetShown(bool shown) {
        if (m_BatterModel) m_BatterModel->Owner().SetActive(shown);
    }

    Ref<BatterModel> m_BatterModel;
};

}  // namespace game
