#pragma once

#include "game/Game.h"
#include "toolkit/Label.h"

namespace game::Struckout {

class StruckoutTopData;

/// The bar above all views of the top: until when the event and its day last.
class Top_CommonUI : public Component {
public:
    void OnFrame() override;

    void InitHeader();
    void ShowTopHeader();
    void ShowRankingHeader();
    void HideHeaderUI() { m_HeaderUI->SetActive(false); }

    static std::string EventEndText(const StruckoutTopData& data);
    static std::string DailyEndText(const StruckoutTopData& data);

    FIELDS(m_HeaderUI, m_TopHeaderObj, m_RankingHeaderObj, m_EventEndLabel, m_DailyEndLabel)

private:
    Need<Node> m_HeaderUI;
    Need<Node> m_TopHeaderObj, m_RankingHeaderObj;  // one of them shows
    Need<Label> m_EventEndLabel, m_DailyEndLabel;
};

}  // namespace game::Struckout
