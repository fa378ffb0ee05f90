#pragma once

#include "game/events/camp/RunningText.h"
#include "game/ui/UtilUIBase.h"

namespace game::QuizBatting {

/// Says how long the event runs.
class HeaderUI : public UtilUIBase {
public:
    void Show();
    void Hide() { Owner().SetActive(false); }

    FIELDS(m_HeaderInfo)

private:
    Need<RunningText> m_HeaderInfo;
};

}  // namespace game::QuizBatting
