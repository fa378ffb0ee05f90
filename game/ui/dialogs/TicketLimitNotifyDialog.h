#pragma once

#include <functional>
#include <string>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// A ticket is about to expire: 0 goes to its page, 1 goes on, -1 stays here.
class TicketLimitNotifyDialog : public UtilUIDialogBase {
public:
    void Show(const std::string& strExpired, const std::string& textureURL,
              std::function<void(int)> closeCallback, bool bAutoScreenFade);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Expired, m_Thumnail)

private:
    Need<Label> m_Expired;
    Need<PictureView> m_Thumnail;
};

}  // namespace game
