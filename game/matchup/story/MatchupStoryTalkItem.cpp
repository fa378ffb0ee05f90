/*
 * Fills a balloon from one page of a story: its type chooses picture, tip and text colour, and its
 * line breaks add height. SetTalkInfo belongs to a fresh balloon, because it adds to the height
 * and may shift the label from where they stand.
 */
#include "game/matchup/story/MatchupStoryTalkItem.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "game/app/Debug.h"
#include "game/matchup/story/MatchupStoryUI.h"

namespace game {

COMPONENT(MatchupStoryTalkItem)

void MatchupStoryTalkItem::SetTalkInfo(const MatchupData::StoryPage& data) {
    using enum MatchupStoryUI::BalloonType;
    // Indexed by balloonType, so the order must follow the enum from None to Narration; the range
    // check below guards the access.
    constexpr std::array TalkPanelSpriteName{"comment_1", "comment_1", "comment_1",
                                             "comment_1", "comment_2", "comment_3"};
    constexpr int shoutWidth = 610, shoutHeight = 110;
    const auto type = static_cast<MatchupStoryUI::BalloonType>(data.balloonType);
    // For words in colour.
    m_TalkLabel->SetColour(type == Narration ? Colour::White : Colour::Black);
    m_TalkLabel->SetText((type == Narration ? "[d8f3f7]" : "[144252]") + data.msg + "[-]");
    if (type >= None && type <= Narration) {
        m_Bg->SetSprite(TalkPanelSpriteName[static_cast<size_t>(data.balloonType)]);
        // Types that point at nobody, such as Shout and Narration, take the fourth tip.
        ShowPlace(type == Left ? 0 : type == Center ? 1 : type == Right ? 2 : 3);
    } else {
        // No index equals -1, so this hides every tip.
        ShowPlace(-1);
        Debug::LogError("balloonType is error !!");
    }
    if (type == Shout) {
        const int before = m_Bg->Height();
        m_Bg->SetSize(shoutWidth, shoutHeight);
        m_TalkLabel->SetAlign(TextAlign::Centre);
        Node& label = m_TalkLabel->Owner();
        // Half the lost height goes to the label: from 150 down to 110 it moves up by 20.
        label.SetLocalPosition(label.LocalPosition() +
                               Vec3(0, static_cast<float>((before - shoutHeight) / 2), 0));
    }
    const auto lines = static_cast<int>(std::ranges::count(data.msg, '\n'));
    // Comes after the fixed size of a shout, which would otherwise undo it. With height 110, two
    // line breaks, font size 24 and spacing 6 it gives 110 + 2 * 30 = 170.
    m_Bg->SetHeight(m_Bg->Height() +
                    lines * (m_TalkLabel->FontSize() + m_TalkLabel->LineSpacing()));

    if (data.balloonAnimation == 1) {
        // MatchupStoryUI ignores taps until the shake has ended and cleared this.
        m_IsShake = true;
        Tween::Shake(*this, {0.05f, 0.05f, 0},
                     {.seconds = 0.5f, .onComplete = [this] { m_IsShake = false; }});
    } else if (data.balloonAnimation != 0) {
        Debug::LogError("error!! balloonAnimation Type = {}", data.balloonAnimation);
    }
}

void MatchupStoryTalkItem::ShowPlace(int place) {
    for (size_t i = 0; i < m_BalloonType.size(); ++i) {
        m_BalloonType[i]->Owner().SetActive(static_cast<int>(i) == place);
    }
}

void MatchupStoryTalkItem::EndTalk() {
    m_TextEffect->Finish();
    m_TextEffect->SetBBIsTalkFinish(true);
}

void MatchupStoryTalkItem::SetGrayOut() {
    // Multiplies what is there, so white becomes about 0.67 and a second call would darken it
    // further.
    constexpr float dimmed = 1 / 1.5f;
    const auto dim = [](const Ref<SpriteView>& sprite) {
        const Colour colour = sprite->GetColour();
        sprite->SetColour({colour.r * dimmed, colour.g * dimmed, colour.b * dimmed, 1});
    };
    dim(m_Bg);
    for (const auto& tip : m_BalloonType) dim(tip);
}

}  // namespace game
