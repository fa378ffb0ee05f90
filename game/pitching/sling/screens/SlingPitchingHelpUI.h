#pragma once

#include "game/pitching/sling/IngamePart.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/PictureView.h"

namespace game::SlingPitching {

/// A picture that explains the game.
class SlingPitchingHelpBoardDialog : public UtilUIDialogBase {
public:
    void Show();

    void OnClickMisc(const Ref<Node>& obj) override;
    void DoCloseCallback() override;

    FIELDS_OF(UtilUIDialogBase, m_texture)

private:
    Need<PictureView> m_texture;
};

/// The buttons at the foot, while the game waits for a throw.
class SlingPitchingFooterButton : public IngamePart<UtilUIBase> {
public:
    FIELDS(m_Button)

protected:
    void OnEnter(IngameState state) override;

private:
    Need<Node> m_Button;
};

class SlingPitchingHelpFooterUI : public SlingPitchingFooterButton {
public:
    void OnClickMisc(const Ref<Node>& obj) override;
};

/// Asks whether to give up.
class SlingPitchingBackButtonFooter : public SlingPitchingFooterButton {
public:
    void OnClickBack(const Ref<Node>& obj) override;
};

/// Explains the first game of a player, before his first throw.
class SlingPitchingIngameTutorialUI : public IngamePart<> {
protected:
    void OnEnter(IngameState state) override;

private:
    Routine Teach();
};

}  // namespace game::SlingPitching
