/*
 * Lists the cards that may go to a camp and leads from a tapped one through the dialogs to the
 * departure. Show sorts the offered cards with the stored settings, and SortCallback turns them
 * back into camp data; Setup then fills the rows, slides them in and shows the tutorials. The sort
 * dialog comes back through the same SortCallback. The offer is read from the shared top data,
 * which must be set before Show. Flags hold back taps until rows and tutorials are done.
 */
#include "game/events/camp/training/CharaListUI.h"

#include <algorithm>

#include "game/app/SceneType.h"
#include "game/dugout/lists/DugoutSortDialog.h"
#include "game/dugout/lists/DugoutSortUtil.h"
#include "game/events/camp/data/QuizBattingUtil.h"
#include "game/events/camp/top/MainScene.h"
#include "game/events/camp/training/SelectTrainingStatusDialog.h"
#include "game/events/camp/training/SubAbDialogs.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::CharaListUI)

namespace {

const SelectCampCharaData& Offer() {
    return QuizBattingData::Top().selectCampCharaData;
}

bool IsForSubAbility() {
    return Offer().campData->TrainingType() == TrainingType::SUB_ABILITY;
}

}  // namespace

// The list

void CharaListUI::Init(MainScene& scene) {
    m_MainScene = &scene;
    // Taps are locked again until the tutorials have been gone through.
    m_IsShownTutorial = false;
}

void CharaListUI::Show() {
    constexpr float seconds = 5;
    m_ListCount->SetText("--/--");
    m_List->Owner().SetActive(false);
    m_isShowSubAb = IsForSubAbility();
    const Dugout::CharaList cards = DugoutSortUtil::GetSortData(Cards(), QuizBattingData::sortData);
    m_NoContentsMessage->Owner().SetActive(cards.empty());
    m_SortType->SetText(Dugout::SortData::GetSortName(QuizBattingData::sortData.sort1()));
    // Set here already, since the rows come only after the opening animation and the back button
    // must wait for both.
    m_isAnimation = true;
    // Removes the answer that an earlier Hide has left as callback.
    SetCloseCallback(nullptr);
    // The cards are captured by value, because the callback runs when Show may long have returned.
    PlayInAnimation([this, cards] { SortCallback(cards); });
    m_TrainingInfo->Show(Offer().campData->name, 0, seconds);
}

Answer<> CharaListUI::Hide() {
    const Answer<> gone;
    // Nothing more would report the end here, so the answer is given at once; a routine waiting
    // for it would otherwise hang.
    if (!bAcicve() || IsLeaving()) {
        gone();
        return gone;
    }
    m_Rows->SlideOut();
    SetCloseCallback(gone);
    PlayOutAnimation(nullptr);
    return gone;
}

Dugout::CharaList CharaListUI::Cards() const {
    Dugout::CharaList cards;
    for (const auto& chara : Offer().campCharas) cards.push_back(chara->userChara);
    return cards;
}

void CharaListUI::SortCallback(const Dugout::CharaList& cards) {
    const auto& offered = Offer().campCharas;
    m_CampCharaData.clear();
    for (const auto& card : cards) {
        // The sorter knows only plain cards, so each is looked up by id to get its camp data back.
        // Offered 7, 9, 4 and sorted 4, 7 give the rows 4, 7; a card without a match is left out.
        const auto found = std::ranges::find(
            offered, card->id, [](const auto& chara) { return chara->userChara->id; });
        if (found != offered.end()) m_CampCharaData.push_back(*found);
    }
    // A second sorting may come while rows still slide in. The earlier run is stopped, so that two
    // don't move the same rows.
    StopRoutines("Setup");
    StartRoutine(Setup(), "Setup");
}

Routine CharaListUI::Setup() {
    ShowCount();
    m_NoContentsMessage->Owner().SetActive(m_CampCharaData.empty());
    m_List->Owner().SetActive(true);
    m_List->Show(m_CampCharaData, [this](Node& row, const Chara& chara) { ShowRow(row, chara); });
    // Set again, because a sorting gets here without passing through Show.
    m_isAnimation = true;
    co_await m_Rows->SlideIn();
    m_isAnimation = false;
    co_await ShowTutorials();
}

void CharaListUI::ShowRow(Node& row, const Chara& chara) const {
    row.Get<CharaListItem>()->Init(chara, Offer().campData->time, m_isShowSubAb);
}

void CharaListUI::ShowCount() {
    // Shown cards against offered ones: 12/40 when the filter leaves 12 of 40.
    m_ListCount->SetText(
        fmt::format("[ffff00]{}/{}[-]", m_CampCharaData.size(), Offer().campCharas.size()));
}

