/*
 * Fills the list of pitchers from the current one onwards and introduces the one whose turn it is.
 * The manager gives each row a place in the order; the row looks up that pitcher in the game's
 * data and hides itself when there is none. Each row then passes a stage and a boost flag to its
 * gauges. Nothing here is kept between calls, so SetUp has to run again whenever the current
 * pitcher changes.
 */
#include "game/events/panelpitching/hud/PitcherInfoUIManager.h"

#include <algorithm>

#include "game/app/UtilSystem.h"
#include "game/events/panelpitching/StruckoutManager.h"
#include "game/events/panelpitching/StruckoutUtil.h"
#include "game/events/panelpitching/hud/Cutin.h"

namespace game::Struckout {

COMPONENT(PitcherInfoParameterUI)
COMPONENT(StruckoutPitcherInfoUI)
COMPONENT(PitcherInfoUIManager)

void PitcherInfoParameterUI::SetUp(int onCount, bool isBoost) {
    const Colour boost(1, 0.55f, 0.1f, 1), off(1, 1, 1, 0.2f);
    const std::array<Colour, 3> byCount{Colour(0.3f, 0.6f, 1, 1), Colour(0.35f, 0.85f, 0.4f, 1),
                                        Colour(1, 0.3f, 0.25f, 1)};
    // The count picks one colour for all lit cells: 1 is blue, 2 green, 3 red. The clamp keeps a
    // count of 0 or above 3 inside the table; with 0 no cell is lit, so the colour goes unused.
    const Colour on = byCount[static_cast<size_t>(std::clamp(onCount, 1, 3) - 1)];
    for (int i = 0; i < static_cast<int>(m_Gauge.size()); ++i) {
        const bool isOn = i < onCount;
        m_Gauge[static_cast<size_t>(i)]->SetColour(!isOn ? off : isBoost ? boost : on);
    }
}

void StruckoutPitcherInfoUI::SetUp(int orderIndex) {
    const StruckoutData& data = StruckoutManager::I()->Data();
    // Near the end of the order there are more rows than pitchers left. With five pitchers, index
    // 5 has nobody, and its row must be left before the lookup below.
    const bool isThere = orderIndex < static_cast<int>(data.Pitchers.size());
    Owner().SetActive(isThere);
    if (!isThere) return;
    const StruckoutPitcher& pitcher = data.Pitcher(orderIndex);
    m_Num->SetText(std::to_string(orderIndex + 1));
    const bool isTutorial = StruckoutManager::I()->IsTutorialMode();
    m_TeamIcon->SetEnabled(!isTutorial);
    UtilSystem::SetMiniTeamIcom(m_TeamIcon, pitcher.pitcherParam.Team());
    m_PlayerName->SetText(pitcher.pitcherParam.Name());
    if (m_Thumbnail && isTutorial) {
        // Lessons have two thumbnails: the first pitcher gets number 1, and all after him get
        // number 2.
        const auto picture = fmt::format("tutorial_thumbnail_{}", std::min(orderIndex + 1, 2));
        m_Thumbnail->SetTexture(StruckoutUtil::BundledPicture(picture));
    } else if (m_Thumbnail) {
        StruckoutUtil::ShowPicture(m_Thumbnail, pitcher.pitcherParam.SmallThumbnailUrl());
    }
    if (m_Boost) m_Boost->SetActive(pitcher.IsBoost());
    for (size_t i = 0; i < m_Parameters.size(); ++i) {
        const auto kind = static_cast<ParameterKind>(i);
        // The position in m_Parameters is cast straight to a ParameterKind, so the two must stay
        // in the same order. A parameter counts as boosted when its own boost is above zero,
        // whatever the others have.
        m_Parameters[i]->SetUp(data.CalcPitcherParameterStage(orderIndex, kind),
                               pitcher.boostParam.GetPitcherParam(kind) > 0);
    }
}

void PitcherInfoUIManager::SetUp() {
    m_Root->SetActive(true);
    int index = StruckoutManager::I()->Status().currentPitcherIndex;
    // The first row is the current pitcher. If his index is 2, the rows ask for 2, 3, 4 and so on,
    // and show the numbers 3, 4, 5.
    for (const auto& info : m_PitcherInfos) info->SetUp(index++);
}

void PitcherInfoUIManager::Introduce(std::function<void()> onFinish) {
    const StruckoutManager& game = *StruckoutManager::I();
    const StruckoutPitcher& pitcher = game.CurrentPitcherData();
    const int number = StruckoutManager::I()->Status().currentPitcherIndex + 1;
    // The number comes first, and the boost cut-in follows it only for a boosted pitcher; either
    // way onFinish is passed on once. The pitcher is captured by reference, so his data must stay
    // in place until the number has been shown.
    PitcherOrderNumUI::I()->Show(number, [&pitcher, onFinish = std::move(onFinish)] {
        if (!pitcher.IsBoost()) return onFinish();
        BoostCutinUI::I()->Show(onFinish);
    });
}

}  // namespace game::Struckout
