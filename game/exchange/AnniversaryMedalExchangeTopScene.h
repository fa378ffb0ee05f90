/*
 * Declares the scene of the medal exchange, whose Fetch loads the data that the top UI shows.
 */
#pragma once

#include "game/exchange/AnniversaryMedalExchangeTopUI.h"
#include "game/exchange/ExchangeSceneBase.h"

namespace game {

class AnniversaryMedalExchangeTopScene : public ExchangeSceneBase {
public:
    FIELDS_OF(ExchangeSceneBase, m_TopUI)

private:
    Routine Fetch() override;

    Need<AnniversaryMedalExchangeTopUI> m_TopUI;
};

}  // namespace game
