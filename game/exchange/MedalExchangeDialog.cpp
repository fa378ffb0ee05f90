#include "game/exchange/MedalExchangeDialog.h"

#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(MedalExchangeDialog)

void MedalExchangeDialog::Show(int fromMedal, const MedalExchange::MedalItemLineData& item,
                               Action onClickOk) {
    ShowOffer(item.name, item.medalCount, fromMedal);
    ShowRowImage(m_ItemThumb, item.ImagePath());
    m_Description->SetText(fmt::format("{}枚で交換しますか？", item.medalCount));
    SetCloseCallback([onClickOk = std::move(onClickOk)](int choice) {
        if (choice == YES) onClickOk();
    });
    PlayInAnimation(nullptr);
}

}  // namespace game
