#pragma once

#include <functional>
#include <string>
#include <vector>

#include "game/cards/Card_Util.h"
#include "game/cards/faces/CardBadges.h"
#include "game/dugout/data/CharaData.h"
#include "toolkit/Label.h"
#include "toolkit/Panel.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

class CardEffect;

/// Base of the front faces of a card. Each year of seasons has a face with a template of its own,
/// Prefab/Card/Card2012 and so on. The base shows what all have, and plays how a card grows; the
/// faces refine it. A face can be filled any number of times, with any cards of its year.
class Card_FrontSide_Base : public Component {
public:
    using Callback = std::function<void()>;  // may be empty

    /// Titles of the three parameters, on faces whose picture doesn't have them.
    struct ParamTitle {
        FIELDS(ParamTitle_1, ParamTitle_2, ParamTitle_3)

        void Show(int role) const;

        Ref<Label> ParamTitle_1, ParamTitle_2, ParamTitle_3;
    };

    void OnDestroy() override;

    void Initialize(const Dugout::Chara& charaData, Card_Util::ViewType viewType,
                    bool noSilhouette);
    /// Called each time the face has been filled and all its pictures have come or failed. With
    /// cached pictures that is within Initialize, at its end.
    void CompleteLoadImageCallback(Callback callback) {
        completeLoadImageCallback = std::move(callback);
    }
    /// Shows how the card grew: gauge, level, special strengthening, awakening, grades, parameters.
    void Compo(const Dugout::Chara& befour, const Dugout::Chara& after, Callback callBack);
    /// The panels get `sortOrder` + 10, + 20 and so on.
    void SetPanelSortOrder(int sortOrder);

    // Faces whose cards move. On others there is nothing to play.

    virtual void PlayEffectOrAnimation() {}
    virtual void PauseEffectOrAnimation() {}
    virtual bool GetIsAnimationPlaying() const { return false; }
    /// Whether sparks stay inside the card. Without the mask they show nowhere.
    virtual void SetSpriteMaskEnable(bool) {}
    virtual void SetEffectScale(float) {}
    virtual void AddSortingOrder(int) {}
    virtual Ref<CardEffect> GetCardEffect() const { return nullptr; }
    /// Frame, season, rank and number: what lies in front of the player.
    virtual void ShowForegroundImages() {}
    virtual void HideForegroundImages() {}
    virtual void FadeInForegroundImages() {}
    virtual void ShowStatus() {}
    virtual void HideStatus() {}
    virtual void FadeInStatus() {}
    /// Makes sure that the card's pictures are in the cache. An error is told once for each
    /// picture.
    virtual void CacheTexture(const Dugout::Chara& charaData, Callback cachedCallback,
                              Callback onError);

    /// For clips: plays the face's own one whose name ends so.
    void ShowAnimation(std::string strEndAnimName);
    void FinishAnimationCallback();
    void SerialPositionAdjust_BG();

    /// "limitbreak2019_soku". Empty for other types than 0 to 2.
    static std::string GetSPIconName(int season, int nType, bool isPitcher, bool isMascot) {
        return Card_Util::ParameterIcon("limitbreak", season, nType, isPitcher, isMascot);
    }

    FIELDS(Thumbnail, Name, LevelGroup, Level, Position, AbiName, Param1, Param2, Param3, Gauge,
           GaugeBar, SP_icon, lstStatus, lstSortOrderPanel, SerialLabelTransform)
    METHODS(Card_FrontSide_Base, ShowAnimation, FinishAnimationCallback, SerialPositionAdjust_BG)

protected:
    /// Before the node goes: give back the pictures of the year's own parts, and forget nodes.
    virtual void ReseaseTexture() {}
    virtual void ReleaseGameObject() {}
    /// Lays out the year's own parts; the common ones are filled.
    virtual void OnInitialize(const Dugout::CharaData&) {}
    /// Whether the face puts a card with effect or animation together from its parts. Then the
    /// finished picture isn't loaded, and the face calls PicturesLoaded.
    virtual bool IsAssembled(const Dugout::CharaData&) const { return false; }
    virtual void SetLevel(int nLevel, int nExp);
    virtual void SetName(const std::string& name) { Name->SetText(name); }
    virtual void OnKakuseiLevelUp() { GradeLevelUp(); }
    virtual void OnGradeLevelup() { CountUpStatus(); }

    void SetLevel(const std::string& strText) { Level->SetText(strText); }
    void SetParamColor(int nType, Colour colour);
    void SetParamColor_All(Colour colour);
    /// Those that the limit break raised.
    void ColourRaisedParams(const Dugout::CharaData& charaData, Colour colour);
    void GradeLevelUp();
    void CountUpStatus();

    /// The pictures of that fill have come or failed.
    void PicturesLoaded(int fill);
    int Fill() const { return m_fill; }  // answers to earlier ones don't count
    static std::string PictureUrl(const Dugout::CharaData& charaData, bool noSilhouette);
    static void Cache(const std::string& url, const Callback& cachedCallback,
                      const Callback& onError);

    Need<PictureView> Thumbnail;  // the finished card
    Need<Label> Name;
    Need<Node> LevelGroup;
    Need<Label> Level;
    Need<Label> Position;
    Need<Label> AbiName;
    Need<Label> Param1, Param2, Param3;
    Need<Node> Gauge;
    Need<SpriteView> GaugeBar;
    std::vector<Ref<SpriteView>> SP_icon;
    std::vector<Ref<Node>> lstStatus;
    std::vector<Ref<toolkit::Panel>> lstSortOrderPanel;
    Ref<Node> SerialLabelTransform;

    bool animationDisable = false;
    Dugout::Chara m_Chara;                   // on show
    Dugout::Chara befourChara, targetChara;  // of the last composition

private:
    void LoadThumbnail(const Dugout::CharaData& charaData, bool noSilhouette);
    void ShowAbility(const Dugout::CharaData& charaData);
    void ShowPosition(const Dugout::CharaData& charaData);
    void InitGauge(const Dugout::CharaData& charaData);
    void SetGauge(int nGauge, int season);  // in percent
    void InitParam(int param1, int param2, int param3);
    void InitSPIcon(const Dugout::CharaData& charaData);

    // The steps of a composition, in order

    void WaitForSecond(float fWaitTime, Callback callback);
    void MoveGauge(int befourGauge, int afterGauge, int nowLevel);
    void FinishGauge(int level, int exp);
    void LevelUpAnim();
    void SPLevelUp();
    void OnSPLevelUp(int level);
    void KakuseiLevelUp();
    void FinishCompo();

    int defoultGaugeWidth = 0, defoultGaugeHeight = 0;  // of GaugeBar when it is full
    Colour m_paramColour;                               // as the template has it
    Callback AnimationCallback;
    Callback completeLoadImageCallback;
    int m_fill = 0;
    bool m_filling = false;
    bool m_loaded = false;
};

}  // namespace game
