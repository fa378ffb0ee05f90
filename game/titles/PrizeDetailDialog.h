/*
 * A dialog for one title, built so that a subclass can change its picture: Show copies the record
 * into m_Data, then draws what Picture returns.
 */
#pragma once

#include "game/titles/PrizeData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// Offers to wear a title.
class PrizeDetailDialog : public UtilUIDialogBase {
public:
    void Show(const Prize::PrizeListData& data, CloseCallback closeCallback);

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Prize, m_Description)

protected:
    // Called within Show, once m_Data is set.
    virtual std::string Picture() const;

    Prize::PrizeListData m_Data;

private:
    Need<PictureView> m_Prize;
    Need<Label> m_Description;
};

}  // namespace game
