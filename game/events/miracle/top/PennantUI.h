#pragma once

#include "game/pennant/top/PennantTopPanel.h"

namespace game::FruitsRush {

class TopUI;

/// The season as always.
class PennantUI : public PennantTopPanel {
public:
    Routine ShowNews();  // of the class, the week, the day, the streak

    void OnClickMisc(const Ref<Node>& obj) override;

protected:
    bool TouchEnable() const override;

private:
    TopUI& Top() const;
};

}  // namespace game::FruitsRush
