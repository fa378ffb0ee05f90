/*
 * Puts a pitcher's large picture into a cut-in. Lessons use a bundled picture, set at once; a
 * normal game loads the card's picture by its address and keeps the view hidden until the load has
 * ended with something worth showing. Release drops the texture, after which Setup is needed
 * again.
 */
#include "game/events/panelpitching/hud/PitcherTextureUI.h"

#include "game/app/App.h"
#include "game/app/Baseball_System.h"
#include "game/events/panelpitching/StruckoutUtil.h"
#include "game/resources/TextureManager.h"

namespace game::Struckout {

COMPONENT(PitcherTextureUI)

void PitcherTextureUI::Setup(const StruckoutPitcher& pitcher, bool isTutorial) {
    if (isTutorial) {
        SetupTutorialPitcher();
    } else {
        SetupNormalPitcher(pitcher);
    }
}

void PitcherTextureUI::SetupTutorialPitcher() {
    m_PitcherTexture->SetTexture(StruckoutUtil::BundledPicture("tutorial_noframe"));
}

void PitcherTextureUI::SetupNormalPitcher(const StruckoutPitcher& pitcher) {
    const auto& pictures = App::Texture();
    if (!pictures) return;
    const auto onLoaded = [this] {
        constexpr int smallest = 100;  // pixels: less stands for a picture that there isn't
        const auto& texture = m_PitcherTexture->GetTexture();
        // Runs when the load is over. A missing texture, or one less than 100 pixels wide, leaves
        // the view hidden.
        m_PitcherTexture->SetEnabled(texture && texture->Width() >= smallest);
    };
    // Hides the last pitcher's picture while the new one loads. It must come before load, or it
    // could undo what onLoaded has switched on.
    m_PitcherTexture->SetEnabled(false);
    const PitcherParam& card = pitcher.pitcherParam;
    const std::string url = Baseball_System::Util::GetBigImageUrl(
        {card.Id(), card.Season(), card.Team(), card.PhotoVersion()});
    pictures->load(m_PitcherTexture, url, {}, Bind(this, onLoaded));
}

void PitcherTextureUI::Release() {
    m_PitcherTexture->SetTexture(nullptr);
}

}  // namespace game::Struckout
