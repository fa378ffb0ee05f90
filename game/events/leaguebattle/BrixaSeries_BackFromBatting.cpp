/*
 * Compares the areas before and after a batting and plays a clip on a small map that fits the
 * difference. Show chooses the clip and fills the map, and ShowAnimAreaCountEvent brings in the
 * new counts and opens the view to taps. OnClickMisc then plays the closing clip and calls back,
 * while ShowEndEvent turns the node off.
 */
#include "game/events/leaguebattle/BrixaSeries_BackFromBatting.h"

#include "engine/motion/ClipPlayer.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(BrixaSeries_BackFromBatting)

using BrixaSeries::AreaData;
using BrixaSeries::LEAGUE;
using SeId = GuiSoundHelper::SeId;

void BrixaSeries_BackFromBatting::Show(std::shared_ptr<const BrixaSeries::SelectData> cPrevData,
                                       std::shared_ptr<const BrixaSeries::SelectData> cData,
                                       int nViewAreaID, Action callback) {
    m_EndCallback = std::move(callback);
    m_PrevData = std::move(cPrevData);
    m_Data = std::move(cData);
    bool hasChanged = false, hasFever = false, isCentral = false;
    for (int id = 1; id <= BrixaSeries::AREA_COUNT; ++id) {
        const AreaData* before = m_PrevData->GetAreaData(id);
        const AreaData* now = m_Data->GetAreaData(id);
        // An area that either side lacks cannot be compared and counts as unchanged.
        if (!before || !now) continue;
        const bool isOther = before->getLeague != now->getLeague;
        hasChanged |= isOther;
        if (id != nViewAreaID) continue;
        // Fever is judged for the viewed area alone: a new holder, or a gauge that has dropped. A
        // gauge going from 90 to 10 counts, one going from 40 to 60 does not.
        hasFever =
            isOther || now->gaugeOur < before->gaugeOur || now->gaugeOther < before->gaugeOther;
        isCentral = now->getLeague == LEAGUE::CENTRAL;
    }
    // The callback runs inside Show here, before the node is turned on, so the caller must be
    // ready for it at once.
    if (!hasChanged && !hasFever) {
        if (m_EndCallback) m_EndCallback();
        return;
    }
    m_bOnlyNekkyo = !hasChanged;
    m_bShowEnd = false;
    Owner().SetActive(true);
    // Built on the first showing and used again on later ones.
    if (!m_cMiniMap) m_cMiniMap.emplace(*m_MapParent);
    if (hasFever) ShowFever(isCentral);
    // Without fever an area must have changed hands, or Show would have returned above.
    Get<ClipPlayer>()->Play(!hasFever    ? "BrixaSeriesBackFronBatting_MapArea"
                            : hasChanged ? "BrixaSeriesBackFronBatting_ShowAll"
                                         : "BrixaSeriesBackFronBatting_ShowNekkyo");
    FillMap(nViewAreaID);
}

void BrixaSeries_BackFromBatting::ShowFever(bool isCentral) {
    GuiSoundHelper::playSe(SeId::FLASH);
    StartRoutine(DelayActiony(0.5f, [] { GuiSoundHelper::playSe(SeId::CHEER_1); }));
    StartRoutine(DelayActiony(0.5f, [] { GuiSoundHelper::playSe(SeId::CHEER_2); }));
    m_FanNekkyoC->Owner().SetActive(isCentral);
    m_FanNekkyoP->Owner().SetActive(!isCentral);
}

void BrixaSeries_BackFromBatting::FillMap(int nViewAreaID) {
    SetupArea(nViewAreaID, false);
    // The counts start with the old numbers, which ShowNewCount replaces later; badges and gauges
    // show the new state from the start.
    m_cMiniMap->ShowCounts(*m_PrevData);
    m_cMiniMap->ShowBadges(*m_Data);
    m_cMiniMap->ShowGauges(*m_Data, m_LeagueColor);
    ShowPositions(false);
    for (size_t i = 0; i < m_cMiniMap->areas.size(); ++i) {
        // Area ids start at 1, the list at 0.
        const int id = static_cast<int>(i) + 1;
        const auto paint = [&](const Ref<SpriteView>& piece, const AreaData* area) {
            if (!area) return;
            piece->SetColour(BrixaSeries_MiniMap::ColourOf(m_LeagueColor, area->getLeague));
        };
        // The piece keeps the old holder's colour and the cover gets the new one, so both match
        // where nothing changed.
        paint(m_cMiniMap->areas[i].piece, m_PrevData->GetAreaData(id));
        paint(m_cMiniMap->areas[i].cover, m_Data->GetAreaData(id));
    }
}

void BrixaSeries_BackFromBatting::ShowPositions(bool isShown) const {
    for (const auto& area : m_cMiniMap->areas) area.pos->SetActive(isShown);
}

void BrixaSeries_BackFromBatting::SetupArea(int areaId, bool) {
    m_cMiniMap->Mark(areaId);
}

void BrixaSeries_BackFromBatting::ShowAnimAreaCountEvent() {
    m_bShowEnd = true;
    StartRoutine(DelayActiony(0.5f, [this] { ShowPositions(true); }));
    ShowNewCount(m_cMiniMap->ourAreaCount, m_PrevData->OurAreaCount(), m_Data->OurAreaCount());
    ShowNewCount(m_cMiniMap->otherAreaCount, m_PrevData->OtherAreaCount(),
                 m_Data->OtherAreaCount());
}

void BrixaSeries_BackFromBatting::ShowNewCount(const Ref<Label>& label, int before, int now) {
    // An unchanged count keeps its text and does not move.
    if (before == now) return;
    label->SetText(std::to_string(now));
    label->Get<ClipPlayer>()->Play("BrixaSeriesBackFronBatting_AreaCount");
}

// The action is taken by value so that the routine owns it during the wait; a reference could
// dangle by then.
Routine BrixaSeries_BackFromBatting::DelayActiony(float seconds, Action action) {
    co_await Seconds(seconds);
    action();
}

void BrixaSeries_BackFromBatting::OnClickMisc(const Ref<Node>&) {
    const auto player = Get<ClipPlayer>();
    // Taps are opened while a clip may still be running, so both conditions are needed.
    if (!m_bShowEnd || player->Playing()) return;
    GuiSoundHelper::PlayNoSound();
    // Cleared before the callback, so that a second tap cannot close the view twice.
    m_bShowEnd = false;
    player->Play(m_bOnlyNekkyo ? "BrixaSeriesBackFronBatting_HideNekkyo"
                               : "BrixaSeriesBackFronBatting_Hide");
    // Runs as the closing clip starts, not when it ends.
    if (m_EndCallback) m_EndCallback();
}

}  // namespace game
