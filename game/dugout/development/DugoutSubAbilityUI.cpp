/*
 * Runs the panel in which a card learns sub abilities from magazines or forgets them. Show
 * requests the magazines; a tap on one asks for consent, fetches what it can teach into
 * m_learnable, and swaps the magazine group for that list. The choice is held as an index into
 * m_learnable, and OK sends the sub ability found there. After learning or forgetting,
 * UpdateBaseChara exchanges the held card for its newest state, and learning then returns to a
 * newly requested set of magazines.
 */
#include "game/dugout/development/DugoutSubAbilityUI.h"

#include "game/cards/CardUISubAbilityDialog.h"
#include "game/data/JSONElement.h"
#include "game/data/UtilJSON.h"
#include "game/dugout/data/CharaData.h"
#include "game/dugout/data/DugoutData.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/dugout/development/DugoutSubAbilityForgetDialog.h"
#include "game/dugout/development/DugoutSubAbilityItemUseDialog.h"
#include "game/dugout/development/DugoutSubAbilityListItem.h"
#include "game/dugout/development/DugoutSubAbilityMagazineSet.h"
#include "game/dugout/development/DugoutTrainingScene.h"
#include "game/dugout/development/MainAbilityButton.h"
#include "game/dugout/development/TrainingRules.h"
#include "game/dugout/lineup/Dugout2016SceneRoot.h"
#include "game/dugout/lineup/DugoutSubMenuScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"
#include "game/ui/dialogs/TextDialog.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

using Dugout::DugoutData;
using Dugout::SubAbility;
using engine::Answer;

COMPONENT(DugoutSubAbilityUI)

namespace {

constexpr const char* LEARN = "サブアビリティ習得";

// Ids 23 to 35 give 3 to 15 stars, for example 27 gives 7; an id outside that range counts as one
// star.
int ConvertIdToStar(int id) {
    return id >= 23 && id <= 35 ? id - 20 : 1;
}

}  // namespace

void DugoutSubAbilityUI::Show(const Chara& charaData) {
    // Set first, because UpdateBaseChara and ShowList both read it.
    m_SelectedMember = charaData;
    Owner().SetActive(true);
    UpdateBaseChara();
    ShowList(false);
    StartRoutine(DBRequestSubAbilityMagazineList());
    UtilTutorial::ShowTutorial(TutorialIds::DUGOUT2016_TRAINING_SUBABI);
}

void DugoutSubAbilityUI::ShowList(bool shown) {
    m_SubAbilityMagazineGroup->SetActive(!shown);
    m_SubAbilityListGroup->SetActive(shown);
    MainAbilityButton::Show(*m_MainAbilityButton,
                            !shown && TrainingRules::CanRaiseMainAbility(*m_SelectedMember));
    // Every switch clears the choice, so that an index into an earlier m_learnable doesn't carry
    // over. It comes after the groups are switched, because SelectSubAbility looks at which one is
    // active.
    SelectSubAbility({});
}

void DugoutSubAbilityUI::UpdateBaseChara() {
    // Learning and forgetting change the card, so the held one is exchanged before the row and the
    // forget button are drawn from it.
    m_SelectedMember = DugoutData::Newest(m_SelectedMember);
    m_TrainingScene->ShowBase(m_SelectedMember, m_BaseCharaPos,
                              DugoutCharaDataListUI::MiddleView::Subabi);
    m_ForgetButton->SetActive(CardUISubAbilityDialog::HasSubAbility(*m_SelectedMember));
}

// Magazines

Routine DugoutSubAbilityUI::DBRequestSubAbilityMagazineList() {
    ShowMagazines(co_await UtilDugout::DBRequestSubAbilityMagazineList());
}

void DugoutSubAbilityUI::ShowMagazines(const JSONElement& reply) {
    Dugout::SubAbilityMagazineData data;
    data.Deserialize(reply);
    const auto& magazines = data.subAbilityMagazines;
    // A reference into the shared top data: the loop updates the total there as well as choosing
    // the hint. It has to start from 0, or each reply would be added to the one before.
    int& sum = DugoutData::topData->subAbMagsCnt;
    sum = 0;
    for (const auto& magazine : magazines) sum += magazine.cnt;
    m_Hint->SetText(sum > 0 ? "使うマガジンを選んでください" : "マガジンを所持していません");
    // The slots are reused. With 4 magazines the first four are set up, and the others are hidden
    // but keep their old data.
    for (size_t i = 0; i < m_SubAbilityMagazines.size(); ++i) {
        m_SubAbilityMagazines[i]->Owner().SetActive(i < magazines.size());
        if (i >= magazines.size()) continue;
        m_SubAbilityMagazines[i]->Setup(magazines[i], ConvertIdToStar(magazines[i].id));
    }
    m_SubAbiGrid->Layout();
    DugoutSubAbilityMagazineSet::FitScroll(*m_SubAbiScrollView, magazines.size());
}

