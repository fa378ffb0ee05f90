#pragma once

#include <functional>
#include <string>

#include "game/pennant/PennantRoot.h"
#include "game/pennant/top/PennantTopUIBase.h"

namespace game {

/// The season's top: fetches what its screen shows.
class Pennant_TopScene : public PennantView {
public:
    Routine Initialize() override;
    /// With a reply that is here already.
    void Initialize(const JSONElement& reply);
    void Hide() override { m_TopUI->Hide(); }
    bool HasNews() const { return m_TopUI->HasNews(); }

    /// Uses cans to end pitchers' rests.
    ServerAnswer RecoveryPitcher(int itemId, int useCount);
    /// An event's story comes first, and the top is away until it has been read.
    void ShowOpening(int stageId, std::function<void()> onRead);

    PennantData& m_Data() const { return m_cPennantRoot->m_Data; }

    FIELDS(m_TopUI)

private:
    /// The root runs it.
    Routine TellStory(int stageId, std::function<void()> onRead);

    Need<PennantTopUIBase> m_TopUI;
};

}  // namespace game
