/*
 * Supplies the story's pictures and page texts to the classes built on it. They load the pictures,
 * take a copy of the filled pages and write names into it.
 */
#include "game/events/leaguebattle/BrixaSeries_Story.h"

#include "game/resources/AssetBundleManager.h"

namespace game {

void BrixaSeries_Story::LoadPictures(const char* atlasTexture) {
    const auto& bundles = AssetBundleManager::order();
    constexpr AssetBundleId id = AssetBundleId::BRIXASERIES_2015_ATLAS;
    // Loads just what is absent, so repeated calls keep the present textures.
    if (m_Atlas && !m_Atlas->SpriteMaterial()->mainTexture) {
        m_Atlas->SpriteMaterial()->mainTexture = bundles->Load<Texture>(id, atlasTexture);
    }
    if (!m_BG->GetTexture()) m_BG->SetTexture(bundles->Load<Texture>(id, "ZOK_oped_BG"));
}

void BrixaSeries_Story::OnDestroy() {
    // Lets go of both textures, so a later story loads them anew.
    if (m_Atlas) m_Atlas->SpriteMaterial()->mainTexture = nullptr;
    if (m_BG) m_BG->SetTexture(nullptr);
}

BrixaSeries_Story::Pages BrixaSeries_Story::PageTexts() const {
    Pages pages;
    for (const Lines* lines : {&m_PageText0, &m_PageText1, &m_PageText2, &m_PageText3, &m_PageText4,
                               &m_PageText5, &m_PageText6}) {
        // Empty pages are dropped and later ones move up: if m_PageText2 is empty, m_PageText3
        // becomes page 2.
        if (!lines->empty()) pages.push_back(*lines);
    }
    return pages;
}

void BrixaSeries_Story::SetLine(Pages& pages, size_t page, size_t line, const std::string& text) {
    // Page and line count from 0; a place outside the text is ignored.
    if (page < pages.size() && line < pages[page].size()) pages[page][line] = text;
}

}  // namespace game
