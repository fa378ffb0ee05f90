#pragma once

#include "game/Game.h"

namespace game {

/// On a stadium: its floodlights, the child whose name ends with "_light", shine at night.
class NighterLightController : public Component {
public:
    void OnBegin() override;
    void OnFrame() override;

    void TurnOnLight() { Switch(true); }
    void TurnOffLight() { Switch(false); }
    void TurnOnLightIfNeeded();
    bool NeedLight() const;

private:
    void Switch(bool on);
    void SetUp();

    Ref<Node> m_nighterLightObj;
    bool m_forceLightOn = false;  // it is dark in there by day, too
    Ref<Node> m_skyObj;
    bool m_nighterLightSetupFinished = false;
};

}  // namespace game
