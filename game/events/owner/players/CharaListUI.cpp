/*
 * Runs the player list screen, whose order, buttons and taps depend on m_type. Show resets the
 * state and starts Open, which plays the entry and passes the players to SetupCharaData. That
 * orders them, fills the rows, waits until they are in and sets the buttons. For results, and
 * after Decide, it goes on to reveal what changed, row by row or all at once. Taps on players
 * mostly start routines that make a request first and then open a dialog.
 */
#include "game/events/owner/players/CharaListUI.h"

#include <algorithm>
#include <tuple>

#include "game/dugout/data/CharaData.h"
#include "game/events/owner/data/ManagementData.h"
#include "game/events/owner/data/ManagementUtil.h"
#include "game/events/owner/players/CharaDetailUI.h"
#include "game/events/owner/players/CharaListSortDialog.h"
#include "game/events/owner/players/ContractDialogs.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game::Management {

COMPONENT(Management::CharaListUI)

using enum CharaListScene::CharaListType;

namespace {

constexpr const char* REVEAL = "Reveal";

// NORMAL and RESULT share the default title.
const char* TitleOf(CharaListUI::CharaListType type) {
    switch (type) {
        case RENEW:
            return "Image_Signed";
        case NEW:
            return "Image_Contract";
        case SHAPE:
            return "Image_Shape";
        default:
            return "title_memberlist";
    }
}

}  // namespace

void CharaListUI::Show(CharaListType type) {
    m_type = type;
    // Decide returns through Open and not through Show, since these resets would wipe the flags
    // and choices it has just stored.
    m_CanShowStatusChangeAnimation = m_IsShapeAfter = false;
    m_TrainingSent.clear();
    // The filter lives in ManagementData and outlasts the sort dialog, so each visit starts with a
    // fresh one.
    ManagementData::SortData = {};
    // Whoever takes the list into his own hands sees all at once.
    m_List->View()->onDragStart.Set(this, &CharaListUI::SetAllDiffStatus);
    Owner().SetActive(true);
    StartRoutine(Open());
}

Routine CharaListUI::Open() {
    // SetupButtons brings back those that fit, once the rows are in.
    for (const auto& button : {m_DecideButton, m_BackButton, m_SortButton, m_ResultBackButton}) {
        button->SetActive(false);
    }
    m_Title->SetSprite(TitleOf(m_type));
    m_Title->SizeToSprite();
    m_Header->Show(ManagementData::UserEventData_());
    m_List->Hide();
    co_await PlayAnimationByEndName("in");
    ShowOpeningTutorial();
    co_await SetupCharaData(ManagementData::CharaList_().players);
}

void CharaListUI::ShowOpeningTutorial() const {
    using enum TutorialIds;
    if (m_type == RESULT) UtilTutorial::ShowTutorial(MANAGEMENT_NEW_6, nullptr, true, true);
    if (m_type == SHAPE && !m_IsShapeAfter && !UtilTutorial::HaveData(MANAGEMENT_ADJUST_1)) {
        UtilTutorial::ShowTutorial(MANAGEMENT_ADJUST_2);
    }
}

Routine CharaListUI::SetupCharaData(CharaList cList) {
    // The rows are about to be filled anew. A reveal still running would go on scrolling and
    // painting changes over them.
    StopRoutines(REVEAL);
    m_IsAllShown = false;
    // Init picks the mode by condition, so after Decide this puts back what was sent. Before that
    // the map is empty and the rows keep their first choice.
    const auto restore = [this](CharaListItem& row) {
        const auto sent = m_TrainingSent.find(row.GetCharaData()->charaId);
        if (sent != m_TrainingSent.end()) row.SetTrainingMode(sent->second);
    };
    m_List->Setup(Order(cList), m_type == SHAPE, restore);
    co_await m_List->ShowList();
    SetupButtons();
    constexpr size_t ROWS_IN_WINDOW = 5;
    if (!m_CanShowStatusChangeAnimation) co_return;
    // A drag during ShowList has already set m_IsAllShown, but rows that weren't active yet
    // ignored the call. Calling again catches those; the others skip it. A short list needs no
    // scrolling and also shows all at once.
    if (m_IsAllShown || m_List->GetAll().size() <= ROWS_IN_WINDOW) {
        SetAllDiffStatus();
    } else {
        StartRoutine(ShowCharaDiff(), REVEAL);
    }
}

