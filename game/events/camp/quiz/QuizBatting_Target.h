#pragma once

#include "game/batting/modes/BattingTarget.h"

namespace game::QuizBatting {

/// A target with the letter of an answer.
class QuizBatting_Target : public BattingTarget {
public:
    /// 0 is A.
    void SetLetter(int letter);
};

}  // namespace game::QuizBatting
