#pragma once

#include "game/dugout/lists/CardMarking.h"

namespace game {

/// Base of screens that are a list of cards: with a title, the number of cards, the order's name,
/// and the buttons "SortButton", "DisplayButton", "Up" and "Down". Other buttons come to
/// OnClickButton.
class CardPage : public CardMarking {
public:
    void OnWake() override;
    void Hide();

    void OnClickMisc(const Ref<Node>& obj) final;

    FIELDS_OF(DugoutCharaListBase, m_TitleLabel, m_ListCount, m_SortType, m_NoMemberLabel)

protected:
    /// Activates the screen and fills it. Filled again before it was hidden, it keeps its place.
    void ShowCards(const CharaList& cards, const Chara& view = nullptr);
    virtual void ShowCount();
    virtual void OnClickButton(const std::string& /*name*/) {}

    /// All of the player's cards that pass.
    static CharaList Members(const std::function<bool(const Dugout::CharaData&)>& passes);

    Need<Label> m_TitleLabel, m_ListCount, m_SortType;
    Need<Node> m_NoMemberLabel;
};

}  // namespace game
