#pragma once

#include <functional>
#include <string>
#include <vector>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Grid.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// What the player has got: a title, a comment, and one or several pictures side by side. As a part
/// of a sequence it takes the texts "title", "comment" and "imgUrl".
class ItemGetDialogUI : public UtilUIDialogBase {
public:
    void Show(const std::string& strTitle, const std::string& strComment,
              const std::string& strImgUrl, std::function<void(int)> closeCallback,
              bool bAutoScreenFade);
    /// As many pictures as the layout has places for.
    void Show(const std::string& strTitle, const std::string& strComment,
              const std::vector<std::string>& strImgUrl, std::function<void(int)> closeCallback,
              bool bAutoScreenFade);
    void FixTexPosition(int nViewCount);

    void OnClickClose(const Ref<Node>& obj) override;
    void FuncForShowInSeaquece(const DisplayData& data, CloseCallback closeCallback) override;

    FIELDS_OF(UtilUIDialogBase, m_cTitle, m_cComment, m_cTexGrid, m_cTexture, m_TexDistance,
              m_TexDistanceMin)

protected:
    Need<Label> m_cTitle;
    Need<Label> m_cComment;
    Need<Grid> m_cTexGrid;
    std::vector<Ref<PictureView>> m_cTexture;
    float m_TexDistance = 0;     // from one picture to the next
    float m_TexDistanceMin = 0;  // the same when all places are taken
};

}  // namespace game
