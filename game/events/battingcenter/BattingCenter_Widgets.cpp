/*
 * Fills in the score shown beside a broken target and the dialog that sums up a play.
 */
#include "game/events/battingcenter/BattingCenter_Widgets.h"

#include "game/batting/modes/DigitSprites.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(BattingCenter_GetScore)
COMPONENT(BattingCenterAddScore)
COMPONENT(BattingCenter_FinishUI)
COMPONENT(BattingCenter_ResultDialog)

void BattingCenter_GetScore::SetOffset(Vec3 place) {
    m_cOffset->SetLocalPosition(place);
}

void BattingCenter_GetScore::SetScore(int score) {
    // The digits are centred by their number. At the default spacing of 38, three digits give a
    // half of 57: the plus stands at -57, the digits at 57, 19 and -19 from the units up, and Pt
    // at 57.
    const size_t used = DigitSprites::Show(m_arrNumber, score, "silver_{0}B");
    const float half = m_fNumberOffset * static_cast<float>(used) * 0.5f;
    m_Plus->Owner().SetLocalPosition({-half, 0, 0});
    m_Pt->Owner().SetLocalPosition({half, 0, 0});
    for (size_t i = 0; i < used; ++i) {
        m_arrNumber[i]->Owner().SetLocalPosition({half - m_fNumberOffset * i, 0, 0});
    }
}

void BattingCenter_ResultDialog::Show(Row targets, Row homeRuns, Row hits, int total, bool limited,
                                      CloseCallback closeCallback) {
    m_LimitMission->SetActive(limited);
    m_Counts->SetText(fmt::format("{}\n{}\n{}", targets.count, homeRuns.count, hits.count));
    m_Points->SetText(
        fmt::format("{}Pt\n{}Pt\n{}Pt", targets.points, homeRuns.points, hits.points));
    // Taken as the caller gives it, not added up here: in a limited mission the rows show the
    // points once, so their sum differs from it.
    m_Total->SetText(fmt::format("{}Pt獲得", total));
    SetCloseCallback(std::move(closeCallback));
    PlayInAnimation(nullptr);
}

void BattingCenter_ResultDialog::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
