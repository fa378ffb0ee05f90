#pragma once

#include <string>
#include <vector>

#include "game/league/LeagueView.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The tab about matches between leagues, which the host shows. During a campaign the league can
/// advertise for them.
class LeagueMainViewInterLeagueUI : public LeagueView {
public:
    struct AdItem {
        FIELDS(name, back, price, hp)

        void SetColor(Colour color) const;

        Ref<SpriteView> name, back;
        Ref<Label> price, hp;
    };

    void OnFrame() override;
    void Show() override;

    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickSelect(const Ref<Node>& obj, int nNum) override;

    static int GetRemainSecond();
    static std::string GetTimeText(int seconds);  // "02:05"
    /// Tells the player why he can't advertise now. Without a number nothing is chosen yet.
    static bool LeagueAdvertiseValidation(int btnNum);

    FIELDS(m_MainObj, m_InfoTexture, m_JoinButton, m_HistryButton, m_AdObj, m_SmallJoinButton,
           m_SmallHistryButton, m_UnadvertiseObj, m_UnadvertiseTexture, m_AdItemArray,
           m_BanAdvertisement, m_AdvertisingObj, m_AdvertisingTexture, m_AdvertisingLeagueIcon,
           m_AdTimerLabel)

private:
    void SetAdCampaign();
    void ShowChoices();
    void OnClickJoin();
    Routine Advertise(int number);

    Need<Node> m_MainObj;  // without a campaign
    Need<PictureView> m_InfoTexture;
    Need<Node> m_JoinButton, m_HistryButton;
    Need<Node> m_AdObj;  // with one
    Need<Node> m_SmallJoinButton, m_SmallHistryButton;
    Need<Node> m_UnadvertiseObj;
    Need<PictureView> m_UnadvertiseTexture;
    std::vector<AdItem> m_AdItemArray;
    Need<SpriteView> m_BanAdvertisement;
    Need<Node> m_AdvertisingObj;
    Need<PictureView> m_AdvertisingTexture, m_AdvertisingLeagueIcon;
    Need<Label> m_AdTimerLabel;
    float m_sec = 0;
};

}  // namespace game
