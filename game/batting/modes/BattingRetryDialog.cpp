#include "game/batting/modes/BattingRetryDialog.h"

#include "game/app/App.h"
#include "game/app/SoundCalls.h"
#include "game/resources/TextureManager.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(BattingRetryDialog)

namespace {

void ShowCount(Label& label, int count, int cost) {
    label.SetText(count >= cost ? fmt::format("{}→[0099ff]{}", count, count - cost)
                                : std::to_string(count));
}

}  // namespace

void BattingRetryDialog::Show(const std::string& strTitle, const std::string& strText,
                              int nPotionCount, int nUsePosionCount, int nLightCount,
                              int nUseLightCount, std::function<void(int)> callback,
                              bool bAutoScreenFade) {
    m_bAutoScreenFade = bAutoScreenFade;
    m_cCloseCallback = std::move(callback);
    m_Title->SetText(strTitle);
    m_Text->SetText(strText);
    App::Texture()->load(m_LightTex, "img/item/large3.png");
    App::Texture()->load(m_PotionTex, "img/item/large1.png");
    m_bLight = nLightCount >= nUseLightCount;
    m_bPotion = nPotionCount >= nUsePosionCount;
    ShowCount(*m_LightNum, nLightCount, nUseLightCount);
    ShowCount(*m_PotionNum, nPotionCount, nUsePosionCount);
    PlayInAnimation(nullptr);
    ShowEnabled(m_LightButton->Owner(), m_bLight);
    ShowEnabled(m_PotionButton->Owner(), m_bPotion);
}

void BattingRetryDialog::DoOpenCallback() {
    UtilUIDialogBase::DoOpenCallback();
    m_LightButton->SetEnabled(m_bLight);
    m_PotionButton->SetEnabled(m_bPotion);
}

void BattingRetryDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    m_nSelectNo = nNum;
    SoundCalls::PlayOKSound();
    PlayOutAnimation(nullptr);
}

void BattingRetryDialog::OnClickClose(const Ref<Node>&) {
    m_nSelectNo = NONE;
    SoundCalls::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
