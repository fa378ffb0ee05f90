/*
 * Switches the count lamps and the base lamps on and off. Each row of count lamps is a list whose
 * first lamps, up to the count, are lit, so Init must fill the lists before a count can show.
 * Runners are told apart by bits instead, and their lamps are looked up at each call.
 */
#include "game/playback/battle/BSOController.h"

#include "engine/data/Random.h"
#include "game/app/Debug.h"

namespace game::Playback {

COMPONENT(BSOController)
COMPONENT(RunnerCountController)

namespace {

void Light(const std::vector<Ref<Node>>& lamps, int count) {
    // A count of 2 lights indices 0 and 1; one above the size lights the whole row, and 0 darkens
    // it.
    for (size_t i = 0; i < lamps.size(); ++i) lamps[i]->SetActive(static_cast<int>(i) < count);
}

}  // namespace

void BSOController::Init() {
    const Ref<Node> root = Owner().Find("CountsRoot");
    const auto collect = [&root](const std::string& name, int count) {
        std::vector<Ref<Node>> lamps;
        for (int i = 1; i <= count; ++i) lamps.push_back(root->Find(name + std::to_string(i)));
        Light(lamps, 0);
        return lamps;
    };
    m_balls = collect("Count_Ball", 3);
    m_strikes = collect("Count_Strike", 2);
    m_outs = collect("Count_Out", 2);
}

void BSOController::SetBSOCount(int outCount) {
    SetOutCount(outCount);
    SetStrikeCount(Random::Range(0, 3));
    Light(m_balls, Random::Range(0, 4));
}

void BSOController::SetOutCount(int count) {
    Light(m_outs, count);
}

void BSOController::SetStrikeCount(int count) {
    Light(m_strikes, count);
}

void RunnerCountController::SetRunners(int runnersFlag) {
    // Bit 0 is first base: flags of 5, binary 101, light runner1 and runner3 and darken runner2.
    for (int base = 1; base <= 3; ++base) SetActiveRunner(base, runnersFlag & 1 << (base - 1));
}

void RunnerCountController::SetActiveRunner(int baseNumber, bool isActive) {
    const auto lamp = Owner().Find("runner" + std::to_string(baseNumber));
    if (!lamp) {
        return Debug::LogError("Failed to get runner game obj. number : {}", baseNumber);
    }
    lamp->SetActive(isActive);
}

}  // namespace game::Playback
