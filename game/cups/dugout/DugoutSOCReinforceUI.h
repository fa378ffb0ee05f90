#pragma once

#include "game/cups/dugout/ReinforceShop.h"
#include "game/dugout/lineup/DugoutPanelOwner.h"

namespace game {

/// Reinforcements, inside the cup's dugout. Whether the money is enough is for the server to say.
class DugoutSOCReinforceUI : public ReinforceShop {
public:
    using Scene = DugoutPanelOwner::Scene;

    void Setup(DugoutPanelOwner& owner) { m_owner = &owner; }
    void Show(Scene ePrevScene);
    void Hide() { Owner().SetActive(false); }

protected:
    void Leave() override;
    ServerAnswer SendPurchase(const std::vector<int>& ids) override;
    std::string AskText() const override;
    void OnNothingSelected() override;

private:
    DugoutPanelOwner* m_owner = nullptr;  // holds this panel
    Scene m_PrevMainScene = Scene::Field;
};

}  // namespace game
