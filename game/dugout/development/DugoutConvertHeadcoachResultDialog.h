#pragma once

#include <optional>

#include "game/dugout/data/CharaData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/DialogFrame.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// A head coach, and the one for which he was exchanged.
class ConvertHeadcoachResultElement : public Component {
public:
    /// `omissionNumber`: so many more aren't shown.
    void SetUp(const Dugout::CharaData& beforeChara, const Dugout::CharaData& afterChara,
               std::optional<int> omissionNumber);
    void Clear();

    FIELDS(m_BeforeTexture, m_AfterTexture, m_BeforeLabel, m_AfterLabel, m_BeforeNGIcon,
           m_AfterNGIcon, m_OmissionMessage)

private:
    Need<PictureView> m_BeforeTexture, m_AfterTexture;
    Need<Label> m_BeforeLabel, m_AfterLabel;
    Need<Node> m_BeforeNGIcon, m_AfterNGIcon;  // may not be traded
    Need<Label> m_OmissionMessage;
};

/// What has become of the head coaches that the player has exchanged.
class DugoutConvertHeadcoachResultDialog : public UtilUIDialogBase {
public:
    /// Pairs by their places; what has no partner is left out.
    void Show(const Dugout::CharaList& charasBeforeConvert,
              const Dugout::CharaList& charasAfterConvert, CloseCallback closeCallback);

    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_DialogFrame, m_ResultList, m_OriginalFlameHeight, m_RowHeight)

private:
    void Reset();

    Need<DialogFrame> m_DialogFrame;
    std::vector<Ref<ConvertHeadcoachResultElement>> m_ResultList;
    int m_OriginalFlameHeight = 120;  // without rows
    int m_RowHeight = 132;
};

}  // namespace game
