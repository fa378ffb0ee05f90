#pragma once

#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"

namespace game {

/// The ways from the league's main screen to help, members and board.
class LeagueFooterUI : public UtilUIBase {
public:
    void Show();

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_BadgeCount)

private:
    Need<Label> m_BadgeCount;  // new entries on the board
};

}  // namespace game
