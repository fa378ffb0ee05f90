#pragma once

#include <functional>
#include <string>

#include "game/pennant/Pennant_BattleUI.h"
#include "game/pennant/PennantRoot.h"

namespace game {

/// The view in which a match is played back.
class Pennant_BattleRoot : public PennantView {
public:
    /// An earlier match.
    void SetParam(int nBattleId);
    /// A new one: `nBattleType` as the server names it.
    void SetParam(int nBattleType, const std::string& strUserId);

    const PennantData& cData() const { return m_cPennantRoot->m_Data; }

    Action m_ShowCallback;                    // the match is here
    std::function<void(int)> m_HideCallback;  // it is over, with its id

    FIELDS(m_cUI)

private:
    void GetJsonData(const std::string& reply);

    Need<Pennant_BattleUI> m_cUI;
    bool m_bBattle = false;  // a new match
};

}  // namespace game
