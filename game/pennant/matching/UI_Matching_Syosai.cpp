/*
 * Runs the dialog with the forecast: gauges that grow from empty to their value, then an icon with
 * the verdict. Show clears the rows and opens the dialog, SetParam brings the values later, and
 * closing clears the rows again. Between Show and SetParam the dialog ignores attempts to close
 * it.
 */
#include "game/pennant/matching/UI_Matching_Syosai.h"

#include "game/app/Debug.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(UI_Matching_Syosai)

using SyosaiPlayer = UI_Matching_Syosai::SyosaiPlayer;

void SyosaiPlayer::initialize() const {
    SetGaugePosition(0, 0);
    m_Condition->Owner().SetActive(false);
}

// Up to 45 gives 5, 46 to 49 gives 4, exactly 50 gives 3, 51 to 55 gives 2 and 56 to 100 gives 1.
int SyosaiPlayer::GetCondition(int nPlayerGauge) {
    if (nPlayerGauge < 0 || nPlayerGauge > 100) return 0;
    if (nPlayerGauge <= 45) return 5;
    if (nPlayerGauge < 50) return 4;
    if (nPlayerGauge == 50) return 3;
    return nPlayerGauge <= 55 ? 2 : 1;
}

void SyosaiPlayer::SetParam(Node& target, int nGaugeRatio, int nAddBonus) const {
    m_Condition->SetSprite(fmt::format("yosou_{}", GetCondition(nGaugeRatio)));
    m_Condition->SizeToSprite();
    // With a ratio of 60 and a bonus of 10 the bar is 60 * 391 / 100 = 234 long, rounded down, and
    // its orange part begins at 210.6. The orange therefore stays at 0 until the growth has passed
    // 90 per cent, and ends 23.4 wide.
    const float length = static_cast<float>(nGaugeRatio * GaugeMaxLength / 100);
    const float red = static_cast<float>(100 - nAddBonus) * length / 100;
    // The tween outlives this call, so the row is captured as a copy.
    const auto grow = [row = *this, length, red](float percent) {
        const float width = length * percent / 100;
        row.SetGaugePosition(width, std::max(0.0f, width - red));
    };
    Tween::Value(target, 0, 100, grow, {.seconds = 1, .onComplete = [icon = m_Condition] {
                                            icon->Owner().SetActive(true);
                                        }});
}

void SyosaiPlayer::SetGaugePosition(float fWidth_r, float fWidth_o) const {
    // The orange part is placed back from the end of the bar: for 234 and 23.4 the point stands at
    // 38 and the orange starts at 14.6.
    const float end = fDefaultPositionX + fWidth_r;
    m_Point->SetLocalPosition({end, fDefaultPositionY, 0});
    m_Gauge_Orange->Owner().SetLocalPosition({end - fWidth_o, fDefaultPositionY, 0});
    m_Gauge_Orange->SetWidth(static_cast<int>(fWidth_o));
}

void UI_Matching_Syosai::Show(Action onShowCallback) {
    // The background is requested just while there is none, so reopening doesn't load it again.
    if (!m_BackImage->GetTexture()) {
        AssetBundleManager::order()->Load<Texture>(
            AssetBundleId::PENNANT2016, "yosou_bg",
            Bind(this, [this](const Ref<Texture>& picture) { m_BackImage->SetTexture(picture); }));
    }
    m_bShow = false;
    for (const SyosaiPlayer& row : m_lstPlayer) row.initialize();
    m_cOpenCallback = std::move(onShowCallback);
    PlayInAnimation(nullptr);
}

void UI_Matching_Syosai::DoOpenCallback() {
    UtilUIDialogBase::DoOpenCallback();
    UtilTutorial::ShowTutorial(TutorialIds::PENNANT_EXPECTATION);
}

void UI_Matching_Syosai::SetParam(const std::vector<int>& lstPlayerDetail, int nBonus) {
    // The shorter list sets the limit, so surplus values are ignored. Even an empty list reaches
    // the last line, which allows closing.
    for (size_t i = 0; i < std::min(m_lstPlayer.size(), lstPlayerDetail.size()); ++i) {
        Debug::Log("SetParam({})", lstPlayerDetail[i]);
        m_lstPlayer[i].SetParam(Owner(), lstPlayerDetail[i], nBonus);
    }
    m_bShow = true;
}

void UI_Matching_Syosai::Close() {
    if (!m_bShow) return;
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

void UI_Matching_Syosai::DoCloseCallback() {
    // Stopping comes before the reset: a step of the growth after it would fill the row again.
    Tween::Stop(*this);
    for (const SyosaiPlayer& row : m_lstPlayer) row.initialize();
    UtilUIDialogBase::DoCloseCallback();
}

}  // namespace game
