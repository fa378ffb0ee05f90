#pragma once

#include <functional>
#include <string>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// A mascot appears and lends its ability. Closed by "popup_batsu_botton"; it always reports 0.
class UI_MascotDialog : public UtilUIDialogBase {
public:
    virtual void Show(const std::string& strTitle, const std::string& strAbilityName,
                      const std::string& strImgUrl, Action onShowCallback,
                      std::function<void(int)> onHideCallback);
    void Hide();

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_ItemThumb, m_TitleLabel, m_MainLabel, m_AbilityLabel)

protected:
    Need<PictureView> m_ItemThumb;
    Need<Label> m_TitleLabel;
    Ref<Label> m_MainLabel;  // its text is the layout's
    Need<Label> m_AbilityLabel;
};

}  // namespace game
