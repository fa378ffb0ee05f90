/*
 * Gives each test a known screen size and random seed, steps its world, and gathers logged errors,
 * which the destructor expects to be empty.
 */
#include "tests/TestWorld.h"

#include <cmath>

#include "engine/core/Time.h"
#include "engine/data/Random.h"
#include "engine/graphics/Screen.h"

using namespace engine;

WorldTest::WorldTest() {
    // What earlier tests have changed for the whole program
    Screen::SetSize(720, 1280);
    Random::Seed(1);
    m_listener = Log::Listen([this](const LogEvent& event) {
        if (event.level < LogLevel::Error) return;
        m_errors += (event.place.empty() ? "" : event.place + ": ") + event.message + "\n";
    });
}

WorldTest::~WorldTest() {
    // The listener holds this object, so it must go before the members do.
    Log::Remove(m_listener);
    EXPECT_EQ(m_errors, "") << "unexpected error lines";
}

void WorldTest::Frames(int count, float seconds) {
    while (count-- > 0) world.Frame(seconds);
}

void WorldTest::Seconds(float seconds) {
    // Rounded, as a product just below a whole number would otherwise lose a frame.
    Frames(static_cast<int>(std::lround(seconds * 30)));
}

std::string WorldTest::TakeErrors() {
    // Leaves m_errors empty, so errors taken here no longer fail the test.
    return std::exchange(m_errors, {});
}
