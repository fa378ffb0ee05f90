/*
 * Fills and answers from the static state that the play scenes share. JSON setters and the
 * tutorial write years, batters and quest; the getters then derive the current batter, pitcher and
 * course from them, with fallbacks for an empty list or a missing quest. The count of plays lives
 * in the settings instead, so it outlasts the program.
 */
#include "game/app/GameData.h"

#include "engine/data/Random.h"
#include "engine/files/Settings.h"
#include "game/app/QuestCalls.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/data/JSONElement.h"

namespace game {

namespace {

constexpr const char* PREF_KEY_BATTING_COUNT = "BattingCount";
constexpr int MostBattingCount = 100;  // nobody asks for more

// Without the key the year keeps its former value.
void ReadYear(const JSONElement& json, int& year) {
    if (json.ContainsKey("year")) year = json.getValueInt("year");
}

}  // namespace

void GameData::SetYearByJson(const JSONElement& json) {
    ReadYear(json, Year);
}

void GameData::SetPennantYearByJson(const JSONElement& json) {
    ReadYear(json, PennantYear);
}

bool GameData::InitForTutorial(const JSONElement& json) {
    // Without a team the earlier batters and quest stay, but the stadium is set all the same.
    if (json.ContainsKey("teamId")) {
        const int teamId = json.getValueInt("teamId");
        m_BatterParamArray = {QuestCalls::MakeBatter(teamId, 1)};
        Quest = QuestCalls::MakeTutorialQuest(teamId);
    }
    QuestCalls::SetTutorialStadium();
    if (json.ContainsKey("isSpecialSupport") && json.getValueInt("isSpecialSupport") == 1) {
        IsSpecialSupport = true;
    }
    return true;
}

int GameData::BattingCount() {
    return Settings::GetInt(PREF_KEY_BATTING_COUNT);
}

void GameData::AddBattingCount() {
    const int count = BattingCount();
    // At the limit nothing is written, which also spares the flush.
    if (count >= MostBattingCount) return;
    Settings::SetInt(PREF_KEY_BATTING_COUNT, count + 1);
    Settings::Flush();
}

bool GameData::IsNeedShowAdvice() {
    // One reason is enough: quest 9 still shows advice after 99 plays, and stops at 100.
    return !Quest || QuestCalls::QuestId(*Quest) <= 4 || BattingCount() < MostBattingCount;
}

std::shared_ptr<BatterParam> GameData::NowBatterParam() {
    const auto& batters = m_BatterParamArray;
    if (batters.empty()) return nullptr;
    // Clamped before the cast, since -1 as size_t would be a huge index. An order past the end
    // falls back to the first batter.
    const auto order = static_cast<size_t>(std::max(m_NowBatterOrder, 0));
    return order < batters.size() ? batters[order] : batters.front();
}

std::shared_ptr<BatterParam> GameData::ChangeNextBatter() {
    const int count = static_cast<int>(m_BatterParamArray.size());
    // Wraps around: with three batters, order 2 becomes 3 % 3 = 0.
    if (count > 1) m_NowBatterOrder = (m_NowBatterOrder + 1) % count;
    return NowBatterParam();
}

std::shared_ptr<BatterParam> GameData::HRDBNowBatterParam() {
    constexpr size_t Fourth = 3;
    const auto& batters = m_BatterParamArray;
    if (batters.empty()) return nullptr;
    // Lists of fewer than four, or an order below 0, give the first batter.
    return m_NowBatterOrder >= 0 && batters.size() > Fourth ? batters[Fourth] : batters.front();
}

std::shared_ptr<PitcherParam> GameData::NowPitcherParam() {
    return Quest ? QuestCalls::Pitcher(*Quest) : nullptr;
}

PitchCourse GameData::GetPitchCource() {
    const auto& scenes = SceneManager::I();
    const bool isBattle = scenes && scenes->CurSceneType() == SceneType::BattleBatting;
    // A battle ignores the quest's courses even when a quest is set.
    if (isBattle || !Quest) return PitchCourse::MIDDLE;
    const auto& courses = QuestCalls::Courses(*Quest);
    if (courses.empty()) return PitchCourse::MIDDLE;
    return courses[Random::Range(0, static_cast<int>(courses.size()))];
}

}  // namespace game