CharaList CharaListUI::Order(const CharaList& cList) {
    const CharaListData& data = ManagementData::CharaList_();
    CharaList players = cList;
    // Without players to compare, the list falls back to afterPlayers and nothing is revealed.
    if (m_type == RESULT) {
        m_CanShowStatusChangeAnimation = !players.empty();
        if (players.empty()) players = data.afterPlayers;
        // False sorts before true, so starters lead. The minus turns the lineup round: 9 comes
        // before 1. On a tie, batters come before pitchers.
        std::ranges::stable_sort(players, {}, [](const Chara& card) {
            return std::tuple(!card->IsStartMember(), -card->lineup, card->IsPitcher());
        });
    } else if (m_type == RENEW || m_type == NEW) {
        const UserEventData& user = ManagementData::UserEventData_();
        // Drops those whose kind has no place left: with an AvailablePitcherCount of 0, no pitcher
        // is listed.
        std::erase_if(players, [&user](const Chara& card) {
            return (card->IsPitcher() ? user.AvailablePitcherCount()
                                      : user.AvailableBatterCount()) == 0;
        });
        std::ranges::stable_sort(players, std::greater(),
                                 [](const Chara& card) { return card->rarityRank; });
    } else {
        // Best condition first, then the higher salary, then starters. Condition 5 with salary 200
        // comes before condition 4 with salary 900.
        std::ranges::stable_sort(players, {}, [](const Chara& card) {
            return std::tuple(-card->condition, -card->salary, !card->IsStartMember());
        });
    }
    return players;
}

void CharaListUI::SetupButtons() {
    // The two back buttons exclude each other: one leaves an open choice, the other a finished
    // result.
    const bool hasResult = m_type == RESULT || m_IsShapeAfter;
    m_BackButton->SetActive(!hasResult);
    m_ResultBackButton->SetActive(hasResult);
    m_SortButton->SetActive(m_type == RENEW || m_type == NEW);
    m_DecideButton->SetActive(m_type == SHAPE && !m_IsShapeAfter);
}

// What has become of them

Routine CharaListUI::ShowCharaDiff() {
    constexpr float AHEAD = 0.01f;  // a row shows a little before the list has reached it
    const auto rows = m_List->GetAll();
    // Whole-number division: 12 or 13 rows both take 6 seconds. SetupCharaData starts this only
    // for more than five rows, so it can't be zero.
    const float seconds = float(rows.size() / 2);
    size_t next = 0;
    for (float progress = 0; progress < 1;) {
        co_await NextFrame();
        progress = std::min(progress + Time::Delta() / seconds, 1.0f);
        m_List->View()->SetPosition(0, progress);
        // With 20 rows and progress 0.25, rows 0 to 5 are due, as 5/20 is below 0.26 and 6/20
        // isn't. The loop catches up on several rows after a long frame, and at progress 1 it
        // reaches the last.
        for (; next < rows.size() && float(next) / float(rows.size()) < progress + AHEAD; ++next) {
            const int64_t id = rows[next]->GetCharaData()->charaId;
            rows[next]->ShowDiffStatus(ManagementData::CharaList_().FindAfter(id), true);
        }
    }
}

// Also runs on each drag start, so it has to do nothing in lists without changes. The rows change
// without sound here, as many do so together.
void CharaListUI::SetAllDiffStatus() {
    if (!m_CanShowStatusChangeAnimation) return;
    m_IsAllShown = true;
    StopRoutines(REVEAL);
    for (const CharaRows::Row& row : m_List->GetAll()) {
        const int64_t id = row->GetCharaData()->charaId;
        row->ShowDiffStatus(ManagementData::CharaList_().FindAfter(id), false);
    }
}

// A tap on a player

