#pragma once

#include <limits>

#include "game/batting/modes/Levelup2016.h"

namespace game {

/// The same in the home-run derby: between two pitches, and stamina knows no limit.
class Levelup2016_HRDB : public Levelup2016 {
public:
    using Levelup2016::Setup;
    /// Shows what Setup has prepared, and calls back once that has closed.
    void DoPauseAction(Action callback);

protected:
    void DoCloseCallback() override;
    int StaminaRoom() const override { return std::numeric_limits<int>::max(); }
    int StaminaShare() const override { return m_nPoint - m_nPoint / 2; }

private:
    Action m_cPauseActionBaseCallback;
};

}  // namespace game
