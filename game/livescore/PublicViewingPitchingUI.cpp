/*
 * Draws the pitches to a batter in two ways: as markers at the place of each pitch, and as rows of
 * text with the newest on top. Both views keep their widgets and reuse them, hiding those that are
 * not needed. SetCourse and SetHistory redraw from the full list, after which SetAtBatResult and
 * SetResult give one pitch the colour or words of the final result. That pitch's index is
 * remembered so that later redraws leave the result standing, and Clear forgets it.
 */
#include "game/livescore/PublicViewingPitchingUI.h"

#include <map>

#include "engine/motion/Tween.h"
#include "game/livescore/PublicViewingUtil.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(PublicViewingPitchingBallUI)
COMPONENT(PublicViewingPitchingCourseUI)
COMPONENT(PublicViewingPitchingResultUI)
COMPONENT(PublicViewingPitchingHistoryUI)

using PublicViewing::HAND;
using PublicViewing::PitchBraking;
using PublicViewing::PitchingHistory;

namespace {

struct Shape {
    const char* sprite;
    float degrees;  // for a left-handed pitcher
};

Shape ShapeOf(int kind) {
    static const std::map<PitchBraking, Shape> shapes{{PitchBraking::Straight, {"ballMaru", 0}},
                                                      {PitchBraking::Curve, {"ballpentagon", 45}},
                                                      {PitchBraking::Slider, {"ballpentagon", 90}},
                                                      {PitchBraking::CutBall, {"ballpentagon", 90}},
                                                      {PitchBraking::Sinker, {"ballpentagon", -45}},
                                                      {PitchBraking::Fork, {"ballpentagon", 0}},
                                                      {PitchBraking::Shoot, {"ballpentagon", -90}}};
    // A number that is not in the table, known to the enum or not, gets the square.
    const auto found = shapes.find(static_cast<PitchBraking>(kind));
    return found == shapes.end() ? Shape{"ballsquare", 0} : found->second;
}

}  // namespace

// Places

void PublicViewingPitchingCourseUI::Clear() {
    // No index equals -1, so every marker takes its colour from its own pitch again.
    m_AtBatResultIndex = -1;
    for (const auto& marker : m_lstBall) marker->Owner().SetActive(false);
}

void PublicViewingPitchingCourseUI::SetCourse(const std::vector<PitchingHistory>& pitches,
                                              int pitchHand) {
    // The count before growing tells new markers from old: with 3 present and 5 pitches, 3 and 4
    // are new. They are switched off first, so one whose pitch has no place stays hidden. Markers
    // beyond the list are not touched here, so Clear has to come before a shorter list.
    const size_t known = m_lstBall.size();
    AddRows(m_lstBall, pitches.size());
    for (size_t i = 0; i < pitches.size(); ++i) {
        if (i >= known) m_lstBall[i]->Owner().SetActive(false);
        if (!pitches[i].HasPlace()) continue;
        Show(*m_lstBall[i], pitches[i], i, pitchHand, i + 1 == pitches.size());
    }
}

void PublicViewingPitchingCourseUI::Show(PublicViewingPitchingBallUI& marker,
                                         const PitchingHistory& pitch, size_t index, int pitchHand,
                                         bool isLast) {
    constexpr float older = 0.8f;
    // Steps of ten leave room for the number: pitch 3 has its ball at 130 and its number at 135,
    // still below the ball of pitch 4 at 140.
    const int number = static_cast<int>(index) + 1, depth = number * 10 + 100;
    Node& node = marker.Owner();
    node.SetActive(true);
    // A relative value of 1 lies one full range from the middle. The sign of y is turned, so
    // larger values lie lower.
    node.SetLocalPosition({m_XRange * static_cast<float>(pitch.GetRerativeX()),
                           -m_YRange * static_cast<float>(pitch.GetRerativeY()), 0});
    marker.m_num->SetText(std::to_string(number));
    marker.m_num->SetDepth(depth + 5);
    marker.m_Ball->SetDepth(depth);
    // The marker with the final result keeps that colour. Other markers follow their pitch, at
    // half the opacity once a newer pitch has come.
    if (static_cast<int>(index) != m_AtBatResultIndex) {
        const Colour colour = ColourOf(pitch);
        marker.m_Ball->SetColour(isLast ? colour : colour.WithAlpha(colour.a / 2));
    }
    const Shape shape = ShapeOf(pitch.breaking);
    marker.m_Ball->SetSprite(shape.sprite);
    // The table's angles are mirrored for a right-hander: a curve is turned by 45 degrees for a
    // left-hander and by -45 for a right-hander.
    marker.m_Ball->Owner().SetLocalRotation(FromEuler(
        {0, 0, static_cast<HAND>(pitchHand) == HAND::Right ? -shape.degrees : shape.degrees}));
    // Stopped before the scale is set, because a punch still running from an earlier drawing would
    // write over it.
    Tween::Stop(node);
    node.SetLocalScale(Vec3(isLast ? 1 : older, isLast ? 1 : older, 1));
    if (isLast) Tween::PunchScale(node, {0.5f, 0.5f, 0}, {.seconds = 0.6f});
}

