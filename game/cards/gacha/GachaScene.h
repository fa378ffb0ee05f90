#pragma once

#include <memory>
#include <vector>

#include "game/app/SceneBase.h"
#include "game/cards/LazyLoadCardUIContainer.h"
#include "game/cards/LazyLoadTextureContainer.h"
#include "game/data/JSONElement.h"
#include "toolkit/Label.h"

namespace game {

class GachaAnimator;
class GachaBatterAura;

/// Shows what a draw gave: a batter hits the ball at the back screen, which announces each card
/// before it is turned up. The host has made the draw, and gets the player back at its end.
///
/// This is what the show needs: pictures, cards, the way in and out. GachaAnimator leads it.
class GachaScene : public SceneBase {
public:
    void OnBegin() override;
    void OnDestroy() override;
    void onEnterScene() override;
    void onLeaveScene() override;

    /// Prepares the draw of the boot parameters, and begins when the screen is uncovered.
    Routine GameStart(JSONElement param);
    void Play();
    /// The end: closes the view.
    void ChangeScene() { CloseScene(); }
    bool IsBootFromWeb() const { return getBootFrom() == BootFrom::WEB; }

    // On the back screen

    void SetTeamLogo(int teamId);
    void UnsetTeamLogo();
    void SetNoFrameImage(int index);

    // Of each entry. They bear any index.

    void LoadCardImage(int index);
    void ReleaseCardImage(int index);
    bool IsFinishCardLoad(int index) const;
    Ref<Node> GetItemCardUI(int index) const;
    Ref<CardUI> GetCharaCardUI(int index) const;
    Ref<CardUI> GetDummyCharaCardUI(int index) const;

    // For those who work on the show

    void SetLoopPlay(bool enabled);
    void ToggleLoopPlay() { SetLoopPlay(!m_EnabledLoopPlay); }
    bool EnabledLoopPlay() const { return m_EnabledLoopPlay; }

    FIELDS(m_DebugGroup, m_LoopPlayLabel, m_AtlasGacha, m_EffectFocusingLineTexture,
           m_EffectUpTexture, m_GachaTobboLTexture, m_GachaTobboTexture, m_GachaTobboBGTexture,
           m_CharaNoFrameImage, m_TeamLogo, m_TeamLogoWhite, m_CharaThumbnails, m_CardPool,
           m_battleAura, m_GachaAnimator, m_ItemCardBase)
    METHODS(GachaScene, ToggleLoopPlay)

private:
    void LoadSituationTextures();
    void UnloadTextures();
    void SetupAllNoFrameCharaImage();
    void LoadAllCharaThumbnailImage();
    Routine CacheAllCharaCardUI();
    void LoadAllCharaCardUI();
    void CloseScene();
    void GiveBack();

    Need<Node> m_DebugGroup;
    Need<Label> m_LoopPlayLabel;
    Need<Atlas> m_AtlasGacha;
    // Filled from the bundle, each only for draws that show it
    Need<PictureView> m_EffectFocusingLineTexture, m_EffectUpTexture, m_GachaTobboLTexture,
        m_GachaTobboTexture, m_GachaTobboBGTexture;
    Need<PictureView> m_CharaNoFrameImage;
    Need<PictureView> m_TeamLogo, m_TeamLogoWhite;
    std::vector<Ref<PictureView>> m_CharaThumbnails;  // by entry; those beyond them have none
    Need<Node> m_CardPool;
    Need<GachaBatterAura> m_battleAura;
    Need<GachaAnimator> m_GachaAnimator;
    Need<PictureView> m_ItemCardBase;

    std::vector<LazyLoadCardUIContainer> m_GachaCardContainers;
    std::vector<std::unique_ptr<LazyLoadTextureContainer>>
        m_CharaNoFrameTextureContainerList;  // null for an item
    int m_logoTeam = 0;
    bool m_EnabledLoopPlay = false;
    bool m_hasEntered = false;  // and not given back what it took
    bool m_PhysicsAutoSimulationTemp = true, m_Physics2DAutoSimulationTemp = true;
};

}  // namespace game
