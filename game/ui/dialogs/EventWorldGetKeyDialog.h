#pragma once

#include <string>
#include <vector>

#include "game/net/GetKeyData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A key to the challenge world was won. It flies into the first empty slot; when all are full, the
/// player picks the one whose key it replaces, or keeps what he has.
class EventWorldGetKeyDialog : public UtilUIDialogBase {
public:
    static constexpr int SELECT_NONE = -1;

    /// Calls back with the slot, or SELECT_NONE.
    void Show(const EventWorld::GetKeyData& award, CloseCallback closeCallback);
    void GetKeyAnimTiming();  // the key has reached its slot

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Title, m_SelectButtonParent, m_OkButtonSprite, m_GetButtonParent,
              m_GetKey, m_Key, m_KeyTitle, m_Check, m_SelectBorder, m_Get, m_Time, m_GetKeyName,
              m_HaveKeyName, m_KeyTitleName, m_CheckName, m_WaitTime)
    METHODS_OF(EventWorldGetKeyDialog, UtilUIBase, GetKeyAnimTiming)

protected:
    void DoCloseCallback() override;

private:
    using Sprites = std::vector<Ref<SpriteView>>;

    void ShowSlot(size_t slot, const EventWorld::KeyData& key);
    void ShowSelection(int slot);
    Routine DoShowGetKeyAnimationWait();
    /// The clip that carries the key into the slot; calls back at its end.
    void ShowGetKeyAnimation(Action then);
    Routine DBRequest();
    Routine DBRequestCallbackError();

    Need<Label> m_Title;
    Need<Node> m_SelectButtonParent;  // shown when the player has to choose
    Need<SpriteView> m_OkButtonSprite;
    Need<Node> m_GetButtonParent;  // shown when there is room
    Need<SpriteView> m_GetKey;
    Sprites m_Key, m_KeyTitle, m_Check, m_SelectBorder, m_Get;  // by slot
    std::vector<Ref<Label>> m_Time;
    std::vector<std::string> m_GetKeyName, m_HaveKeyName,
        m_KeyTitleName;                    // sprites by EventWorld::KEY
    std::vector<std::string> m_CheckName;  // not chosen, chosen
    float m_WaitTime = 0.5f;               // seconds until the key flies
    EventWorld::GetKeyData m_Data;
    bool m_SelectSlot = false;  // all slots are full
};

}  // namespace game
