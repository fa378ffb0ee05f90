#pragma once

#include "game/ui/SubScene.h"

namespace game::PlayersDictionary {

class MainUI;

/// All screens of the dictionary.
class MainScene : public SubScene {
public:
    void OnBegin() override;
    void Show() override;

    FIELDS(m_MainUI)

private:
    Need<MainUI> m_MainUI;
};

}  // namespace game::PlayersDictionary
