/*
 * Lets the player choose a can that ends pitchers' rests, confirm it and read the outcome, on
 * three pages of one dialog. To change pages, the next step is stored in m_cCloseCallback and the
 * dialog plays out; ShowPage then plays it in with the new page. The counts and names given to
 * Show serve all the later steps. The use itself is left to the caller's callback, and its outcome
 * is shown through ReceiveRecoveryResponse.
 */
#include "game/pennant/top/UI_RecoverPitcherDialog.h"

#include <algorithm>

#include "game/resources/GuiSoundHelper.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(UI_RecoverPitcherDialog)

void UI_RecoverPitcherDialog::Show(int nNormalKanCount, int nAceKanCount,
                                   std::vector<std::string> lstRecoveryPlayer, UseCallback onUse) {
    m_nKaihukukanCount = nNormalKanCount;
    m_nAceKanCount = nAceKanCount;
    m_lstRecoveryPlayer = std::move(lstRecoveryPlayer);
    m_onUse = std::move(onUse);
    ShowFirstPage();
}

int UI_RecoverPitcherDialog::AllAces() const {
    // One Ace can serves one pitcher, so the smaller number decides: 7 cans and 3 names give 3,
    // while 2 cans and 5 names give 2.
    return std::min(m_nAceKanCount, static_cast<int>(m_lstRecoveryPlayer.size()));
}

void UI_RecoverPitcherDialog::ShowPage(const Node& page) {
    for (Node* each : {m_FirstPage.Get(), m_SecondPage.Get(), m_ThirdPage.Get()}) {
        each->SetActive(each == &page);
    }
    // The step that led here is done, so a later close must not repeat it.
    m_cCloseCallback = nullptr;
    PlayInAnimation(nullptr);
}

void UI_RecoverPitcherDialog::ShowFirstPage() {
    constexpr int WholeRotation = 5;
    ShowChoice(eRecoveryType::USE_KAUHUKUKAN, ITEM_TYPE_KAIHUKUKAN, 1);
    ShowChoice(eRecoveryType::USE_ACE_1, ITEM_TYPE_ACE, 1);
    ShowChoice(eRecoveryType::USE_ACE_5, ITEM_TYPE_ACE, AllAces());
    // Names the whole rotation when it can be covered, and also when no Ace can is held, as a
    // plain description of the choice. Otherwise it gives the real number: 3 cans for 4 names say
    // 3.
    m_Choices[2].m_TitleLabel->SetText(m_nAceKanCount < 1 || AllAces() == WholeRotation
                                           ? "5個で[ffff00]全先発[-]回復"
                                           : fmt::format("[ffff00]先発を{}名[-]回復", AllAces()));
    ShowPage(*m_FirstPage);
}

void UI_RecoverPitcherDialog::ShowChoice(eRecoveryType type, int itemId, int use) {
    // Types count from 1 and choices from 0, which is why the third type's title is found at
    // m_Choices[2].
    const Choice& choice = m_Choices[static_cast<size_t>(type) - 1];
    const int held = Held(itemId);
    ShowRowPicture(choice.m_ItemTexture, fmt::format("img/item/{}.jpg", itemId));
    choice.m_Botton->SetActive(held > 0);
    // With 7 held and 5 to use, the label reads 7→2. With none held the button is hidden and the
    // label says that there are too few.
    choice.m_ItemCountLabel->SetText(held < 1
                                         ? "所持数が不足しています。"
                                         : fmt::format("所持数{}→[AAAAFF]{}[-]", held, held - use));
}

void UI_RecoverPitcherDialog::SelectTopKey(int nNum) {
    // The number comes from the clicked button and is cast as it is, so the buttons' numbers must
    // match eRecoveryType.
    m_cCloseCallback = [this, nNum](int) { showSecondView(static_cast<eRecoveryType>(nNum)); };
    PlayOutAnimation(nullptr);
}

void UI_RecoverPitcherDialog::showSecondView(eRecoveryType type) {
    constexpr size_t MostStarters = 5;
    const bool isAce = type != eRecoveryType::USE_KAUHUKUKAN;
    // Type and number are kept in members because the answer on this page hands them on later.
    m_nSelectItemType = isAce ? ITEM_TYPE_ACE : ITEM_TYPE_KAIHUKUKAN;
    m_nUseNum = type == eRecoveryType::USE_ACE_5 ? AllAces() : 1;
    const int held = Held(m_nSelectItemType);
    m_messageTitleLabel->SetText(isAce ? fmt::format("回復缶Aceを{}個使用しますか？\n", m_nUseNum)
                                       : "回復缶を１個使用しますか？\n");
    m_ItemNumLabel->SetText(fmt::format("所持数{}→[0099ff]{}[-]", held, held - m_nUseNum));

    std::string text = "以下を回復します。\n[d0b84a]";
    if (!isAce) text += "スタミナ\nコスト\n";
    // Ace cans list as many names as cans are used, from the front of the list. The ordinary can
    // lists up to five, and the loop also stops at the end of a shorter list.
    const size_t starters = isAce ? static_cast<size_t>(m_nUseNum) : MostStarters;
    for (size_t i = 0; i < std::min(starters, m_lstRecoveryPlayer.size()); ++i) {
        text += "\n" + m_lstRecoveryPlayer[i];
    }
    m_RecoveryLabel->SetText(text + "[-]");
    ShowPage(*m_SecondPage);
}

void UI_RecoverPitcherDialog::SelectSecondViewbutton(bool bYes) {
    // Either answer closes this page first. No returns to the choice, and yes passes the kept type
    // and number to the caller.
    m_cCloseCallback = [this, bYes](int) {
        if (!bYes) return ShowFirstPage();
        if (m_onUse) m_onUse({m_nSelectItemType, m_nUseNum});
    };
    PlayOutAnimation(nullptr);
}

void UI_RecoverPitcherDialog::ReceiveRecoveryResponse(const std::string& strResponse) {
    m_MessageLabel->SetText("以下の選手を回復しました。\n\n" + strResponse);
    ShowPage(*m_ThirdPage);
}

void UI_RecoverPitcherDialog::CloseRecoverDialog() {
    GuiSoundHelper::PlayNoSound();
    // Cleared before the dialog plays out, so that closing leads to no further page.
    m_cCloseCallback = nullptr;
    PlayOutAnimation(nullptr);
}

void UI_RecoverPitcherDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    SelectTopKey(nNum);
}

void UI_RecoverPitcherDialog::OnClickMisc(const Ref<Node>& obj) {
    const bool isYes = obj->Name() == "recovery_yes";
    isYes ? GuiSoundHelper::PlayOKSound() : GuiSoundHelper::PlayNoSound();
    SelectSecondViewbutton(isYes);
}

}  // namespace game
