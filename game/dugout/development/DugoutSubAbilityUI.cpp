#include "game/dugout/development/DugoutSubAbilityUI.h"

#include "engine/core/Routine.h"
#include "game/app/OverlayCalls.h"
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

int ConvertIdToStar(int id) {
    return id >= 23 && id <= 35 ? id - 20 : 1;
}

}  // namespace

void DugoutSubAbilityUI::Show(const Chara& charaData) {
    m_SelectedMember = charaData;
    Owner().SetActive(true);
    UpdateBaseChara();
    ShowList(false);
    DBRequestSubAbilityMagazineList();
    UtilTutorial::ShowTutorial(TutorialIds::DUGOUT2016_TRAINING_SUBABI);
}

void DugoutSubAbilityUI::ShowList(bool shown) {
    m_SubAbilityMagazineGroup->SetActive(!shown);
    m_SubAbilityListGroup->SetActive(shown);
    MainAbilityButton::Show(*m_MainAbilityButton,
                            !shown && TrainingRules::CanRaiseMainAbility(*m_SelectedMember));
    SelectSubAbility({});
}

void DugoutSubAbilityUI::UpdateBaseChara() {
    if (const auto now = DugoutData::topData->memberData.GetCharaData(m_SelectedMember->id)) {
        m_SelectedMember = now;
    }
    m_TrainingScene->ShowBase(m_SelectedMember, m_BaseCharaPos,
                              DugoutCharaDataListUI::MiddleView::Subabi);
    m_ForgetButton->SetActive(CardUISubAbilityDialog::HasSubAbility(*m_SelectedMember));
}

// Magazines

void DugoutSubAbilityUI::DBRequestSubAbilityMagazineList() {
    const auto loaded = [this](const JSONElement& reply) {
        Dugout::SubAbilityMagazineData data;
        data.Deserialize(reply);
        const auto& magazines = data.subAbilityMagazines;
        int& sum = DugoutData::topData->subAbMagsCnt;
        sum = 0;
        for (const auto& magazine : magazines) sum += magazine.cnt;
        for (size_t i = 0; i < m_SubAbilityMagazines.size(); ++i) {
            m_SubAbilityMagazines[i]->Owner().SetActive(i < magazines.size());
            if (i >= magazines.size()) continue;
            m_SubAbilityMagazines[i]->Setup(magazines[i], ConvertIdToStar(magazines[i].id));
        }
        m_SubAbiGrid->Layout();
        DugoutSubAbilityMagazineSet::FitScroll(*m_SubAbiScrollView, magazines.size());
    };
    UtilDugout::DBRequestSubAbilityMagazineList(Bind(this, loaded), nullptr);
}

void DugoutSubAbilityUI::ShowSubAbilityMagazineDialog(const DugoutSubAbilityMagazineSet& magazine) {
    if (magazine.SubAbilityMagazineData().cnt == 0) return;
    const int star = magazine.StarCount();
    const auto decided = [this, star](int answer) {
        if (answer == UtilUIDialogBase::YES) DBRequestSubAbilityList(star);
    };
    Dialog<DugoutSubAbilityItemUseDialog>()->Show(magazine.SubAbilityMagazineData(), star,
                                                  Bind(this, decided));
}

void DugoutSubAbilityUI::DBRequestSubAbilityList(int star) {
    const auto loaded = [this](const JSONElement& reply) {
        Dugout::SubAbilityListData data;
        data.Deserialize(reply);
        if (data.subAbilityList.empty()) {
            return OverlayCalls::ShowInformation(LEARN, "習得可能なサブアビリティがありません。",
                                                 nullptr, true);
        }
        m_learnable = data.subAbilityList;
        ShowList(true);
        m_List->view->ResetPosition();
    };
    UtilDugout::DBRequestSubAbilityList(m_SelectedMember, star, Bind(this, loaded), nullptr);
}

// Learning

