#pragma once

#include <string>
#include <vector>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// Asks whether a training may use up rare cards, and shows them. Reports 0 for OK, -1 otherwise.
class DugoutHighRarityCheckDialog : public UtilUIDialogBase {
public:
    /// All of it comes from the server.
    void Setup(const std::string& title, const std::string& text,
               const std::vector<std::string>& paths);
    void Show(CloseCallback closeCallback);

    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_Title, m_Text, m_ThumbsEven, m_ThumbsOdd, m_Text2)

private:
    using Pictures = std::vector<Ref<PictureView>>;

    static void ShowPictures(const Pictures& places, const std::vector<std::string>& paths);

    Need<Label> m_Title, m_Text;
    Pictures m_ThumbsEven, m_ThumbsOdd;  // so that each number of cards stands in the middle
    Need<Label> m_Text2;                 // for more than one card
};

}  // namespace game
