/*
 * Shows exchanged head coaches as rows of before and after cards, in a dialog whose height follows
 * the number of rows. Show clears all rows, fills as many as there are both pairs and row objects,
 * and then plays the opening animation. Closing plays the way out first and clears the rows
 * afterwards, which releases their textures and hides them.
 */
#include "game/dugout/development/DugoutConvertHeadcoachResultDialog.h"

#include "game/app/App.h"
#include "game/app/UtilSystem.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(ConvertHeadcoachResultElement)
COMPONENT(DugoutConvertHeadcoachResultDialog)

void ConvertHeadcoachResultElement::SetUp(const Dugout::CharaData& beforeChara,
                                          const Dugout::CharaData& afterChara,
                                          std::optional<int> omissionNumber) {
    Owner().SetActive(true);
    const auto show = [](const Dugout::CharaData& card, const Ref<PictureView>& picture,
                         const Ref<Label>& name, const Ref<Node>& icon) {
        App::Texture()->load(picture, card.GetThumbnailUrl());
        name->SetText(card.GetName());
        icon->SetActive(card.ngTradePresent);
    };
    show(beforeChara, m_BeforeTexture, m_BeforeLabel, m_BeforeNGIcon);
    show(afterChara, m_AfterTexture, m_AfterLabel, m_AfterNGIcon);
    // Rows are reused, so the message must be switched off again when nothing is left out; the 0
    // in its text is then hidden.
    m_OmissionMessage->Owner().SetActive(omissionNumber.has_value());
    m_OmissionMessage->SetText(fmt::format("以下{}名省略", omissionNumber.value_or(0)));
}

void ConvertHeadcoachResultElement::Clear() {
    UtilSystem::ReleaseTexture(m_BeforeTexture, false);
    UtilSystem::ReleaseTexture(m_AfterTexture, false);
    Owner().SetActive(false);
}

void DugoutConvertHeadcoachResultDialog::Show(const Dugout::CharaList& charasBeforeConvert,
                                              const Dugout::CharaList& charasAfterConvert,
                                              CloseCallback closeCallback) {
    constexpr int OMISSION_HEIGHT = 40;
    const size_t pairs = std::min(charasBeforeConvert.size(), charasAfterConvert.size());
    const size_t rows = std::min(pairs, m_ResultList.size());
    Reset();
    for (size_t i = 0; i < rows; ++i) {
        // Only the last row tells of pairs left out: with 12 pairs and 10 row objects, the tenth
        // row carries the number 2.
        const bool isCut = rows < pairs && i + 1 == rows;
        m_ResultList[i]->SetUp(*charasBeforeConvert[i], *charasAfterConvert[i],
                               isCut ? std::optional(int(pairs - rows)) : std::nullopt);
    }
    // With the default sizes, 3 rows give 120 + 3 * 132 = 516; 10 rows with pairs left out give
    // 120 + 1320 + 40 = 1480.
    m_DialogFrame->SetHeight(m_OriginalFlameHeight + m_RowHeight * int(rows) +
                             (rows < pairs ? OMISSION_HEIGHT : 0));
    m_nSelectNo = NONE;
    SetCloseCallback(std::move(closeCallback));
    PlayInAnimation(nullptr);
}

void DugoutConvertHeadcoachResultDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_nSelectNo = NONE;
    PlayOutAnimation(Bind(this, &DugoutConvertHeadcoachResultDialog::Reset));
}

void DugoutConvertHeadcoachResultDialog::Reset() {
    for (const auto& row : m_ResultList) row->Clear();
}

}  // namespace game
