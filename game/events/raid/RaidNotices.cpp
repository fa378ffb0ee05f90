/*
 * Builds the titles, texts and pictures of the raid's notices from data that has already been
 * read. Nothing is shown or stored here: a caller gets a Notice and hands it to a dialog. The
 * table of reward names serves two purposes, as its order sorts the rewards of a boss and its
 * texts label them. Long lists are cut to four lines.
 */
#include "game/events/raid/RaidNotices.h"

#include <algorithm>
#include <array>

#include "game/app/Debug.h"

namespace game::Raid {

namespace {

std::string Lines(const RaidTopData::Incentives& rewards) {
    std::string lines;
    for (const auto& reward : rewards) lines += reward.text + "\n";
    return lines;
}

/// In the order in which they are listed.
constexpr std::array<std::pair<int, const char*>, 9> RewardNames{{{2, "MVP報酬"},
                                                                  {1, "第1発見者報酬"},
                                                                  {4, "最終打者報酬"},
                                                                  {3, "ランキング入賞報酬"},
                                                                  {5, "参加賞"},
                                                                  {6, "SOS報酬"},
                                                                  {7, "SOS報酬"},
                                                                  {8, "SOS報酬"},
                                                                  {9, "SOS報酬"}}};

/// An unknown type comes first.
int PlaceOf(int type) {
    const auto* const found =
        std::ranges::find(RewardNames, type, &std::pair<int, const char*>::first);
    // The position in the table, not the type, is the sort key: type 2 gives 0, type 1 gives 1 and
    // type 4 gives 2. A type that the table lacks gives -1.
    return found == RewardNames.end() ? -1 : static_cast<int>(found - RewardNames.begin());
}

const char* GetBossIncentiveTypeName(int type) {
    const int place = PlaceOf(type);
    if (place >= 0) return RewardNames[static_cast<size_t>(place)].second;
    // An unknown type is logged and gets an empty name, so its reward is still listed, behind
    // empty brackets.
    Debug::LogWarning("default: type = {}", type);
    return "";
}

}  // namespace

// The list must hold at least one reward, because back() is undefined for an empty one. The last
// entry gives the title and the picture.
Notice Notices::PointRewards(const std::vector<PointIncentive>& rewards) {
    constexpr size_t most = 4;
    const PointIncentive& latest = rewards.back();
    std::string text;
    for (size_t i = 0; i < std::min(rewards.size(), most); ++i) {
        // Counts from the end of the list. With six rewards the indexes 5, 4, 3 and 2 are written,
        // and the hint about the missing ones follows.
        const PointIncentive& reward = rewards[rewards.size() - 1 - i];
        if (i > 0) text += "\n";
        text += fmt::format("{} pt 達成で {} 獲得！", reward.point, reward.name);
    }
    if (rewards.size() > most) {
        text += "\n\n[FF0000]※一部を表示しております。\nプレゼントをご確認ください。";
    }
    return {fmt::format("{} アーチpt 達成！", latest.point), text, latest.src};
}

std::optional<Notice> Notices::FinalRanking(const std::string& title, int rank,
                                            const RaidTopData::Incentives& rewards) {
    // This check also keeps front() below from reading an empty list.
    if (rewards.empty()) return std::nullopt;
    return Notice{title,
                  fmt::format("最終ランキング[ffff00]{}[-]位\nおめでとうございます！\n{}"
                              "上記の報酬をプレゼントしました！",
                              rank, Lines(rewards)),
                  rewards.front().GetImgUrl()};
}

Notice Notices::Achievement(const achieveInfo& info, const RaidTopData::Incentives& rewards) {
    // Without rewards the text of the info is shown as it came; with them it is replaced by their
    // list and the player's own number of wins.
    const std::string text = rewards.empty()
                                 ? info.text
                                 : fmt::format("{}\nを獲得しました\n個人勝利数は{}でした",
                                               Lines(rewards), info.userWinCnt);
    return {fmt::format("勝利合計 {}体 達成", info.winCnt), text, ""};
}

Notice Notices::Result(const ResultBoss& result) {
    constexpr int mostStars = 9;
    std::string stars;
    // One star for each rank up to nine: rank 3 gives three, rank 12 gives nine, and 0 gives none.
    for (int i = 0; i < std::min(result.boss.rank, mostStars); ++i) stars += "★";
    std::string text =
        fmt::format("{} [{}] 戦の\n集計が完了しました\n\n", result.boss.Name(), stars);
    if (result.point > 0) text += fmt::format("アーチポイント {} pt獲得\n[内訳]\n", result.point);
    const auto add = [&text](const std::string& name, int64_t point) {
        // Parts that brought no points are left out, so the breakdown lists just what counted.
        if (point > 0) text += fmt::format("{}ボーナス:{} pt\n", name, point);
    };
    // The stars are part of this label, so a win over a boss of rank 3 reads "★★★勝利ボーナス".
    add(stars + "勝利", result.attackPoint);
    add("MVP", result.mvpPoint);
    add("上位入賞", result.rankingPoint);
    add("第1発見者", result.encountPoint);
    add("最終打者", result.finishPoint);
    return {"集計", text, ""};
}

Notice Notices::BossRewards(const ResultBoss& result) {
    constexpr size_t most = 4;
    std::vector<BossIncentive> rewards = result.bossIncentive;
    // Sorts a copy, as the result is const. Types 6, 1 and 2 come out as 2, 1 and 6. The sort is
    // stable, so rewards of the same type keep the order in which they were read.
    std::ranges::stable_sort(rewards, {}, [](const BossIncentive& it) { return PlaceOf(it.type); });
    std::string text;
    for (size_t i = 0; i < std::min(rewards.size(), most); ++i) {
        text += fmt::format("[{}]{}\n", GetBossIncentiveTypeName(rewards[i].type), rewards[i].name);
    }
    if (rewards.size() >= most) text += "※報酬の一部を表示しています\nプレゼントをご確認ください";
    // The first reward in sorted order that has a picture lends it to the notice. The search
    // covers the whole list, so it may be one that is not among the lines.
    const auto pictured =
        std::ranges::find_if(rewards, [](const BossIncentive& it) { return !it.src.empty(); });
    return {result.boss.isGloriousZone ? "[58D3F7]GRAND ZONE強敵勝利報酬[-]" : "強敵勝利報酬", text,
            pictured == rewards.end() ? "" : pictured->src};
}

Notice Notices::SpecialReward(const BossIncentive& reward) {
    return {"特別報酬獲得！", reward.name + "を獲得しました！", reward.src};
}

}  // namespace game::Raid
