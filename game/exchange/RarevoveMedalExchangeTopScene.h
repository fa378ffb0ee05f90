/*
 * Ties one fetch to two scene parts: the scatter, which gets the medal count, and the UI, which
 * takes the whole data.
 */
#pragma once

#include "game/exchange/ExchangeSceneBase.h"
#include "game/exchange/OsatuScatterController.h"
#include "game/exchange/RarevoveMedalExchangeTopUI.h"

namespace game {

class RarevoveMedalExchangeTopScene : public ExchangeSceneBase {
public:
    FIELDS_OF(ExchangeSceneBase, m_TopUI, m_OsatuScatter)

private:
    Routine Fetch() override;

    Need<RarevoveMedalExchangeTopUI> m_TopUI;
    Need<OsatuScatterController> m_OsatuScatter;
};

}  // namespace game
