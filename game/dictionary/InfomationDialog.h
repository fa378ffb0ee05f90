#pragma once

#include <string>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game::PlayersDictionary {

/// The dictionary's short notices: they slide in from the left and go by themselves after a second.
class InfomationDialog : public UtilUIDialogBase {
public:
    void Show(const std::string& text, CloseCallback closeCallback);
    void Setup(const std::string& text);
    /// Of a request: an OverlayCalls::InformationCall.
    static void ShowRefusal(const std::string& title, const std::string& text,
                            CloseCallback closeCallback, bool autoScreenFade);

    void OnClickClose(const Ref<Node>& obj) override;
    void PlayInAnimation(Action AnimationEndCallback) override;
    void PlayOutAnimation(Action AnimationEndCallback) override;

    FIELDS_OF(UtilUIDialogBase, m_Background, m_Text)

private:
    Routine CloseAfterSecond();
    void Slide(float x, float seconds, Action onComplete);
    void Fade(float alpha);

    Need<SpriteView> m_Background;
    Need<Label> m_Text;
};

}  // namespace game::PlayersDictionary
