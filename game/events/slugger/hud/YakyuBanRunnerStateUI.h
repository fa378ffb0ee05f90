#pragma once

#include "game/events/slugger/hud/YakyubanSubCameraUI.h"
#include "toolkit/TweenAlpha.h"

namespace game {

/// The runners as three lamps.
class YakyuBanRunnerSimpleDisplay : public Component {
public:
    void Show(const Runners& runners);
    void Hide() { Owner().SetActive(false); }

    FIELDS(m_lstRunnerDisplays)

private:
    std::vector<Ref<TweenAlpha>> m_lstRunnerDisplays;  // first, second, third base
};

/// Who stands on base, between two pitches: with pictures, or simply.
class YakyuBanRunnerStateUI : public Component {
public:
    void Show(const Runners& runners, bool simple);
    void Hide(bool simple);

    FIELDS(m_RunnerSimpleDisplay, m_SubCameraUI)

private:
    Need<YakyuBanRunnerSimpleDisplay> m_RunnerSimpleDisplay;
    Need<YakyubanSubCameraUI> m_SubCameraUI;
};

}  // namespace game
