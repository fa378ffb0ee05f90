/*
 * Flies a card over the map: in clip, sound and flight, then the out clip by itself. Fly returns
 * before all this, and the caller waits on the answer.
 */
#include "game/events/camp/top/CampAnimationDialog.h"

#include "game/app/SoundCalls.h"
#include "game/ui/widgets/RowScroll.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::CampStartAnimationDialog)
COMPONENT(QuizBatting::CampFinishAnimationDialog)

CampDialog::Choice CampAnimationDialog::Fly(const std::string& thumbUrl, bool isShowThumbnail) {
    m_CharaThumb->Owner().SetActive(isShowThumbnail);
    if (isShowThumbnail) {
        m_Background->SetLocalPosition(Vec3(0));
        ShowRowPicture(m_CharaThumb, thumbUrl);
    }
    // The speed stays on the clip, and the cross sets it to 2, so each flight starts by putting it
    // back to 1.
    SetOutSpeed(1);
    const Choice landed;
    m_nSelectNo = YES;
    SetCloseCallback(landed);
    PlayInAnimation([this] {
        SoundCalls::PlaySE("airplane2", 1);
        PlayAnimationByEndName("Start", [this] { PlayOutAnimation(nullptr); });
    });
    return landed;
}

void CampAnimationDialog::OnClickClose(const Ref<Node>& obj) {
    SetOutSpeed(2);
    CampDialog::OnClickClose(obj);
}

void CampAnimationDialog::SetOutSpeed(float speed) {
    if (auto* clip = Get<ClipPlayer>()->FindEnding("Dialog_Out")) clip->speed = speed;
}

}  // namespace game::QuizBatting
