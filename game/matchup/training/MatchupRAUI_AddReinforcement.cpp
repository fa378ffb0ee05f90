/*
 * Spends spirits on five kinds of training for the current card, with one panel for each. Show
 * keeps the menu hidden until RequestList has read the card's training list, from which SetupList
 * opens or closes the panels. A tap goes from OnClickMisc to Buy as an index; the overrides supply
 * step, obstacle, question and dialog, and Send starts Reinforce. That takes the reply into the
 * scene's shared data, and Renew then reads everything again. The RATraining order ties m_Panel to
 * the local tables, so they must change together.
 */
#include "game/matchup/training/MatchupRAUI_AddReinforcement.h"

#include "game/app/Debug.h"
#include "game/app/MatchupPlayData.h"
#include "game/app/SoundCalls.h"
#include "game/data/NumberText.h"
#include "game/data/UtilJSON.h"
#include "game/matchup/training/DBRequestMatchup_RA_2016.h"
#include "game/matchup/training/MatchupRAScene.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(MatchupRASPDialog)
COMPONENT(MatchupRAGradeDialog)
COMPONENT(MatchupRAUI_AddReinforcement)

namespace {

constexpr const char* Max = "[ffea00]MAX[-]";

const char* TitleOf(RATraining training) {
    constexpr std::array titles{"メインアビリティ強化", "SP強化", "覚醒強化", "セット効率アップ",
                                "グレード強化"};
    return titles.at(static_cast<size_t>(training));
}

}  // namespace

// The first matching test wins. With isGrade, three more ranks get an answer of their own; without
// it they go on to the later tests. What matches nothing counts as finished and gets Max.
std::string MatchupRAUI_AddReinforcement::NextRankText(int rarityRank, int season, bool isGrade) {
    using enum MemberParam::RarityRank;
    const char* next = "";
    if (isGrade && rarityRank == RARITY_RANK_XTR) {
        next = "煌";
    } else if (isGrade && rarityRank == RARITY_RANK_GLR) {
        next = "魁";
    } else if (rarityRank == RARITY_RANK_SKW || (isGrade && rarityRank == RARITY_RANK_VNG)) {
        next = "豪勇";
    } else if (rarityRank < RARITY_RANK_SKW) {
        next = "天翔";
    } else if (rarityRank == RARITY_RANK_PRM && season >= MatchupPlayData::HRCRaSeasonRev) {
        next = "威風";
    } else if (rarityRank == RARITY_RANK_MJS && season >= MatchupPlayData::TRIRaSeason) {
        next = "雄傑";
    } else {
        return Max;
    }
    return fmt::format("[ffea00]{}レアで解放[-]", next);
}

// Showing

void MatchupRAUI_AddReinforcement::Show(MatchupData::RAData& raData) {
    m_CharaStatusUI->Reset();
    m_CharaStatusUI->Setup(raData, m_MatchupRAScene->Card(), 0, false);
    m_PossessionSoulNum->SetText(NumberText::Grouped(raData.user.spirits));
    // Stays hidden until RequestList has set up the panels, so those of an earlier card can't be
    // tapped meanwhile.
    m_Menu->SetActive(false);
    Owner().SetActive(true);
    MatchupRAScene::ShowBackground(m_BG, "ra_bg1");
    MatchupRAScene::ShowBackground(m_ImageFlashTexture, "kiainyuukon_base");
    StartRoutine(RequestList());
}

// Runs when the screen opens and at the end of Renew. The menu appears after SetupList, with its
// panels finished. The card is drawn at once, and again after the second request, which may have
// changed its data.
Routine MatchupRAUI_AddReinforcement::RequestList() {
    const auto leave = [this] { m_MatchupRAScene->GoBack(); };
    const JSONElement reply =
        co_await Ask<DBRequestMatchup_RA_Trainning_List_2016>(Card().UCID()).OrElse(leave);
    m_MatchupRAScene->Card().DeserializeTraininglist(reply);
    SetupList();
    m_Menu->SetActive(true);
    ShowCard();
    co_await m_MatchupRAScene->DBReaquestGetList();
    ShowCard();
}

void MatchupRAUI_AddReinforcement::ShowCard() {
    MatchupData::RAData& data = m_MatchupRAScene->Data();
    m_CharaStatusUI->Setup(data, m_MatchupRAScene->Card(), data.user.spirits, false);
}

