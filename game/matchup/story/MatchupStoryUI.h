#pragma once

#include <array>
#include <string>
#include <vector>

#include "game/matchup/story/MatchupStory.h"
#include "game/matchup/story/MatchupStoryTalkItem.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Atlas.h"
#include "toolkit/PictureView.h"
#include "toolkit/ScrollView.h"

namespace game {

class MatchupStoryScene;

/// Plays a story: a page a tap, each a balloon over those before it, in front of up to three
/// figures and a background. Ends in MatchupStoryScene::EndRead, behind a black cover.
class MatchupStoryUI : public UtilUIBase {
public:
    INNER_ENUM(BalloonType, None = 0, Left, Center, Right, Shout, Narration)
    INNER_ENUM(CharaAnimationType, None = 0, FadeIn, FadeOut, SlideIn, SlideOut, StepIn, JumpIn,
               Dash, Shake, Seesaw, Sway, Hop)

    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnFrame() override;

    void SetScene(const Ref<MatchupStoryScene>& scene) { m_StoryScene = scene; }
    /// Stories of events have a frame of their own.
    void SetStoryData(const MatchupData::Story& data, bool isEvent);
    void DestroyPanel();  // ready for the next one

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_FrontBG, m_BackBG, m_Image, m_LeftChara, m_CenterChara, m_RightChara, m_BaseTalkItem,
           m_ScrollView, m_NextButton, m_BackgroundImage, m_MatchupAtlas)

private:
    Routine StartTalk();
    void OnPress(Vec2 pixels) { m_TouchPos = pixels; }
    void OnRelease(Vec2 pixels);
    void TouchNextConversation();
    void Close();

    void CreateTalkListItem();
    void SetupPanelEndPosition();

    void LoadFrame(bool isEvent);
    void LoadPicture(const Ref<PictureView>& view, const std::string& name,
                     const std::string& instead);
    void SetBG(const std::string& name);
    void SwitchBG();
    void SetImage(const MatchupData::StoryPage& page);

    std::array<Ref<PictureView>, 3> Charas() const;
    void SetChara(const MatchupData::StoryPage& page);
    void LoadChara(size_t place, const std::string& name);
    void SetCharaAnimation(const Ref<PictureView>& chara, int animation);
    void SetAnime(const Ref<PictureView>& chara, const std::string& clip);
    void StopAnimation();

    Need<PictureView> m_FrontBG, m_BackBG;  // the one in front fades out over the next
    Need<PictureView> m_Image;              // an added picture
    Need<PictureView> m_LeftChara, m_CenterChara, m_RightChara;
    Need<MatchupStoryTalkItem> m_BaseTalkItem;
    Need<ScrollView> m_ScrollView;
    Need<Node> m_NextButton;              // marks that a tap leads on
    Need<PictureView> m_BackgroundImage;  // the frame
    Ref<Atlas> m_MatchupAtlas;

    MatchupData::Story m_Data;
    Ref<MatchupStoryScene> m_StoryScene;
    std::vector<Ref<MatchupStoryTalkItem>> m_TalkItemList;  // the newest last
    bool m_StartTalk = false;
    bool m_IsNextPanel = true;  // no background is changing
    bool m_isClosing = false;
    Vec2 m_TouchPos{0};
    std::string m_bgName;  // of the pictures on show
    std::array<std::string, 3> m_charaNames;
};

}  // namespace game
