#pragma once

#include "game/Game.h"
#include "game/ui/SubScene.h"

namespace game::Management {

class CharaListUI;

/// All lists of players: those under contract, those who could be, and what a week has made of
/// them.
class CharaListScene : public SubScene {
public:
    INNER_ENUM(CharaListType, NORMAL = 0, RENEW, NEW, SHAPE, RESULT)

    /// Before Show: what the list is for.
    void Init(CharaListType type) { m_CharaListType = type; }
    void Show() override;

    FIELDS(m_CharaListUI)

private:
    Need<CharaListUI> m_CharaListUI;
    CharaListType m_CharaListType = CharaListType::NORMAL;
};

}  // namespace game::Management
