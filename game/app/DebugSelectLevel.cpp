/*
 * Draws a column of buttons from a fixed table and starts the scene whose button is pressed. The
 * entries go through the asset bundle loading scene, so a press stores the real target in the
 * scene manager and then changes to the loading scene.
 */
#include "game/app/DebugSelectLevel.h"

#include "engine/debug/DebugGui.h"
#include "engine/files/Files.h"
#include "engine/graphics/Screen.h"
#include "game/app/Debug.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"

namespace game {

COMPONENT(DebugSelectLevel)

const std::vector<DebugSelectLevel::ButtonInfo>& DebugSelectLevel::BUTTON_INFO_TBL() {
    constexpr SceneType Loading = SceneType::AssetBundleLoading;
    static const std::vector<ButtonInfo> table{
        {"SOC Top", Loading, SceneType::SOC_TOP},
        {"ガチャ", Loading, SceneType::Gacha},
        {"マッチアップ 2016", Loading, SceneType::MATCHUP_2016},
        {"コミュニティ", Loading, SceneType::COMMUNITY_TOP},
        {"ペナント2016", Loading, SceneType::PENNANT_2016},
        {"ストラックアウト", Loading, SceneType::STRUCK_OUT_TOP},
        {"レイド トップ", Loading, SceneType::RAID_TOP_2016},
        {"ダグアウト2016", Loading, SceneType::DUGOUT_2016},
        {"くいず♡ばってぃんぐ♡とっぷ", Loading, SceneType::QUIZ_BATTING_ROOT},
        {"ダイナイ", Loading, SceneType::YAKYUBAN_TOP},
        {"★つくろうイベント★", Loading, SceneType::MANAGEMENT_ROOT},
        {"プレッシャーHR", Loading, SceneType::PRESSURE_HOME_RUN_BATTING},
        {"カードビューワー", Loading, SceneType::CARD_VIEWER},
    };
    return table;
}

void DebugSelectLevel::onEnterScene() {
    // There is nothing to prepare here, so the scene reports itself ready on entering.
    notifyEndPrepareScene();
}

void DebugSelectLevel::OnDebugGui() {
    if (!Debug::IsEnable()) return;
    // The screen is divided into 20 rows. At a height of 1000 a row takes 50, the first button
    // starts at 250 and is 45 high, and the 13 entries end at 900; more than 15 would run off the
    // screen.
    const float height = static_cast<float>(Screen::Height()) / 20;
    const auto width = static_cast<float>(Screen::Width());
    float y = 5 * height;  // below the log overlay
    for (const ButtonInfo& button : BUTTON_INFO_TBL()) {
        if (DebugGui::Button({width / 10, y, width * 0.8f, height * 0.9f}, button.buttonText)) {
            const auto& scenes = SceneManager::I();
            // Stored before the change is requested, so that the target is in place when the
            // loading scene needs it.
            scenes->SceneTypeAfterLoadingAssetBundle = button.nextSceneType;
            scenes->changeSceneToGame(button.sceneType, false, ScreenAnimation::Type::BLACK_FADE);
        }
        y += height;
    }
}

void DebugSelectLevel::SaveSelectStgAndID() const {
    Files::Write(Files::CacheFolder() / "StgAndIDCash.txt",
                 fmt::format("{},{}\n", m_strStg, m_UserID));
}

}  // namespace game
