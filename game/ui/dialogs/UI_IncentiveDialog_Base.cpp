/*
 * Fills a fixed set of reward rows from two parallel lists, names and picture paths, and opens the
 * dialog. The rows come from the layout, so rewards beyond them aren't shown. Closing goes through
 * Hide, which sets no answer of its own.
 */
#include "game/ui/dialogs/UI_IncentiveDialog_Base.h"

#include "engine/core/Text.h"
#include "game/app/App.h"
#include "game/app/Debug.h"
#include "game/resources/TextureManager.h"

namespace game {

COMPONENT(UI_IncentiveDialog_Base)

void UI_IncentiveDialog_Base::IncentiveParts::SetParam(const std::string& ImgURL,
                                                       const std::string& strItemName) {
    App::Texture()->load(m_ItemThumb, ImgURL);
    m_IncentiveName->SetText(Replace(strItemName, "[ITEM_NAME]", strItemName));
}

void UI_IncentiveDialog_Base::Show(const std::string& strTitle,
                                   const std::vector<std::string>& lstIncentiveName,
                                   const std::vector<std::string>& lstImgUrl,
                                   const std::string& strMessageTop,
                                   const std::string& strMessageBottom, Action onShowCallback,
                                   std::function<void(int)> onHideCallback) {
    m_TitleLabel->SetText(strTitle);
    m_MainLabelTop->SetText(strMessageTop);
    m_MainLabel_Bottom->SetText(strMessageBottom);
    for (size_t i = 0; i < m_lstIncentive.size(); ++i) {
        // The shorter list decides: three names with two paths fill two rows.
        const bool given = i < lstIncentiveName.size() && i < lstImgUrl.size();
        // Free rows are set to empty texts as well, else they would keep the rewards of an earlier
        // showing.
        m_lstIncentive[i].SetParam(given ? lstImgUrl[i] : "", given ? lstIncentiveName[i] : "");
    }
    m_cCloseCallback = std::move(onHideCallback);
    // Both callbacks are in place before the opening animation starts.
    m_cOpenCallback = std::move(onShowCallback);
    PlayInAnimation(nullptr);
}

void UI_IncentiveDialog_Base::Hide() {
    Debug::Log("Hide");
    PlayOutAnimation(nullptr);
}

void UI_IncentiveDialog_Base::OnClickMisc(const Ref<Node>&) {
    Hide();
}

}  // namespace game
