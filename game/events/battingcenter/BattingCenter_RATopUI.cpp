/*
 * Sells help skills and card trainings for stars, in two views of one screen. Setup takes the
 * select data shared with the scene and draws both lists, the star count and the card from it. A
 * click starts a routine that checks the conditions and the stars, lets the player confirm or
 * choose, sends the request and passes the reply to the scene's RefreshDataFromRA, which calls
 * Setup again. Setup has to come before Show, Hide and a purchase, as these read the data
 * unchecked.
 */
#include "game/events/battingcenter/BattingCenter_RATopUI.h"

#include "game/cards/data/MemberParam.h"
#include "game/data/UtilJSON.h"
#include "game/events/battingcenter/BattingCenter_RAParameterDialog.h"
#include "game/events/battingcenter/BattingCenter_TopScene.h"
#include "game/events/battingcenter/DBRequestBattingCenter.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"
#include "toolkit/RowList.h"

namespace game {

COMPONENT(BattingCenter_RATopUI)

using enum BattingCenter::Training;
using EHELPSKILL = BattingCenter::EHELPSKILL;

// What rows say

std::string BattingCenter_RATrainingList::GetTitle(Training type) {
    constexpr const char* titles[] = {"LVアップ",         "メインアビリティ強化", "SP強化",
                                      "セット効率アップ", "パラメータ強化",       "覚醒強化",
                                      "グレード強化"};
    // Training values start at 1 and the table at 0, so value 1 gives LVアップ. The table follows the
    // order of the enum; a new kind without a title here would read past its end.
    return titles[static_cast<int>(type) - 1];
}

std::string BattingCenter_RATrainingList::SuccessText(Training type) {
    return GetTitle(type) + "しました";
}

// SetupTraining asks this only for an entry that isn't enabled. In each case the first condition
// not met gives the hint, so the order of the checks matters. An empty answer doesn't mean the
// training is open: a closed row may simply have nothing to promise.
std::string BattingCenter_RATrainingList::UnlockHint(Training type, const ListData& entry, int rank,
                                                     int grade) {
    using enum MemberParam::RarityRank;
    constexpr const char *untilVanguard = "天翔レアで解放", *untilPremium = "豪勇レアで解放";
    const bool isBelowMax = entry.currentLevel < entry.maxLevel;
    switch (type) {
        case ABI:
            // At RARITY_RANK_SKW a card at level 3 of 5 still gets untilVanguard; at 5 of 5 it
            // gets untilPremium. Any other rank that passes the first check gets no hint.
            if (rank < RARITY_RANK_SKW || isBelowMax) return untilVanguard;
            return rank == RARITY_RANK_SKW ? untilPremium : "";
        case SP:
            return rank <= RARITY_RANK_S ? "SSレア以上で解放" : "";
        case SERVANT:
            return rank <= RARITY_RANK_KWM ? "覇レア以上で解放" : "";
        case WAKEUP:
            if (rank < RARITY_RANK_HKR || isBelowMax) return "誇レア以上＋SP強化MAXで解放";
            if (rank < RARITY_RANK_SKW) return untilVanguard;
            return rank == RARITY_RANK_SKW ? untilPremium : "";
        case GRADE:
            if (rank < RARITY_RANK_XTR || isBelowMax) return "爆レア以上＋SP強化MAXで解放";
            // From here on the grade decides as well as the rank, since grades 4, 5 and 6 each
            // wait for a rank of their own. With another grade, such as 3, the hint is empty.
            if (rank == RARITY_RANK_XTR && grade == 4) return "煌レアで解放";
            if (rank <= RARITY_RANK_GLR && grade == 5) return "魁レアで解放";
            return rank <= RARITY_RANK_SKW && grade == 6 ? untilPremium : "";
        default:
            return "";
    }
}

std::string BattingCenter_RATrainingList::IconOf(Training type, int maxLevel, bool isPitcher) {
    switch (type) {
        case SP:
            return isPitcher ? "add_3" : "add_2";
        case ABI:
            // The sprite follows the maximum, not the level reached: 45 gives add_7 even at level
            // 0, and a maximum other than 45 or 50 falls back to add_1.
            return maxLevel == 50 ? "add_9" : maxLevel == 45 ? "add_7" : "add_1";
        case WAKEUP:
            return maxLevel == 7 ? "add_10" : maxLevel == 6 ? "add_8" : "add_5";
        case SERVANT:
            return "add_4";
        default:
            return "add_6";
    }
}

// The result points into the shared data, which a server reply can change. Code that waits in
// between should take a copy, as BuyTraining does. ABI has no case of its own and is served by the
// default.
const BattingCenter::RA_TraingList::ListData& BattingCenter_RATopUI::EntryOf(Training type) const {
    const BattingCenter::RA_TraingList& list = m_CacheData->TrainingListData;
    switch (type) {
        case SP:
            return list.limitBreak;
        case WAKEUP:
            return list.awakening;
        case SERVANT:
            return list.servant;
        case GRADE:
            return list.grade;
        default:
            return list.ability;
    }
}

/// Two skills are of no use to who can't tell special balls.
bool BattingCenter_RATopUI::NeedsEye(EHELPSKILL kind) const {
    // Only the first step is barred. A kind that has level 1 or more can be raised further even
    // while DISPLAY_BALL_TYPE is at 0.
    return (kind == EHELPSKILL::ANTI_HIDEBALL || kind == EHELPSKILL::HISPEED_SWING) &&
           m_CacheData->GetHelpSkillData(kind).m_nLevel == 0 &&
           m_CacheData->GetHelpSkillData(EHELPSKILL::DISPLAY_BALL_TYPE).m_nLevel == 0;
}

void BattingCenter_RATopUI::SetupHelpSkill(const Node& row, EHELPSKILL kind) const {
    const BattingCenter::HelpSkillData& skill = m_CacheData->GetHelpSkillData(kind);
    const bool isMax = skill.m_nLevel >= BattingCenter_HelpSkill::GetHelpSkillLevelMax(kind);
    // The row offers the next level, not the one owned: level 2 shows as Lv.3. At the maximum
    // there is no next one, so the level owned is shown.
    const int shown = isMax ? skill.m_nLevel : skill.m_nLevel + 1;
    const bool isLocked = NeedsEye(kind);
    row.Get<SpriteView>()->SetSprite(isMax ? "base_red" : "base_green");
    SetText(row, "Name",
            fmt::format("{} Lv.{}", BattingCenter_HelpSkill::GetHelpSkillName(kind), shown));
    SetText(row, "Description", BattingCenter_HelpSkill::GetHelpSkillLvGetComment(kind, shown));
    SetText(row, "Price", fmt::format("×{}", skill.m_Require));
    SetText(row, "Need", isLocked ? "選球眼の取得が必要" : "");
    row.Find("Learned")->SetActive(isMax);
    row.Find("Star")->SetActive(!isMax && !isLocked);
    row.Find("Price")->SetActive(!isMax && !isLocked);
    // A locked row can still be clicked; BuyHelpSkill then tells the player which skill has to
    // come first.
    row.Get<Button>()->SetEnabled(!isMax);
}

void BattingCenter_RATopUI::SetupTraining(const Node& row, Training type) const {
    const auto& entry = EntryOf(type);
    const std::string hint = entry.enable ? ""
                                          : BattingCenter_RATrainingList::UnlockHint(
                                                type, entry, Card().RarityRank, Card().GradeLevel);
    const bool isMax = BattingCenter_RATrainingList::IsLevelMax(entry);
    SetText(row, "Name", BattingCenter_RATrainingList::GetTitle(type));
    // The hint wins over MAX, and MAX over the count. A row with a hint or at its maximum has no
    // price, while a closed row with neither still shows one.
    SetText(row, "Price", isMax || !hint.empty() ? "--" : std::to_string(entry.require));
    SetText(row, "Description",
            !hint.empty() ? ""
            : isMax       ? "[c78a00]MAX[-]"
                    : fmt::format("回数 [ff2c00]{}[-]/{}", entry.currentLevel, entry.maxLevel));
    SetText(row, "Hint", hint);
    const bool isPitcher = MemberParam::PitcherPos(Card().MainPos);
    row.Find("Icon")->Get<SpriteView>()->SetSprite(
        BattingCenter_RATrainingList::IconOf(type, entry.maxLevel, isPitcher));
    ShowEnabled(row, entry.enable);
    // Comes after ShowEnabled, so that the hint of a closed row ends up ungreyed whatever that
    // call did to the row.
    row.Find("Hint")->Get<Label>()->SetGreyed(false);
}

void BattingCenter_RATopUI::Setup(std::shared_ptr<BattingCenter::BattingCenterSelectData> data,
                                  BattingCenter_TopScene& scene) {
    // Runs again after each purchase, with the same data object, so everything below must be safe
    // to repeat.
    m_CacheData = std::move(data);
    m_TopScene = &scene;
    const bool isRunning = m_CacheData->eventInfo.inEventSession;
    m_PageButton->Owner().SetActive(isRunning);
    LimitMissionSetup();
    m_StarCount->SetText(std::to_string(m_CacheData->myData.starCount));
    for (size_t i = 0; i < m_HelpSkill.size(); ++i) {
        // Here the row's index is itself the kind, while the training rows below go through Rows.
        SetupHelpSkill(*m_HelpSkill[i], static_cast<EHELPSKILL>(i));
    }
    for (size_t i = 0; i < m_Training.size(); ++i) SetupTraining(*m_Training[i], Rows[i]);
    SetupCard();
    // A refresh keeps the view the player had open. Without a running event it falls back to the
    // trainings, as the button that switches views is hidden then.
    SetView(m_bHelpSkillView && isRunning);
}

void BattingCenter_RATopUI::SetupCard() {
    const std::shared_ptr<Member>& card = m_CacheData->RAData->member;
    RarityMaxLevels levels;
    // The card display wants the maximum level for each rarity rank, so the pairs from the server
    // are copied into its own table.
    for (const auto& [rank, level] : m_CacheData->RarityRankToMax) levels.Set(rank, level);
    m_CharaUI->SetAwakeMax(m_CacheData->TrainingListData.awakening.maxLevel);
    m_CharaUI->SetupForBattingCenter(PlayerInfo(card), levels);
    m_Rarity->Show(card->Params.RarityRank);
}

void BattingCenter_RATopUI::LimitMissionSetup() {
    // The scene also calls this when a limited mission ends, which can happen before the first
    // visit to this screen has set the data.
    if (m_CacheData) m_Header->Show(*m_CacheData);
}

void BattingCenter_RATopUI::SetView(bool helpSkills) {
    m_bHelpSkillView = helpSkills;
    m_HelpSkillParent->SetActive(helpSkills);
    m_TrainingParent->SetActive(!helpSkills);
    m_PageButton->SetSprite(helpSkills ? "page_add" : "page_skill");
}

void BattingCenter_RATopUI::Show() {
    Owner().SetActive(true);
    m_Rarity->Show(Card().RarityRank);
    PlayInAnimation(nullptr);
}

void BattingCenter_RATopUI::Hide() {
    Owner().SetActive(false);
    // Leaves the screen ready for the next visit, which starts with the help skills if the event
    // is running, whichever view was open last.
    SetView(m_CacheData->eventInfo.inEventSession);
}

// Buttons

void BattingCenter_RATopUI::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    m_TopScene->ChangeSituation(BattingCenter_TopScene::BATTING_CENTER_SITUATION::ENTRANCE);
}

