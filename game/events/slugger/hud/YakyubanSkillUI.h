#pragma once

#include "game/events/slugger/YakyuBanData.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Cuts in with the batter whose skill works, or with the item of the special panel. A routine may
/// wait until it has ended: at once without its picture.
class YakyubanSkillUI : public UtilUIBase {
public:
    void OnBegin() override;
    void OnDestroy() override;

    Answer<> Show(const YakyuBanData::BattingBatter& batter);
    Answer<> ShowSpecial();
    void DoShow() { PlayCutin("SkillEffect"); }
    void EndCallbackEvent();  // the end of its clips

    FIELDS(m_BackImage, m_NameLabel, m_NumberLabel, m_Board, m_Position, m_TeamLogo, m_AbiName,
           m_SkillType, m_CharaRoot, m_CharaImg, m_SpecialRoot, m_SpecialImg, m_Fade, m_Base)
    METHODS_OF(YakyubanSkillUI, UtilUIBase, EndCallbackEvent)

private:
    void Prepare(Vec3 base, float back, int height);
    /// Plays the clip once the picture is there.
    void ShowPicture(const Ref<PictureView>& view, const std::string& url, const char* clip);
    void PlayCutin(std::string_view ending);

    Need<PictureView> m_BackImage;
    Need<Label> m_NameLabel, m_NumberLabel;
    Need<SpriteView> m_Board;
    Need<SpriteView> m_Position;
    Need<PictureView> m_TeamLogo;
    Need<Label> m_AbiName;
    Need<SpriteView> m_SkillType;
    Need<Node> m_CharaRoot;
    Need<PictureView> m_CharaImg;
    Need<Node> m_SpecialRoot;
    Need<PictureView> m_SpecialImg;
    Need<Node> m_Fade;
    Need<Node> m_Base;
    Answer<> m_Ended;
};

}  // namespace game
