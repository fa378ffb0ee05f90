#pragma once

#include "game/dugout/lists/CardPage.h"

namespace game {

/// Mascots of one kind: the one that is tapped cheers from now on.
class DugoutSelectMascotUI : public CardPage {
public:
    INNER_ENUM(MascotType, Field = 0, Batting)

    void Show(MascotType type);

    void OnClickCharaDataList(const Row& row) override;
    void OnClickBack(const Ref<Node>& obj) override;
};

}  // namespace game
