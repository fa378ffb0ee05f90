#pragma once

#include <string>

#include "game/pennant/PennantRoot.h"
#include "game/pennant/Pennant_BattleUI.h"

namespace game {

/// The view in which a match is played back.
class Pennant_BattleRoot : public PennantView {
public:
    /// An earlier match. Ends when it has been shown.
    Routine SetParam(int nBattleId);
    /// A new one: `nBattleType` as the server names it.
    Routine SetParam(int nBattleType, const std::string& strUserId);

    const PennantData& cData() const { return m_cPennantRoot->m_Data; }

    int BattleId() const { return m_nBattleId; }  // of the last match

    FIELDS(m_cUI)

private:
    Routine GetJsonData(ServerAnswer answer, bool isNew);

    Need<Pennant_BattleUI> m_cUI;
    int m_nBattleId = 0;
};

}  // namespace game
