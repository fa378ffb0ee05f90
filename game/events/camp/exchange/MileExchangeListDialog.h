#pragma once

#include <vector>

#include "game/events/camp/CampDialog.h"
#include "game/events/camp/SlidingRows.h"
#include "game/events/camp/data/MileData.h"
#include "game/ui/dialogs/ExchangeDialog.h"
#include "toolkit/SpriteView.h"

namespace game::QuizBatting {

ExchangeOffer OfferOf(const MileExchangeItem& item);

/// An article, and how often the player can still have it.
class ExchangeListItem : public Component {
public:
    void Setup(const MileExchangeItem& item);

    FIELDS(m_Offer, m_ChangeLimitCountLabel)

private:
    ExchangeOfferView m_Offer;
    Need<Label> m_ChangeLimitCountLabel;
};

/// What miles buy. Answers with the number of the article, or NONE.
class MileExchangeListDialog : public CampDialog {
public:
    Choice Show();

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_List, m_Rows, m_UsableMileCount)

private:
    Routine Setup();

    Need<RowList> m_List;
    Need<SlidingRows> m_Rows;
    std::vector<Ref<SpriteView>> m_UsableMileCount;  // units first
    bool m_IsAnimation = false;                      // rows still come in
};

}  // namespace game::QuizBatting
