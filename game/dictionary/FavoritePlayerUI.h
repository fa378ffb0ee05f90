#pragma once

#include "game/dictionary/PlayerPanel.h"

namespace game::PlayersDictionary {

class CharaDetailUI;

/// The player whom the user recommends.
class FavoritePlayerUI : public PlayerPanel {
public:
    void Show();
    void Hide() { Owner().SetActive(false); }
    void Setup();

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(PlayerPanel, m_Frame, m_NoSetFrame, m_CharaDetailUI)

private:
    Routine Press(std::string button);

    Need<Node> m_Frame;       // also the button that opens his page
    Need<Node> m_NoSetFrame;  // while there is none
    Need<CharaDetailUI> m_CharaDetailUI;
};

}  // namespace game::PlayersDictionary
