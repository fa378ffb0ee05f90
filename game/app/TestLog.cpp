#include "game/app/TestLog.h"

#include "engine/data/Random.h"
#include "game/app/CommonLog.h"

namespace game {

COMPONENT(TestLog)

void TestLog::OnFrame() {
    fTime -= Time::Delta();
    if (fTime > 0) return;
    fTime = 1;
    ++nCount;
    constexpr void (*Write[])(const std::string&, LogCategory) = {
        CommonLog::Error, CommonLog::Warning, CommonLog::Infomation};
    Write[nCount % 3](fmt::format("{}回目：{}", nCount, Random::Range(0, 100)), LogCategory::NONE);
}

}  // namespace game
