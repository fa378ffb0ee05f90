#pragma once

#include "engine/core/Fields.h"
#include "toolkit/TouchReceiver.h"

namespace toolkit {

/// Makes a node smaller while a finger holds it. It comes back to exactly the scale that it had.
class PressScale : public TouchReceiver {
public:
    void OnFrame() override;
    void OnDisable() override;
    void OnPress(const Press& press, bool down) override;

    float scale = 0.95f;
    float seconds = 0.06f;

    FIELDS(scale, seconds)

private:
    void Show();

    Vec3 m_rest{1};
    bool m_down = false;
    float m_share = 0;  // 1: as small as it gets
};

}  // namespace toolkit
