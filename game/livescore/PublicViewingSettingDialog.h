#pragma once

#include <string>
#include <vector>

#include "game/ui/UtilUIDialogBase.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Which clubs' games the player wants to be told of, and what of them. The server keeps it; the
/// device only remembers whether he wants anything at all.
class PublicViewingSettingDialog : public UtilUIDialogBase {
public:
    static constexpr int TEAMCOUNT = 12;
    static constexpr const char* PPVNoticeEnableKey = "PPVNoticeEnable";

    struct SettingData {
        FIELDS(teamIds, noticeStarting, noticeAdditional, noticeEnd)

        bool GetEnabled() const { return noticeStarting || noticeAdditional || noticeEnd; }

        std::vector<int> teamIds;
        bool noticeStarting = false, noticeAdditional = false, noticeEnd = false;
    };

    /// Opens when the server has answered; without an answer nothing opens, and nobody is called.
    void Show(CloseCallback endCallback);
    void OnClickMisc(const Ref<Node>& obj) override;
    void OnClickOK(const Ref<Node>& obj) override;
    void OnClickClose(const Ref<Node>& obj) override;

    static bool IsNoticeEnabled();
    static void SetNoticeEnabled(bool enabled);

    FIELDS_OF(UtilUIDialogBase, m_TeamMark, m_TeamAllOnOff, m_StartingCheck, m_AddScoreCheck,
              m_GameEndCheck)

private:
    Routine Load();
    Routine Save(SettingData setting);
    void Setup(const SettingData& setting);
    SettingData Chosen() const;
    void ShowTeams();

    std::vector<Ref<SpriteView>> m_TeamMark;  // in the order of the standings
    Need<SpriteView> m_TeamAllOnOff;
    Need<Node> m_StartingCheck, m_AddScoreCheck, m_GameEndCheck;
    std::vector<int> m_teams;  // chosen ones
};

}  // namespace game
