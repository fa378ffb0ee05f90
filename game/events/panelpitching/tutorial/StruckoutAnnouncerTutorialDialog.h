#pragma once

#include "game/events/panelpitching/tutorial/Lesson.h"
#include "game/ui/tutorials/AnnouncerTutorialDialog.h"

namespace game::Struckout {

/// The pages of a lesson. A hasty tap doesn't turn them.
class StruckoutAnnouncerTutorialDialog : public AnnouncerTutorialDialog {
public:
    void OnWake() override { Init(); }
    void OnFrame() override { m_TimeSinceLastClick += Time::Delta(); }

    /// Calls back when the last page has gone.
    static void Teach(const Lesson& lesson, Action onEnd);

    void DoOpenCallback() override;
    void OnClickClose(const Ref<Node>& obj) override;
    void DoCloseCallback() override { End(); }

private:
    bool ClickEnabled() const;

    float m_TimeSinceLastClick = 0;
    bool m_isOpen = false;
};

}  // namespace game::Struckout
