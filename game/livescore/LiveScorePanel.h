#pragma once

#include <optional>

#include "game/ui/PublicViewingPanel.h"
#include "toolkit/Atlas.h"

namespace game {

using namespace toolkit;

/// Base of the live-score panels: opens and closes itself with clips that end in "in" and "out". An
/// opening cancels a closing that is under way.
class LiveScorePanel : public PublicViewingPanel {
public:
    void OnDisable() override;
    void Hide() override;

    FIELDS(m_Atlas)

protected:
    void Open(Action onShown = {});
    /// A second tap on the ground, soon after the first.
    bool IsDoubleTap();

private:
    Ref<Atlas> m_Atlas;
    int m_openings = 0;
    std::optional<double> m_prevFadeClickTime;  // real time, in seconds
};

}  // namespace game
