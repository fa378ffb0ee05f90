#pragma once

#include <map>
#include <string>

#include "game/ui/GUIOverlayManager.h"
#include "host/GameClock.h"
#include "host/SampleReplies.h"
#include "tests/game/HostTest.h"

/// The whole game view, with the sample replies and bundles behind it, and no network.
///
///     const auto top = Open<LeagueSceneRoot>("LEAGUE_TOP");
///     EXPECT_EQ(top->Owner().FindDeep("Title")->Get<Label>()->Text(), "リーグ");
///     const auto refused = Open<LeagueSceneRoot>("LEAGUE_TOP", R"({"errorMsg": "no league"})");
class SceneTest : public HostTest {
protected:
    SceneTest();
    ~SceneTest() override;

    /// Opens a boot document as `./play NAME` does, until the player sees its scene, or a notice
    /// why not. The reply, if any, takes the place of the sample that answers its first request.
    void Open(const std::string& document, std::string reply = {});
    /// The same; gives the scene's component of that class.
    template <class T>
    engine::Ref<T> Open(const std::string& document, std::string reply = {}) {
        Open(document, std::move(reply));
        return engine::World::FindType<T>();
    }

    template <class T>
    static engine::Ref<T> Dialog() {
        return game::GUIOverlayManager::I()->GetDialog<T>();
    }
    /// Clicks a button of an open dialog by its name, and waits for what follows.
    template <class T>
    void Click(const char* button, float seconds = 2) {
        const engine::Ref<T> dialog = Dialog<T>();
        ASSERT_TRUE(dialog->bAcicve()) << button;
        const engine::Ref<engine::Node> found = dialog->Owner().FindDeep(button);
        ASSERT_TRUE(found) << dialog->Owner().Name() << " has no " << button;
        dialog->OnClick(found);
        Seconds(seconds);
    }

    /// What the server answers from now on in place of a sample, by request like "item/use". To one
    /// with an empty text it never answers.
    std::map<std::string, std::string> replies;
    /// The requests since the last time, a line each, like `item/use {"_type":3,"id":1}`: with the
    /// number of the request's DBRequestId.
    std::string TakeRequests();

private:
    std::string Answer(const std::string& path, const std::string& arguments);

    host::GameClock m_clock;
    host::SampleReplies m_samples;
    std::string m_firstReply;
    std::string m_requests;
};
