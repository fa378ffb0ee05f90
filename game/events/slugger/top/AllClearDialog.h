#pragma once

#include "engine/motion/ClipPlayer.h"
#include "game/events/slugger/YakyuBanTopData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// All twelve clubs have been beaten. An animation comes first, the words slide in after it.
class AllClearDialog : public UtilUIDialogBase {
public:
    Answer<> Show(const YakyuBan::TopData& data);
    void OnClickClose(const Ref<Node>& obj) override;
    void PlayInAnimation(Action callback) override;
    void DoCloseCallback() override;

    FIELDS_OF(UtilUIDialogBase, m_ClearAnimation, m_AreaClear, m_Content, m_cTitle, m_cComment,
              m_Fade)

private:
    Routine Announce();

    Need<ClipPlayer> m_ClearAnimation;
    Need<PictureView> m_AreaClear;  // the caption
    Need<Node> m_Content;
    Need<Label> m_cTitle, m_cComment;
    Need<Node> m_Fade;
};

}  // namespace game
