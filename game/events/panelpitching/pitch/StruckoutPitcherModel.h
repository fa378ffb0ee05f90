#pragma once

#include "game/app/SingletonComponent.h"
#include "game/batting/PitcherModel.h"

namespace game {
class PlayersNumberCreator;
}

namespace game::Struckout {

/// The figure on the mound, with his name on his back.
class StruckoutPitcherModel : public SingletonComponent<StruckoutPitcherModel, PitcherModel> {
public:
    void Init(const PitcherParam& param);         // he steps onto the mound
    void RefleshData(const PitcherParam& param);  // he stands there

    FIELDS(m_NumberCreator)

protected:
    void Initialize() override { PitcherModel::OnWake(); }

private:
    Need<PlayersNumberCreator> m_NumberCreator;
};

}  // namespace game::Struckout
