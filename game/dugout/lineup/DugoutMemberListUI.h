#pragma once

#include "game/dugout/data/DugoutData.h"
#include "game/dugout/lineup/BulkPage.h"

namespace game {

class DugoutSubMenuScene;

/// All of the player's cards. A tap opens one; in a selection it marks one, to sell many at once,
/// to put them away, to turn coaches into something else.
class DugoutMemberListUI : public BulkPage {
public:
    static constexpr const char* HIGH_RARE_NAME_2025 = "凱/壮烈";

    void Setup(const Ref<DugoutSubMenuScene>& scene) { m_MainScene = scene; }
    void Show(const Chara& cViewData);

    void OnClickCharaDataList(const Row& row) override;
    void OnClickSupportThumbnail(const Ref<Node>& thumbnail, const Row& row) override;

protected:
    int RareSale() const override;
    bool IsFarm() const override { return false; }
    Ref<ChoiceDialog> ModeDialog() const override;
    Ref<SellHighRarityDialog> SaleDialog() const override;
    void ShowAll() override { ShowAll(nullptr); }
    void EnterMode(int mode) override;
    Routine Decide(int mode, CharaList cards) override;
    void Leave() override;
    void OnSelecting(bool selecting) override;
    std::string AllCount() const override;
    void OnClickButton(const std::string& name) override;

private:
    void ShowAll(const Chara& view);
    Routine OpenTraining(Chara card);
    Routine ChooseFarm();

    Ref<DugoutSubMenuScene> m_MainScene;
    Dugout::FarmData m_destination;  // where marked cards go
    bool m_isBelowHeader = false;
};

}  // namespace game