void MatchupRAUI_AddReinforcement::SetupList() {
    using enum RATraining;
    using enum MemberParam::RarityRank;
    const MatchupData::Traininglist& list = m_MatchupRAScene->Card().traininglist;
    const bool isPitcher = MatchupRACharaStatusUI::IsPitcher(Card());
    const int rank = Card().MyInfo()->Params.RarityRank;
    const int season = m_MatchupRAScene->GetSeason();
    const std::string next = NextRankText(rank, season, false);
    // A card without SP steps counts as not done, which keeps awakening and grade locked too.
    const bool isSPDone = list.limitBreak && list.limitBreak->IsMax();
    const int abilities = list.ability ? list.ability->maxLevel : 0;
    const int awakenings = list.awakening ? list.awakening->maxLevel : 0;
    const bool canAwake = isSPDone && rank >= RARITY_RANK_HKR;
    const bool canGrade = isSPDone && rank >= RARITY_RANK_XTR;

    SetupPanel(ABILITY, fmt::format("training_ability_{}", abilities), true, "", next);
    SetupPanel(SP, isPitcher ? "training_sp_pitching" : "training_sp_batting",
               rank >= RARITY_RANK_SS, "SSレア以上で解放", Max);
    // Without awakening steps the picture number falls back to 5, and a locked panel adds _L: 0
    // levels and locked gives training_kakusei_5_L, 3 levels and open gives training_kakusei_3.
    SetupPanel(AWAKE,
               fmt::format("training_kakusei_{}{}", awakenings == 0 ? 5 : awakenings,
                           canAwake ? "" : "_L"),
               canAwake, "誇レア以上＋SP強化MAXで解放", next);
    SetupPanel(SET, "training_set", rank >= RARITY_RANK_ULT, "覇レア以上で解放", Max);
    SetupPanel(
        GRADE,
        fmt::format("training_grade_{}{}", isPitcher ? "pitcher" : "batter", canGrade ? "" : "_2"),
        canGrade, "爆レア以上＋SP強化MAXで解放", NextRankText(rank, season, true));
}

/// Closed for a reason, at its end, or to be bought.
void MatchupRAUI_AddReinforcement::SetupPanel(RATraining training, const std::string& sprite,
                                              bool isOpen, const std::string& reason,
                                              const std::string& maxText) {
    const Panel& panel = m_Panel.at(static_cast<size_t>(training));
    const RATrainingStep* step = StepOf(training);
    panel.sprite->SetSprite(sprite);
    // The lock is tested before IsMax, so a locked panel gives its reason even if its steps are
    // done. The reason goes to label2 where the layout has one; the text for a finished panel
    // stays in label.
    if (!step || !isOpen) return ClosePanel(panel, reason, bool(panel.label2));
    if (step->IsMax()) return ClosePanel(panel, maxText, false);
    // From here on, what ClosePanel hid, greyed or disabled is set back, since the same panel may
    // be closed for one card and open for the next.
    if (panel.label2) panel.label2->Owner().SetActive(false);
    panel.label->Owner().SetActive(true);
    panel.label->SetText("[000000]残り回数:[-]");
    panel.num->Owner().SetActive(true);
    panel.num->SetText(
        fmt::format("[ff2c00]{}[-][000000]/{}[-]", step->currentLevel, step->maxLevel));
    panel.needNum->SetText(NumberText::Grouped(step->require));
    panel.button->SetEnabled(true);
    panel.sprite->SetColour(Colour::White);
    panel.mark->SetColour(Colour::White);
}

void MatchupRAUI_AddReinforcement::ClosePanel(const Panel& panel, const std::string& reason,
                                              bool isLong) {
    // One of the two labels shows: label2 if isLong, else label. Without a label2, isLong must be
    // false or the reason would be invisible; SetupPanel sees to that.
    if (panel.label2) {
        panel.label2->Owner().SetActive(isLong);
        panel.label2->SetText(reason);
    }
    panel.label->Owner().SetActive(!isLong);
    panel.label->SetText(reason);
    panel.num->Owner().SetActive(false);
    panel.needNum->SetText("--");
    panel.button->SetEnabled(false);
    panel.sprite->SetColour(Colour::Grey);
    panel.mark->SetColour(Colour::Grey);
}

// Buying

void MatchupRAUI_AddReinforcement::OnClickMisc(const Ref<Node>& obj) {
    constexpr std::string_view button = "Item";  // Item1 to Item5
    const std::string& name = obj->Name();
    // Item3 has five characters and '3' - '1' is 2, the awakening. Another length gives -1, which
    // also keeps back() off an empty name. Item0 and Item6 give -1 and 5, and both fail the range
    // test below.
    const int number = name.size() == button.size() + 1 ? name.back() - '1' : -1;
    if (!name.starts_with(button) || number < 0 || number >= static_cast<int>(m_Panel.size())) {
        return Debug::LogError("obj name is error !!");
    }
    SoundCalls::PlaySE("64", 1);
    Buy(static_cast<RATraining>(number));
}

void MatchupRAUI_AddReinforcement::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_MatchupRAScene->ChangeScene(MatchupRAScene::SCENE::TOP);
}

const PlayerInfo& MatchupRAUI_AddReinforcement::Card() const {
    return *m_MatchupRAScene->Card().playerInfo;
}

