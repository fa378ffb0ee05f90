#pragma once

#include "game/dugout/lists/CardPage.h"

namespace game {

/// Cards that can catch: the one that is tapped waits behind the catcher from now on.
class DugoutSelectSubCatcherUI : public CardPage {
public:
    INNER_ENUM(SubCatcherType, SC1 = 0, SC2)

    void Show(SubCatcherType type);

    void OnClickCharaDataList(const Row& row) override;
    void OnClickBack(const Ref<Node>& obj) override;

    FIELDS_OF(CardPage, m_PositionLabel)

private:
    Need<Label> m_PositionLabel;  // which of the two slots it is
    SubCatcherType m_Type = SubCatcherType::SC1;
};

}  // namespace game
