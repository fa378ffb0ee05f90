#pragma once

#include <functional>
#include <string>

#include "game/pennant/PennantRoot.h"
#include "game/pennant/top/PennantTopUIBase.h"

namespace game {

/// The season's top: fetches what its screen shows.
class Pennant_TopScene : public PennantView {
public:
    void Initialize(PennantRoot& cRoot, Action onShowCallback) override;
    /// With a reply that is here already.
    void Initialize(const std::string& json, PennantRoot& cRoot, Action onShowCallback);
    void Hide() override { m_TopUI->Hide(); }

    /// Uses cans to end pitchers' rests, then calls back with the text that names them.
    void RecoveryPitcher(int itemId, int useCount,
                         std::function<void(const std::string& message)> onResponse);

    /// An event's story comes first, and the top is away until it has been read.
    void ShowOpening(int stageId, Action onRead);

    PennantData& m_Data() const { return m_cPennantRoot->m_Data; }

    FIELDS(m_TopUI)

private:
    Need<PennantTopUIBase> m_TopUI;
};

}  // namespace game
