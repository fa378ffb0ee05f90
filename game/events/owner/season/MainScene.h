#pragma once

#include "game/Game.h"
#include "game/ui/SubScene.h"

namespace game::Management {

class MainUI;

/// The owner's office. Each visit asks the server how the season stands.
class MainScene : public SubScene {
public:
    void Show() override;

    FIELDS(m_MainUI)

private:
    Routine Open();

    Need<MainUI> m_MainUI;
};

}  // namespace game::Management
