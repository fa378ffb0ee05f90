#pragma once

#include "game/net/CommonData.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

using namespace toolkit;

/// One event in the event list: its banner, which leads to its web page.
class EventListItem : public Component {
public:
    void SetupData(const CommonData::EventData& data);
    void JumpScene() const { OpenPage(m_CachedData); }
    /// Some events have none.
    static void OpenPage(const CommonData::EventData& event);

    FIELDS(m_Banner, m_Sentence)

private:
    CommonData::EventData m_CachedData;
    Need<PictureView> m_Banner;
    Need<Label> m_Sentence;
};

}  // namespace game