void BattingCenter_RATopUI::OnClickMisc(const Ref<Node>& obj) {
    // The rank strip is asked first, and a click it takes goes no further. Of the remaining clicks
    // only the page button's has an effect.
    if (m_Rarity->OnClick(*obj) || obj->Name() != "PageButton") return;
    GuiSoundHelper::PlayOKSound();
    SetView(!m_bHelpSkillView);
}

void BattingCenter_RATopUI::OnClickSelect(const Ref<Node>&, int nNum) {
    // The same number means different things in the two views: the kind itself for help skills, an
    // index into Rows for trainings.
    if (m_bHelpSkillView) {
        StartRoutine(BuyHelpSkill(static_cast<EHELPSKILL>(nNum)));
    } else {
        StartRoutine(BuyTraining(Rows[nNum]));
    }
}

std::string BattingCenter_RATopUI::Question(const std::string& what, int price) const {
    // With 100 stars and a price of 30 it reads 100 → 70. Both callers have checked the stars
    // before, so the rest can't be negative.
    const int stars = m_CacheData->myData.starCount;
    return fmt::format("{}\nよろしいですか？\n(★所持数：{} → [ff0000]{}[-])", what, stars,
                       stars - price);
}

Routine BattingCenter_RATopUI::BuyHelpSkill(EHELPSKILL kind) {
    constexpr const char* title = "お助けスキル習得";
    // A copy, because the routine waits for the player and the server, and the prices and levels
    // it works with must not change under it.
    const BattingCenter::HelpSkillData skill = m_CacheData->GetHelpSkillData(kind);
    const std::string name = BattingCenter_HelpSkill::GetHelpSkillName(kind);
    GuiSoundHelper::PlayOKSound();
    // Both refusals come before the question, so the player isn't asked to confirm something that
    // can't be bought.
    if (NeedsEye(kind)) co_return m_TopScene->ShowCommonPopup(title, "選球眼の取得が必要です");
    if (m_CacheData->myData.starCount < skill.m_Require) {
        co_return m_TopScene->ShowCommonPopup(title, "星が不足しています");
    }
    const std::string what = fmt::format("{} Lv.{}を習得します。", name, skill.m_nLevel + 1);
    if (!co_await AskYesNo(title, Question(what, skill.m_Require))) co_return;

    const JSONElement reply =
        co_await Ask<HelpSkillDBRequest>(kind).IfLost(&BattingCenter_TopScene::OnRecieveError);
    // The data is refreshed before the popup opens, so the screen is already set up with the new
    // level and star count when the message is shown.
    m_TopScene->RefreshDataFromRA(reply);
    std::string message;
    UtilJSON::GetString(message, "message", reply);
    // The server's own message comes first; the fixed text only stands in when the reply has none.
    m_TopScene->ShowCommonPopup(name, message.empty() ? "習得しました。" : message);
}

