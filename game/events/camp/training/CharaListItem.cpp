/*
 * Fills a row with a card and its time in camp, and shows it either with its parameters or with
 * its sub abilities. Init keeps the data that the other methods read, so it has to come first.
 * BlinkStatus then writes the values after the training over those that Init has shown.
 */
#include "game/events/camp/training/CharaListItem.h"

#include <algorithm>

#include "game/events/camp/training/TrainingListDialog.h"

namespace game::QuizBatting {

COMPONENT(QuizBatting::CharaListItem)

void CharaListItem::Init(const Chara& data, int duration, bool isShowSubAb) {
    m_CacheData = data;
    m_Card->Setup(data->userChara);
    m_TimeReduction->SetActive(data->bonusRegionRate != 0);
    // The region's bonus is a percentage off: 120 minutes at a rate of 25 become 90. Dividing by
    // 100.0 keeps the fraction, which whole numbers would lose.
    m_Time->SetText(DurationText(duration * (1 - data->bonusRegionRate / 100.0)));
    ShowView(isShowSubAb);
}

void CharaListItem::ShowView(bool isShowSubAb) {
    m_isShowSubAb = isShowSubAb;
    using enum DugoutCharaDataListUI::MiddleView;
    m_Card->SetMiddleViewType(isShowSubAb ? Subabi : Main);
    // Between sub abilities there is no room for the name and the main ability.
    const Dugout::CharaData& card = *m_CacheData->userChara;
    m_Total->SetText(isShowSubAb ? fmt::format("{} {}", card.GetName(), card.SkillCategory())
                                 : fmt::format("総合 {}", card.ParamTotal()));
}

void CharaListItem::ChangeView() {
    ShowView(!m_isShowSubAb);
}

void CharaListItem::BlinkStatus(TrainingType training) {
    const Dugout::CharaData& card = *m_CacheData->userChara;
    // A card without a limit break is counted from the default values.
    const auto limitBreak = card.limitBreak.value_or(Dugout::CharaLimitBreak());
    // Flashes of an earlier training end first, so that only what this one changes blinks.
    m_Card->StopSPNowFlash();
    m_Card->StopSPExpNowFlash();
    m_Card->StopAwakeNowFlash();
    m_Card->StopGradeNowFlash();
    m_Card->StopAbilityFlash();
    for (const auto& name : m_SubAb) DugoutCharaDataListUI::StopLabelFlash(*name);
    switch (training) {
        case TrainingType::SP_TRAINING:
            m_Card->SetupLevel(card.maxLv);
            m_Card->SetupLimitBreak(m_CacheData->lbLv, m_CacheData->lbExp, limitBreak.maxExp);
            m_Card->SetupSPExp(m_CacheData->lbExp, limitBreak.maxExp);
            m_Card->StartLevelFlash();
            m_Card->StartSPNowFlash();
            m_Card->StartSPExpNowFlash();
            break;
        case TrainingType::ABILITY:
            m_Card->SetupAbiLevel(m_CacheData->abLv);
            m_Card->StartAbilityFlash();
            break;
        case TrainingType::SUB_ABILITY: {
            // The new sub ability isn't known yet, so the first label that is empty or says that
            // nothing is learnt gets question marks. Without such a label the row stays as it is.
            const auto free = std::ranges::find_if(m_SubAb, [](const auto& name) {
                return name->Text().empty() || name->Text() == "サブアビ未取得";
            });
            if (free == m_SubAb.end()) break;
            (*free)->SetText("????");
            (*free)->SetEnabled(true);
            DugoutCharaDataListUI::StartLabelFlash(**free);
            break;
        }
        case TrainingType::AWAKING:
            // Only the level rises, by one: a card at 2 is shown at 3 with its experience
            // unchanged.
            m_Card->SetupLimitBreak(limitBreak.lv + 1, limitBreak.exp, limitBreak.maxExp);
            m_Card->StartAwakeNowFlash();
            break;
        case TrainingType::GRADE:
            m_Card->SetupGrade(m_CacheData->gradeLv);
            m_Card->StartGradeNowFlash();
            break;
        case TrainingType::NONE:
            break;
    }
}

}  // namespace game::QuizBatting
