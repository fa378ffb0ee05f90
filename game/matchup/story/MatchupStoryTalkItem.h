#pragma once

#include <array>

#include "game/Game.h"
#include "game/matchup/story/MatchupStory.h"
#include "game/ui/effects/TypewriterEffectBB.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A balloon of a story. Its text is typed when it becomes active.
class MatchupStoryTalkItem : public Component {
public:
    void SetTalkInfo(const MatchupData::StoryPage& data);
    void EndTalk();  // all of the text at once
    void SetGrayOut();

    int BGMaxHeight() const { return m_Bg->Height(); }
    bool IsShake() const { return m_IsShake; }
    bool IsTalkFinish() const { return m_TextEffect->BBIsTalkFinish(); }

    FIELDS(m_Bg, m_TalkLabel, m_TextEffect, m_BalloonType)

private:
    void ShowPlace(int place);

    Need<SpriteView> m_Bg;
    Need<Label> m_TalkLabel;
    Need<TypewriterEffectBB> m_TextEffect;
    std::array<Ref<SpriteView>, 4> m_BalloonType;  // its tip: left, centre, right, none
    bool m_IsShake = false;
};

}  // namespace game
