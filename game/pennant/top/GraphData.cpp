/*
 * Turns race points into a graph's points and rules. GenerateGraphData first lets ReadMatches or
 * ReadDays collect the values, oldest first, with their titles; then it derives a scale from them,
 * and places points, scale rules and class borders on that one scale. The values must therefore be
 * complete before the scale is made.
 */
#include "game/pennant/top/GraphData.h"

#include <algorithm>
#include <cmath>

#include "game/data/NumberText.h"
#include "game/pennant/PennantDays.h"

namespace game {

using HorizontalRuleData = GraphData::HorizontalRuleData;

HorizontalRuleData HorizontalRuleData::Create(const std::vector<int>& values,
                                              const HorizontalRuleSetting& setting) {
    const int step = std::max(1, setting.m_MinPointInterval);
    const auto steps = [step](int value) { return static_cast<double>(value) / step; };
    const auto [least, most] = std::ranges::minmax(values);
    // Rounding down in floating point keeps negatives right: with a step of 100, -30 goes to -100,
    // where integer division would give 0.
    const int min = static_cast<int>(std::floor(steps(least))) * step;
    const int max = static_cast<int>(std::ceil(steps(most))) * step;
    // The scale spans two steps at the least, so HeightOf has no zero to divide by: if all values
    // are 200, it runs from 200 to 400.
    return {.Max = std::max(max, min + 2 * step), .Min = min};
}

GraphData GraphData::GenerateGraphData(const PennantData& data, GraphMode mode,
                                       const VerticalRuleSetting& vSetting,
                                       const HorizontalRuleSetting& hSetting) {
    GraphData graph;
    if (mode == GraphMode::BATTLE) {
        graph.ReadMatches(data, static_cast<size_t>(vSetting.m_MaxNum));
    } else {
        graph.ReadDays(data, vSetting.m_MaxNum);
    }
    const std::vector<int>& values = graph.m_RacePointList;
    // This also keeps Create from looking for the least and most of an empty list.
    if (values.size() < 2) return graph;

    const auto scale = HorizontalRuleData::Create(values, hSetting);
    for (int i = 0; i < hSetting.m_HorizontalRuleNum; ++i) {
        const float height =
            static_cast<float>(i) / static_cast<float>(hSetting.m_HorizontalRuleNum - 1);
        const float points =
            static_cast<float>(scale.Min) + static_cast<float>(scale.Max - scale.Min) * height;
        graph.m_HorizontalRuleDatas.push_back({NumberText::Write(points), height, 0});
    }
    if (mode == GraphMode::BATTLE) graph.CreatePromoteHorizontalRule(data, scale);

    for (size_t i = 0; i < values.size(); ++i) {
        // Widths depend on m_MaxNum, not on the number of values: with 8, the fifth point stands
        // at 4/7, and a short list ends before the right edge.
        const float width = static_cast<float>(i) / static_cast<float>(vSetting.m_MaxNum - 1);
        graph.m_PointDatas.push_back({scale.HeightOf(values[i]), width, 1});
    }
    if (mode == GraphMode::BATTLE) {
        // The same offset as in ReadMatches, 4 for 12 matches and room for 8, so each point gets
        // the type of its own match.
        const size_t left = data.historyList.size() - values.size();
        for (size_t i = 0; i < values.size(); ++i) {
            graph.m_PointDatas[i].m_Kind = data.historyList[left + i].type;
        }
    }
    return graph;
}

/// The newest ones, should there be more than have room. Those of the last day show their time.
void GraphData::ReadMatches(const PennantData& data, size_t most) {
    constexpr int64_t DaySeconds = 24 * 60 * 60;
    const auto& matches = data.historyList;
    const auto now = Date::Parse(data.nowDt);
    // Taking the smaller count keeps the unsigned subtraction from wrapping when there are fewer
    // matches than room.
    for (size_t i = matches.size() - std::min(most, matches.size()); i < matches.size(); ++i) {
        m_RacePointList.push_back(matches[i].racePoint);
        const auto date = Date::Parse(matches[i].dateTime);
        const bool isNew = date && now && now->FromLocal() - date->FromLocal() < DaySeconds;
        m_VerticalRuleDatas.push_back({date ? date->Format(isNew ? "H:mm" : "M/d") : "", 0});
    }
}

/// From the Sunday before this week, back from what he has now.
void GraphData::ReadDays(const PennantData& data, int rules) {
    const auto now = Date::Parse(data.nowDt);
    if (!now) return;
    const int days = PennantDays::SinceMonday(*now) + 1;  // since that Sunday
    int points = data.user.racePoint;
    for (int back = 0; back <= days; ++back) {
        m_RacePointList.insert(m_RacePointList.begin(), points);
        const Date day = PennantDays::After(*now, -back);
        const auto won = std::ranges::find_if(data.thisWeek, [&](const auto& entry) {
            return PennantDays::IsSameDay(day, entry.dateTime);
        });
        // Each value is the total at the end of its day: with 500 now and 30 won today, yesterday
        // gets 470. A day without an entry leaves the total unchanged for the day before.
        if (won != data.thisWeek.end()) points -= won->dateRacePoint;
    }
    for (int i = 0; i < rules; ++i) {
        enum Kind { Usual, Today, Saturday, Sunday };
        const Date day = PennantDays::After(*now, i - days);
        // Titles may run on past today to fill the rules, and today takes precedence over a
        // weekend day.
        const Kind kind = i == days          ? Today
                          : day.weekday == 6 ? Saturday
                          : day.weekday == 0 ? Sunday
                                             : Usual;
        m_VerticalRuleDatas.push_back({day.Format("M/d"), kind});
    }
}

/// Where the class begins and ends, as far as the scale reaches there.
void GraphData::CreatePromoteHorizontalRule(const PennantData& data,
                                            const HorizontalRuleData& scale) {
    for (const int kind : {1, 2}) {
        // In class 3 this reads the borders at 1 and 2; in class 1 the first falls at -1 and is
        // skipped.
        const int place = data.user.nowClass - 3 + kind;
        if (place < 0 || place >= static_cast<int>(data.borderList.size())) continue;
        const int border = data.borderList[place];
        if (border < scale.Min || border > scale.Max) continue;
        m_HorizontalRuleDatas.push_back({"", scale.HeightOf(border), kind});
    }
}

}  // namespace game