Colour PublicViewingPitchingCourseUI::ColourOf(const PitchingHistory& pitch) const {
    if (pitch.IsBall()) return m_Ball;
    if (!pitch.IsStrike()) return m_Other;
    const auto result = static_cast<PublicViewing::PitchingResult>(pitch.result);
    // Depends on the order of the enum: a strike whose result is Foul or comes after it takes the
    // foul colour.
    return result >= PublicViewing::PitchingResult::Foul ? m_Foul : m_Strike;
}

// seq counts from 1, so 0 or a number beyond the markers is ignored. So is a hidden marker, and
// the check comes before the index is stored, so an earlier result keeps its protection.
void PublicViewingPitchingCourseUI::SetAtBatResult(int result, int seq) {
    if (seq < 1 || seq > static_cast<int>(m_lstBall.size())) return;
    const auto& marker = m_lstBall[static_cast<size_t>(seq - 1)];
    if (!marker->Owner().Active()) return;
    m_AtBatResultIndex = seq - 1;
    using enum PublicViewing::AtBatResult;
    // Both ends belong to the range. The groups below rest on the order of AtBatResult, so a value
    // inserted between two ends joins that group.
    const auto is = [what = static_cast<PublicViewing::AtBatResult>(result)](auto from, auto to) {
        return what >= from && what <= to;
    };
    const bool isSacrifice = is(Bunt, SacrificeFly);
    const bool isOut = is(Out, Out_Liner) || is(DoublePlay, TriplePlay) || is(Pick_Off, STeelOut);
    const bool isOnBase = is(singleBase, HR) || is(DeadBall, IntentionalWalk) ||
                          is(Error, UncaughtTS) || is(Other, Other);
    // The first match wins, so a sacrifice is tested before an out. Results in none of the groups
    // get m_Other.
    marker->m_Ball->SetColour(isSacrifice ? m_Sacrifice
                              : isOut     ? m_Out
                              : isOnBase  ? m_Hit
                                          : m_Other);
}

// Words

void PublicViewingPitchingHistoryUI::Clear() {
    // Larger than the index of any row, so the next SetHistory writes the result text in all of
    // them.
    m_AtBatResultIndex = SIZE_MAX;
    m_count = 0;
    for (const auto& row : m_lstResult) row->Owner().SetActive(false);
}

void PublicViewingPitchingHistoryUI::SetHistory(const std::vector<PitchingHistory>& pitches) {
    AddRows(m_lstResult, pitches.size());
    m_count = pitches.size();
    for (size_t i = 0; i < m_lstResult.size(); ++i) {
        PublicViewingPitchingResultUI& row = *m_lstResult[i];
        row.Owner().SetActive(i < m_count);
        if (i >= m_count) continue;
        const PitchingHistory& pitch = pitches[i];
        // The last pitch sits at 0 and older ones move down: of 4 pitches, the first lies three
        // row heights below.
        row.Owner().SetLocalPosition({0, -m_RowHeight * static_cast<float>(m_count - 1 - i), 0});
        row.m_num->SetText(std::to_string(i + 1));
        row.m_type->SetText(PublicViewing::Util::GetPitchBrakinString(pitch.breaking));
        // A speed of 0 stands for an unknown one and reads "-km/h".
        row.m_km->SetText((pitch.speed == 0 ? "-" : std::to_string(pitch.speed)) + "km/h");
        if (i != m_AtBatResultIndex) {
            row.m_result->SetText(PublicViewing::Util::GetPitchingResult(pitch.result));
        }
    }
}

void PublicViewingPitchingHistoryUI::SetResult(const std::string& text) {
    // Without rows there is nothing to mark, and m_count - 1 would wrap round to a huge index.
    // m_count is used and not the size of the list, which may include hidden rows.
    if (m_count == 0) return;
    m_AtBatResultIndex = m_count - 1;
    m_lstResult[m_AtBatResultIndex]->m_result->SetText(text);
}

// Measured in the parent's space: at y 100 with 4 rows of height 30, the bottom is at -20.
float PublicViewingPitchingHistoryUI::GetBottomPos() const {
    return Owner().LocalPosition().y - m_RowHeight * static_cast<float>(m_count);
}

}  // namespace game
