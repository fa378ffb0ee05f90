#pragma once

#include <string>
#include <vector>

#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"

namespace game {

/// Base of stories that are told in pages of text: a line each half second, or at once with a tap.
/// A tap on a whole page leads to the next, the last one under a white fade to the callback.
class TextPages : public UtilUIBase {
public:
    void OnFrame() override;
    void OnClickMisc(const Ref<Node>&) override { Next(); }

    FIELDS(m_Text, m_Page, m_TextTime, m_NextButton)

protected:
    using Pages = std::vector<std::vector<std::string>>;  // lines

    /// Of an empty line only the break stays.
    void Start(Pages pages, Action callback);
    void Next();

    Pages m_strText;

private:
    bool IsPageComplete() const;
    void OpenPage();
    void Finish();

    Need<Label> m_Text;
    std::vector<Ref<Node>> m_Page;  // a decoration for each; they stay
    float m_TextTime = 0.5f;        // seconds from line to line
    Need<Node> m_NextButton;        // shown when a page is complete
    size_t m_nCurPage = 0, m_nCurText = 0;
    float m_fCurTime = 0;
    std::string m_shown;
    Action m_Callback;
};

}  // namespace game
