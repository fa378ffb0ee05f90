#pragma once

#include <string>

#include "game/cards/viewer/CardViewerUI.h"
#include "game/ui/UtilUIDialogBase.h"

namespace game {

class JSONElement;

/// Shows cards over the game view, for a page of the host. Closing it closes the view, with a text
/// for that page.
class CardViewDialog : public UtilUIDialogBase {
public:
    /// With the boot parameters. Without cards the view closes again.
    void Show(const JSONElement& param);
    void HideByForce() override;

    // The buttons are the viewer's.
    void OnClickMisc(const Ref<Node>&) override {}
    void OnClickClose(const Ref<Node>&) override {}

    FIELDS_OF(UtilUIDialogBase, m_TopUI)

private:
    std::string GetChangeSCeneBGMId() const;  // empty: the music stays
    void Close(const std::string& returnJson);

    Need<CardViewerUI> m_TopUI;
    CardViewData m_Data;
    bool m_IsActive = false;
};

}  // namespace game
