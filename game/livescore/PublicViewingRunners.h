#pragma once

#include <array>
#include <string>
#include <vector>

#include "engine/motion/Tween.h"
#include "game/livescore/PublicViewingData.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

using namespace toolkit;

/// Markers of the batter and the runners at the bases of a small diamond. They run from base to
/// base when it is told where each has got to.
class PublicViewingRunners : public Component {
public:
    using Four = std::array<int, 4>;  // of the batter, then of the runners on first, second, third

    /// Where each has got to: 1 to 3 the base on which he stands, 4 home, -1 to -4 he is out on the
    /// way there, 0 still at bat or unknown. `from` and `to` are players' ids before and after.
    static Four GetMoveRunnersData(int addScore, int addOuts, Four from, Four to);

    void OnWake() override;
    void OnDisable() override;

    /// The players on the bases, 0 for nobody. Names that are empty leave the labels as they are.
    void SetRunners(const std::array<int, 3>& bases, const std::array<std::string, 3>& names = {});
    /// They run from where they stood before to where they stand now, with so many runs. Then the
    /// bases are as SetRunners last got them, or gets them meanwhile.
    void Follow(const PublicViewing::GameInfo& before, const PublicViewing::GameInfo& now,
                int addScore);
    void Stop();  // they stand on their bases

    FIELDS(m_Runner, m_Name, m_RunnerRoundTime, m_RunnerBGAddWidth, m_ShowsStaying)

private:
    void MoveRunners(const Four& destinations);
    void Place();
    void ShowAt(float passed, const Four& destinations);
    void ShowMarker(size_t marker, Vec3 position, float alpha);

    std::vector<Ref<SpriteView>> m_Runner;  // home, first, second, third
    std::vector<Ref<Label>> m_Name;         // of the bases, each with a plate below; may be missing
    float m_RunnerRoundTime = 0.5f;         // seconds from a base to the next
    int m_RunnerBGAddWidth = 22;            // by which a plate is wider than its name
    bool m_ShowsStaying = false;  // those who stay on their base are seen while others run

    std::vector<Vec3> m_RunnerDefaultPos;
    std::array<int, 3> m_bases{};
    TweenHandle m_run;
};

}  // namespace game
