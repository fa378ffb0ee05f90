#pragma once

#include "game/cups/dugout/ReinforceShop.h"
#include "game/net/RequestTo.h"
#include "game/ui/CheckedRequest.h"

namespace game {

using DBRequestSpecialOrderReinforceList =
    RequestTo<RequestWith<61, CheckedRequest>, "/ajax/subdugout/reinforcelist">;

class DBRequestSpecialOrderReinforce : public CheckedRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/subdugout/reinforce";

    DBRequestSpecialOrderReinforce() : CheckedRequest(62) {}
    void run(const std::vector<int>& ids, Reply onReply, ErrorCallback onError);
};

/// Reinforcements, at the top of the cup.
class SubDugoutReinforceUI : public ReinforceShop {
public:
    /// Hides it. The callback runs whenever it hides from then on.
    void Setup(Action callBack);
    /// For the screen around it to run: it hides until there is something to show.
    Routine Show();
    void Hide();
    void OnClickBack(const Ref<Node>& obj) override;

protected:
    void Leave() override { Hide(); }
    ServerAnswer SendPurchase(const std::vector<int>& ids) override;
    std::string AskText() const override;
    void OnNothingSelected() override;
    /// Who can't pay for it hears so.
    void OnMarked(int number) override;
    void PlayToggle(bool) const override {}  // silent

private:
    Routine TellTooDear(int number);

    Action m_OnHideCallback;
};

}  // namespace game