// Points into the card's own training list, or is null if the card lacks that step. Don't keep the
// pointer across a RequestList, which reads the list anew.
const RATrainingStep* MatchupRAUI_AddReinforcement::StepOf(RATraining training) const {
    const MatchupData::Traininglist& list = m_MatchupRAScene->Card().traininglist;
    const std::array steps{&list.ability, &list.limitBreak, &list.awakening, &list.servant,
                           &list.grade};
    const auto& step = *steps.at(static_cast<size_t>(training));
    return step ? &*step : nullptr;
}

std::optional<RATrainingMenu::Notice> MatchupRAUI_AddReinforcement::ObstacleOf(
    RATraining training) const {
    if (m_MatchupRAScene->Data().user.spirits >= StepOf(training)->require) return {};
    return Notice{"強化できません", "気合魂が不足しています"};
}

std::optional<RATrainingMenu::Notice> MatchupRAUI_AddReinforcement::QuestionOf(
    RATraining training) const {
    constexpr int much = 2000;
    const int cost = StepOf(training)->require;
    const int64_t spirits = m_MatchupRAScene->Data().user.spirits;
    // Ability training asks from 2000 spirits on: a cost of 1999 returns no question, 2000 does.
    // The other kinds ask at whatever cost.
    if (training == RATraining::ABILITY && cost < much) return {};
    const std::string what = training == RATraining::ABILITY
                                 ? "2000以上の気合魂を入魂します。"
                                 : fmt::format("{}を行います。", TitleOf(training));
    return Notice{TitleOf(training),
                  fmt::format("{}\nよろしいですか？\n（気合魂所持数：{} → [ff2c00]{}[-]）", what,
                              NumberText::Grouped(spirits), NumberText::Grouped(spirits - cost))};
}

Ref<RAParameterDialog> MatchupRAUI_AddReinforcement::ChoiceOf(RATraining training) const {
    if (training == RATraining::SP) return Dialog<MatchupRASPDialog>();
    return Dialog<MatchupRAGradeDialog>();
}

void MatchupRAUI_AddReinforcement::Send(RATraining training, int slot) {
    StartRoutine(Reinforce(training, slot));
}

Routine MatchupRAUI_AddReinforcement::Reinforce(RATraining training, int slot) {
    using Request = DBRequestMatchup_RA_Training_2016;
    // SP and awakening share a type; the level sent tells them apart.
    constexpr std::array types{Request::TYPE_ABI, Request::TYPE_SP, Request::TYPE_SP,
                               Request::TYPE_SERVANT, Request::TYPE_GRADE};
    const MatchupData::Traininglist& list = m_MatchupRAScene->Card().traininglist;
    const RATrainingStep& step = *StepOf(training);
    const int type = types.at(static_cast<size_t>(training));
    int level = step.currentLevel + 1;
    bool isLast = level == step.maxLevel;
    if (type == Request::TYPE_SP) {  // awakenings count on from the SP steps
        // With 5 SP steps and 2 awakenings done, the next awakening is sent as 5 + 1 + 2 = 8.
        level = list.limitBreak->currentLevel + 1;
        if (list.awakening) level += list.awakening->currentLevel;
        if (training == RATraining::SP) isLast = step.IsMax();
    } else if (type == Request::TYPE_GRADE) {
        level = 0;
        isLast = step.IsMax();
    }
    // Lives as long as this routine, so touches stay held through the request and Renew, and no
    // second purchase starts from outdated panels.
    const Hold touches = GUIOverlayManager::I()->HoldTouches();
    m_ImageFlashAnim->Play();
    SoundCalls::PlaySE(isLast ? "20" : "22", 1);
    const JSONElement reply =
        co_await Ask<Request>(type, level, slot, Card().UCID()).IfLost([this] {
            StartRoutine(Renew());
        });
    MatchupData::RAData& data = m_MatchupRAScene->Data();
    if (const JSONElement trained = UtilJSON::GetRecord(reply, "ra")) {
        // The old PlayerInfo is replaced, so a reference got from Card() before this must not be
        // used afterwards.
        m_MatchupRAScene->Card().playerInfo =
            std::make_shared<PlayerInfo>(std::make_shared<Member>(trained));
    }
    UtilJSON::GetLong(data.user.spirits, "afterSpirits", reply);
    m_PossessionSoulNum->SetText(NumberText::Grouped(data.user.spirits));

    co_await Renew();
    // Renew comes first, so the panels are up to date when the message appears. If no card is
    // selected any more, there is no message.
    if (data.GetRASelected()) co_await Tell(TitleOf(training), "強化しました！");
}

Routine MatchupRAUI_AddReinforcement::Renew() {
    co_await m_MatchupRAScene->DBRequestRA();
    MatchupData::RAData& data = m_MatchupRAScene->Data();
    if (!data.GetRASelected()) co_return;  // back on the map
    m_PossessionSoulNum->SetText(NumberText::Grouped(data.user.spirits));
    co_await RequestList();
}

}  // namespace game
