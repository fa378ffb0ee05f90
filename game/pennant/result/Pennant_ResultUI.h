#pragma once

#include "game/pennant/result/PennantResult.h"
#include "game/ui/UtilUIBase.h"

namespace game {

class PennantResultView;

/// The result of a match: both teams, the score, and all lines of the match in tabs.
class Pennant_ResultUI : public UtilUIBase {
public:
    /// `bAction`: the match was played just now, and its rewards are told one by one.
    void SetParam(PennantResultView& cRoot, const PennantResult& cParam, Action selectReplay,
                  bool bAction);
    void Hide();
};

}  // namespace game
