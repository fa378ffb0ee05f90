#pragma once

#include <functional>
#include <vector>

#include "engine/motion/ClipPlayer.h"
#include "game/events/slugger/YakyuBanData.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Batter against pitcher: who they are, and a gauge that weighs their strengths. Then it slides to
/// its place above the play.
class Yakyuban_BattleInfo : public Component {
public:
    using Action = std::function<void()>;

    /// The batter's strength by the pitcher's, within what the gauge can show.
    static float RatioOf(int batterPower, int pitcherPower);

    void OnBegin() override;
    void OnFrame() override;
    void OnDestroy() override;

    /// Notes down where all stands, once.
    void TakeLayout();
    void SetBattleInfoCallback(Action callback) { m_AnimationCallback = std::move(callback); }
    void SetBattleInfo(const YakyuBanData::BattingBatter& batter,
                       const YakyuBanData::BattingPitcher& pitcher);

    void GaugeAnimation();
    void BattleInfo_Callback();  // the end of the clip "BattleInfo"

    FIELDS(m_Thumbnail_Player, m_Thumbnail_Opponent, batterInfo, pitcherInfo, m_BatterFrame,
           m_PitcherFrame, VSInfo, BackImage, Abirity, m_MySuperiority, m_Gauge, m_GaugeBatter,
           m_GaugeFlash, m_Animation, m_SOCRuleEffect, m_lstBatterPower, m_lstPitcherPower,
           m_BatterName, m_PitcherName)
    METHODS(Yakyuban_BattleInfo, BattleInfo_Callback)

private:
    struct Place {
        Ref<Node> node;
        Vec3 position, scale;
    };

    static void SetParam(const std::vector<Ref<SpriteView>>& digits, int value, bool isBatter);
    void SetFrames(int height);
    Routine ShowPictures(std::string batter, std::string pitcher);  // their paths
    Routine MoveBattleInfo();
    void SetFlash();

    Need<PictureView> m_Thumbnail_Player, m_Thumbnail_Opponent;
    Need<Node> batterInfo, pitcherInfo;
    Need<Widget> m_BatterFrame, m_PitcherFrame;
    Need<Node> VSInfo;
    Need<PictureView> BackImage;
    Need<SpriteView> Abirity;
    Need<SpriteView> m_MySuperiority;
    Need<Node> m_Gauge;
    Need<SpriteView> m_GaugeBatter;
    Need<Node> m_GaugeFlash;
    Need<ClipPlayer> m_Animation;
    Need<Node> m_SOCRuleEffect;
    std::vector<Ref<SpriteView>> m_lstBatterPower, m_lstPitcherPower;
    Need<Label> m_BatterName, m_PitcherName;

    std::vector<Place> m_Layout;
    int m_GaugeWidth = 0;
    int m_nPitcherPower = 0, m_nBatterPower = 0;
    float m_fBatter = 1;  // see RatioOf
    Action m_AnimationCallback;
    float fTimeScale = 0;  // since the last flash
};

}  // namespace game
