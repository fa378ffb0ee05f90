/*
 * Draws one card as a row, or an empty slot when there is no card. Setup stores the card first,
 * because the helpers for level, limit break and ability read m_CacheData, then fills texts, icons
 * and, if the row is visible, pictures. SetupWhenPlaced just notes the card and leaves the drawing
 * for later. Pictures follow visibility: OnEnable loads them, and OnDisable drops those that
 * aren't worth keeping.
 */
#include "game/dugout/lists/DugoutCharaDataListUI.h"

#include "game/app/App.h"
#include "game/app/UtilSystem.h"
#include "game/cards/data/MemberParam.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/resources/TextureManager.h"
#include "toolkit/Button.h"
#include "toolkit/TweenAlpha.h"

namespace game {

using namespace Dugout;

COMPONENT(DugoutCharaDataListUI)

namespace {

void ShowText(Label& label, const std::string& text) {
    label.SetText(text);
    // Without text the label is switched off as well.
    label.SetEnabled(!text.empty());
}

std::string HandOf(const CharaData& card) {
    switch (card.RoleID()) {
        case CharaRole::BATTER:
            return card.GetBattingHand();
        case CharaRole::PITCHER:
            return card.GetPitchingHand();
        default:
            return {};
    }
}

std::array<const char*, 3> GetPramSprite(const CharaData& card) {
    // The first match wins, so a coach gets these three sprites even if the card also counts as a
    // pitcher.
    if (card.isCoach || card.isHeadCoach) return {"st_hit", "st_defense", "st_run"};
    if (card.IsMascot() || card.IsGrzSP()) return {"st_cute", "st_lovely", "st_happy"};
    if (card.IsPitcher()) return {"st_fast", "st_control", "st_change"};
    if (card.IsBatter()) return {"st_hit", "st_defense", "st_run"};
    return {"", "", ""};
}

}  // namespace

void DugoutCharaDataListUI::OnWake() {
    // Inactive buttons are included, so those that appear later also answer taps.
    for (const auto& button : Owner().GetAllBelow<Button>(Include::Inactive)) {
        button->onClick.Add(this, &DugoutCharaDataListUI::OnClickRow);
    }
}

void DugoutCharaDataListUI::OnEnable() {
    ShowPictures(m_CacheData);
}

/// The pictures of a long list would fill the memory. Those of the team come back all the time, and
/// a sale of rare cards shows what was marked.
void DugoutCharaDataListUI::OnDisable() {
    const Ref<Node> mark = Owner().Find("Selected");
    const bool isMarked = mark && mark->Active();
    // Pictures stay for starters and for rows whose "Selected" node is active; the others are
    // loaded again in OnEnable.
    if (m_CacheData && !m_CacheData->IsStartMember() && !isMarked) ShowPictures(nullptr);
}

void DugoutCharaDataListUI::Setup(const Chara& cData) {
    m_isSetUp = true;
    m_CacheData = cData;
    m_PosLineup = cData ? cData->GetPosLineup() : Slot::L_NONE;
    for (const Ref<Node>& part : Owner().Children()) {
        const auto widget = part->Get<Widget>();
        // An empty slot keeps its background. m_SetPosition is left out because it is decided
        // further down.
        if (widget && widget != m_BG && widget != m_SetPosition)
            widget->SetEnabled(cData != nullptr);
    }
    // Must follow the loop, which could switch it on again.
    m_SetProperPosition->SetEnabled(false);
    // A hidden row gets its pictures from OnEnable, once it shows.
    if (Owner().ActiveInTree()) ShowPictures(cData);
    if (cData) {
        ShowTexts(*cData);
        ShowIcons(*cData);
    } else {
        for (const auto& mark : m_ProperPositionMark) mark->SetEnabled(false);
    }
    if (cData && cData->IsStartMember()) {
        ShowSetPosition();
    } else {
        HideSetPosition();
    }
    // A row can be set up again for another card, so nothing of the previous one's state, cover or
    // selection may remain.
    CloseAfterState();
    SetUnselectable(false);
    SetSelectStatus(false);
}

// Needs a card, unlike Setup. m_isSetUp = false records that the texts and icons don't belong to
// it yet.
void DugoutCharaDataListUI::SetupWhenPlaced(const Chara& cData) {
    m_isSetUp = false;
    m_CacheData = cData;
    m_PosLineup = cData->GetPosLineup();
}

void DugoutCharaDataListUI::ShowTexts(const CharaData& card) {
    SetText("Name", card.GetName());
    SetupLevel(card.lv);
    SetupLimitBreak(card.limitBreak);
    // After SetupLimitBreak, because a grade hides the SPExp label which that may have switched
    // on.
    SetupGrade(card.grade ? card.grade->lv : 0);
    ToggleCostLabel(CostLabelDisplay::COST);
    SetText("Total", std::to_string(card.ParamTotal()));
    SetText("Skill", card.SkillCategory());
    SetText("Main/Ability", card.SkillCategory());
    SetText("Hand", HandOf(card));
    // The season holds two numbers in one: 201602 gives 2016 and 2.
    SetText("Season",
            fmt::format(fmt::runtime(SEASON_LABEL_FORMAT), card.season / 100, card.season % 100));
    // GetParam counts from 1, the labels from 0.
    for (int i = 0; i < 3; ++i) m_Pram[size_t(i)]->SetText(std::to_string(card.GetParam(i + 1)));
    ShowBonuses(m_PramLimitBreak, "SP",
                [&](int i) { return card.limitBreak ? card.limitBreak->GetParam(i) : 0; });
    ShowBonuses(m_PramGrade, "G", [&](int i) { return card.grade ? card.grade->GetParam(i) : 0; });
    // SubabilityNames needs at least as many entries as there are labels.
    for (size_t i = 0; i < m_SubAb.size(); ++i) ShowText(*m_SubAb[i], card.SubabilityNames[i]);
    SetText("SubAbilities/Count",
            fmt::format("アビリティ数{}/{}", card.currentSubabilityNum, card.maxSubabilityNum));
}

void DugoutCharaDataListUI::ShowBonuses(const Labels& labels, const char* unit,
                                        const std::function<int(int index)>& bonus) {
    int index = 0;
    for (const auto& label : labels) {
        // The index is raised before use, so the first label asks for bonus 1. A value of 12 with
        // unit "SP" reads "SP12", and 0 hides the label.
        const int value = bonus(++index);
        ShowText(*label, value == 0 ? "" : unit + std::to_string(value));
    }
}

void DugoutCharaDataListUI::ShowIcons(const CharaData& card) {
    SpriteView& memberType = Part<SpriteView>("MemberType");
    memberType.SetEnabled(card.IsStartMember() || card.isServant);
    memberType.SetSprite(card.IsStartMember() ? "starting_member" : "support_member");
    // The stricter mark replaces this one, so the two don't show together.
    Part<Widget>("TradeNG").SetEnabled(card.ngTradePresent && !card.absoluteNgTradePresent);
    Part<Widget>("TradeNever").SetEnabled(card.absoluteNgTradePresent);
    Part<Widget>("RA").SetEnabled(card.RA);
    Part<Widget>("Camp").SetEnabled(card.isCamp);
    SetLeader(card.IsLeader());
    UtilSystem::SetMiniTeamIcom(&Part<SpriteView>("Team"), card.team);
    const auto sprites = GetPramSprite(card);
    for (size_t i = 0; i < 3; ++i) m_PramSprite[i]->SetSprite(sprites[i]);
    UtilDugout::SetupBatterOrderSprite(card, m_BattinOrder, &Text("Main/OrderNumbers"));
    UtilDugout::SetupPositionsSprite(card, m_Position, m_ProperPositionMark);
}

/// Only for a row that shows: others may never do so. Without a card they go.
void DugoutCharaDataListUI::ShowPictures(const Chara& card) {
    const auto& pictures = App::Texture();
    if (!pictures) return;  // the program ends
    pictures->load(m_Thumbnail, card ? card->GetThumbnailUrl() : "");
    for (size_t i = 0; i < m_Servants.size(); ++i) {
        pictures->load(m_Servants[i], card ? card->GetServantThumbnailUrl(SERVANT_SLOTS[i]) : "");
    }
}

void DugoutCharaDataListUI::SetupLevel(int lv) {
    // A flash may have left the label half transparent, so it ends before the new level is
    // written.
    StopLevelFlash();
    Text("Lv").SetColour(Colour());
    const bool isCoach = m_CacheData && (m_CacheData->isCoach || m_CacheData->isHeadCoach);
    const bool isMost = m_CacheData && lv == m_CacheData->maxLv;
    // A coach reads "Lv.1" whatever the level. Otherwise, with maxLv 80, 80 reads "Lv.Max" and 79
    // "Lv.79".
    SetText("Lv", isCoach ? "Lv.1" : isMost ? "Lv.Max" : fmt::format("Lv.{}", lv));
}

void DugoutCharaDataListUI::SetupLimitBreak(const std::optional<CharaLimitBreak>& record) {
    if (record) return SetupLimitBreak(record->lv, record->exp, record->maxExp);
    // No record counts as zeros, which switches off both the SP and the awakening parts.
    SetupLimitBreak(0, 0, 0);
}

void DugoutCharaDataListUI::SetupLimitBreak(int lv, int exp, int maxExp) {
    constexpr int MOST_SP = 3;  // what goes beyond is awakening
    const bool isAwake = lv > MOST_SP;
    // Level 2 shows SP "x2", level 5 shows awakening "x2" and no SP. Level 0 still shows SP once
    // there is some exp.
    const bool hasSP = !isAwake && (lv > 0 || exp > 0);
    const bool hasGrade = m_CacheData && m_CacheData->grade && m_CacheData->grade->lv != 0;
    Part<Widget>("Main/SP").SetEnabled(hasSP);
    ShowText(Text("Main/SPNow"), hasSP ? fmt::format("x{}", lv) : "");
    // From level 1 on, a grade takes the place of the progress.
    ShowText(Text("Main/SPExp"),
             hasSP && (lv == 0 || !hasGrade) ? fmt::format("{}/{}", exp, maxExp) : "");
    Part<Widget>("Main/Awake").SetEnabled(isAwake);
    ShowText(Text("Main/AwakeNow"), isAwake ? fmt::format("x{}", lv - MOST_SP) : "");
}

void DugoutCharaDataListUI::SetupSPExp(int exp, int maxExp) {
    // Shows the progress without the conditions in SetupLimitBreak, until that or SetupGrade runs
    // again.
    ShowText(Text("Main/SPExp"), fmt::format("{}/{}", exp, maxExp));
}

void DugoutCharaDataListUI::SetupGrade(int gradeLv) {
    Part<Widget>("Main/Grade").SetEnabled(gradeLv != 0);
    ShowText(Text("Main/GradeNow"), gradeLv == 0 ? "" : fmt::format("x{}", gradeLv));
    if (gradeLv != 0) Text("Main/SPExp").SetEnabled(false);
}

// Overwrites the skill category that ShowTexts put into the same label; a level of 3 adds "+3" to
// the category's name.
void DugoutCharaDataListUI::SetupAbiLevel(int abLv) {
    if (!m_CacheData) return;
    SetText("Main/Ability",
            fmt::format("{}+{}", MemberParam::AbilityCategoryName(m_CacheData->ab), abLv));
}

void DugoutCharaDataListUI::StartLabelFlash(Label& label) {
    constexpr float FLASH_SECONDS = 0.5f;
    // Full opacity first, so the label swings between 1 and 0.2 even if an earlier flash stopped
    // halfway.
    label.SetAlpha(1);
    TweenAlpha::Start(label.Owner(), FLASH_SECONDS, 0.2f).loop = Loop::PingPong;
}

void DugoutCharaDataListUI::StopLabelFlash(Label& label) {
    const auto flash = label.Get<TweenAlpha>();
    if (!flash) return;
    flash->SetEnabled(false);
    // The flash can stop at any opacity, so full opacity is restored. A label that never flashed
    // is left alone.
    label.SetAlpha(1);
}

void DugoutCharaDataListUI::StartParamsFlash() {
    for (const auto& label : m_Pram) StartLabelFlash(*label);
}

void DugoutCharaDataListUI::StopParamsFlash() {
    for (const auto& label : m_Pram) StopLabelFlash(*label);
}

}  // namespace game
