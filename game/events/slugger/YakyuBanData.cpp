/*
 * Keeps the battle that is being played and the few values that must outlive the program. Create
 * reads the opening reply into the shared instance, and UpdateParam later merges the reply to each
 * result into it. In between, strikes are counted and runners moved on that record. The at-bat is
 * also written to Settings, with a flush after every change, so that a restart finds a pitch under
 * way or a result that still has to be sent.
 */
#include "game/events/slugger/YakyuBanData.h"

#include <algorithm>

#include "engine/data/Random.h"
#include "engine/files/Settings.h"
#include "game/app/GameData.h"
#include "game/app/UtilSystem.h"
#include "game/data/NumberText.h"
#include "game/data/UtilJSON.h"
#include "game/net/OpenPlays.h"
#include "game/play/stadium/StadiumDataModel.h"

namespace game {

namespace {

constexpr const char *StrikeKey = "YakyuBan_Strike", *OutKey = "YakyuBan_Out",
                     *BatterKey = "Yakyuban_BatterLineup", *PanelKey = "YakyuBan_PanelID",
                     *ScaleKey = "YakyuBan_PanelScale", *SkipKey = "YakyuBan_PanelSkip";
const OpenPlays s_openPlays{StrikeKey, OutKey, BatterKey, PanelKey, ScaleKey};

// Returns the object under the key. A missing value or one of another kind throws, and the message
// names the key.
JSONElement Needed(const JSONElement& json, const char* key) {
    const JSONElement found = json.getElement(key);
    if (!found || !found.isObject()) {
        throw std::runtime_error(fmt::format("the battle has no \"{}\"", key));
    }
    return found;
}

YakyuBanData::Stage ReadStage(const JSONElement& json) {
    auto stage = UtilJSON::Deserialize<YakyuBanData::Stage>(json);
    stage.panels = YakyuBanData::BattingPanel::ReadList(json);
    // The pitcher is read before the batters, because each batter is built for the kind of pitcher
    // he faces. Without a pitcher one kind is drawn here, once, so that all batters get the same.
    auto hand = static_cast<PitcherParam::PitcherType>(Random::Range(1, 3));
    if (const JSONElement pitcher = UtilJSON::GetRecord(json, "pitcher")) {
        stage.pitcher = std::make_shared<YakyuBanData::BattingPitcher>(pitcher);
        hand = stage.pitcher->Type();
    }
    if (const JSONElement batters = json.getElement("batters")) {
        for (const JSONElement batter : batters) {
            stage.batters.push_back(std::make_shared<YakyuBanData::BattingBatter>(batter, hand));
        }
    }
    return stage;
}

}  // namespace

// Reading

std::vector<YakyuBanData::BattingPanel> YakyuBanData::BattingPanel::ReadList(
    const JSONElement& reply) {
    std::vector<BattingPanel> panels;
    const JSONElement list = reply.getElement("panels");
    if (!list) return panels;
    for (const JSONElement item : list) {
        auto& panel = panels.emplace_back(UtilJSON::Deserialize<BattingPanel>(item));
        // The type isn't among the panel's FIELDS, so it is read as a number and cast. A panel
        // without one stays 0, which is OUT.
        int type = 0;
        UtilJSON::GetInt(type, "type", item);
        panel.type = static_cast<PanelType>(type);
    }
    return panels;
}

YakyuBanData::BattingPitcher::BattingPitcher(const JSONElement& json) : PitcherParam(json, "prof") {
    UtilJSON::GetInt(charaParam, "charaParam", json);
}

YakyuBanData::BattingBatter::BattingBatter(const JSONElement& json,
                                           PitcherParam::PitcherType pitcher)
    : BatterParam(json, 1, pitcher, "prof") {
    UtilJSON::Deserialize(*this, json);
    if (const JSONElement chara = json.getElement("chara")) ReadCharacter(chara);
}

void YakyuBanData::BattingBatter::ReadCharacter(const JSONElement& chara) {
    UtilJSON::GetString(abName, "abn", chara);
    UtilJSON::GetString(id, "id", chara);
    UtilJSON::GetInt(season, "season", chara);
    UtilJSON::GetInt(team, "team", chara);
    UtilJSON::GetInt(pv, "pv", chara);
    UtilJSON::GetInt(mainPos, "mainPos", chara);
    // The picture paths need all three values. If one is missing they stay empty, while the values
    // read above are kept.
    if (!chara.ContainsKey("id") || !chara.ContainsKey("team") || !chara.ContainsKey("season")) {
        return;
    }
    constexpr int lastCardFolder = 1299;
    // Season 1250, team 3, id "77" and pv 2 give "1250/03/77.jpg?p=2". Up to season 1299 the
    // leader picture is under img/card/, from 1300 on under img/leader/.
    ImagePath = fmt::format("{}/{:02}/{}.jpg", season, team, id);
    if (chara.ContainsKey("pv")) ImagePath += fmt::format("?p={}", pv);
    LeaderPath = (season > lastCardFolder ? "img/leader/" : "img/card/") + ImagePath;
    ThumbnailPath = "img/thumb/" + ImagePath;
}

std::shared_ptr<YakyuBanData> YakyuBanData::Create(const JSONElement& json) {
    // The record is reused, so whoever holds the pointer sees the new battle too.
    if (!instance) instance = std::make_shared<YakyuBanData>();
    Deserialize(*instance, json);
    return instance;
}

void YakyuBanData::Deserialize(YakyuBanData& instance, const JSONElement& json) {
    if (!json) throw std::runtime_error("the battle can't be read");
    // Stage and status are read into locals first, so a reply that lacks either throws before the
    // record is touched.
    Stage stage = ReadStage(Needed(json, "stage"));
    const auto status = UtilJSON::Deserialize<Status>(Needed(json, "param"));
    UtilJSON::Deserialize(instance, json);
    instance.m_Stage = std::move(stage);
    instance.m_Status = status;
    // Can't be checked earlier, as Batter() looks up the new status's number among the new stage's
    // batters.
    if (!instance.Batter()) throw std::runtime_error("the battle has nobody at the plate");

    const JSONElement stadium = json.getElement("stadium");
    if (!stadium) return;
    // The random globe is a fallback, which the reply's own value overwrites.
    instance.globe = Random::Range(0, 2);
    UtilJSON::GetInt(instance.globe, "globe", stadium);
    UtilJSON::GetInt(instance.stadiumId, "stadiumId", stadium);
    if (const JSONElement infos = UtilJSON::GetRecord(stadium, "stadiumInfos")) {
        GameData::StadiumDataModel = StadiumDataDeserializer::GetInstance().GetModelFromJson(infos);
        StadiumDataModel::Shared().CurrentStadium = static_cast<StadiumType>(instance.stadiumId);
    }
}

void YakyuBanData::UpdateParam(const JSONElement& json) {
    if (const JSONElement param = json.getElement("param")) UtilJSON::Deserialize(m_Status, param);
    UtilJSON::GetBool(finish, "finish", json);
    UtilJSON::GetBool(isHighScore, "isHighScore", json);
    if (const JSONElement rankings = json.getElement("ranking")) {
        const auto read = [&rankings](const char* key, auto& summary) {
            const JSONElement found = UtilJSON::GetRecord(rankings, key);
            if (!found) return;
            // A new summary is made each time, so one that a screen still holds doesn't change
            // under it. A key that the reply lacks keeps its earlier summary.
            summary = std::make_shared<CommonData::RankingSummaryData>();
            summary->Deserialize(found);
        };
        read("daily", daily);
        read("total", total);
        read("world", world);
    }
    incentives = UtilJSON::DeserializeMembers<CommonData::IncentiveData>(json, "incentives");
    // AddStrike leaves the count at its maximum after a strike-out, so it starts anew here for the
    // next at-bat.
    m_nCurrentStrikeCount = 0;
}

// The battle

std::shared_ptr<YakyuBanData::BattingBatter> YakyuBanData::BatterOf(int lineup) const {
    // Numbers in the order begin at 1. With nine batters, 9 is index 8, while 0 (an empty base)
    // and 10 give none.
    const auto index = static_cast<size_t>(lineup - 1);
    return lineup >= 1 && index < m_Stage.batters.size() ? m_Stage.batters[index] : nullptr;
}

std::vector<bool> YakyuBanData::GetRunners() const {
    return {m_Status.base1 != 0, m_Status.base2 != 0, m_Status.base3 != 0};
}

std::vector<std::shared_ptr<YakyuBanData::BattingBatter>> YakyuBanData::GetRunnerParam() const {
    // There are three entries whatever the bases hold, with a null pointer for an empty one.
    return {BatterOf(m_Status.base1), BatterOf(m_Status.base2), BatterOf(m_Status.base3)};
}

std::vector<YakyuBanData::BattingPanel> YakyuBanData::GetEnablePanels() const {
    std::vector<BattingPanel> panels;
    for (const int id : m_Status.panels) {
        // An id that the stage doesn't know is passed over.
        if (const BattingPanel* panel = GetPanel(id)) panels.push_back(*panel);
    }
    std::ranges::copy_if(m_Stage.panels, std::back_inserter(panels),
                         [](const auto& panel) { return panel.type == PanelType::OUT; });
    return panels;
}

const YakyuBanData::BattingPanel* YakyuBanData::GetPanel(int id) const {
    const auto found = std::ranges::find(m_Stage.panels, id, &BattingPanel::id);
    // Points into the stage's panels, so it must not be kept beyond the next Deserialize.
    return found == m_Stage.panels.end() ? nullptr : &*found;
}

bool YakyuBanData::UpdateStrike(int count) {
    // With a maximum of 3, a saved 2 is kept and the batter stays; a saved 3 sets the count to 0
    // and reports the out.
    const bool isOut = count >= m_nMaxStrikeCount;
    m_nCurrentStrikeCount = isOut ? 0 : count;
    return isOut;
}

bool YakyuBanData::AddStrike(EBATTING_RESULT result) {
    // At two strikes of three a foul leaves the count at 2, and the saved count is put back to 2
    // as well. Otherwise a restart would read 3 and call the batter out. Any other result here
    // makes it 3.
    if (result == EBATTING_RESULT::FOUL && m_nCurrentStrikeCount == m_nMaxStrikeCount - 1) {
        SetStrikeCount(m_nCurrentStrikeCount);  // the pitch had been counted in advance
        return false;
    }
    return ++m_nCurrentStrikeCount >= m_nMaxStrikeCount;
}

std::shared_ptr<YakyuBanData::BattingBatter> YakyuBanData::AdvancedRunner() {
    Status& now = m_Status;
    const auto advance = [this](int& from, int& to) {
        // Empties the old base and fills the new one in one step, so a runner never stands on
        // both.
        to = std::exchange(from, 0);
        return BatterOf(to);
    };
    // Second base is looked at first, which frees it for the runner behind. With runners on first
    // and second, one call moves the one to third and the next call moves the other to second; a
    // further call gives none.
    if (now.base2 != 0 && now.base3 == 0) return advance(now.base2, now.base3);
    if (now.base1 != 0 && now.base2 == 0) return advance(now.base1, now.base2);
    return nullptr;
}

const char* YakyuBanData::SkillSprite(int skill) {
    const auto index = static_cast<size_t>(skill);
    // A negative skill turns into a huge index, so it fails the same check as one that is too
    // high.
    return index < lstSkillName.size() ? lstSkillName[index] : "";
}

// Saved on the device

int YakyuBanData::StrikeCount() {
    return Settings::GetInt(StrikeKey, 0);
}

int YakyuBanData::OutChecker() {
    return Settings::GetInt(OutKey, 0);
}

int YakyuBanData::BatterLineup() {
    // -1 is also PitchResult's default, so a cleared result reads the same as one that was never
    // saved.
    return Settings::GetInt(BatterKey, -1);
}

int YakyuBanData::PanelID() {
    return Settings::GetInt(PanelKey, -1);
}

float YakyuBanData::PanelScale() {
    // The scale is saved as text; if that is missing or can't be read, -1 stands for none.
    return static_cast<float>(NumberText::ReadReal(Settings::GetText(ScaleKey, "")).value_or(-1));
}

void YakyuBanData::SetStrikeCount(int n) {
    Settings::SetInt(StrikeKey, n);
    Settings::Flush();
}

void YakyuBanData::SetOutChecker(int n) {
    Settings::SetInt(OutKey, n);
    Settings::Flush();
}

void YakyuBanData::SetSaveData(const YakyuBan::PitchResult& result) {
    // The strike count and the mark of a waiting swing are reset together with saving the result,
    // since that pitch is over. An empty result thus clears the whole at-bat.
    Settings::SetInt(StrikeKey, 0);
    Settings::SetInt(OutKey, 0);
    Settings::SetInt(BatterKey, result.batter);
    Settings::SetInt(PanelKey, result.panel);
    Settings::SetText(ScaleKey, fmt::format("{}", result.panelScale));
    Settings::Flush();
}

bool YakyuBanData::SkipMode() {
    return Settings::GetInt(SkipKey, 0) != 0;
}

void YakyuBanData::SetSkipMode(bool on) {
    Settings::SetInt(SkipKey, on);
    Settings::Flush();
}

YakyuBanData::DebugModeEnum YakyuBanData::DebugMode() {
    // A mode left in the settings has no effect outside debug builds.
    if (!UtilSystem::IsDebug()) return DebugModeEnum::None;
    return static_cast<DebugModeEnum>(Settings::GetInt(DebugModeKey, 0));
}

bool YakyuBanData::AssistMode() {
    // The default of 1 means that assistance is on until it is switched off.
    return Settings::GetInt(AssistModeKey, 1) == 1;
}

void YakyuBanData::SetAssistMode(bool on) {
    Settings::SetInt(AssistModeKey, on);
    Settings::Flush();
}

}  // namespace game
