#pragma once

#include <functional>
#include <vector>

#include "game/dictionary/FramedDialog.h"
#include "game/dictionary/data/SortData.h"
#include "toolkit/SpriteView.h"
#include "toolkit/TweenAlpha.h"

namespace game::PlayersDictionary {

/// Over the sort dialog: by what the players are ordered.
class SortTypeDialog : public FramedDialog {
public:
    void Show(SortId cur, std::function<void(SortId)> selected);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(FramedDialog, m_Button, m_BGAlpha)

private:
    void ShowSelected();
    void Leave();

    std::vector<Ref<SpriteView>> m_Button;  // "Select1" to "Select5"
    Need<TweenAlpha> m_BGAlpha;             // its own dim screen
};

}  // namespace game::PlayersDictionary
