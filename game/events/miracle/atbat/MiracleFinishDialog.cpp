/*
 * Fills in and closes the dialog that follows an at-bat. Show sets the texts, the stamp and the
 * medal before the dialog comes in, and the close button drops the shared MiracleHomerunData as
 * the dialog goes out.
 */
#include "game/events/miracle/atbat/MiracleFinishDialog.h"

#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(MiracleHomerunBatting_FinishDialog)

void MiracleFinishDialog::SetTexts(Result result, const std::string& upper,
                                   const std::string& lower) {
    const bool isFailure = result == Result::FAILURE;
    m_DesctiptionTitle->SetText(isFailure ? "トッボメダル報酬" : "ホームラン報酬");
    m_Result->Owner().SetActive(true);
    m_Result->SetSprite(isFailure ? "failure" : "success");
    // The enum's number picks the sprite: SUCCESS is 2 and gives tobbomedal_02, so reordering the
    // enum changes the pictures.
    SetMedal(fmt::format("tobbomedal_{:02}", static_cast<int>(result)));
    m_DescriptionTop->SetText(upper);
    m_DescriptionBottom->SetText(lower);
}

void MiracleFinishDialog::SetMedal(const std::string& sprite) {
    m_TobboMedal->Owner().SetActive(true);
    m_TobboMedal->SetSprite(sprite);
    m_TobboMedal->SizeToSprite();
}

void MiracleFinishDialog::OnClickSelect(const Ref<Node>&, int nNum) {
    if (nNum != m_closeNumber) return;
    GuiSoundHelper::PlayNoSound();
    // Drops only the shared reference: whoever still holds the challenge keeps it alive.
    MiracleHomerunData::Destroy();
    PlayOutAnimation(nullptr);
}

void MiracleHomerunBatting_FinishDialog::Show(Result result, const std::string& topText,
                                              const std::string& bottomText,
                                              CloseCallback callback) {
    GuiSoundHelper::playSe(GuiSoundHelper::SeId::WEB_SE_26);
    SetTexts(result, topText, bottomText);
    SetCloseCallback(std::move(callback));
    PlayInAnimation(nullptr);
}

}  // namespace game
