#pragma once

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/SpriteView.h"

namespace game::QuizBatting {

/// The way to the first quiz: one button, and no other way out.
class ForceBattingDialog : public UtilUIDialogBase {
public:
    void Show();

    void PlayInAnimation(Action callback) override;
    void PlayOutAnimation(Action callback) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Button)

private:
    Need<SpriteView> m_Button;
};

}  // namespace game::QuizBatting
