/*
 * Opens and closes the board event's dialogs and turns a button press into the number a waiting
 * routine gets. Open ties the answer it returns to the close callback, and the buttons end in
 * CloseWith, which stores the number and plays the way out. A choice dialog puts a second question
 * in between and gives its answer before it slides out. The square and outcome parts only fill
 * widgets and may be called before Open.
 */
#include "game/events/boardgame/dialogs/SugorokuDialog.h"

#include "game/app/SoundCalls.h"
#include "game/events/boardgame/SugorokuGameUtil.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"
#include "toolkit/RowList.h"

namespace game::SugorokuGame {

Answer<int> SugorokuDialog::Open(Action onOpen) {
    const Answer<int> answer;
    SetCloseCallback(answer);
    PlayInAnimation(std::move(onOpen));
    return answer;
}

void SugorokuDialog::CloseWith(int number) {
    // The number has to be in place before the way out starts, since it is the result of the
    // dialog.
    m_nSelectNo = number;
    PlayOutAnimation(nullptr);
}

void SugorokuDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    CloseWith(NONE);
}

void SugorokuDialog::ShowTexture(const Ref<PictureView>& view, const std::string& name) {
    const auto& bundles = AssetBundleManager::order();
    // Without a bundle manager the view keeps the picture it has.
    if (bundles) view->SetTexture(bundles->Load<Texture>(AssetBundleId::SUGOROKU_GAME, name));
}

void SquareDialog::ShowSquare(int id, int titleId) {
    const int stage = SugorokuGameData::Top().stage.stageId;
    if (m_PanelBG) m_PanelBG->SetSprite(SugorokuGameUtil::GetIconBgSpriteName(stage));
    if (m_PanelImage) m_PanelImage->SetSprite(fmt::format("panel_{}", id));
    if (m_Title) m_Title->SetSprite(fmt::format("title_{}", titleId));
}

void ChoiceDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    StartRoutine(Choose(nNum));
}

Routine ChoiceDialog::Choose(int number) {
    // A second press during the question would start a second Choose. The buttons come back only
    // if the answer is not YES.
    SetButtonEnable(false);
    if (co_await Confirm(number) != YES) co_return SetButtonEnable(true);
    // The exchange empties the member before the call, so CloseWith finds no callback left and the
    // routine is answered once.
    std::exchange(m_cCloseCallback, nullptr)(number);
    CloseWith(number);
}

void ConfirmDialog::OnClickMisc(const Ref<Node>& obj) {
    const bool isYes = obj->Name() == "YesButton";
    if (isYes) {
        GuiSoundHelper::PlayOKSound();
    } else {
        GuiSoundHelper::PlayNoSound();
    }
    CloseWith(isYes ? YES : NO);
}

void OutcomeDialog::ShowOutcome(bool isSuccess, const char* success, const char* fail) {
    m_Success->SetActive(isSuccess);
    m_Fail->SetActive(!isSuccess);
    ShowTexture(m_SuccessTitle, success);
    ShowTexture(m_FailTitle, fail);
}

void OutcomeDialog::ShowText(const std::string& text) {
    SetText(*m_Success, "Text", text);
    SetText(*m_Fail, "Text", text);
}

SugorokuDialog::Action OutcomeDialog::Say(const std::string& voice) {
    return [voice] {
        if (!voice.empty()) SoundCalls::PlaySE(voice, 1);
    };
}

}  // namespace game::SugorokuGame