Routine BattingCenter_RATopUI::BuyTraining(Training type) {
    const auto entry = EntryOf(type);
    const std::string title = BattingCenter_RATrainingList::GetTitle(type);
    // Only a training at its final limit ends here with just a sound. One that is at its maximum
    // for now, say 5 of 5 with a limit of 10, goes on, and if it is closed the popup says that its
    // condition isn't met.
    if (BattingCenter_RATrainingList::IsLevelMaximumEnhancement(entry)) {
        co_return GuiSoundHelper::PlayNoSound();
    }
    GuiSoundHelper::PlayOKSound();
    if (!entry.enable) {
        co_return m_TopScene->ShowCommonPopup(title, "条件を満たしていません");
    }
    if (m_CacheData->myData.starCount < entry.require) {
        co_return m_TopScene->ShowCommonPopup(title, "星が不足しています");
    }
    // Stays 0 for trainings that raise no chosen parameter. GRADE and SP replace it with the
    // dialog's answer.
    int slot = 0;
    if (type == GRADE || type == SP) {
        // Both dialogs are taken as their common base, so that they are shown and awaited in the
        // same way.
        const auto dialog =
            type == GRADE
                ? Ref<BattingCenter_RAParameterDialog>(Dialog<BattingCenter_RAGradeDialog>())
                : Dialog<BattingCenter_RASPDialog>();
        const Answer<int> answer;
        dialog->Show(Card(), entry, answer);
        slot = co_await answer;
        // Choosing a parameter counts as the confirmation, so no yes/no question follows; closing
        // the dialog cancels the purchase before a request is sent.
        if (slot == UtilUIDialogBase::NONE) co_return;
    } else if (!co_await AskYesNo(title, Question(title + "をします。", entry.require))) {
        co_return;
    }

    const JSONElement reply = co_await Ask<RATrainingResult>(Card().UCID, type, slot)
                                  .IfLost(&BattingCenter_TopScene::OnRecieveError);
    m_TopScene->RefreshDataFromRA(reply);
    // Card() reads the data anew, so the name comes from the card as it is after the refresh.
    m_TopScene->ShowCommonPopup(Card().Name + " 追加強化",
                                BattingCenter_RATrainingList::SuccessText(type));
}

}  // namespace game
