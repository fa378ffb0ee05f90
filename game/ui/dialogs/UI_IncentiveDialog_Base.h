#pragma once

#include <functional>
#include <string>
#include <vector>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// A list of rewards with their pictures. Any button without a role closes it; it always reports 0.
class UI_IncentiveDialog_Base : public UtilUIDialogBase {
public:
    struct IncentiveParts {
        FIELDS(m_ItemThumb, m_IncentiveName)

        void SetParam(const std::string& ImgURL, const std::string& strItemName);

        Need<PictureView> m_ItemThumb;
        Need<Label> m_IncentiveName;
    };

    /// Rows without a name or a picture show nothing.
    virtual void Show(const std::string& strTitle, const std::vector<std::string>& lstIncentiveName,
                      const std::vector<std::string>& lstImgUrl, const std::string& strMessageTop,
                      const std::string& strMessageBottom, Action onShowCallback,
                      std::function<void(int)> onHideCallback);
    void Hide();

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_lstIncentive, m_TitleLabel, m_MainLabelTop, m_MainLabel_Bottom)

protected:
    std::vector<IncentiveParts> m_lstIncentive;
    Need<Label> m_TitleLabel;
    Need<Label> m_MainLabelTop;
    Need<Label> m_MainLabel_Bottom;
};

}  // namespace game
