/*
 * Presents an at-bat's medals, rewards and stars, and calls back when the player closes it. Show
 * stores the callback and fills the view from the record; a click leads to Hide, which runs the
 * callback and switches the view off.
 */
#include "game/events/miracle/replay/GoldenTeamChallengeView.h"

#include "game/events/miracle/Pictures.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(GoldenTeamChallengeView)

void GoldenTeamChallengeView::Show(const MiracleHomerunData& record, Action hideCallback) {
    m_HideCallback = std::move(hideCallback);
    Owner().SetActive(true);
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::WEB_SE_13);
    Pictures::Show(*m_BackImage, AssetBundleId::SOC, "mach_set");
    Pictures::Show(*m_MedalBackImage, AssetBundleId::MIRACLE_BATTING, "TOBBOcoin");
    std::string text = fmt::format("トッボメダル{}枚\n", record.medalNum);
    for (const auto& incentive : record.homurunIncentives) text += incentive.text + "\n";
    m_IncentiveLabel->SetText(text);
    // With star = 3 the places 0, 1 and 2 light up. 0 lights none, and a number above the count of
    // places lights them all.
    for (size_t i = 0; i < m_lstStars.size(); ++i) {
        m_lstStars[i]->Owner().SetActive(static_cast<int>(i) < record.star);
    }
    if (record.climax) ShowClimax();
    if (record.rainbow) ShowRainbow();
    m_Dialog->SetActive(true);
}

void GoldenTeamChallengeView::ShowClimax() {
    m_TobboImage->SetSprite("goldenTOBBO_climax");
}

void GoldenTeamChallengeView::ShowRainbow() {
    m_Rainbow->Owner().SetActive(true);
    for (const auto& star : m_lstStars) star->SetSprite("icon_rainbow");
    Get<ClipPlayer>()->Play("PlayRainbow");
}

void GoldenTeamChallengeView::OnClickSelect(const Ref<Node>&, int) {
    Hide();
}

void GoldenTeamChallengeView::Hide() {
    // The callback is taken out before it runs, so a second Hide can't call it again. It runs
    // while the view is still active.
    if (const Action callback = std::exchange(m_HideCallback, nullptr)) callback();
    Owner().SetActive(false);
}

void GoldenTeamChallengeView::OnDestroy() {
    m_BackImage->SetTexture(nullptr);
    m_MedalBackImage->SetTexture(nullptr);
}

}  // namespace game
