/*
 * Fills the pause screen with the batting order, the counts of hits and a mark on the current
 * batter. Init must fill the slots before, as Show only updates counts and mark.
 */
#include "game/events/slugger/hud/BattingPause_Yakyuban.h"

namespace game {

COMPONENT(BattingPause_Yakyuban)

void BattingPause_Yakyuban::Init(const YakyuBanData& data) {
    for (size_t i = 0; i < m_lstDajun.size(); ++i) {
        const int order = static_cast<int>(i) + 1;
        const auto batter = data.BatterOf(order);
        // A slot without a batter is hidden.
        m_lstDajun[i]->Owner().SetActive(batter != nullptr);
        if (batter) m_lstDajun[i]->Show(order, batter->ThumbnailPath, batter->skill);
    }
}

void BattingPause_Yakyuban::Show(const YakyuBanData& data, Action callback) {
    size_t kind = 0;
    for (const auto& label :
         {m_SingleHitLabel, m_TwoBaseHitLabel, m_ThreeBaseHitLabel, m_HomerunLabel}) {
        // The labels must stand in the order of ResultCounts().
        label->SetText(fmt::format("{}本", data.m_Status.ResultCounts()[kind++]));
    }
    // Batters count from 1, so batter 3 is slot 2. A 0 wraps to a huge index, fails the test below
    // and hides the mark.
    const auto batter = static_cast<size_t>(data.m_Status.batter - 1);
    m_Select->SetActive(batter < m_lstDajun.size());
    if (batter < m_lstDajun.size()) {
        m_Select->SetLocalPosition(m_lstDajun[batter]->Owner().LocalPosition());
    }
    BattingPause2016::Show(std::move(callback));
}

}  // namespace game
