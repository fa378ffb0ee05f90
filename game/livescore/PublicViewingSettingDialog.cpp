/*
 * Lets the player choose clubs and kinds of notice, and keeps the choice on the server. Show
 * fetches the stored setting and opens the dialog only once Setup has filled it in. Clicks change
 * just m_teams and the check marks; OK gathers them through Chosen, sets the device's own flag and
 * sends the rest. Closing without OK drops the changes, as the next Show loads afresh.
 */
#include "game/livescore/PublicViewingSettingDialog.h"

#include <algorithm>

#include "engine/files/Settings.h"
#include "game/app/UtilSystem.h"
#include "game/data/JSONMerge.h"
#include "game/data/NumberText.h"
#include "game/livescore/DBRequestPublicViewing.h"
#include "game/net/CommonData.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(PublicViewingSettingDialog)

void PublicViewingSettingDialog::Show(CloseCallback endCallback) {
    SetCloseCallback(std::move(endCallback));
    // The overlay's: this node still sleeps.
    GUIOverlayManager::I()->StartRoutine(Load());
}

Routine PublicViewingSettingDialog::Load() {
    // Checked after the wait, before any member is touched: the node may have been destroyed in
    // the meantime.
    const Ref<PublicViewingSettingDialog> self = this;
    const JSONElement reply =
        co_await Ask<PublicViewing::DBRequestGetSetting>().WithSign().OrElse(nullptr);
    if (!self) co_return;  // gone with its scene
    SettingData setting;
    JSONMerge::Read(setting, reply);
    Setup(setting);
    PlayInAnimation(nullptr);
}

void PublicViewingSettingDialog::Setup(const SettingData& setting) {
    m_teams = setting.teamIds;
    // An id without a mark could not be clicked away, and would keep m_teams from being empty, on
    // which the button for all clubs depends.
    std::erase_if(m_teams, [](int team) { return team < 1 || team > TEAMCOUNT; });
    ShowTeams();
    m_StartingCheck->SetActive(setting.noticeStarting);
    m_AddScoreCheck->SetActive(setting.noticeAdditional);
    m_GameEndCheck->SetActive(setting.noticeEnd);
}

void PublicViewingSettingDialog::ShowTeams() {
    for (int place = 0; place < static_cast<int>(m_TeamMark.size()); ++place) {
        const Ref<SpriteView>& mark = m_TeamMark[static_cast<size_t>(place)];
        // Marks follow the standings while m_teams holds club ids, so a choice stays with its club
        // when the order changes.
        const int team = CommonData::TeamRanking::GetTeamId(place);
        const bool isOn = std::ranges::find(m_teams, team) != m_teams.end();
        UtilSystem::SetTeamMascotIcom(mark, team);
        mark->SetColour(isOn ? Colour::White : Colour::Grey);
        mark->Owner().Children().front()->SetActive(!isOn);  // the cover
    }
    // The picture names what the next click does: "all_on" when no club is chosen, otherwise
    // "all_off".
    m_TeamAllOnOff->SetSprite(m_teams.empty() ? "all_on" : "all_off");
}

void PublicViewingSettingDialog::OnClickMisc(const Ref<Node>& obj) {
    const std::string& name = obj->Name();
    const auto toggle = [](const Need<Node>& check) { check->SetActive(!check->Active()); };
    // Must be tested before the prefix "Team", which this name has as well.
    if (name == "TeamButton") {
        // Read before the list is cleared. With five clubs chosen the first click leaves none, the
        // second chooses 1 to 12.
        const bool isAll = m_teams.empty();
        m_teams.clear();
        for (int team = 1; isAll && team <= TEAMCOUNT; ++team) m_teams.push_back(team);
        ShowTeams();
    } else if (name.starts_with("Team")) {
        // "Team3" is the mark at index 3. A rest that is no number, or an index without a mark,
        // ends here without a sound.
        const auto place = NumberText::ReadInteger<int>(std::string_view(name).substr(4));
        if (!place || *place < 0 || *place >= static_cast<int>(m_TeamMark.size())) return;
        const int team = CommonData::TeamRanking::GetTeamId(*place);
        // Erasing nothing means that the club was not chosen yet, so it is added.
        if (std::erase(m_teams, team) == 0) m_teams.push_back(team);
        ShowTeams();
    } else if (name == "Stamem") {
        toggle(m_StartingCheck);
    } else if (name == "Score") {
        toggle(m_AddScoreCheck);
    } else if (name == "GameEnd") {
        toggle(m_GameEndCheck);
    } else {
        return;
    }
    GuiSoundHelper::PlayOKSound();
}

PublicViewingSettingDialog::SettingData PublicViewingSettingDialog::Chosen() const {
    SettingData setting{.teamIds = m_teams,
                        .noticeStarting = m_StartingCheck->Active(),
                        .noticeAdditional = m_AddScoreCheck->Active(),
                        .noticeEnd = m_GameEndCheck->Active()};
    // Clicks append in any order; sorted, 7 and then 2 are sent as "2,7".
    std::ranges::sort(setting.teamIds);
    return setting;
}

void PublicViewingSettingDialog::OnClickOK(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    const SettingData setting = Chosen();
    // Set at once, without waiting for the server's reply.
    SetNoticeEnabled(setting.GetEnabled());
    StartRoutine(Save(setting));
}

/// Closes whatever the server says: an error has been shown by then.
Routine PublicViewingSettingDialog::Save(SettingData setting) {
    const std::string teams = fmt::format("{}", fmt::join(setting.teamIds, ","));
    // Used twice: OrElse takes it for a failed request, the last line is for an answered one.
    const auto close = [this] { PlayOutAnimation(nullptr); };
    co_await Ask<PublicViewing::DBRequestSetSetting>(teams, setting.noticeStarting,
                                                     setting.noticeAdditional, setting.noticeEnd)
        .WithSign()
        .OrElse(close);
    close();
}

void PublicViewingSettingDialog::OnClickClose(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
    PlayOutAnimation(nullptr);
}

bool PublicViewingSettingDialog::IsNoticeEnabled() {
    return Settings::GetInt(PPVNoticeEnableKey) != 0;
}

void PublicViewingSettingDialog::SetNoticeEnabled(bool enabled) {
    // Saves a needless flush when nothing changes, but a missing key is written even if the value
    // read is the same, so the key exists after the first call.
    if (enabled == IsNoticeEnabled() && Settings::Has(PPVNoticeEnableKey)) return;
    Settings::SetInt(PPVNoticeEnableKey, enabled);
    Settings::Flush();
}

}  // namespace game
