#pragma once

#include "game/exchange/ItemExchangeTopUI.h"
#include "game/exchange/RarevoveMedalData.h"

namespace game {

/// The comic's exchange.
class RarevoveMedalExchangeTopUI : public ItemExchangeTopUI {
public:
    void Show(RarevoveMedalData data);

    void OnClickBack(const Ref<Node>& obj) override;

private:
    static constexpr int RAREVOVE_INSESSION_NENS_ID = 4062;  // the news page behind the back button

    Routine Choose(size_t record) override;
    void OnChangeCurrentMedalNum(int count);

    RarevoveMedalData m_data;
};

}  // namespace game
