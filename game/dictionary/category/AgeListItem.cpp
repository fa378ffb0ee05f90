/*
 * Writes an entry's year and the text after it, then shows the entry.
 */
#include "game/dictionary/category/AgeListItem.h"

namespace game::PlayersDictionary {

COMPONENT(PlayersDictionary::AgeListItem)

void AgeListItem::Show(int year, std::string_view text) {
    m_Year->SetText(std::to_string(year));
    m_Text->SetText(text);
    Owner().SetActive(true);
}

}  // namespace game::PlayersDictionary
