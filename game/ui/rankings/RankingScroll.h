#pragma once

#include <string>
#include <vector>

#include "game/ui/rankings/RankingUser_Base.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

/// A ranking of players or leagues, with the own row marked and, if wanted, in the middle of the
/// window. An event turns its records into lines:
///
///     <node copy="Ranking/LeagueScroll" name="Leagues" active="false"/>
///
///     m_Leagues->ShowLines(data.time, {.isCentering = true}, LinesOf(data.guildRanking));
class RankingScroll : public RowScroll {
public:
    struct Look {
        bool isCentering = false;  // on the own row, from the fourth rank on
        std::string whenEmpty = "表示する項目がありません";
    };

    void ShowLines(const std::string& time, const Look& look,
                   const std::vector<RankingLine>& lines);
    void SetCenterItem(const Node& row);
    void ReleaseListData();  // the thumbnails; the rows stay
};

}  // namespace game
