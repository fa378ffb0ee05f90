#pragma once

#include <functional>

#include "game/pennant/PennantRoot.h"
#include "game/pennant/matching/PennantMatching.h"
#include "game/pennant/matching/PennantMatching_UI.h"

namespace game {

/// The view of the opponent, before a match.
class PennantMatching_Root : public PennantView {
public:
    /// Shows what the server has drawn.
    void GetJsonData(const JSONElement& jsonElement);
    /// Has another opponent drawn.
    Routine ReloadParam();
    /// How the match may go.
    ServerAnswer GetDetailParam() const;
    void Hide() override { m_cUI->Hide(); }

    FIELDS(m_cUI)

    PennantMatching cData;
    PennantData::BattleType m_nBattleType = PennantData::BattleType::FREE;

private:
    void ShowMatchingTutorial();

    Need<PennantMatching_UI> m_cUI;
};

}  // namespace game
