#pragma once

#include "game/events/boardgame/dialogs/SugorokuDialog.h"

namespace game::SugorokuGame {

/// Base of a picture that pops up in the middle, stays for a second and goes by itself. A touch
/// sends it away earlier.
class MomentDialog : public SugorokuDialog {
public:
    void PlayInAnimation(Action callback) override;
    void PlayOutAnimation(Action callback) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Tex)

protected:
    Answer<int> Pop(const std::string& picture);
    virtual bool IsTurning() const { return true; }
    virtual void PlaySound() const {}

private:
    Routine CloseLater();

    Need<PictureView> m_Tex;
};

/// "To the next stage!"
class AreaStartDialog : public MomentDialog {
public:
    Answer<int> Show(int stageId);

protected:
    bool IsTurning() const override { return false; }
    void PlaySound() const override;
};

/// All stages are done.
class GoalDialog : public MomentDialog {
public:
    Answer<int> Show() { return Pop("goalB"); }
};

class BossAppearDialog : public MomentDialog {
public:
    Answer<int> Show() { return Pop("boss"); }

protected:
    void PlaySound() const override;
};

}  // namespace game::SugorokuGame
