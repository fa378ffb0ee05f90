#pragma once

#include "game/dugout/data/DugoutSlots.h"
#include "game/dugout/development/ItemGauge.h"

namespace game {

class DugoutMainAbilityUI;

/// Magazines raise a card's main ability. A gauge says how surely: 100 is certain.
class DugoutMainAbilityUIContent : public ItemGauge {
public:
    static constexpr int m_MaxMainAbiExp = 100;

    void Show(const Dugout::Chara& card, const Ref<DugoutMainAbilityUI>& screen);

    Routine OnClickMainAbiButton();
    Routine OnClickOmakaseButton();  // the server chooses the magazines

    FIELDS_OF(ItemGauge, m_GaugeLabel, m_SubAbilityScrollView)

protected:
    bool CanGoOn() const override { return Sum() > 0; }  // it may fail
    void OnSum() override;
    void OnChosen() override {}

private:
    Routine MainAbiTopLoad();
    std::string GetSelectItems() const;  // as requests send them
    std::string QuestionText(int rate) const;

    Need<Label> m_GaugeLabel;
    Need<ScrollView> m_SubAbilityScrollView;
    Dugout::Chara m_SelectedCharaData;
    Ref<DugoutMainAbilityUI> m_MainAbilityUI;
};

}  // namespace game
