#pragma once

#include <string_view>

#include "game/Game.h"
#include "toolkit/Label.h"

namespace game::PlayersDictionary {

/// An entry of the wheel of years: "1980" and "年代".
class AgeListItem : public Component {
public:
    void Show(int year, std::string_view text);
    void Hide() { Owner().SetActive(false); }

    FIELDS(m_Year, m_Text)

private:
    Need<toolkit::Label> m_Year, m_Text;
};

}  // namespace game::PlayersDictionary
