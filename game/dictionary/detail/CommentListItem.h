#pragma once

#include <cstdint>

#include "game/dictionary/data/Board.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game::PlayersDictionary {

class CommentListUI;

/// A comment, which others can find good or bad, and its author can take back.
class CommentListItem : public UtilUIBase {
public:
    void Show(CommentListUI& view, const Comment& comment);
    void Hide() { Owner().SetActive(false); }
    void Setup(const Comment& comment);
    int64_t Id() const { return m_Id; }  // of the comment

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_Thumbnail, m_Prize, m_TeamIcon, m_UserName, m_text, m_GoodIcon, m_GoodCount,
           m_GoodButton, m_BadIcon, m_BadCount, m_BadButton, m_Date, m_RemoveButton)

private:
    Routine React(CommentReactionState state, Ref<SpriteView> icon);

    Need<PictureView> m_Thumbnail, m_Prize;  // of the author: his picture and his title
    Need<SpriteView> m_TeamIcon;
    Need<Label> m_UserName, m_text, m_Date;
    Need<SpriteView> m_GoodIcon, m_BadIcon;
    Need<Label> m_GoodCount, m_BadCount;
    Need<Button> m_GoodButton, m_BadButton;
    Need<Node> m_RemoveButton;
    Ref<CommentListUI> m_CommentListUI;
    int64_t m_Id = 0;
};

}  // namespace game::PlayersDictionary
