#pragma once

#include "game/dugout/data/DugoutData.h"
#include "game/dugout/lineup/BulkPage.h"

namespace game {

class DugoutFarmScene;

/// The cards in a room of the farm.
class DugoutFarmListUI : public BulkPage {
public:
    void SetFramScene(const Ref<DugoutFarmScene>& scene) { m_FarmScene = scene; }
    /// A selection for which the player has looked for another room goes on.
    void Show(const Dugout::FarmData& room);
    /// Where the cards shall go; see DugoutFarmSelectUI.
    void onSelectFarmCallback(const Dugout::FarmData& room) { m_destination = room; }

    void OnClickCharaDataList(const Row& row) override;

protected:
    int RareSale() const override;
    bool IsFarm() const override { return true; }
    Ref<ChoiceDialog> ModeDialog() const override;
    Ref<SellHighRarityDialog> SaleDialog() const override;
    void ShowAll() override;
    void EnterMode(int mode) override;
    Routine Decide(int mode, CharaList cards) override;
    void Leave() override;
    std::string AllCount() const override;
    int MostShown() const override;
    void OnClickButton(const std::string& name) override;

private:
    const CharaList& Cards() const;
    CharaList Cards(const std::function<bool(const Dugout::CharaData&)>& passes) const;

    Ref<DugoutFarmScene> m_FarmScene;
    Dugout::FarmData m_room;
    Dugout::FarmData m_destination;  // the room to which cards go
};

}  // namespace game
