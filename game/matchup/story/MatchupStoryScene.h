#pragma once

#include <functional>
#include <vector>

#include "engine/sound/AudioListener.h"
#include "game/app/SceneBase.h"
#include "game/matchup/MatchupData.h"
#include "game/matchup/story/MatchupStoryUI.h"

namespace game {

class MatchupSceneRoot;

/// The root of "MatchupStory", which is added to the scene over which a story plays. It asks for
/// the text of a story, and gives the rewards of a new one at its end. The host can open it
/// by itself.
class MatchupStoryScene : public SceneBase {
public:
    using Action = std::function<void()>;

    void onEnterScene() override;
    void onLeaveScene() override;

    // The callback runs exactly once.

    /// A story of the quest.
    void Show(const MatchupData::Stage& stage, const Ref<MatchupSceneRoot>& root, Action onEnd);
    /// The story of an event.
    Routine PlayEvent(int stageId, Action onEnd);

    /// The player has faded to black: a new story is marked as read before it ends.
    void EndRead();
    void End();

    FIELDS(m_StoryUI, m_AudioListener)

private:
    static void HideBars();  // of the overlay
    Routine DBRequestStory(int nStageID);
    void Play(const JSONElement& reply, bool isEvent);
    Routine MarkAsRead();
    static void QvxOPEndCallBack();

    Need<MatchupStoryUI> m_StoryUI;
    Need<AudioListener> m_AudioListener;
    MatchupData::Stage m_Stage;  // empty for events
    Ref<MatchupSceneRoot> m_SceneRoot;
    Action m_EndCallback;
    std::vector<CommonData::IncentiveData> m_Incentive;
    bool m_isHostScene = false;
    bool m_isFooterDue = false;  // it comes back after an event's story
};

}  // namespace game
