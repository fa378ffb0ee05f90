/*
 * Declares a dialog that shows what the mascot says, with fixed texts for the usual mascot and for
 * a guest.
 */
#pragma once

#include "game/batting/modes/BattingData2016.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The mascot has cheered, and the combo goes on.
class BattingMascotDialog : public UtilUIDialogBase {
public:
    // With an empty image URL the picture stays as it is.
    void Show(const BattingData2016::Mascot& mascot, const std::string& strImgUrl,
              std::function<void(int)> closeCallback);
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_cTitle, m_cComment, m_cTexture, m_messageSprite)

private:
    static constexpr const char* DIALOG_TITLE = "マスコット応援！";
    static constexpr const char* DIALOG_TITLE_VELMORA = "ヴェルモラの応援！";
    // The leading tag ends the yellow that Show opens before the mascot's words, so the two must
    // change together.
    static constexpr const char* DIALOG_TEXT = "[-]\n応援効果によりコンボ継続！";

    Need<Label> m_cTitle, m_cComment;
    Need<PictureView> m_cTexture;
    Need<SpriteView> m_messageSprite;
};

}  // namespace game