void DugoutSubAbilityUI::SelectSubAbility(std::optional<size_t> place) {
    m_SelectedSubAbility = place;
    ShowEnabled(*m_OKButton, place.has_value());
    if (!m_SubAbilityListGroup->Active()) return;
    const auto fill = [place](Node& row, const SubAbility& subAbility, size_t number) {
        const auto item = row.Get<DugoutSubAbilityListItem>();
        item->Show(subAbility);
        item->SetSelected(place == number);
    };
    m_List->Update(m_learnable, fill);
}

void DugoutSubAbilityUI::OnClickSelect(const Ref<Node>&, int nNum) {
    GuiSoundHelper::PlayOKSound();
    const auto place = size_t(nNum);
    SelectSubAbility(m_SelectedSubAbility == place ? std::nullopt : std::optional(place));
}

void DugoutSubAbilityUI::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    LearnSubAbility();
}

void DugoutSubAbilityUI::LearnSubAbility() {
    if (!m_SelectedSubAbility) {
        return OverlayCalls::ShowInformation(LEARN, "サブアビリティが選択されていません", nullptr,
                                             true);
    }
    const SubAbility chosen = m_learnable.at(*m_SelectedSubAbility);
    const auto read = Bind(this, [this](int) {
        ShowList(false);
        DBRequestSubAbilityMagazineList();
    });
    const auto learnt = [this, chosen, read](const JSONElement&) {
        UpdateBaseChara();
        OverlayCalls::ShowInformation(
            LEARN,
            fmt::format("{}{}が\n{}を習得した", m_SelectedMember->name,
                        m_SelectedMember->IsMascot() ? "" : "選手", chosen.name),
            read, true);
    };
    UtilDugout::DBRequestLearnSubAbility(m_SelectedMember, chosen, Bind(this, learnt), nullptr);
}

// Forgetting

Routine DugoutSubAbilityUI::Forget() {
    std::vector<SubAbility> known;
    for (const int id : m_SelectedMember->SubabilityIds) {
        if (id == 0) continue;
        const Answer<JSONElement> loaded;
        UtilDugout::DBRequestShowSubAbility(id, loaded, nullptr);
        const JSONElement reply = co_await loaded;
        SubAbility subAbility;
        UtilJSON::Deserialize(subAbility, reply.getElement("subAbility"));
        known.push_back(subAbility);
    }
    const Answer<int> picked;
    Dialog<DugoutSubAbilityForgetDialog>()->Show(known, picked);
    const int place = co_await picked;
    if (place < 0) co_return;
    const SubAbility chosen = known.at(size_t(place));

    if (!co_await AskYesNo("忘れる", "本当に" + chosen.name + "を忘れますか？")) co_return;
    const Answer<> forgotten;
    UtilDugout::DBRequestForgetSubAbility(m_SelectedMember, chosen, forgotten, nullptr);
    co_await forgotten;
    UpdateBaseChara();
}

// Other buttons

void DugoutSubAbilityUI::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() == "MainAbilityButton") {
        return MainAbilityButton::Press(m_SelectedMember, true, m_TrainingScene->m_FromMemberList,
                                        m_TrainingScene->m_FromCharaDetail);
    }
    GuiSoundHelper::PlayOKSound();
    if (obj->Name() == "ForgetButton") {
        StartRoutine(Forget());
    } else if (const auto magazine = obj->Get<DugoutSubAbilityMagazineSet>()) {
        ShowSubAbilityMagazineDialog(*magazine);
    }
}

void DugoutSubAbilityUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    if (m_SubAbilityListGroup->Active()) return ShowList(false);
    if (m_TrainingScene->m_FromCharaDetail) {
        return UtilDugout::ShowCharaDataDetailUI(m_SelectedMember, false,
                                                 m_TrainingScene->m_FromMemberList);
    }
    Dugout2016SceneRoot::I()->ChangeSubMenuScene(int(DugoutSubMenuScene::Scene::MemberList),
                                                 m_SelectedMember, nullptr, false, false);
}

}  // namespace game
