/*
 * Brings up the overlays of a replayed match from numbered buttons, with two made-up players in
 * place of match data. When the screen begins, the effect overlay is prepared and the bundle for
 * its backgrounds is requested. After that the number of a press alone decides which of the four
 * widgets reacts, and the screen keeps no state of its own beyond them.
 */
#include "game/playback/RegularTournament_ReplayEffectUI.h"
#include "game/playback/RegularTournament_ReplayInfo.h"
#include "game/playback/RegularTournament_ReplayWinUI.h"
#include "game/playback/SOC_ScoreDigits.h"
#include "game/resources/AssetBundleManager.h"

namespace game {

/// What lies over a match that is played back.
class ReplayGallery : public UtilUIBase {
public:
    void OnBegin() override {
        m_effect->Init();
        const auto& bundles = AssetBundleManager::order();
        bundles->createDownloadList(
            R"({"bundles":[{"name":"MATCHUP_LOGO_BACKGROUND","version":1}]})");
        bundles->load([](const std::string&) {}, [](float) {}, [](bool) {});
    }

    /// 0 to 5 announce something, 6 and 7 show a player, 8 celebrates and 9 scores.
    void OnClickSelect(const Ref<Node>&, int nNum) override {
        // Cleared before the number is looked at, so that a win does not stay over whatever comes
        // next.
        m_win->Hide();
        if (nNum < 6) {
            m_info->Show(RegularTournament_ReplayInfo::SPRITE(nNum), nullptr);
        } else if (nNum < 8) {
            // 6 makes both arguments true and so shows the home player; 7 makes both false and
            // shows the other one.
            m_effect->Show(nNum == 6, Player(nNum == 6), "49", nullptr);
        } else if (nNum == 8) {
            m_win->Show(nullptr);
        } else {
            // The total lives in the widget and not here: each press reads it back and adds 4, so
            // 8 becomes 12.
            m_score->SetScore(m_score->GetScore() + 4);
        }
    }

    FIELDS(m_info, m_effect, m_win, m_score)

private:
    static Baseball::Pennant::Lineup Player(bool isHome) {
        Baseball::Pennant::Lineup player;
        player.charaData.id = isHome ? 301 : 214;
        player.charaData.season = isHome ? 1801 : 1602;
        player.charaData.team = isHome ? 2 : 11;
        player.charaData.uniform = isHome ? "1" : "14";
        player.profile.name = isHome ? "高森 大地" : "神楽坂 守一郎";
        player.position = isHome ? 8 : 11;
        return player;
    }

    Need<RegularTournament_ReplayInfo> m_info;
    Need<RegularTournament_ReplayEffectUI> m_effect;
    Need<RegularTournament_ReplayWinUI> m_win;
    Need<SOC_ScoreDigits> m_score;
};
COMPONENT(ReplayGallery)

}  // namespace game
