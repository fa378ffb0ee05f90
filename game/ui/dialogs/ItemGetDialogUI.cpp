/*
 * Shows what the player has received, with as many pictures as there are both paths and places.
 * The one-picture Show and the sequence entry both lead to the Show that takes a list. That one
 * fills the texts and pictures, opens the dialog and lets FixTexPosition hide the free places and
 * space out the rest.
 */
#include "game/ui/dialogs/ItemGetDialogUI.h"

#include "game/app/App.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(ItemGetDialogUI)

namespace {

std::string TextOf(const std::any& value) {
    // A string literal put into std::any is held as const char*, not as std::string, so it is
    // asked for on its own. A type other than these three makes the last cast throw.
    if (const auto* text = std::any_cast<const char*>(&value)) return *text;
    if (const auto* number = std::any_cast<int>(&value)) return std::to_string(*number);
    return std::any_cast<std::string>(value);
}

}  // namespace

void ItemGetDialogUI::Show(const std::string& strTitle, const std::string& strComment,
                           const std::string& strImgUrl, std::function<void(int)> closeCallback,
                           bool bAutoScreenFade) {
    Show(strTitle, strComment, std::vector{strImgUrl}, std::move(closeCallback), bAutoScreenFade);
}

void ItemGetDialogUI::Show(const std::string& strTitle, const std::string& strComment,
                           const std::vector<std::string>& strImgUrl,
                           std::function<void(int)> closeCallback, bool bAutoScreenFade) {
    m_bAutoScreenFade = bAutoScreenFade;
    m_cCloseCallback = std::move(closeCallback);
    m_cTitle->SetText(strTitle);
    m_cComment->SetText(strComment);
    for (size_t i = 0; i < std::min(m_cTexture.size(), strImgUrl.size()); ++i) {
        App::Texture()->load(m_cTexture[i], strImgUrl[i]);
    }
    PlayInAnimation(nullptr);
    FixTexPosition(static_cast<int>(strImgUrl.size()));
}

void ItemGetDialogUI::FixTexPosition(int nViewCount) {
    const auto places = static_cast<int>(m_cTexture.size());
    for (int i = 0; i < places; ++i) {
        m_cTexture[static_cast<size_t>(i)]->Owner().SetActive(i < nViewCount);
    }
    // Pictures stand further apart while a place is free: of three places, two pictures use
    // m_TexDistance, and three or more use m_TexDistanceMin.
    m_cTexGrid->cellWidth = places > nViewCount ? m_TexDistance : m_TexDistanceMin;
    m_cTexGrid->Layout();
}

void ItemGetDialogUI::OnClickClose(const Ref<Node>&) {
    // Closing is the normal end here, hence the OK sound although no choice is reported.
    m_nSelectNo = NONE;
    GuiSoundHelper::PlayOKSound();
    PlayOutAnimation(nullptr);
}

void ItemGetDialogUI::FuncForShowInSeaquece(const DisplayData& data, CloseCallback closeCallback) {
    Show(TextOf(data.at("title")), TextOf(data.at("comment")), TextOf(data.at("imgUrl")),
         std::move(closeCallback), true);
}

}  // namespace game
