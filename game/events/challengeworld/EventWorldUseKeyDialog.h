#pragma once

#include <functional>
#include <vector>

#include "game/net/EventInfo.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Which keys shall open the challenge world, and for how long. Whoever shows it asks afterwards
/// which slots are marked.
class EventWorldUseKeyDialog : public UtilUIDialogBase {
public:
    static constexpr int SELECT_CLOSE = -1, USE_KEY = 0;

    struct KeyObj {
        FIELDS(keyButton, keyButtonImage, keyTypeName, checkMark, timeLabel, selectBorder)

        Ref<Button> keyButton;  // "Key_Select0" is that slot's
        Ref<SpriteView> keyButtonImage, keyTypeName, checkMark;
        Ref<Label> timeLabel;
        Ref<SpriteView> selectBorder;
        bool selected = false;
    };

    void Show(const EventWorld::EventInfo& eventInfo, CloseCallback closeCallback);
    void Close() { PlayOutAnimation(nullptr); }
    bool IsKeySelected(int slot) const;
    int GetUseTotalTime() const;  // in minutes

    void DoOpenCallback() override;
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_KeyObjList, m_TotalTimeLabel, m_UseKeyButton)

private:
    EventWorld::KeyData KeyIn(size_t slot) const;
    void Setup();
    void ShowTotal();

    std::vector<KeyObj> m_KeyObjList;
    Need<Label> m_TotalTimeLabel;
    Need<Button> m_UseKeyButton;
    EventWorld::EventInfo m_CachedEventInfo;
};

}  // namespace game