// The magazine is taken by value, because the routine goes on after waits during which its slot
// may be set up with other data.
Routine DugoutSubAbilityUI::ShowSubAbilityMagazineDialog(Dugout::SubAbilityMagazine magazine,
                                                         int star) {
    if (magazine.cnt == 0) co_return;
    const Answer<int> decided;
    Dialog<DugoutSubAbilityItemUseDialog>()->Show(magazine, star, decided);
    if (co_await decided != UtilUIDialogBase::YES) co_return;

    const JSONElement reply = co_await UtilDugout::DBRequestSubAbilityList(m_SelectedMember, star);
    Dugout::SubAbilityListData data;
    data.Deserialize(reply);
    // With nothing to learn, the magazines stay in view and m_learnable keeps its old content.
    if (data.subAbilityList.empty()) {
        Tell(LEARN, "習得可能なサブアビリティがありません。");
        co_return;
    }
    m_learnable = data.subAbilityList;
    ShowList(true);
    m_List->view->ResetPosition();
}

// Learning

void DugoutSubAbilityUI::SelectSubAbility(std::optional<size_t> place) {
    m_SelectedSubAbility = place;
    ShowEnabled(*m_OKButton, place.has_value());
    // ShowList(false) also comes through here, when there are no rows to draw.
    if (!m_SubAbilityListGroup->Active()) return;
    const auto fill = [place](Node& row, const SubAbility& subAbility, size_t number) {
        const auto item = row.Get<DugoutSubAbilityListItem>();
        item->Show(subAbility);
        // An empty place equals no number, so without a choice no row is marked.
        item->SetSelected(place == number);
    };
    m_List->Update(m_learnable, fill);
}

void DugoutSubAbilityUI::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    const auto place = size_t(nNum);
    // A second tap on the chosen row takes the choice back: with row 2 chosen, a tap on 2 leaves
    // none and a tap on 3 moves to 3.
    SelectSubAbility(m_SelectedSubAbility == place ? std::nullopt : std::optional(place));
}

void DugoutSubAbilityUI::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    StartRoutine(LearnSubAbility());
}

Routine DugoutSubAbilityUI::LearnSubAbility() {
    if (!m_SelectedSubAbility) {
        Tell(LEARN, "サブアビリティが選択されていません");
        co_return;
    }
    // A copy, because the name is still needed after the request, and m_learnable can be replaced
    // during the wait.
    const SubAbility chosen = m_learnable.at(*m_SelectedSubAbility);
    co_await UtilDugout::DBRequestLearnSubAbility(m_SelectedMember, chosen);
    UpdateBaseChara();
    // A mascot is named without the suffix for players.
    const std::string name = m_SelectedMember->name + (m_SelectedMember->IsMascot() ? "" : "選手");
    co_await Tell(LEARN, fmt::format("{}が\n{}を習得した", name, chosen.name));
    ShowList(false);
    // The magazine group is back in view by now, and its counts are asked for again, since they
    // date from before the learning.
    ShowMagazines(co_await UtilDugout::DBRequestSubAbilityMagazineList().OrElse(&ReopenScene));
}

// Forgetting

Routine DugoutSubAbilityUI::Forget() {
    std::vector<SubAbility> known;
    for (const int id : m_SelectedMember->SubabilityIds) {
        // An id of 0 stands for no sub ability. Ids 12, 0, 7 thus give two entries, so a place in
        // this list can differ from the place in SubabilityIds, and the answer below is looked up
        // in the list.
        if (id == 0) continue;
        const JSONElement reply = co_await UtilDugout::DBRequestShowSubAbility(id);
        SubAbility subAbility;
        UtilJSON::Deserialize(subAbility, reply.getElement("subAbility"));
        known.push_back(subAbility);
    }
    const Answer<int> picked;
    Dialog<DugoutSubAbilityForgetDialog>()->Show(known, picked);
    const int place = co_await picked;
    // A negative answer means that nothing was picked.
    if (place < 0) co_return;
    const SubAbility chosen = known.at(size_t(place));

    if (!co_await AskYesNo("忘れる", "本当に" + chosen.name + "を忘れますか？")) co_return;
    co_await UtilDugout::DBRequestForgetSubAbility(m_SelectedMember, chosen);
    UpdateBaseChara();
}

// Other buttons

void DugoutSubAbilityUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() == "MainAbilityButton") {
        return MainAbilityButton::Press(m_SelectedMember, true,
                                        {.memberList = m_TrainingScene->m_FromMemberList,
                                         .charaDetail = m_TrainingScene->m_FromCharaDetail});
    }
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "ForgetButton") {
        StartRoutine(Forget());
    } else if (const auto magazine = obj->Get<DugoutSubAbilityMagazineSet>()) {
        // A magazine slot is recognised by its component rather than by its node name, so all
        // slots share this branch.
        StartRoutine(ShowSubAbilityMagazineDialog(magazine->SubAbilityMagazineData(),
                                                  magazine->StarCount()));
    }
}

void DugoutSubAbilityUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    // Back goes one step at a time: from the list to the magazines first, and only from there out
    // of the panel, to the card's details or to the member list.
    if (m_SubAbilityListGroup->Active()) return ShowList(false);
    if (m_TrainingScene->m_FromCharaDetail) {
        return UtilDugout::ShowCharaDataDetailUI(m_SelectedMember, false,
                                                 m_TrainingScene->m_FromMemberList);
    }
    Dugout2016SceneRoot::I()->ChangeSubMenuScene(DugoutSubMenuScene::Scene::MemberList,
                                                 m_SelectedMember);
}

}  // namespace game
