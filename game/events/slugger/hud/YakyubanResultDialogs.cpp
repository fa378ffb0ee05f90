/*
 * Fills the two dialogs that follow a battle: one with its points, one with the player's rankings.
 * The dialog queue enters through FuncForShowInSeaquece, which unpacks the battle and calls the
 * Show of the actual dialog. Each Show stores the close callback, fills its labels, sets the rush
 * and badge pictures through the shared base and then plays the opening animation. The dialogs may
 * be shown again, so texts and positions are set so as not to pile up.
 */
#include "game/events/slugger/hud/YakyubanResultDialogs.h"

#include <cmath>

#include "engine/data/Date.h"
#include "game/data/UtilCommonString.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

COMPONENT(YakyubanResultUI)
COMPONENT(YakyuBan_RankingResultDialog)

namespace {

Ref<Texture> Picture(const char* name) {
    const auto& bundles = AssetBundleManager::order();
    return bundles ? bundles->Load<Texture>(AssetBundleId::YAKYUBAN, name) : nullptr;
}

std::string Points(const std::string& colour, int points) {
    // The brackets are the label's colour tags: 120 points in ff0000 give "[ff0000]120[-] pt". The
    // line break at the end lets rows be joined into a column.
    return fmt::format("[{}]{}[-] pt\n", colour, points);
}

std::string TagOf(Colour colour) {
    // Rounds instead of cutting off: 0.5 * 255 = 127.5 becomes 128, written as 80. Parts must lie
    // between 0 and 1 to give two digits each.
    const auto part = [](float value) { return std::lround(value * 255); };
    return fmt::format("{:02X}{:02X}{:02X}", part(colour.r), part(colour.g), part(colour.b));
}

}  // namespace

// Both

void YakyubanResultDialogBase::FuncForShowInSeaquece(const DisplayData& data,
                                                     CloseCallback closeCallback) {
    // any_cast demands exactly this pointer type and throws for another, even a shared_ptr to
    // const data. The pointer must not be null, as it is dereferenced at once.
    Show(*std::any_cast<std::shared_ptr<YakyuBanData>>(data.at(DATA)), std::move(closeCallback));
}

void YakyubanResultDialogBase::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayOKSound();
    PlayOutAnimation(nullptr);
}

void YakyubanResultDialogBase::ShowRush(bool isRush) {
    m_RushImage->SetActive(isRush);
    m_RushBack->Owner().SetActive(isRush);
    if (isRush) m_RushBack->SetTexture(Picture("waku_bg"));
}

void YakyubanResultDialogBase::ShowBadge(bool isHighScore, bool isRush) {
    constexpr float besideRush = 130;
    Vec3 place = m_ClearImage->Owner().LocalPosition();
    // Only x changes: the badge moves aside for the rush image and otherwise stands at 0.
    place.x = isRush ? besideRush : 0;
    m_ClearImage->Owner().SetLocalPosition(place);
    m_ClearImage->Owner().SetActive(isHighScore || isRush);
    if (isHighScore || isRush) {
        // A high score takes precedence if there was a rush as well.
        m_ClearImage->SetTexture(Picture(isHighScore ? "stagehighscore" : "dynamiterush_bonus"));
    }
}

// The battle

void YakyubanResultUI::Show(const YakyuBanData& data, CloseCallback callback) {
    constexpr float rushRow = 62;
    const bool isRush = data.m_Stage.rushRate > 0;
    SetCloseCallback(std::move(callback));
    ShowSpecialPoints(data);
    ShowPoints(data.m_Status);
    m_LabelPoint2->SetText(
        fmt::format("{:.1f}\n{:.1f}", data.m_Status.runsRate, data.m_Stage.pitcherRate));
    ShowTotal(data.m_Status.total);
    ShowRush(isRush);
    m_RushBonus->SetActive(isRush);
    m_RushRate->SetText(fmt::format("[ff0000]{}[-]", data.m_Stage.rushRate));
    // Measured from m_Line2, not from its own last position, so showing the dialog again doesn't
    // push it further down. Without a rush it falls onto m_Line2 and closes the gap of the hidden
    // row.
    m_Line3->SetLocalPosition(m_Line2->LocalPosition() - Vec3(0, isRush ? rushRow : 0, 0));
    ShowBadge(data.isHighScore, isRush);
    PlayInAnimation(nullptr);
}

void YakyubanResultUI::ShowSpecialPoints(const YakyuBanData& data) {
    const bool isSpecial = data.m_Stage.isSpecial;
    m_SpecialResultUI->SetActive(isSpecial);
    // Without the special part, the rest is shifted to other heights.
    m_AllParent->SetLocalPosition({0, isSpecial ? 0 : -122, 0});
    m_NormalPointUI->SetLocalPosition({0, isSpecial ? 0 : 164, 0});
    const std::string colour = TagOf(m_SpecialPointColor);
    m_SpecialPointLabel->SetText(Points(colour, data.m_Status.specialPoint) +
                                 Points(colour, data.m_Status.totalSpecialPoint));
}

void YakyubanResultUI::ShowPoints(const YakyuBanData::Status& status) {
    constexpr const char *red = "ff0000", *perfect = "\nパーフェクトボーナス";
    std::string counts, points, captions = m_LabelTitle->Text();
    // Counts and points are separate labels, so ResultCounts and ResultScores must deliver their
    // rows in the same order to line up with the captions.
    for (const int count : status.ResultCounts()) counts += fmt::format("{} 本\n", count);
    for (const int score : status.ResultScores()) points += Points(red, score);
    // The dialog may be shown again.
    if (const size_t row = captions.find(perfect); row != captions.npos) captions.erase(row);
    if (status.perfectBonus != 0) {
        // This caption brings its own line break in front, whereas the other two columns already
        // end in one.
        captions += perfect;
        counts += fmt::format("{}アウト", status.outs);
        points += Points(red, status.perfectBonus);
    }
    m_LabelTitle->SetText(captions);
    m_LabelCount->SetText(counts);
    m_LabelPoint->SetText(points);
}

void YakyubanResultUI::ShowTotal(int score) {
    // Takes the digits from the right: 305 sets 5, then 0, then 3, after which score is 0 and the
    // higher places are switched off. The 0 in the middle stays because score is still 30 there.
    // Digits beyond the list's size are dropped.
    for (size_t i = 0; i < m_lstScore.size(); ++i, score /= 10) {
        m_lstScore[i]->Owner().SetActive(i == 0 || score >= 1);
        if (score >= 1) m_lstScore[i]->SetSprite(fmt::format("{}_up", score % 10));
    }
}

// The rankings

void YakyuBan_RankingResultDialog::Show(const YakyuBanData& data, CloseCallback callback) {
    const bool isRush = data.m_Stage.rushRate > 0;
    SetCloseCallback(std::move(callback));
    m_DailyRankingText->SetText("ランキング" + Date::Local(Date::Now()).Format("MM/dd"));
    m_RankingStageName->SetText(UtilCommonString::GetTeamShortName(data.m_Stage.teamId));
    size_t row = 0;
    // A battle that was over when the scene opened has brought no rankings.
    for (const auto& summary : {data.total, data.daily, data.world}) {
        const bool isKnown = summary && summary->ranking;
        m_PointList.at(row)->SetText(isKnown ? fmt::format("{}pt", summary->ranking->point) : "");
        m_RankList.at(row)->SetText(isKnown ? fmt::format("{}位", summary->ranking->rank) : "");
        ++row;
    }
    ShowRush(isRush);
    ShowBadge(data.isHighScore, isRush);
    PlayInAnimation(nullptr);
}

}  // namespace game
