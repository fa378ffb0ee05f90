#pragma once

#include "game/events/camp/CampDialog.h"
#include "toolkit/PictureView.h"

namespace game::QuizBatting {

/// A card flies to a camp or back, over the map. It closes by itself; the cross makes it short.
class CampAnimationDialog : public CampDialog {
public:
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_CharaThumb, m_Background)

protected:
    /// Without a picture only the plane flies.
    Choice Fly(const std::string& thumbUrl, bool isShowThumbnail);

private:
    void SetOutSpeed(float speed);

    Need<PictureView> m_CharaThumb;
    Need<Node> m_Background;
};

class CampStartAnimationDialog : public CampAnimationDialog {
public:
    Choice Show(const std::string& thumbUrl) { return Fly(thumbUrl, true); }
};

class CampFinishAnimationDialog : public CampAnimationDialog {
public:
    Choice Show(const std::string& thumbUrl, bool isShowThumbnail) {
        return Fly(thumbUrl, isShowThumbnail);
    }
};

}  // namespace game::QuizBatting
