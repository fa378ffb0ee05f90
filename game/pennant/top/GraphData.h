#pragma once

#include <string>
#include <vector>

#include "game/pennant/PennantData.h"

namespace game {

/// A point for each match, or for each day of this week.
ENUM(GraphMode, NOT_INITIALIZED = 0, BATTLE, DAY)

/// The race points of the player as a graph. Heights and widths are shares of the plot, from its
/// lower left corner.
struct GraphData {
    struct HorizontalRuleSetting {
        FIELDS(m_MinPointInterval, m_HorizontalRuleNum)

        int m_MinPointInterval = 100;  // race points; the scale begins and ends at a multiple
        int m_HorizontalRuleNum = 3;
    };
    struct VerticalRuleSetting {
        FIELDS(m_MaxNum)

        int m_MaxNum = 8;  // points that have room
    };
    struct PointElementData {
        float m_Height, m_Width;
        int m_Kind;  // 2: a match as visitor
    };
    struct VerticalRuleElementData {
        std::string m_Title;
        int m_Kind;  // 1 today, 2 Saturday, 3 Sunday
    };
    struct HorizontalRuleElementData {
        std::string m_Title;
        float m_Height;
        int m_Kind;  // 0 the scale, 1 and 2 the borders of the class
    };
    struct HorizontalRuleData {
        static HorizontalRuleData Create(const std::vector<int>& values,
                                         const HorizontalRuleSetting& setting);
        float HeightOf(int racePoint) const {
            return static_cast<float>(racePoint - Min) / static_cast<float>(Max - Min);
        }

        int Max, Min;
    };

    /// With fewer than two values there is nothing to draw.
    static GraphData GenerateGraphData(const PennantData& data, GraphMode mode,
                                       const VerticalRuleSetting& vSetting,
                                       const HorizontalRuleSetting& hSetting);

    std::vector<int> m_RacePointList;
    std::vector<PointElementData> m_PointDatas;
    std::vector<VerticalRuleElementData> m_VerticalRuleDatas;
    std::vector<HorizontalRuleElementData> m_HorizontalRuleDatas;

private:
    void ReadMatches(const PennantData& data, size_t most);
    void ReadDays(const PennantData& data, int rules);
    void CreatePromoteHorizontalRule(const PennantData& data, const HorizontalRuleData& scale);
};

}  // namespace game
