/*
 * Lets the league's emblem be rebuilt from base, frame and motif. Opening puts the carousels on
 * the parts that the league has now and keeps their numbers. A click goes to the carousels first;
 * one that they don't take closes the dialog and decides, and a request goes out only if a number
 * differs from those kept.
 */
#include "game/league/detail/LeagueEmblemEditDialog.h"

#include <algorithm>

#include "game/league/data/LeagueData.h"
#include "game/league/data/LeagueUtil.h"
#include "game/league/detail/LeagueDetailUI.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(LeagueEmblemEditDialog)

using namespace League;

/// While it slides in, the carousels stand on the league's parts already.
void LeagueEmblemEditDialog::Setup() {
    m_IconSelecter->ShowPreview(false);
    m_IconSelecter->Setup();
    SetFirstPosition();
}

void LeagueEmblemEditDialog::DoOpenCallback() {
    LeagueEditDialog::DoOpenCallback();
    SetFirstPosition();
    m_IconSelecter->ShowPreview(true);
}

void LeagueEmblemEditDialog::SetFirstPosition() {
    const TopData& top = LeagueData::Top();
    const GuildInfo& guild = top.guildInfo;
    const auto place = [&top](EmblemPartsType type, int color, int pattern) {
        const EmblemPartsInfo* info = top.GetEmblemPartsInfo(type);
        // A negative index becomes 0, as does a type without info, so such a carousel starts on
        // its first part.
        return info ? std::max(info->IndexOf(color, pattern), 0) : 0;
    };
    m_IconSelecter->CentreOn({place(EmblemPartsType::BASE, guild.ebc, guild.ebp),
                              place(EmblemPartsType::FRAME, guild.efc, guild.efp),
                              place(EmblemPartsType::MOTIF, 0, guild.em)});
    // Read back from the carousels, not from the places above, because Decide compares with what
    // they report.
    m_prevIconSelecterNumber = m_IconSelecter->Numbers();
}

void LeagueEmblemEditDialog::OnClickMisc(const Ref<Node>& obj) {
    GuiSoundHelper::PlayOKSound();
    if (m_IconSelecter->OnClick(obj->Name())) return;
    Close(NONE);
    Decide();
}

void LeagueEmblemEditDialog::Decide() {
    if (m_IconSelecter->Numbers() == m_prevIconSelecterNumber) {
        Tell("リーグフラッグ変更", "リーグフラッグが変更されていません");
    } else {
        m_DetailUI->Change(LeagueUtil::DBRequsetLeagueEmblemEdit(m_IconSelecter->Chosen()));
    }
}

}  // namespace game
