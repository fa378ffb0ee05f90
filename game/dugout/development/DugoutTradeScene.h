#pragma once

#include "game/dugout/lineup/DugoutSubSceneBase.h"

namespace game {

class DugoutTradeMemberListUI;

/// The storage of cards that the player offers for trade.
class DugoutTradeScene : public DugoutSubSceneBase {
public:
    void OnWake() override;
    void Show() override;
    void Hide() override;

    /// To where the player came from.
    static void EndTradeScene();
    void BackToMainDugout();
    /// They go back to his members, and so does he.
    Routine DBRequestTradeToBench(Dugout::CharaList cards);

    FIELDS(m_TradeMemberList)

private:
    Routine OpenStorage();

    Need<DugoutTradeMemberListUI> m_TradeMemberList;
};

}  // namespace game
