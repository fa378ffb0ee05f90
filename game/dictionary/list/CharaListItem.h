#pragma once

#include "game/dictionary/PlayerPanel.h"

namespace game::PlayersDictionary {

class CharaListUI;

/// A player in the list.
class CharaListItem : public PlayerPanel {
public:
    void SetList(CharaListUI& list) { m_CharaListUI = &list; }
    void Setup(const Player& player);
    /// Slides in from where it stands.
    void Show();
    void Hide();

    void OnClickMisc(const Ref<Node>& obj) override;

private:
    Routine Press(std::string button);

    Ref<CharaListUI> m_CharaListUI;
    int m_PrefId = 0;  // the player's id
};

}  // namespace game::PlayersDictionary
