/*
 * Fills the runners' panels by index, so the panel, sprite and thumbnail at one index belong to
 * the same runner, and empties them when hidden or destroyed.
 */
#include "game/events/slugger/hud/YakyubanSubCameraUI.h"

#include "game/app/App.h"
#include "game/app/UtilSystem.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(YakyubanSubCameraUI)

void YakyubanSubCameraUI::Show(const Runners& runners) {
    Reset();
    for (size_t i = 0; i < m_LstPanels.size() && i < runners.size(); ++i) {
        // A null runner leaves his panel off, as Reset has just switched it off, and the runners
        // after him keep their own places.
        if (!runners[i]) continue;
        m_LstPanels[i]->SetActive(true);
        m_lstSprite.at(i)->SetSprite(YakyuBanData::SkillSprite(runners[i]->skill));
        App::Texture()->load(m_LstThumbnail.at(i), runners[i]->ThumbnailUrl());
    }
    Owner().SetActive(true);
}

void YakyubanSubCameraUI::Hide() {
    Owner().SetActive(false);
    Reset();
}

void YakyubanSubCameraUI::Reset() {
    for (const auto& panel : m_LstPanels) {
        if (panel) panel->SetActive(false);
    }
    for (const auto& thumbnail : m_LstThumbnail) UtilSystem::ReleaseTexture(thumbnail, true);
}

}  // namespace game
