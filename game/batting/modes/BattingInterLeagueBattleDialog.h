/*
 * Declares a yes/no dialog whose answers are two stored actions, run when it closes and not at the
 * click.
 */
#pragma once

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/TweenScale.h"

namespace game {

/// A battle between leagues has started. Yes goes to its page.
class BattingInterLeagueBattleDialog : public UtilUIDialogBase {
public:
    void Show(Action onClickYes, Action onClickNo);
    void SetCallback(Action onClickYes, Action onClickNo);
    // Registered by name below, so renaming it means changing METHODS_OF as well.
    void OnEndDialogTweenFromTweener() { DoOpenCallback(); }

    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;
    // The back key counts as a no.
    void OnClickBack(const Ref<Node>& obj) override { OnClickClose(obj); }
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    FIELDS_OF(UtilUIDialogBase, m_effect, m_dialog)
    METHODS_OF(BattingInterLeagueBattleDialog, UtilUIBase, OnEndDialogTweenFromTweener)

protected:
    void DoCloseCallback() override;

private:
    Routine PlayEffectSound();
    // An empty action is allowed and just closes the dialog.
    void Leave(const Action& action);

    Need<Node> m_effect;
    Need<TweenScale> m_dialog;
    Action m_OnClickYes, m_OnClickNo;
};

}  // namespace game
