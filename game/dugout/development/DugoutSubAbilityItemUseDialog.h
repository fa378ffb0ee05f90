/*
 * Declares a dialog that shows the picture, name and description of one magazine and keeps the
 * choice in m_nSelectNo, which both click handlers write.
 */
#pragma once

#include "game/dugout/data/SubAbility.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// Asks whether to use a magazine. Reports 0 for that, -1 otherwise.
class DugoutSubAbilityItemUseDialog : public UtilUIDialogBase {
public:
    // The star count goes into the texts only; the picture follows from the id.
    void Show(const Dugout::SubAbilityMagazine& subAbiData, int star, CloseCallback closeCallback);

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_ItemName, m_Description, m_MagagineImageTex)

private:
    Need<Label> m_ItemName, m_Description;
    Need<PictureView> m_MagagineImageTex;
};

}  // namespace game