Routine CharaListUI::ShowTutorials() {
    const bool hasBonus = std::ranges::any_of(
        m_CampCharaData, [](const auto& chara) { return chara->bonusRegionRate != 0; });
    if (!m_CampCharaData.empty()) co_await m_MainScene->ShowTutorial(TutorialIds::BRIXA_CAMP_5);
    if (hasBonus) co_await m_MainScene->ShowTutorial(TutorialIds::BRIXA_CAMP_6);
    // Also reached with an empty list, whose buttons would otherwise stay locked.
    m_IsShownTutorial = true;
}

// Its buttons

void CharaListUI::OnClickBack(const Ref<Node>&) {
    if (m_isAnimation || !m_IsShownTutorial) return;
    GuiSoundHelper::PlayNoSound();
    m_MainScene->BackToMain();
}

void CharaListUI::OnClickMisc(const Ref<Node>& obj) {
    const std::string& name = obj->Name();
    if (!m_IsShownTutorial || !name.ends_with("Button")) return;  // a row tells of itself
    GuiSoundHelper::PlayOKSound();
    if (name == "SortButton") DoSort();
    if (name == "DisplayButton") ChangeViews();
    if (name == "DugoutButton") OpenScene(SceneType::DUGOUT_2016);
}

void CharaListUI::ChangeViews() {
    m_isShowSubAb = !m_isShowSubAb;
    // Refreshes the rows where they are, without the sliding in that Setup would bring.
    m_List->Update(m_CampCharaData, [this](Node& row, const Chara& chara) { ShowRow(row, chara); });
}

void CharaListUI::DoSort() {
    const auto finish = [this](const std::string& sortName) {
        m_SortType->SetText(sortName);
        m_NoContentsMessage->SetText("表示できる選手がいません");
        m_NoContentsMessage->Owner().SetActive(m_CampCharaData.empty());
        ShowCount();
    };
    Dialog<DugoutSortDialog>()->Show(
        Cards(), QuizBattingData::sortData,
        [](const Dugout::SortData& settings) { QuizBattingData::sortData = settings; },
        Bind(this, &CharaListUI::SortCallback), Bind(this, finish));
}

void CharaListUI::OnClickCharaDataList(const Ref<DugoutCharaDataListUI>& row) {
    if (!m_IsShownTutorial) return;
    // The tapped card lies inside the row that holds the camp data, so the way leads upwards.
    const Ref<CharaListItem> item = row->Owner().GetAbove<CharaListItem>();
    if (!item) return;
    GuiSoundHelper::PlayOKSound();
    StartRoutine(OnClickChara(item->Data()));
}

// From a card to the departure

Routine CharaListUI::OnClickChara(Chara chara) {
    SetButtonEnable(false);
    // Gives the buttons back on whichever co_return the player leaves the dialogs.
    const Hold buttons(Bind(this, [this] { SetButtonEnable(true); }));
    const int known = chara->SubAbCount(), most = chara->userChara->maxSubabilityNum;
    // Only a full card has to forget something first, such as one with 3 of 3. The check for more
    // than zero keeps a card that knows nothing out of a dialog with nothing to choose.
    if (IsForSubAbility() && known > 0 && known >= most) {
        if (co_await Dialog<SubAbMaxAnnounceDialog>()->Show(most) != YES) co_return;
        bool isForgotten = false;
        co_await ForgetSubAbility(chara, isForgotten);
        // Without a free place the training can't go on, so a refusal leads back to the list.
        if (!isForgotten) co_return;
    }
    const Camp camp = Offer().campData;
    const auto training = Dialog<SelectTrainingStatusDialog>();
    if (co_await training->Show(chara, camp) != YES) co_return;
    if (co_await Dialog<GoCampComfirmDialog>()->Show(chara, camp) != YES) co_return;
    buttons.LetGo();  // first: the list leaves with its buttons off
    // The points are still read from the first dialog, where the player has spread them.
    m_MainScene->StartCamp(chara, camp, training->AddSpPoint());
}

Routine CharaListUI::ForgetSubAbility(Chara chara, bool& isForgotten) {
    const Dugout::Chara card = chara->userChara;
    while (!isForgotten) {
        const int number = co_await Dialog<SubAbRemoveDialog>()->Show(*chara);
        // Numbers count from 1, and anything below means that the player gave up. Number 2 is slot
        // 1 in both the names and the ids.
        if (number < 1) co_return;
        const auto slot = static_cast<size_t>(number - 1);
        const std::string name = card->SubabilityNames.at(slot);
        // A refusal here only asks again which one to forget; the way out is the dialog before.
        if (co_await Dialog<SubAbForgetComfirmDialog>()->Show(name) != YES) continue;
        co_await QuizBattingUtil::DBRequestForgetSubAbility(card->SubabilityIds.at(slot), card->id);
        co_await Dialog<SubAbForgetComplateDialog>()->Show();
        StartRoutine(Setup(), "Setup");
        isForgotten = true;
    }
}

}  // namespace game::QuizBatting
