/*
 * Shows how many of two items the player has and lets him pick one. Show works out from the counts
 * which item is affordable, and DoOpenCallback applies that to the buttons. Either kind of click
 * sets m_nSelectNo before the closing animation starts.
 */
#include "game/batting/modes/BattingRetryDialog.h"

#include "game/app/App.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/TextureManager.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(BattingRetryDialog)

namespace {

// With has 5 and needs 2 it shows "5→[0099ff]3"; with too few it shows only what is there, so no
// negative rest appears.
void ShowCount(Label& label, BattingRetryDialog::Can can) {
    label.SetText(can.IsEnough() ? fmt::format("{}→[0099ff]{}", can.has, can.has - can.needs)
                                 : std::to_string(can.has));
}

}  // namespace

void BattingRetryDialog::Show(const std::string& strTitle, const std::string& strText, Can potion,
                              Can light, std::function<void(int)> callback, bool bAutoScreenFade) {
    m_bAutoScreenFade = bAutoScreenFade;
    m_cCloseCallback = std::move(callback);
    m_Title->SetText(strTitle);
    m_Text->SetText(strText);
    App::Texture()->load(m_LightTex, "img/item/large3.png");
    App::Texture()->load(m_PotionTex, "img/item/large1.png");
    m_bLight = light.IsEnough();
    m_bPotion = potion.IsEnough();
    ShowCount(*m_LightNum, light);
    ShowCount(*m_PotionNum, potion);
    PlayInAnimation(nullptr);
    ShowEnabled(m_LightButton->Owner(), m_bLight);
    ShowEnabled(m_PotionButton->Owner(), m_bPotion);
}

// The flags go on after the base step, so they decide last which button takes clicks.
void BattingRetryDialog::DoOpenCallback() {
    UtilUIDialogBase::DoOpenCallback();
    m_LightButton->SetEnabled(m_bLight);
    m_PotionButton->SetEnabled(m_bPotion);
}

void BattingRetryDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    m_nSelectNo = nNum;
    GuiSoundHelper::PlayOKSound();
    PlayOutAnimation(nullptr);
}

void BattingRetryDialog::OnClickClose(const Ref<Node>&) {
    m_nSelectNo = NONE;
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

}  // namespace game
