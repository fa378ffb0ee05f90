#pragma once

#include <array>

#include "game/dugout/data/TrainingSelectMode.h"
#include "game/dugout/lineup/DugoutBackgroundChanger.h"
#include "game/dugout/lineup/DugoutPanelOwner.h"
#include "game/dugout/lineup/DugoutSubMenuScene.h"
#include "game/ui/SubSceneRoot.h"

namespace game {

/// The dugout, where the player arranges and develops his cards. That of the cup's team derives
/// from it: screens needn't ask which one they are in.
class Dugout2016SceneRoot : public SubSceneRoot<Dugout2016SceneRoot> {
public:
    INNER_ENUM(SUBSCENE, NONE = -1, MAIN, FARM, TRADE, SOC, TRAINING, SUBMENU, MAX)
    static constexpr std::array SUBSCENE_FILES{"Dugout2016Main",     "Dugout2016Farm",
                                               "Dugout2016Trade",    "",
                                               "Dugout2016Training", "Dugout2016SubMenu"};
    using Chara = Dugout::Chara;

    static void PreloadAction();

    void onEnterScene() override;
    void onLeaveScene() override;

    const Need<DugoutBackgroundChanger>& BackGroundChanger() const { return m_BackgroundChanger; }
    static void ChangeBackground(DugoutBackgroundChanger::BackgroundID id) {
        I()->BackGroundChanger()->ChangeBackground(id);
    }
    SUBSCENE GetPrevScene() const { return PrevScene(); }

    void ChangeTrainingScene(Dugout::TrainingSelectMode mode, const Chara& data, DugoutOrigin from);
    void ChangeSubMenuScene(DugoutSubMenuScene::Scene scene, const Chara& data = nullptr,
                            DugoutOrigin from = {}, Action callback = nullptr);
    void BackToMainDugout(DugoutPanelOwner::Scene eType);
    /// That of the team, or of the cup's; null while no dugout shows one.
    static DugoutPanelOwner* MainScreen();

    FIELDS_OF(SubSceneRootBase, m_BackgroundChanger)

protected:
    void GameStart(const JSONElement& reply) override;
    bool IsFade(int from, int to) const override;
    void Prepare(SubScene& next) override;
    virtual const char* Music() const { return "dugout2015"; }

private:
    Routine MakeInitializedMemberData();

    Need<DugoutBackgroundChanger> m_BackgroundChanger;

    // What the next sub-scene opens with
    Chara m_charaData;
    int m_what = 0;
    DugoutOrigin m_from;
};

}  // namespace game
