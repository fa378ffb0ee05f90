#pragma once

#include <functional>
#include <string>
#include <vector>

#include "game/cups/soc/SOCTop_Data.h"

namespace game {

struct Utility_RegularTournamentUI {
    /// LEFT: to the next page, which comes in from there. RIGHT: back.
    INNER_ENUM(eMoveDirection, NONE = 0, LEFT, RIGHT)
};

using DBRequestSOCTop_BattleResultID =
    RequestTo<RequestWith<DBRequestId::SOC_BATTLE_RESULT_ID>,
              "/ajax/specialordercup/battleresultid/", Arg<int, "monthDay">, Arg<int, "battleId">>;

/// The battles of a day, a page each. Further ones are asked for when the player pages beyond the
/// last. Others may add a page of their own.
class SOC_BattleList : public Component {
public:
    using Action = std::function<void()>;
    using eMoveDirection = Utility_RegularTournamentUI::eMoveDirection;

    void SetMonthDay(int monthDay) { m_nMonthDay = monthDay; }
    void SetScheDule(bool flag) { m_bSchedule = flag; }
    void SetParam(const SOCTop_Data& topData);
    void SetParam(const JSONElement& reply);
    void Show();  // the first page
    void Hide();  // and forgets all of them

    /// The new page, or -1 when there is none that way or one slides already.
    int ChangeVSModel(eMoveDirection direction, Action callback);
    void ChangeArrowStatus(bool enable);
    void AddView(const Ref<Node>& page) { m_lstTeamArea.push_back(page); }
    void RemoveView(const Ref<Node>& page);

    bool IsCurrentView(const Ref<Node>& page) const;
    bool HasNext() const { return Page(m_nCurrentPage + 1) || !CheckLastPage(); }
    bool IsTopPage() const { return m_nCurrentPage == 1; }
    bool CheckLastPage() const { return m_lstBattleIds.empty(); }

    FIELDS(m_ArrowLeft, m_ArrowRight, m_ListMoveTime)

private:
    static constexpr float OffScreen = 1000;

    void SortIds();
    void SetBattleParam(const std::vector<SOCTop_Data::Battle>& battles);
    Ref<Node> Page(int number) const;  // none beyond the last
    Routine Slide(int target, bool toNext, Action callback);
    Routine Fetch();  // the next battle; ends also when it can't be had
    void ShowMatches(const Node& page, bool isShown) const;

    Need<Node> m_ArrowLeft, m_ArrowRight;  // to the next page, and back
    float m_ListMoveTime = 0.5f;           // seconds
    std::vector<Ref<Node>> m_lstTeamArea;  // pages, the first is number 1
    std::vector<int> m_lstBattleIds;       // not here yet, the newest first
    int m_nMonthDay = 0;
    int m_nCurrentPage = 0;  // 0: hidden
    bool m_bIsTournament = false;
    bool m_bSchedule = false;
    bool m_isSliding = false;
};

}  // namespace game
