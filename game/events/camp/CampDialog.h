#pragma once

#include "game/ui/UtilUIDialogBase.h"

namespace game::QuizBatting {

/// Base of the camp's dialogs. They don't slide: a clip that ends in "In" brings them, one that
/// ends in "Out" takes them away.
class CampDialog : public UtilUIDialogBase {
public:
    using Choice = Answer<int>;  // what the player has answered, for a routine that waits

    void OnDisable() override;

    void PlayInAnimation(Action callback) override;
    void PlayOutAnimation(Action callback) override;

    void OnClickClose(const Ref<Node>& obj) override;  // answers NONE
    bool IsQuestion() const override { return true; }  // the list of cards is a dialog, too

protected:
    Choice Open();
    /// With a sound of its own. Only the first answer counts.
    void Decide(int number);
    bool IsLeaving() const { return m_isLeaving; }

private:
    bool m_isLeaving = false;
};

/// Asks with one button, "YesButton", and a cross.
class CampQuestion : public CampDialog {
public:
    void OnClickMisc(const Ref<Node>& obj) override;  // answers YES
};

}  // namespace game::QuizBatting
