/*
 * Works out from two states of a game how far each runner has come, and moves four markers round
 * the diamond to match. Follow turns the states into destinations, MoveRunners starts one tween
 * for all four, and ShowAt places each marker for the time passed. SetRunners stores who is on
 * base but leaves the markers alone during a run; Place shows the stored bases at its end. OnWake
 * has to come first, since the positions all derive from what it records.
 */
#include "game/livescore/PublicViewingRunners.h"

#include <algorithm>
#include <cmath>

namespace game {

COMPONENT(PublicViewingRunners)

namespace {

constexpr float WidestPlate = 138;

}  // namespace

// The first two passes set whoever they have settled to 0 in the copies, so that nobody is counted
// twice. With one run, from {7, 5, 0, 9} to {8, 7, 5, 0} gives {1, 2, 0, 4}: 9 is gone and has
// scored, 5 stands on second, 7 on first.
PublicViewingRunners::Four PublicViewingRunners::GetMoveRunnersData(int addScore, int addOuts,
                                                                    Four from, Four to) {
    Four reached{};
    // Whoever is still there stands where he stands. From the front on, the others have scored.
    for (size_t i = 4; i-- > 0;) {
        if (from[i] == 0) continue;
        for (size_t j = i; j < 4; ++j) {
            if (to[j] != from[i]) continue;
            reached[i] = static_cast<int>(j);
            from[i] = to[j] = 0;
            break;
        }
        if (addScore > 0 && reached[i] == 0) {
            reached[i] = 4;
            from[i] = 0;
            --addScore;
        }
    }
    // Another runner may have taken his place.
    for (size_t i = 4; i-- > 0;) {
        // j starts past his own base and so past 0: the next batter is never taken for a runner.
        for (size_t j = i + 1; j < 4 && from[i] != 0; ++j) {
            if (to[j] == 0) continue;
            reached[i] = static_cast<int>(j);
            from[i] = to[j] = 0;
        }
    }
    // The rest is out, as far as there are outs.
    for (size_t i = 4; i-- > 0 && addOuts > 0;) {
        if (from[i] == 0) continue;
        // Out on the way to the next base: with 7 at bat and 5 on first, both gone and two more
        // outs, the result is {-1, -2, 0, 0}.
        reached[i] = -static_cast<int>(i + 1);
        --addOuts;
    }
    return reached;
}

void PublicViewingRunners::OnWake() {
    for (const auto& runner : m_Runner) {
        m_RunnerDefaultPos.push_back(runner->Owner().LocalPosition());
    }
}

void PublicViewingRunners::OnDisable() {
    Stop();
}

void PublicViewingRunners::Stop() {
    m_run.Stop();
    m_run = {};
    if (!m_RunnerDefaultPos.empty()) Place();
}

void PublicViewingRunners::SetRunners(const std::array<int, 3>& bases,
                                      const std::array<std::string, 3>& names) {
    m_bases = bases;
    for (size_t i = 0; i < std::min(m_Name.size(), names.size()); ++i) {
        if (names[i].empty()) continue;
        m_Name[i]->SetText(names[i]);
        // Inactive ones count too, because Place switches off the labels of empty bases.
        const Ref<SpriteView> plate = m_Name[i]->Owner().GetBelow<SpriteView>(Include::Inactive);
        const int width = m_Name[i]->Width() + m_RunnerBGAddWidth;
        plate->SetWidth(width);
        // Wider ones would lie over those of the next base.
        const float scale = std::min(1.0f, WidestPlate / static_cast<float>(width));
        // The plate lies below the label and shrinks with it: at the default margin a name 130
        // wide has a plate of 152 and a scale of about 0.91.
        m_Name[i]->Owner().SetLocalScale({scale, scale, 1});
    }
    if (!m_run.Running()) Place();
}

void PublicViewingRunners::Place() {
    ShowMarker(0, m_RunnerDefaultPos[0], 0);
    for (size_t base = 1; base < m_Runner.size(); ++base) {
        const bool isTaken = m_bases[base - 1] != 0;
        ShowMarker(base, m_RunnerDefaultPos[base], isTaken ? 1 : 0);
        if (base <= m_Name.size()) m_Name[base - 1]->Owner().SetActive(isTaken);
    }
}

void PublicViewingRunners::ShowMarker(size_t marker, Vec3 position, float alpha) {
    m_Runner[marker]->Owner().SetLocalPosition(position);
    m_Runner[marker]->SetAlpha(alpha);
}

void PublicViewingRunners::Follow(const PublicViewing::GameInfo& before,
                                  const PublicViewing::GameInfo& now, int addScore) {
    MoveRunners(GetMoveRunnersData(addScore, now.outs - before.outs,
                                   {before.batter, before.base1, before.base2, before.base3},
                                   {now.batter, now.base1, now.base2, now.base3}));
}

void PublicViewingRunners::MoveRunners(const Four& destinations) {
    m_run.Stop();
    int most = 0;
    for (int i = 0; i < 4; ++i) {
        // The legs of the longest run: 4 for a batter who comes home, which takes 2 seconds at the
        // default pace.
        most = std::max(most, std::abs(destinations[static_cast<size_t>(i)]) - i);
    }
    if (most < 1 || !Running()) return Place();
    for (const auto& name : m_Name) name->Owner().SetActive(false);
    const auto length = static_cast<float>(most);
    const auto onEnd = [this] {
        m_run = {};
        Place();
    };
    // Linear easing keeps one unit of passed equal to one base. The destinations are captured by
    // copy, as the tween outlives the argument.
    m_run = Tween::Value(
        *this, 0, length, [this, destinations](float passed) { ShowAt(passed, destinations); },
        {.seconds = m_RunnerRoundTime * length, .easing = Easing::Linear, .onComplete = onEnd});
}

/// After so many bases' time.
void PublicViewingRunners::ShowAt(float passed, const Four& destinations) {
    const auto whole = static_cast<size_t>(passed);
    for (size_t i = 0; i < 4; ++i) {
        const int destination = destinations[i];
        // The base he has reached by now. A batter bound for second has now = 1 at 1.25 and is a
        // quarter of the way on from first.
        const size_t end = static_cast<size_t>(std::abs(destination)), now = whole + i;
        const float way = static_cast<float>(end) - static_cast<float>(i);
        if (now >= 4) {
            ShowMarker(i, m_RunnerDefaultPos[0], 0);
        } else if (now >= end) {
            const bool isSeen = destination >= 1 && (way > 0 || (way == 0 && m_ShowsStaying));
            ShowMarker(i, m_RunnerDefaultPos[end % 4], isSeen ? 1 : 0);
        } else {
            const Vec3 place = glm::mix(m_RunnerDefaultPos[now], m_RunnerDefaultPos[(now + 1) % 4],
                                        passed - static_cast<float>(whole));
            // Who is put out fades away on his last leg.
            ShowMarker(i, place, destination < 0 ? std::clamp(way - passed, 0.0f, 1.0f) : 1);
        }
    }
}

}  // namespace game
