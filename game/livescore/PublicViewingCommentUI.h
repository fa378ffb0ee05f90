#pragma once

#include <deque>
#include <string>
#include <vector>

#include "engine/motion/ClipPlayer.h"
#include "game/livescore/PublicViewingData.h"
#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"
#include "toolkit/TextInput.h"

namespace game {

/// A fan's message. It goes with the end of its clip.
class PublicViewingBalloonUI : public Component {
public:
    void Show(const std::string& text, int stamp, int depth);
    void MoveTo(float y);
    bool IsShowing() const { return Owner().Active(); }

    FIELDS(m_Balloon, m_Text, m_Stamp)

    int m_posIndex = 0;  // from the newest on

private:
    Routine HideAfterClip();

    Need<SpriteView> m_Balloon;
    Need<Label> m_Text;
    Need<SpriteView> m_Stamp;
};

/// The fans' messages, each side's in a column of its own: those for the home team rise on the
/// left. What comes together shows one after another.
class PublicViewingCommentUI : public Component {
public:
    struct Side {
        FIELDS(m_Base, m_Balloon, m_Text)

        Need<PublicViewingBalloonUI> m_Base;  // to copy
        Colour m_Balloon, m_Text;

        std::vector<Ref<PublicViewingBalloonUI>> balloons;
        std::deque<PublicViewing::GameChatData> waiting;
        float delay = 0;  // seconds between two
        float time = 0;   // until the next
    };

    void OnFrame() override;

    void SetLeftTeamId(int teamId) { m_LeftTeamId = teamId; }
    /// New ones are spread over so many seconds.
    void AddComments(const std::vector<PublicViewing::GameChatData>& chat, int interval);
    void AddComment(const PublicViewing::GameChatData& chat);
    void ShowAtOnce(const PublicViewing::GameChatData& chat);  // before those that wait
    bool IsBlockChatId(int64_t chatId) const;                  // it was taken before
    void Clear();

    FIELDS(m_Left, m_Right, m_fMinPosY, m_fPosDistance)

private:
    Side& SideOf(int teamId) { return teamId == m_LeftTeamId ? m_Left : m_Right; }
    void Release(Side& side);
    void ShowBalloon(Side& side, const PublicViewing::GameChatData& message);

    Side m_Left, m_Right;
    float m_fMinPosY = -400, m_fPosDistance = 76;
    int m_LeftTeamId = 0;
    int m_Depth = 0;
    std::deque<int64_t> m_chatIDs;
};

/// A text for a team, or a stamp: answers 0 or the stamp's number, -1 for neither.
class PublicViewingCommentDialog : public UtilUIDialogBase {
public:
    void Show(const std::string& initText, CloseCallback closeCallback);
    std::string GetComment() const { return m_CommentInput->Value(); }

    void OnClickSelect(const Ref<Node>& obj, int nNum) override;
    void OnClickMisc(const Ref<Node>& obj) override;  // between text and stamps
    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    FIELDS_OF(UtilUIDialogBase, m_CommontParent, m_StampParent, m_CommentInput, m_InputMax)

private:
    void Choose(int number);

    Need<Node> m_CommontParent, m_StampParent;
    Need<TextInput> m_CommentInput;
    int m_InputMax = 20;  // in UTF-16 units
};

}  // namespace game
