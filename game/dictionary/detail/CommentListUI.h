#pragma once

#include <vector>

#include "game/ui/UtilUIBase.h"
#include "game/ui/widgets/ListPages.h"
#include "toolkit/Label.h"
#include "toolkit/ScrollView.h"
#include "toolkit/SpriteView.h"
#include "toolkit/TextInput.h"

namespace game::PlayersDictionary {

class CommentListItem;

/// What users write about a player. Who has a card of him may add a line a day.
class CommentListUI : public UtilUIBase {
public:
    void Init();
    void Show();
    void Hide();
    /// From the start of the list.
    void Setup();
    void RemoveComment(int64_t id) { StartRoutine(Remove(id)); }

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnScrollBottom();
    /// Another page has come.
    void AddList();
    void OnInput();

    FIELDS(m_ScrollView, m_Contents, m_FirstPosition, m_CommentListItemBase, m_CommentInput,
           m_CommentCount, m_SubmitIcon, m_SubmitButton, m_CommentInfomationText,
           m_NoContentsMessage, m_CommentBar)

private:
    void Rebuild();
    Routine Remove(int64_t id);
    Routine Submit();
    void SetupInput();
    /// Those that aren't on show yet.
    void PlaceItems(float x);
    Routine ShowItems();

    Need<ScrollView> m_ScrollView;
    Need<Node> m_Contents;
    Need<Node> m_FirstPosition;
    Need<CommentListItem> m_CommentListItemBase;
    Need<TextInput> m_CommentInput;
    Need<Label> m_CommentCount;
    Need<SpriteView> m_SubmitIcon;
    Need<Button> m_SubmitButton;
    Need<Node> m_CommentInfomationText;  // in place of the input, for who has no card of him
    Need<Node> m_NoContentsMessage;
    Need<Node> m_CommentBar;  // comes up behind the comments
    std::vector<Ref<Node>> m_ItemList;
    ListPages m_Pages;
};

}  // namespace game::PlayersDictionary
