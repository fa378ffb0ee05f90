#include "game/app/App.h"
#include "game/app/UtilSystem.h"
#include "game/cards/faces/Card_FrontSide_Base.h"
#include "game/resources/TextureManager.h"

namespace game {

class Card_FrontSide_2015 : public Card_FrontSide_Base {
public:
    FIELDS_OF(Card_FrontSide_Base, GaugePer, m_Kakusei, m_Award, m_MVP)

protected:
    void ReseaseTexture() override { UtilSystem::ReleaseTexture(m_MVP, false); }

    void OnInitialize(const Dugout::CharaData& charaData) override {
        m_Kakusei.Show(charaData);
        m_Award.Setup(charaData.serial);
        const bool isMvp = !charaData.mvpImageUrl.empty();
        m_MVP->Owner().SetActive(isMvp);
        const auto& textures = App::Texture();
        if (!isMvp || !textures) return;
        textures->load(m_MVP, charaData.mvpImageUrl,
                       Bind(this, [this] { m_MVP->SizeToTexture(); }));
    }

    void SetLevel(int nLevel, int nExp) override {
        Card_FrontSide_Base::SetLevel(nLevel, nExp);
        GaugePer->SetText(fmt::format("{}%", nExp));
    }

    void OnKakuseiLevelUp() override {
        m_Kakusei.LevelUp(*targetChara, Bind(this, [this] { GradeLevelUp(); }));
    }

private:
    Need<Label> GaugePer;
    Card_Kakusei m_Kakusei;
    Card_Award m_Award;
    Need<PictureView> m_MVP;
};
COMPONENT(Card_FrontSide_2015)

}  // namespace game
