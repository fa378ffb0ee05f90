/*
 * Fills a ring with reward pictures and runs a light round it to the one that was won. Show finds
 * the won cell and fixes the number of steps before it starts Run. Run moves the light, waits
 * longer towards the end, and calls back once the closing animation is over.
 */
#include "game/batting/modes/BonusSlotUI2016.h"

#include "engine/data/Random.h"
#include "game/app/App.h"
#include "game/app/SoundCalls.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(BonusSlotUI2016)

void BonusSlotUI2016::OnDestroy() {
    if (m_BG) m_BG->SetTexture(nullptr);
}

void BonusSlotUI2016::Show(const BattingData2016::Incentives& incentives,
                           const CommonData::IncentiveData& getIncentive, Action closeCallback) {
    constexpr int fewestTurns = 5, mostTurns = 8;
    const size_t count = std::min(m_Item.size(), incentives.size());
    for (size_t i = 0; i < count; ++i) {
        App::Texture()->load(m_Item[i], incentives[i].GetImgUrl());
        // Picture and text must both match; of equal rewards the last one counts.
        const bool isWon =
            incentives[i].imgUrl == getIncentive.imgUrl && incentives[i].text == getIncentive.text;
        if (isWon) m_nGetIndex = static_cast<int>(i);
    }
    // Whole turns are added to the index, so the last step falls on it: 8 cells, index 3 and 5
    // turns give 43 steps, and 43 % 8 is 3.
    m_SlotCount =
        m_nGetIndex + Random::Range(fewestTurns, mostTurns + 1) * static_cast<int>(m_Item.size());
    m_Callback = std::move(closeCallback);
    Owner().SetActive(true);
    StartRoutine(Run());
    PlayInAnimation(nullptr);
    if (m_BG->GetTexture()) return;
    AssetBundleManager::order()->Load<Texture>(
        AssetBundleId::BATTING2016, "battingSLOT",
        Bind(this, [this](const Ref<Texture>& texture) { m_BG->SetTexture(texture); }));
}

// With the default values the last step waits 12/12 * 0.6 = 0.6 s and the one six before it 0.3 s;
// steps with slow at 1 or less keep 0.06 s.
float BonusSlotUI2016::SecondsOfStep(int step) const {
    const int slow = step + m_SlotSlowCount - m_SlotCount;
    if (slow <= 1) return m_SlotSpeed;
    return static_cast<float>(slow) / static_cast<float>(m_SlotSlowCount) * m_SlotLastSpeed;
}

Routine BonusSlotUI2016::Run() {
    co_await Seconds(m_SlotDelay);
    for (int step = 1; step <= m_SlotCount; ++step) {
        const auto& cell = m_Item[static_cast<size_t>(step) % m_Item.size()];
        m_SlotCursolParent->SetLocalPosition(cell->Owner().LocalPosition());
        SoundCalls::RestartSE("10");
        co_await Seconds(SecondsOfStep(step));
    }
    PlayOutAnimation([this] {
        if (m_Callback) m_Callback();
    });
}

}  // namespace game
