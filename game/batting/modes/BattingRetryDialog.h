#pragma once

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// Asks which item is to be spent: 0 the light can, 1 the can. What the player can't afford is
/// grey.
class BattingRetryDialog : public UtilUIDialogBase {
public:
    struct Can {
        int has = 0, needs = 0;
        bool IsEnough() const { return has >= needs; }
    };

    void Show(const std::string& strTitle, const std::string& strText, Can potion, Can light,
              std::function<void(int)> callback, bool bAutoScreenFade);

    void DoOpenCallback() override;
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_LightTex, m_PotionTex, m_LightButton, m_PotionButton, m_LightNum,
              m_PotionNum, m_Title, m_Text)

private:
    Need<PictureView> m_LightTex, m_PotionTex;
    Need<Button> m_LightButton, m_PotionButton;
    Need<Label> m_LightNum, m_PotionNum, m_Title, m_Text;
    bool m_bLight = false, m_bPotion = false;  // enough of them
};

}  // namespace game