void CharaListUI::OnClickSelect(const Ref<Node>& obj, int) {
    const auto row = obj->GetAbove<CharaListItem>();
    const Chara card = row ? row->GetCharaData() : nullptr;
    if (!card) return;
    if (m_type == SHAPE) {
        // Once the choice is sent, taps no longer change it.
        if (!m_IsShapeAfter) row->SetTrainingMode(!row->IsTraining());
        return;
    }
    GuiSoundHelper::PlayOKSound();
    if (m_type == NEW || m_type == RENEW) {
        StartRoutine(OfferContract(card));
    } else {
        // Only NORMAL and RESULT get here. A result opens the player as he is afterwards; if there
        // is no such record, the tap opens nothing.
        const Chara after = ManagementData::CharaList_().FindAfter(card->charaId);
        if (m_type == NORMAL || after) StartRoutine(ShowDetail(m_type == NORMAL ? card : after));
    }
}

// The card is taken by value, so the routine still holds it after the wait, even if the row has
// been filled with someone else.
Routine CharaListUI::ShowDetail(Chara card) {
    co_await ManagementUtil::DBRequestCharaDetail(card->userEMCId).OrElse(nullptr);
    Dialog<CharaDetailUI>()->Show(*card, CharaDetailUI::CharaDetailType::DETAIL);
}

Routine CharaListUI::OfferContract(Chara card) {
    co_await ManagementUtil::DBRequestContractCharaDetail(card->userEMCId).OrElse(nullptr);
    if (ManagementData::CharaList_().hasSignedSameProfileIdPlayer) {
        // A new contract carries the training level over; a renewal overwrites the current player.
        // Hence the two texts.
        const char* what = m_type == NEW ? "既に同じ選手と\n契約しているため\n契約した場合は、\n"
                                           "育成度を引き継ぐことになります。"
                                         : "既に同じ選手と\n契約しているため\n契約した場合は、\n"
                                           "現在の選手に上書きされます。\nご注意ください。";
        co_await Tell("同じ選手です", what);
    }
    constexpr int LEAST_OFFER = 50;
    const int64_t fund = ManagementData::UserEventData_().currentFund;
    // If the fund doesn't cover even the least offer, the fail dialog opens in place of the
    // offers.
    if (!ManagementUtil::HasContractFundForOneChara(fund, LEAST_OFFER, *card)) {
        Dialog<CharaListContractFailDialog>()->Show();
        co_return;
    }
    using enum CharaDetailUI::CharaDetailType;
    Dialog<CharaDetailUI>()->Show(*card, m_type == NEW ? NEW_CONTRACT : RENEW_CONTRACT);
}

// Other buttons

void CharaListUI::OnClickMisc(const Ref<Node>& obj) {
    constexpr float m_ScrollValue = 8;
    const std::string& name = obj->Name();
    if (name == "DecideButton") {
        GuiSoundHelper::PlayOKSound();
        StartRoutine(Decide());
    } else if (name == "SortButton") {
        GuiSoundHelper::PlayOKSound();
        // Passes all the players, not those now shown, so a second filter doesn't narrow the
        // first. The result goes through SetupCharaData and is ordered anew.
        Dialog<CharaListSortDialog>()->Show(
            ManagementData::CharaList_().players,
            Bind(this, [this](const CharaList& list) { StartRoutine(SetupCharaData(list)); }));
    } else if (name == "ScrollUp" || name == "ScrollDown") {
        GuiSoundHelper::PlayNoSound();
        m_List->View()->Push(name == "ScrollUp" ? m_ScrollValue : -m_ScrollValue);
    }
}

Routine CharaListUI::Decide() {
    CharaList resting, training;
    m_TrainingSent.clear();
    for (const CharaRows::Row& row : m_List->GetAll()) {
        (row->IsTraining() ? training : resting).push_back(row->GetCharaData());
        // Kept by charaId and not by row, because Open sorts again and a row may then hold another
        // player.
        m_TrainingSent[row->GetCharaData()->charaId] = row->IsTraining();
    }
    co_await ManagementUtil::DBRequestShape(resting, training);
    // Both must be set before Open: they make it start the reveal, show the result's back button
    // and leave out the decide button.
    m_IsShapeAfter = m_CanShowStatusChangeAnimation = true;
    co_await Open();
    using enum TutorialIds;
    if (!UtilTutorial::HaveData(MANAGEMENT_ADJUST_2)) {
        UtilTutorial::ShowTutorial(MANAGEMENT_ADJUST_3, nullptr, true, true);
    }
}

void CharaListUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    LeaveFor(SceneRoot::SUBSCENE::MAIN);
}

}  // namespace game::Management
