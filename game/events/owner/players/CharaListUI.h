#pragma once

#include <map>

#include "game/events/owner/ManagementScreen.h"
#include "game/events/owner/OwnerHeader.h"
#include "game/events/owner/players/CharaListScene.h"
#include "game/events/owner/players/CharaRows.h"

namespace game::Management {

/// A list of players. What a tap on one does depends on what the list is for: it shows him, offers
/// him a contract, or decides whether he rests or trains.
class CharaListUI : public ManagementScreen {
public:
    using CharaListType = CharaListScene::CharaListType;

    void Show(CharaListType type);

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_Header, m_Title, m_List, m_DecideButton, m_BackButton, m_SortButton,
           m_ResultBackButton)

private:
    Routine Open();
    /// By the player's filter, if he has set one.
    Routine SetupCharaData(CharaList cList);
    CharaList Order(const CharaList& cList);
    void SetupButtons();
    void ShowOpeningTutorial() const;

    /// One after the other, as the list moves past them.
    Routine ShowCharaDiff();
    void SetAllDiffStatus();

    Routine ShowDetail(Chara card);
    Routine OfferContract(Chara card);
    Routine Decide();

    Need<OwnerHeader> m_Header;
    Need<SpriteView> m_Title;
    Need<CharaRows> m_List;
    Need<Node> m_DecideButton, m_BackButton, m_SortButton, m_ResultBackButton;

    CharaListType m_type = CharaListType::NORMAL;
    bool m_CanShowStatusChangeAnimation = false;
    bool m_IsAllShown = false;               // … of the changes, as the player wished
    bool m_IsShapeAfter = false;             // who rests and who trains is decided
    std::map<int64_t, bool> m_TrainingSent;  // … by charaId
};

}  // namespace game::Management
