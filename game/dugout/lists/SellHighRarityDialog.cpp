/*
 * Asks for a long press before rare cards are sold. Show resets the choice and the gauge, OnFrame
 * fills the gauge while the button is held, and a full gauge leads to DecideToSell. The result is
 * kept in m_nSelectNo, which stays NONE unless the gauge was filled.
 */
#include "game/dugout/lists/SellHighRarityDialog.h"

#include "game/app/FrameSteps.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(DugoutSellHighRarityCheckDialog)
COMPONENT(DugoutFarmSellHighRarityCheckDialog)

namespace {

constexpr const char* SELL_HIGH_RARE_CAUTION =
    "{0}枚のカードを{1}マネーで\n売却してよろしいでしょうか？";

}  // namespace

void SellHighRarityDialog::Show(const std::string& title, int price,
                                const std::vector<Ref<Texture>>& thumbs, CloseCallback callback) {
    constexpr size_t IN_A_ROW = 5;
    SetCloseCallback(std::move(callback));
    m_nSelectNo = NONE;
    m_Title->SetText(title);
    m_Caution->SetText(fmt::format(fmt::runtime(SELL_HIGH_RARE_CAUTION), thumbs.size(), price));
    // Pictures beyond the places in the list aren't shown, though the text still counts them.
    // Unused places lose their texture.
    for (size_t i = 0; i < m_ThumbnailList.size(); ++i) {
        m_ThumbnailList[i]->Owner().SetActive(i < thumbs.size());
        m_ThumbnailList[i]->SetTexture(i < thumbs.size() ? thumbs[i] : nullptr);
    }
    m_ThumbGrid2->Owner().SetActive(thumbs.size() > IN_A_ROW);
    for (const auto& row : {m_ThumbGrid1, m_ThumbGrid2}) row->Layout();
    // A gauge left full from the last time would make OnFrame return at once.
    m_Gauge->SetFill(0);
    PlayInAnimation(
        [] { UtilTutorial::ShowTutorial(TutorialIds::DUGOUT_SELL_HIGH_RARITY_CAUTION); });
}

void SellHighRarityDialog::OnFrame() {
    const float fill = m_Gauge->Fill();
    // Once full, the gauge neither falls nor decides a second time.
    if (fill >= 1) return;
    // With the default 0.02 and one step a frame, filling takes about 50 frames. On release it
    // falls by 0.06 a frame.
    const float step = addGaugeSpeed * float(FrameSteps());
    if (m_SellChargeBtn->State() != ButtonState::Pressed) {
        return m_Gauge->SetFill(std::max(fill - step * downGaugeCon, 0.0f));
    }
    m_Gauge->SetFill(std::min(fill + step, 1.0f));
    if (m_Gauge->Fill() >= 1) DecideToSell();
}

void SellHighRarityDialog::DecideToSell() {
    m_nSelectNo = YES;
    PlayOutAnimation(nullptr);
}

void SellHighRarityDialog::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() == "CancelButton") OnClickClose(obj);
}

void SellHighRarityDialog::OnClickClose(const Ref<Node>&) {
    m_nSelectNo = NONE;
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
