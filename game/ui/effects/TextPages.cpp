/*
 * Reveals a story line by line. OnFrame counts the time and calls Next, and a tap calls the same
 * Next, so both move one shared position of page and line. On a complete page the timer stands
 * still, so it takes a tap to open the following page or, after the last, to reach Finish.
 */
#include "game/ui/effects/TextPages.h"

#include "game/ui/GUIOverlayManager.h"

namespace game {

void TextPages::Start(Pages pages, Action callback) {
    m_strText = std::move(pages);
    m_Callback = std::move(callback);
    Owner().SetActive(true);
    for (const auto& decoration : m_Page) decoration->SetActive(false);
    m_nCurPage = 0;
    OpenPage();
}

void TextPages::OpenPage() {
    m_nCurText = 0;
    m_fCurTime = 0;
    m_shown.clear();
    m_Text->SetText("");
    m_NextButton->SetActive(false);
    if (m_nCurPage < m_Page.size()) m_Page[m_nCurPage]->SetActive(true);
}

bool TextPages::IsPageComplete() const {
    return m_nCurPage < m_strText.size() && m_nCurText >= m_strText[m_nCurPage].size();
}

void TextPages::Next() {
    if (m_nCurPage >= m_strText.size()) return;
    if (IsPageComplete()) {
        // After the last page the index equals the number of pages, which makes further taps and
        // frames return at once while the fade runs.
        if (++m_nCurPage < m_strText.size()) return OpenPage();
        m_NextButton->SetActive(false);
        return Finish();
    }
    const auto& lines = m_strText[m_nCurPage];
    m_shown += lines[m_nCurText++] + "\n";
    // An empty line is used up with the one before it: "a", "", "b" takes two steps, not three.
    if (m_nCurText < lines.size() && lines[m_nCurText].empty()) {
        m_shown += "\n";
        ++m_nCurText;
    }
    m_Text->SetText(m_shown);
    m_NextButton->SetActive(IsPageComplete());
    m_fCurTime = 0;
}

void TextPages::Finish() {
    const auto onCovered = [this] {
        if (const Action callback = std::exchange(m_Callback, nullptr)) callback();
        Owner().SetActive(false);
        GUIOverlayManager::I()->FrontScreenFadeOut(nullptr);
    };
    GUIOverlayManager::I()->FrontScreenFadeIn(GUIOverlayManager::FADE_TYPE::WHITE,
                                              Bind(this, onCovered));
}

void TextPages::OnFrame() {
    if (m_nCurPage >= m_strText.size() || IsPageComplete()) return;
    m_fCurTime += Time::Delta();
    if (m_fCurTime >= m_TextTime) Next();
}

}  // namespace game
