#pragma once

#include "game/Game.h"
#include "game/ui/SubScene.h"

namespace game::Management {

class TopUI;

/// The event's first screen, behind a story if there is one to tell.
class TopScene : public SubScene {
public:
    void Show() override;

    FIELDS(m_TopUI)

private:
    Routine TellStory(int stageId);
    void Open();

    Need<TopUI> m_TopUI;
};

}  // namespace game::Management
