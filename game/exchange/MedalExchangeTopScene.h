#pragma once

#include "game/exchange/ExchangeSceneBase.h"
#include "game/exchange/MedalExchangeTopUI.h"

namespace game {

/// The exchange of the cup's medals as a scene of its own.
class MedalExchangeTopScene : public ExchangeSceneBase {
public:
    FIELDS_OF(ExchangeSceneBase, m_TopUI)

private:
    Routine Fetch() override;

    Need<MedalExchangeTopUI> m_TopUI;
};

}  // namespace game
