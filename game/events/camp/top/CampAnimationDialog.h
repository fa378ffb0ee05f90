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
    void Fly(const std::string& thumbUrl, bool isShowThumbnail, CloseCallback closeCallback);

private:
    void SetOutSpeed(float speed);

    Need<PictureView> m_CharaThumb;
    Need<Node> m_Background;
};

class CampStartAnimationDialog : public CampAnimationDialog {
public:
    void Show(const std::string& thumbUrl, CloseCallback closeCallback) {
        Fly(thumbUrl, true, std::move(closeCallback));
    }
};

class CampFinishAnimationDialog : public CampAnimationDialog {
public:
    void Show(const std::string& thumbUrl, bool isShowThumbnail, CloseCallback closeCallback) {
        Fly(thumbUrl, isShowThumbnail, std::move(closeCallback));
    }
};

}  // namespace game::QuizBatting
