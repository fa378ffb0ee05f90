#include "host/BootDocuments.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <map>

#include "engine/core/SceneFile.h"
#include "engine/core/World.h"
#include "engine/files/Files.h"
#include "game/app/SceneManager.h"
#include "host/SceneAreas.h"
#include "tests/TestFolder.h"

using namespace host;
using engine::ToText;
using game::SceneType;

TEST(BootDocumentsTest, AScreenNeedsNoFileAndAFileOnlyWhatIsSpecial) {
    TestFolder samples;
    samples.Write("boot.json",
                  R"({"param": {"year": 2019, "setting": {"bgm": "on", "se": "on"}}})");
    samples.Write(
        "boot/silent.json",
        R"({"situation": "BATTING_2016", "param": {"setting": {"bgm": "off"}, "a": [1]}})");
    samples.Write("broken/as-it-is.json", "{\"scene\":");
    const BootDocuments documents(samples.Path());
    EXPECT_EQ(documents.Read("BATTING_2016").text,
              R"({"param":{"year":2019,"setting":{"bgm":"on","se":"on"}},)"
              R"("scene":"Batting2016","situation":"BATTING_2016"})");
    EXPECT_EQ(documents.Read("silent").text,
              R"({"param":{"year":2019,"setting":{"bgm":"off","se":"on"},"a":[1]},)"
              R"("scene":"Batting2016","situation":"BATTING_2016"})");
    EXPECT_EQ(documents.Read("broken/as-it-is.json").text, "{\"scene\":");
}

TEST(BootDocumentsTest, EachScreenIsInOneArea) {
    std::map<SceneType, int> areas;
    for (const SceneArea& area : SceneArea::All()) {
        for (const SceneType scene : area.scenes) ++areas[scene];
    }
    for (const auto& [scene, count] : areas) EXPECT_EQ(count, 1) << ToText(scene);
    for (const auto& scene : game::SceneManager::SCENE_INFOS) {
        const auto file = engine::Files::Read(engine::SceneFile::PathOf(scene.sceneFileName));
        if (file.value_or("").find("SceneRoot") == std::string::npos) continue;  // a part of one
        EXPECT_TRUE(areas.contains(scene.type))
            << ToText(scene.type) << ": add it to host/SceneAreas.cpp, or the launcher lacks it";
    }
}
