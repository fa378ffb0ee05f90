#pragma once

#include <string>
#include <vector>

#include "game/pennant/top/PennantTopBlocks.h"
#include "game/pennant/top/PennantTopSeasonEffect.h"
#include "game/resources/AtlasManager.h"
#include "game/ui/effects/CommonInfoUI.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The home-run event on the season's top: medals, the gauge that leads to the mascot's rush, and
/// within it the gauge of the star.
class TobboEvent_TopUI : public PennantEventBlock {
public:
    void Show(PennantData& data, Action showRanking) override;
    void Hide() override { Owner().SetActive(false); }
    void OnDestroy() override { m_AtlasManager.UnloadAtlas(); }
    void SetTouchEnable(bool enable) override { m_bTouchEnable = enable; }
    void ShowTobboRash(SeasonEffectType effectType, Action callback) override;

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_AtlasManager, m_BG, m_NextNum, m_NextGet, m_MedalNum, m_Meter, m_MeterValue,
           m_StarMeter, m_StarMeterValue, m_RushGauge, m_StarGauge, m_TobboRushReady, m_DateLimit,
           m_TobboRashEffect, m_TobboRashPicture, m_FadeBackImage, m_SeasonEffect)

private:
    void SetReadyRush(bool isReady);
    void SetSpecial(bool isRush);
    void SetMedalNum(int count);
    Routine AskForRush();

    Baseball::AtlasManager m_AtlasManager;
    Need<SpriteView> m_BG;
    Need<Label> m_NextNum, m_NextGet;         // medals to the next reward, and what it is
    std::vector<Ref<SpriteView>> m_MedalNum;  // digits, units first
    Need<SpriteView> m_Meter, m_StarMeter;
    Need<Label> m_MeterValue, m_StarMeterValue;
    Need<Node> m_RushGauge, m_StarGauge;  // one of them shows
    Need<SpriteView> m_TobboRushReady;
    Need<Label> m_DateLimit;
    Need<CommonInfoUI> m_TobboRashEffect;
    Need<PictureView> m_TobboRashPicture;
    Need<Node> m_FadeBackImage;
    Ref<PennantTopSeasonEffect> m_SeasonEffect;

    bool m_bLeagueMember = false;
    std::string m_strVer;
    Action m_showRanking;
    bool m_bTouchEnable = false;
};

}  // namespace game
