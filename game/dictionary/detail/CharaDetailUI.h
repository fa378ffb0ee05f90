#pragma once

#include <vector>

#include "game/dictionary/PlayerPanel.h"
#include "toolkit/Panel.h"

namespace game::PlayersDictionary {

class CharaDetailListUI;
class CharaListUI;
class CommentListUI;
class RecordListUI;

/// A player's page: his cards by season, his records, or what users write about him.
class CharaDetailUI : public PlayerPanel {
public:
    INNER_ENUM(View, DETAIL_LIST = 0, RECORD, COMMENT, CARD_DETAIL, NONE)

    void Init(CharaListUI& charaListUI);
    /// With the player of the last card list.
    void Show();
    void Hide();
    void Setup();

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(PlayerPanel, m_Background, m_Contents, m_CharaDetailListUI, m_RecordListUI,
              m_CommentListUI, m_ButtonList)

private:
    void ChangeFooterButton(View view);
    void ChangeView(View view);
    Routine ShowView(View view);
    void HideView(View view);
    Routine Press(std::string button);
    void Refresh(const Ref<SpriteView>& changed);
    Routine ShowCard(int64_t charaId);

    Need<Node> m_Background;
    Need<Panel> m_Contents;
    Need<CharaDetailListUI> m_CharaDetailListUI;
    Need<RecordListUI> m_RecordListUI;
    Need<CommentListUI> m_CommentListUI;
    std::vector<Ref<SpriteView>> m_ButtonList;  // "Select_Footer1" to "3", by View
    Ref<CharaListUI> m_CharaListUI;

    View m_CurrentView = View::NONE;
    bool m_isMoving = false;  // opening or closing: buttons don't count
};

}  // namespace game::PlayersDictionary
