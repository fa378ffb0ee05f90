/*
 * Fills one row of a player list from a player's record: picture, texts, parameters, places and
 * condition. Init paints the whole row and keeps the record. ShowDiffStatus later paints a newer
 * record over it and compares the two, so Init has to come first. Show has to come before it as
 * well, since an inactive row ignores the change.
 */
#include "game/events/owner/players/CharaListItem.h"

#include <algorithm>
#include <array>

#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/app/UtilSystem.h"
#include "game/dugout/data/UtilDugout.h"
#include "game/events/owner/data/ManagementUtil.h"
#include "game/resources/SoundManager.h"
#include "game/ui/widgets/RowScroll.h"

namespace game::Management {

COMPONENT(Management::CharaListItem)

namespace {

constexpr std::array PitcherParams = {"st_fast", "st_control", "st_change"},
                     BatterParams = {"st_hit", "st_defense", "st_run"};
constexpr Colour WORSE{0, 1.0f / 3, 1};

std::string LevelText(const CharaData& data) {
    return fmt::format("育成度{}%", data.levelRate);
}

std::string PopularText(const CharaData& data) {
    return fmt::format("【人気】{}", data.popular);
}

// A punch may cut off an earlier one midway. Stopping that and going back to scale 1 keeps the
// part from growing out of a half-finished size.
void Punch(Component& part) {
    constexpr float AMOUNT = 1.2f;
    Tween::Stop(part);
    part.Owner().SetLocalScale(Vec3(1));
    Tween::PunchScale(part, {AMOUNT, AMOUNT, 0}, {.seconds = 0.3f, .easing = Easing::CubicInOut});
}

// An empty place hides the frame.
void MoveOnto(Node& frame, const Ref<SpriteView>& place) {
    frame.SetActive(bool(place));
    if (place) frame.SetPosition(place->Owner().Position());
}

}  // namespace

void CharaListItem::Init(const Chara& data, bool canTrain) {
    Tween::Stop(*this);  // the slide of whom it showed before
    m_CacheCharaData = data;
    // Rows are used again for other players. If this stayed set, ShowDiffStatus would return at
    // once for the next one.
    m_IsShowDiff = false;
    ShowRowPicture(m_Thumbnail, data->GetThumbnailUrl());
    UtilSystem::SetMiniTeamIcom(m_TeamLogo, data->teamId);
    m_Name->SetText(data->name);
    m_Level->SetText(LevelText(*data));
    // White again, as ShowDiffStatus may have left the text in another colour.
    m_Level->SetColour(Colour::White);
    m_StartingMember->SetActive(data->IsStartMember());
    m_Season->Setup(data->seasonId);
    ShowParams(*data);
    ShowPlaces(*data);
    m_Condition->Init(data->condition, false);
    m_Condition->Show();
    m_Popular->SetText(PopularText(*data));
    m_Popular->SetColour(Colour::White);
    m_Salary->SetText(
        fmt::format("【年俸】{}pt", ManagementUtil::GetMoneyConvertToString(data->salary)));
    m_ShapeIcon->Owner().SetActive(canTrain);
    // The first choice follows from his condition: he trains only at the best one. This holds even
    // when the icon is hidden; CharaListUI may replace it afterwards through the fill callback of
    // CharaRows.
    SetTrainingMode(data->condition == CharaData::BEST_CONDITION);
}

void CharaListItem::ShowParams(const CharaData& data) {
    const auto& names = data.IsPitcher() ? PitcherParams : BatterParams;
    for (size_t i = 0; i < m_ParamSprite.size(); ++i) m_ParamSprite[i]->SetSprite(names.at(i));
    for (size_t i = 0; i < m_ParamText.size(); ++i) {
        m_ParamText[i]->SetText(std::to_string(data.GetParam(i)));
    }
}

void CharaListItem::ShowPlaces(const CharaData& data) {
    ManagementUtil::SetupBatterOrderSprite(data, m_BattingOrder, m_BattingOrderNumber);
    ManagementUtil::SetupPositionsSprite(data, m_Position, m_ProperPositionMark);
    const bool isStarter = data.IsStartMember();
    const bool isSetShown = isStarter && ManagementUtil::IsViewSetPosition(data);
    m_SetPosition->Owner().SetActive(isSetShown);
    const std::string name = UtilDugout::GetPositionSpriteName(data.GetPosLineup());
    m_SetPosition->SetSprite(name);
    // Looks for his lineup position among the positions he can play, by sprite name. Only enabled
    // sprites count, so that the frame doesn't land on a hidden one.
    const auto shown = std::ranges::find_if(m_Position, [&name](const Ref<SpriteView>& sprite) {
        return sprite->Enabled() && sprite->Sprite() == name;
    });
    Ref<SpriteView> place;
    // His own position sprite comes first, then m_SetPosition if that shows. With neither, the
    // place stays empty and the frame goes.
    if (isStarter && shown != m_Position.end()) {
        place = *shown;
    } else if (isSetShown) {
        place = m_SetPosition.Get();
    }
    MoveOnto(*m_CurPosition, place);
    // The lineup counts from 1: with nine sprites, 1 takes index 0 and 9 takes index 8, while 10
    // hides the frame.
    const bool bats = data.IsBatter() && isStarter && data.lineup <= int(m_BattingOrder.size());
    MoveOnto(*m_CurBattingOrder, bats ? m_BattingOrder[size_t(data.lineup) - 1] : nullptr);
}

void CharaListItem::Show(bool slides) {
    constexpr float OUTSIDE = 1000;
    Vec3 position = Owner().LocalPosition();
    // Only x changes; the height is the one that CharaRows has given the row.
    position.x = slides ? OUTSIDE : 0;
    Owner().SetLocalPosition(position);
    Owner().SetActive(true);
    if (!slides) return;
    Tween::Move(*this, {.x = 0}, {.seconds = 0.3f, .easing = Easing::CubicInOut, .local = true});
}

void CharaListItem::SetTrainingMode(bool isTraining) {
    m_IsTraining = isTraining;
    m_ShapeIcon->SetSprite(isTraining ? "Icon_Practice" : "Icon_Rest2");
}

void CharaListItem::ShowDiffStatus(const Chara& dataDiff, bool isSound) {
    // The reveal routine and SetAllDiffStatus may both reach the same row. The flag lets the first
    // call win, so sound and punch come once.
    if (!dataDiff || !Owner().Active() || m_IsShowDiff) return;
    m_IsShowDiff = true;
    if (isSound) App::Sound()->PlaySE("7");
    m_Condition->Init(dataDiff->condition, false);
    m_Condition->Show();
    Punch(*m_Condition);
    m_Level->SetText(LevelText(*dataDiff));
    // Only a rise is marked. A lower level gets its new text but stays white, whereas popularity
    // below is marked both ways: from 40 to 35 it turns WORSE and punches.
    if (dataDiff->levelRate > m_CacheCharaData->levelRate) {
        m_Level->SetColour(Colour::Yellow);
        Punch(*m_Level);
    }
    m_Popular->SetText(PopularText(*dataDiff));
    if (dataDiff->popular != m_CacheCharaData->popular) {
        m_Popular->SetColour(dataDiff->popular > m_CacheCharaData->popular ? Colour::Yellow
                                                                           : WORSE);
        Punch(*m_Popular);
    }
    ShowParams(*dataDiff);
}

}  // namespace game::Management
