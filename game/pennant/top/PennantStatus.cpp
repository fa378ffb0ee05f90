/*
 * Writes the player's class or season, points and record into the status panel. Each call sets all
 * parts anew, so nothing carries over from the data shown before.
 */
#include "game/pennant/top/PennantStatus.h"

#include "game/app/GameData.h"
#include "game/ui/rankings/RankMark.h"

namespace game {

COMPONENT(PennantStatus)

void PennantStatus::Show(const PennantData& data) {
    const auto& user = data.user;
    // The season layout and the class layout exclude each other; m_AlwaysSeason forces the first
    // whatever the year.
    const bool showsSeason = m_AlwaysSeason || GameData::PennantYear == 2017;
    m_Status_2016->SetActive(!showsSeason);
    m_Status_2017->SetActive(showsSeason);
    m_Season->Owner().SetActive(showsSeason);
    m_Season->SetText(user.nowSeason);
    m_Class->Owner().SetActive(!showsSeason);
    m_Class->SetSprite(fmt::format("class_txt_{}", user.nowClass));
    m_ClassImage->SetSprite(fmt::format("class_img_{}", user.nowClass));
    m_ClassEffect->SetActive(user.isBrixaClass);

    // PennantStreak has its own limit of 10; both must change together if background and title are
    // to switch at the same win.
    constexpr int LongStreak = 10;
    const bool isStrong = data.pennant.currentWinNum >= LongStreak;
    m_ThumbnailBg->SetSprite(isStrong ? "status_max" : "status_normal");
    const float light = user.isBrixaClass ? 0.41f : 1;
    m_ThumbnailBg->SetColour({light, light, light, 1});

    // In class 1, zero promotion points read as "-"; in other classes they read as "0".
    const bool hasNone = user.nowClass == 1 && user.promotionPoint == 0;
    m_ClassLabel->SetText(hasNone ? "-" : std::to_string(user.promotionPoint));
    m_RacePoint->SetText(std::to_string(user.racePoint));
    // The sign is always written: 5 gives (+5), 0 gives (+0), -3 gives (-3).
    m_RacePlusPoint->SetText(fmt::format("({:+})", user.addRacePoint));
    m_WinNum->SetText(std::to_string(user.winCount));
    m_LoseNum->SetText(std::to_string(user.loseCount));
    m_Ranking->SetText(RankMark::NumberOf(user.ranking));
}

}  // namespace game
