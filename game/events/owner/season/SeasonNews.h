#pragma once

#include <string>
#include <vector>

#include "game/events/owner/data/OfficeData.h"

namespace game::Management {

/// What the owner reads when the season has turned, one notice after the other.
struct SeasonNews {
    struct Notice {
        std::string title, text;
        bool isAfterDark = false;  // the screen goes black before it, and comes back
    };
    enum class Then { Nothing, SeasonTutorials, OffSeasonTutorial };

    /// `told`: the day whose news he has read. That a season opens is told by no flag, so it would
    /// come again at each return to the office.
    static SeasonNews Of(const OfficeData& office, const AnimationFlagData& flags,
                         const CalendarData& told);

    std::vector<Notice> notices;
    Then then = Then::Nothing;
};

}  // namespace game::Management
