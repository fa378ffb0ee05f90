/*
 * Extends the graded face with a second picture, loaded from the record's own URL, shown if that
 * isn't empty and released through ReseaseTexture. The gauge text is a percentage whatever the
 * special level, as OnInitialize doesn't touch it.
 */
#include "game/app/App.h"
#include "game/app/UtilSystem.h"
#include "game/cards/faces/Card_FrontSide_Graded.h"
#include "game/resources/TextureManager.h"

namespace game {

class Card_FrontSide_2015 : public Card_FrontSide_Graded {
public:
    FIELDS_OF(Card_FrontSide_Graded, GaugePer, m_MVP)

protected:
    void ReseaseTexture() override { UtilSystem::ReleaseTexture(m_MVP, false); }

    void OnInitialize(const Dugout::CharaData& charaData) override {
        Card_FrontSide_Graded::OnInitialize(charaData);
        const bool isMvp = !charaData.mvpImageUrl.empty();
        m_MVP->Owner().SetActive(isMvp);
        const auto& textures = App::Texture();
        if (!isMvp || !textures) return;
        // The size is known only once the texture is there, so the view is fitted in the callback.
        textures->load(m_MVP, charaData.mvpImageUrl, {},
                       Bind(this, [this] { m_MVP->SizeToTexture(); }));
    }

    void SetLevel(int nLevel, int nExp) override {
        Card_FrontSide_Base::SetLevel(nLevel, nExp);
        GaugePer->SetText(fmt::format("{}%", nExp));
    }

private:
    Need<Label> GaugePer;
    Need<PictureView> m_MVP;
};
COMPONENT(Card_FrontSide_2015)

}  // namespace game
