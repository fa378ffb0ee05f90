/*
 * Plays the panels of the league battle on invented data. Opening loads one bundle and then puts
 * its texture into the material of the atlas. Each press builds its data anew, hides the info and
 * area panels and starts what belongs to the number. Data writes JSON and has SelectData read it,
 * so a change to the keys that SelectData expects must be made in that text too.
 */
#include <fmt/ranges.h>

#include "game/events/leaguebattle/BrixaSeries_BackFromBatting.h"
#include "game/events/leaguebattle/BrixaSeries_BattleResultDialog.h"
#include "game/events/leaguebattle/BrixaSeries_ED.h"
#include "game/events/leaguebattle/BrixaSeries_GameInfoUI.h"
#include "game/events/leaguebattle/BrixaSeries_MainUI.h"
#include "game/events/leaguebattle/BrixaSeries_OP.h"
#include "game/resources/AssetBundleManager.h"
#include "game/ui/Screens.h"

namespace game {

/// What the league battle shows at its turning points, and panels that no way leads to.
class LeagueBattleGallery : public UtilUIBase {
public:
    void OnBegin() override {
        const auto& bundles = AssetBundleManager::order();
        bundles->createDownloadList(R"({"bundles":[{"name":"brixaseries","version":1}]})");
        // The texture can be taken from the bundle only once it is loaded, so this waits for the
        // last callback.
        bundles->load([](const std::string&) {}, [](float) {}, Bind(this, [this](bool) {
                          m_atlas->SpriteMaterial()->mainTexture =
                              AssetBundleManager::order()->Load<Texture>(
                                  AssetBundleId::BRIXASERIES_2015_ATLAS, "BrixaSeries2016");
                      }));
    }

    /// 0 to 5 are the phases of a battle, 6 its stages, 7 and 8 the story, 9 an area, 10 the map
    /// after a batting.
    void OnClickSelect(const Ref<Node>&, int nNum) override {
        // The two states differ in the holder of area 1: league 1 before, and league 2, the
        // player's own, now. Button 10 shows the change from one to the other.
        const auto data = Data(2), before = Data(1);
        // Clears away what an earlier press may have left open, before the new panel starts.
        m_info->Owner().SetActive(false);
        m_area->Hide();
        if (nNum == 0) m_info->ShowBegine(*data, nullptr);
        // The comma keeps both steps under one condition, and the flag is set before the panel
        // gets the data. The next press starts from new data, without the flag.
        if (nNum == 1) data->isAggregate = true, m_info->ShowAggregate(*data, nullptr);
        if (nNum == 2) m_info->ShowResult(*data, nullptr);
        if (nNum == 3) m_info->ShowEnd(*data, nullptr);
        if (nNum == 4) m_info->ShowEndAfter(*Data(1));
        // There is no test for 5, so that press only hides the two panels.
        if (nNum == 6) Dialog<BrixaSeries_BattleResultDialog>()->Show(*data);
        if (nNum == 7) {
            m_opening->Show(data->CentralLeagueData(), data->PacificLeagueData(), nullptr);
        }
        if (nNum == 8) m_ending->Show(*data, nullptr);
        if (nNum == 9) m_area->Setup(data, nullptr), m_area->Show(1);
        if (nNum == 10) m_changes->Show(before, data, 1, nullptr);
    }

    FIELDS(m_info, m_opening, m_ending, m_area, m_changes, m_atlas)

private:
    /// The first area is held by that league.
    static std::shared_ptr<BrixaSeries::SelectData> Data(int holder) {
        std::vector<std::string> areas;
        for (int id = 1; id <= BrixaSeries::AREA_COUNT; ++id) {
            // Area 1 gets the given holder and a gaugeOur of 9, equal to its maximum. The others
            // follow from the id: area 7 has league 3, gaugeOur 7 and gaugeOther 1. The remainder
            // by 9 keeps those gauges between 0 and 8. Doubled braces come out as single ones,
            // since fmt takes a single one for a place to fill.
            areas.push_back(fmt::format(
                R"({{"id":{},"getLeague":{},"gaugeMaxOur":9,"gaugeMaxOther":9,"gaugeOur":{},"gaugeOther":{},"assaultBonus":4}})",
                id, id == 1 ? holder : id % 4, id == 1 ? 9 : id % 9, id * 4 % 9));
        }
        auto data = std::make_shared<BrixaSeries::SelectData>();
        // Place 0 makes the holder's number the winCount of league 2 as well, and place 1 takes
        // the areas, joined by commas. In the results totalPoint is the sum of the other two, as
        // in 1120 + 230 = 1350, so change them together.
        BrixaSeries::SelectData::Deserialize(
            *data, JSONElement(fmt::format(R"({{
            "vsCount":3,"nextBattleDate":"4月17日","nextBattleStartTime":"18:00",
            "myData":{{"league":2,"energyCount":4,"energyRefreshSeconds":90,"totalFan":1234,"totalFanRank":27,
                "previousFan":120,"previousFanRank":31,"maxGetPt":80,"teamName":"あおぞら監督","lv":12,"achievement":5,"teamId":9}},
            "leagueData":[{{"league":2,"teamId":5,"fanCount":1234567,"name":"セ連合","winCount":{0}}},
                {{"league":3,"teamId":1,"fanCount":1200000,"name":"パ連合","winCount":1}}],
            "areaData":[{1}],
            "termResultData":[{{"sequenceId":1,"redHitCount":3,"goldHitCount":1,"point":120,"bonusPoint":30,"totalPoint":150}},
                {{"sequenceId":2,"redHitCount":12,"goldHitCount":4,"point":1120,"bonusPoint":230,"totalPoint":1350}},
                {{"sequenceId":3,"totalPoint":0}},{{"sequenceId":4,"point":80,"totalPoint":80}}]}})",
                                           holder, fmt::join(areas, ","))));
        return data;
    }

    Need<BrixaSeries_GameInfoUI> m_info;
    Need<BrixaSeries_OP> m_opening;
    Need<BrixaSeries_ED> m_ending;
    Need<BrixaSeries_MainUI> m_area;
    Need<BrixaSeries_BackFromBatting> m_changes;
    Need<Atlas> m_atlas;
};
COMPONENT(LeagueBattleGallery)

}  // namespace game
