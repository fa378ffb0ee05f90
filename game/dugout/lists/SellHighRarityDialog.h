#pragma once

#include <vector>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Grid.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Asks whether rare cards may be sold. The player has to hold the button until the gauge is full.
/// Reports 0 then, -1 when he has thought better of it.
class SellHighRarityDialog : public UtilUIDialogBase {
public:
    void OnFrame() override;

    /// The pictures stay the rows' own.
    void Show(const std::string& title, int price, const std::vector<Ref<Texture>>& thumbs,
              CloseCallback callback);
    void DecideToSell();

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Title, m_Caution, m_ThumbGrid1, m_ThumbGrid2, m_ThumbnailList,
              m_SellChargeBtn, m_Gauge, addGaugeSpeed, downGaugeCon)

private:
    Need<Label> m_Title, m_Caution;
    Need<Grid> m_ThumbGrid1, m_ThumbGrid2;
    std::vector<Ref<PictureView>> m_ThumbnailList;  // 5 in each
    Need<Button> m_SellChargeBtn;
    Need<SpriteView> m_Gauge;
    float addGaugeSpeed = 0.02f;  // in a thirtieth of a second
    float downGaugeCon = 3;       // it falls so many times as fast
};

class DugoutSellHighRarityCheckDialog : public SellHighRarityDialog {};      // of the players' list
class DugoutFarmSellHighRarityCheckDialog : public SellHighRarityDialog {};  // of the farm's

}  // namespace game
