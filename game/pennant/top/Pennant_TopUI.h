#pragma once

#include "game/pennant/top/PennantTopWithEvents.h"
#include "game/pennant/top/PennantWinMeter.h"

namespace game {

/// The top before 2019: a meter of wins in a row in the place of the graph. Its template can stand
/// in the scene in place of the newer one.
class Pennant_TopUI : public PennantTopWithEvents {
public:
    void Hide() override;

    FIELDS_OF(PennantTopWithEvents, m_Meter1, m_ButtonParent, m_RotationParent)

private:
    glm::ivec2 BackGroundHeights() const override { return {590, 410}; }
    void SetEventView(bool isEvent) override;
    void ShowTutorials(Action callback) override;
    void ShowMeterTutorial(Action callback);
    void ShowSeasonTutorial(Action callback);
    Routine LightFlames() override;

    Need<PennantWinMeter> m_Meter1;
    // They move up to make room for the event's block.
    Need<Node> m_ButtonParent, m_RotationParent;
};

}  // namespace game
