/*
 * Fills the back of a card from one record: background, profile, positions, the lower part,
 * sub-abilities, results and the map of the field. Initialize is the way in; it stores the view
 * type before anything else, because InitSubAbility reads it. The steps after it hide or overwrite
 * what the new card lacks, so the same widgets can take one card after another. LearnSubAbility
 * later animates a single line and finds it through SubAbilityLabel, as InitSubAbility does, so
 * that both agree on the place.
 */
#include "game/cards/faces/Card_BackSide.h"

#include "engine/data/Date.h"
#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/app/UtilSystem.h"
#include "game/data/UtilCommonString.h"
#include "game/resources/AssetBundleManager.h"
#include "game/resources/TextureManager.h"
#include "game/ui/widgets/UILabelScaleFit.h"

namespace game {

COMPONENT(Card_BackSide)

namespace {

constexpr const char* SpecialText_HeadCoach =
    "強化補助カードとして使用することにより、選手の成長度がアップする\n"
    "※レアリティに応じて成長度の上昇値が変化する\n\n"
    "監督カードを「指南書(※)」に変換することができる\n※選手グレード強化に必要なアイテム\n";
constexpr const char* SpecialText_Coach =
    "強化補助カードとして使用することにより、選手のアビリティの強化が行える可能性がある";
constexpr const char* SpecialText_Masccot_Pennant =
    "①試合に負けた際、一定確率で戦力上昇メーターが消えない\n"
    "②試合に負けた際、一定確率で先発の疲労が無効となる\n"
    "③試合を仕掛けて勝利した際、獲得マネーが増加する\n※レアリティに応じて確率や増加量が変化する";
constexpr const char* SpecialText_Masccot_Batting =
    "①バッティング中に獲得するマネーが増加する\n"
    "②一定確率でバッティングのコンボ失敗を無効にする\n※レアリティに応じて確率や増加量が変化する";

// The season number of a record that covers a whole career; InitRecord gives it a title without a
// year.
constexpr int AllSeasons = 9999;

bool IsStaff(const Dugout::CharaData& card) {
    return card.isHeadCoach || card.isCoach;
}

void Show(const Ref<PictureView>& widget, const std::string& asset) {
    const auto& bundles = AssetBundleManager::order();
    // Without the widget or the manager nothing happens, and the picture keeps the texture it had.
    if (widget && bundles) {
        widget->SetTexture(bundles->Load<Texture>(AssetBundleId::CARD_ATLAS, asset));
    }
}

void SetVisible(const Ref<PictureView>& widget, bool visible) {
    if (widget) widget->Owner().SetActive(visible);
}

/// A birthday is "1995-04-02", or "0000-04-02" when nobody knows the year.
std::string BirthText(const Dugout::CharaData& card, const std::string& birthday) {
    // Tested before the kind of card, so a mascot with this date gets the birthday line too, not
    // the one for its debut.
    if (birthday == "0000-00-00") return "生年月日： ---";
    const bool hasYear = !birthday.starts_with("0000");
    // The year 2000 is borrowed so that day and month can be parsed: "0000-04-02" is read as
    // "2000-04-02". Being a leap year, it also admits 29 February. hasYear keeps the borrowed year
    // out of the text.
    const auto date = Date::Parse(hasYear ? birthday : "2000" + birthday.substr(4));
    if (card.IsMascot() && !card.IsVelmora()) {
        return fmt::format("デビュー年： {}年", date && hasYear ? std::to_string(date->year) : "");
    }
    if (!date) return "生年月日： ---";
    return "生年月日： " + (hasYear ? fmt::format("{}年", date->year) : "") +
           fmt::format("{}月{}日", date->month, date->day);
}

std::string Measure(int value, const char* unit) {
    // Zero counts as unknown: 0 gives "---cm", 182 gives "182cm".
    return (value == 0 ? "---" : std::to_string(value)) + unit;
}

/// ".300"
std::string BattingAverage(float average) {
    // Only a leading zero is dropped: 0.3 becomes ".300", while a perfect 1 stays "1.000".
    // Rounding comes first, so 0.9996 is shown as "1.000" too.
    const std::string text = fmt::format("{:.3f}", average);
    return text.starts_with('0') ? text.substr(1) : text;
}

}  // namespace

void Card_BackSide::OnDestroy() {
    UtilSystem::ReleaseTexture(m_BackImage, false);
    UtilSystem::ReleaseTexture(m_UnifurmBackColor, false);
    UtilSystem::ReleaseTexture(m_SubAbiLine, false);
    // The three pictures above were filled from the card atlas by Show; this one was loaded for
    // the single card through App::Texture.
    UtilSystem::ReleaseTexture(m_Profile_Thumb, true);
}

void Card_BackSide::Initialize(const Dugout::Chara& charaData, Card_Util::ViewType viewType,
                               bool noSilhouette) {
    m_ViewType = viewType;
    InitBackImage(*charaData);
    InitProfile(*charaData, noSilhouette);
    InitPosition(*charaData);
    InitStatus_Under(*charaData);
    InitSubAbility(*charaData);
    InitRecord(*charaData);
    InitPositionMap(*charaData);
}

Card_BackSide::VIEW_TYPE Card_BackSide::GetBackViewType(const Dugout::CharaData& charaData) {
    // The order of the tests matters: a pitcher is settled before the mascot and staff flags are
    // looked at, and the last line sees only cards that are none of these.
    if (charaData.IsPitcher()) {
        return charaData.isRarevove ? VIEW_TYPE::PITCHER_PROFILE : VIEW_TYPE::PITCHER;
    }
    if (charaData.IsMascot()) {
        return charaData.IsMascot_LearnableSubAbility() ? VIEW_TYPE::MASCOT_SUBABI
                                                        : VIEW_TYPE::OTHER;
    }
    if (IsStaff(charaData)) return VIEW_TYPE::OTHER;
    return charaData.IsGrzSP() ? VIEW_TYPE::OTHER_PROFILE : VIEW_TYPE::BATTER;
}

void Card_BackSide::InitBackImage(const Dugout::CharaData& charaData) {
    // The view type serves as an index, so lstBackImage must follow the order of VIEW_TYPE and
    // have an entry for each value; at() throws if it is too short.
    Show(m_BackImage, lstBackImage.at(static_cast<size_t>(GetBackViewType(charaData))));
    Show(m_SubAbiLine, "subabiLine");
    Show(m_MascotSubAbiLine, "subabiLine");
}

void Card_BackSide::InitProfile(const Dugout::CharaData& charaData, bool noSilhouette) {
    // A missing profile is replaced by an empty one, so the labels below are still written and do
    // not keep the text of the card before.
    const Dugout::CharaProfile profile = charaData.prof.value_or(Dugout::CharaProfile());
    m_Profile_Name->SetText(charaData.name);
    m_Profile_Position->SetText(Card_Util::GetPositionType(charaData));
    if (const auto& textures = App::Texture()) {
        textures->load(m_Profile_Thumb,
                       CardIdentity(charaData).Path(noSilhouette ? "thumb_orig" : "thumb", ".jpg"));
    }
    const bool isWide = charaData.IsMascot() || IsStaff(charaData);
    for (const auto& label : {m_Profile_Birth, m_Profile_Spec, m_Profile_Place}) {
        label->SetWidth(isWide ? AnotherLabelWidth : PlayerLabelWidth);
    }
    m_Profile_Birth->SetText(BirthText(charaData, profile.bd));

    std::string height = Measure(profile.h, "cm"), weight = Measure(profile.w, "kg");
    std::string place(UtilCommonString::GetPrefName(profile.bp));
    if (charaData.IsMascot()) {
        // Mascots bring height, weight and place as finished texts, which replace the ones made
        // from numbers above. Without a mascot profile, blanks fill the places.
        const auto mascot =
            charaData.mascotProf.value_or(Dugout::MascotProfile{"    ", "    ", "    "});
        height = mascot.h;
        weight = mascot.w;
        place = mascot.bp;
    }
    m_Profile_Spec->SetText("身長： " + height + " 体重： " + weight);
    m_Profile_Place->SetText("出身地：" + place);
    m_Profile_ThrowHand->Owner().SetActive(profile.phand != 0);
    m_Profile_ThrowHand->SetText(charaData.GetPitchingHand());
    m_Profile_BattingHand->SetText(charaData.GetBattingHand());
    InitUniform(charaData);
}

void Card_BackSide::InitUniform(const Dugout::CharaData& charaData) {
    const bool hasNumber = !charaData.IsMascot() && !charaData.IsGrzSP();
    InitUniformNumber(hasNumber ? charaData.uniform : "");
    if (!m_UnifurmBackColor) return;
    // The full height is read once, before the first change; 0 means not yet read. Reading it on
    // each call would take the reduced height of a card without a number for the full one.
    if (m_UniformBackHeight == 0) m_UniformBackHeight = m_UnifurmBackColor->Height();
    m_UnifurmBackColor->SetHeight(hasNumber ? m_UniformBackHeight : UniformBackHeight_Hide);
    Show(m_UnifurmBackColor,
         fmt::format("number_back{}", charaData.team == 13 ? 20 : charaData.team));
}

void Card_BackSide::InitUniformNumber(const std::string& strNumber) {
    const bool isNumber =
        std::ranges::all_of(strNumber, [](char digit) { return digit >= '0' && digit <= '9'; });
    // Each sprite belongs to one length of number: "7" lights only m_UnifurmNum1_1, while "27"
    // puts 2 in m_UnifurmNum10_10 and 7 in m_UnifurmNum10_1. Three digits, an empty text or any
    // other character leave all of them off.
    const auto show = [&](const Ref<SpriteView>& sprite, size_t length, size_t digit) {
        const bool visible = isNumber && strNumber.size() == length;
        sprite->Owner().SetActive(visible);
        if (visible) sprite->SetSprite(fmt::format("cardNum{}", strNumber[digit]));
    };
    show(m_UnifurmNum1_1, 1, 0);
    show(m_UnifurmNum10_10, 2, 0);
    show(m_UnifurmNum10_1, 2, 1);
}

void Card_BackSide::InitPosition(const Dugout::CharaData& charaData) {
    static constexpr std::array Marks = {"", "[87ceeb]△[-] ", "[ffd700]◯[-] ", "[ff0000]◎[-] "};
    std::vector<std::string> texts;
    if (charaData.isHeadCoach) {
        texts = {"[ffd700]◯[-] 監督"};
    } else if (charaData.isCoach) {
        texts = {"[ffd700]◯[-] コーチ"};
    } else {
        for (const auto& [position, grade] : charaData.Positions) {
            // The grade's number is the index into Marks, so the two must keep the same order. A
            // grade outside the table gets no mark, but its position is still listed.
            const auto mark = static_cast<size_t>(grade);
            texts.push_back((mark < Marks.size() ? Marks[mark] : "") +
                            MemberParam::GetPositionLongString(int(position), 0));
        }
    }
    // Widgets left over are hidden, and texts beyond the last widget are dropped: five positions
    // on three widgets show the first three.
    for (size_t i = 0; i < m_PositionRanks.size(); ++i) {
        m_PositionRanks[i]->Owner().SetActive(i < texts.size());
        if (i < texts.size()) m_PositionRanks[i]->SetText(texts[i]);
    }
}

void Card_BackSide::InitStatus_Under(const Dugout::CharaData& charaData) {
    // All three go off first, since a later step may switch on two of them: a pitcher with
    // isRarevove shows m_Special and m_Breaking.
    for (const auto& part : {m_Lineup, m_Breaking, m_Special}) part->SetActive(false);
    // isRarevove has to be tested before IsPitcher, because InitSpecial calls InitBreaking itself
    // for such pitchers; the other way round their text would be missing.
    if (charaData.IsMascot() || IsStaff(charaData) || charaData.isRarevove)
        InitSpecial(charaData);
    else if (charaData.IsPitcher())
        InitBreaking(charaData);
    else
        InitLineups(charaData);
}

void Card_BackSide::InitSpecial(const Dugout::CharaData& charaData) {
    std::string text;
    int fontSize = m_SpecialText->FontSize();
    float height = 0;
    if (charaData.isHeadCoach) {
        text = SpecialText_HeadCoach;
        fontSize = FontSizeSpecial_Normal;
    }
    if (charaData.isCoach) {
        text = SpecialText_Coach;
        fontSize = FontSizeSpecial_Normal;
    }
    if (charaData.IsMascot()) {
        text = charaData.IsMascotGame() ? SpecialText_Masccot_Pennant : SpecialText_Masccot_Batting;
        fontSize = FontSizeSpecial_Mascot;
    }
    // Comes last, so the card's own text wins over those chosen above. The font size stays as it
    // is, unless a case above has set one.
    if (charaData.isRarevove) {
        text = charaData.prof ? charaData.prof->flavorText : "";
        if (charaData.IsPitcher()) {
            height = GrzPitcherSpecialTextPosY;
            InitBreaking(charaData);
        }
    }
    m_Special->SetActive(true);
    if (m_SpecialSheet) {
        // The sheet belongs to the ordinary batter's background and is hidden on the others.
        m_SpecialSheet->SetActive(GetBackViewType(charaData) == VIEW_TYPE::BATTER);
    }
    const Vec3 place = m_Special->LocalPosition();
    // The height is set outright, not added to the old one, so filling the card again does not
    // make the text wander.
    m_Special->SetLocalPosition({place.x, height, place.z});
    m_SpecialText->SetFontSize(fontSize);
    m_SpecialText->SetText(text);
}

void Card_BackSide::InitLineups(const Dugout::CharaData& charaData) {
    m_Lineup->SetActive(true);
    for (size_t i = 0; i < m_Lineups.size(); ++i) {
        // Slots count from 1 and widgets from 0, so m_Lineups[0] shows slot 1.
        const auto slot = Dugout::DUGOUT_LINEUP(static_cast<int>(i) + 1);
        using enum Dugout::DUGOUT_GRADE;
        const auto grade = charaData.Lineups.Get(slot, NONE);
        // A slot that the record lacks, or one graded NONE, gets the picture for NORMAL.
        m_Lineups[i]->SetSprite(fmt::format("{}_2015", int(grade == NONE ? NORMAL : grade)));
        m_Lineups[i]->SizeToSprite();
    }
}

void Card_BackSide::InitBreaking(const Dugout::CharaData& charaData) {
    m_Breaking->SetActive(true);
    for (int i = 0; i < std::ssize(m_BreakingTypes); ++i) {
        // The widget's index is the number looked for in ptype, so m_BreakingTypes must be in that
        // order. Without a profile all of them stay dim.
        const bool throws = charaData.prof && std::ranges::count(charaData.prof->ptype, i) > 0;
        const float light = throws ? 0.8f : 0.5f;
        m_BreakingTypes[static_cast<size_t>(i)]->SetColour({light, light, light, 1});
    }
}

void Card_BackSide::InitSubAbility(const Dugout::CharaData& charaData) {
    // Both sets go off, as the loop below only switches labels on and the previous card may have
    // used the other set.
    for (const auto* labels : {&m_SubAbilities, &m_MascotSubAbility}) {
        for (const auto& label : *labels) label->Owner().SetActive(false);
    }
    const bool isMascot = charaData.IsMascot();
    const bool hasNone = m_ViewType == Card_Util::ViewType::NO_STATUS || IsStaff(charaData) ||
                         charaData.isRarevove ||
                         (isMascot && !charaData.IsMascot_LearnableSubAbility());
    // A count of 0 stands for every reason to show nothing, so the dividing lines and the loop
    // need no further test of the kind of card.
    const int count = hasNone ? 0 : charaData.maxSubabilityNum;
    SetVisible(m_SubAbiLine, !isMascot && count == Dugout::CharaData::SUBABILITY_COUNT);
    SetVisible(m_MascotSubAbiLine, isMascot && count > 0);
    const auto& labels = isMascot ? m_MascotSubAbility : m_SubAbilities;
    const auto& colliders = isMascot ? m_MascotSubAbilityCollider : m_SubAbilitiesColliders;
    for (int i = 0; i < count && i < Dugout::CharaData::SUBABILITY_COUNT; ++i) {
        const Ref<Label> label = SubAbilityLabel(charaData, i);
        // The labels are used in rising order, so after the first one missing there are no more to
        // fill.
        if (!label) break;
        const std::string& name = charaData.SubabilityNames[static_cast<size_t>(i)];
        label->SetText(name.empty() ? "サブアビ未取得" : name);
        label->Owner().SetActive(true);
        // Colliders run parallel to the labels, not to the abilities. When the first line is left
        // free, ability 0 stands on label 1 and needs collider 1.
        const auto at = static_cast<size_t>(std::ranges::find(labels, label) - labels.begin());
        if (at >= colliders.size()) continue;
        TouchBox& collider = *colliders[at];
        // The size has to be set before the centre, which is worked out from the new width.
        collider.SetSize(GetLabelColliderSize(collider, static_cast<float>(label->Width())));
        collider.SetCentre(GetLabelColliderCenter(collider));
    }
}

Ref<Label> Card_BackSide::SubAbilityLabel(const Dugout::CharaData& charaData, int index) const {
    const auto& labels = charaData.IsMascot() ? m_MascotSubAbility : m_SubAbilities;
    // A player with fewer leaves the first line free.
    const bool isFull =
        charaData.IsMascot() || charaData.maxSubabilityNum == Dugout::CharaData::SUBABILITY_COUNT;
    const auto at = static_cast<size_t>(isFull ? index : index + 1);
    // Null once the labels run out; InitSubAbility then stops, and LearnSubAbility goes straight
    // to its callback.
    return at < labels.size() ? labels[at] : nullptr;
}

Vec3 Card_BackSide::GetLabelColliderSize(const TouchBox& collider, float labelSizeX) {
    return {std::max(labelSizeX, static_cast<float>(SUBABI_LABEL_MAX_WIDTH)), collider.Size().y,
            collider.Size().z};
}

Vec3 Card_BackSide::GetLabelColliderCenter(const TouchBox& collider) {
    // Half the width as centre lets the box begin at x 0 and grow to the right: a width of 200
    // gives 100 and covers 0 to 200.
    return {collider.Size().x / 2, collider.Centre().y, collider.Centre().z};
}

void Card_BackSide::InitRecord(const Dugout::CharaData& charaData) {
    const bool hasRecord =
        !charaData.IsMascot() && !IsStaff(charaData) && charaData.rec && !charaData.isRarevove;
    // These stay empty for a card without results and are set all the same, which wipes the lines
    // of the card before.
    std::string season, games, player, average;
    if (hasRecord) {
        const auto& record = *charaData.rec;
        // Numbers above 5099 belong to the last century: 9801 gives 98 + 1899 = 1997, and 1901
        // gives 19 + 1999 = 2018. The sum is not used for AllSeasons.
        const int century = record.season > 5099 ? 1899 : 1999;
        season = record.season == AllSeasons
                     ? "通算成績"
                     : fmt::format("{}年度シーズン成績", record.season / 100 + century);
        games = fmt::format("{}試合", record.games);
        // The same fields mean different things: r1 to r3 are wins, losses and saves for a
        // pitcher, while for a batter r1 is the home runs.
        if (charaData.IsPitcher()) {
            player = fmt::format("{}勝{}負{}S", record.r1, record.r2, record.r3);
            average = fmt::format("防御率： {:.2f}", record.avg);
        } else {
            player = fmt::format("{} HR", record.r1);
            average = "打率： " + BattingAverage(record.avg);
        }
    }
    m_RecordSeason->SetText(season);
    m_RecordGame->SetText(games);
    m_PlayerRecord->SetText(player);
    m_RecordAverage->SetText(average);
}

void Card_BackSide::InitPositionMap(const Dugout::CharaData& charaData) {
    const bool hasMap = !charaData.IsMascot() && !IsStaff(charaData) && !charaData.IsGrzSP();
    m_PositionMap->SetActive(hasMap);
    if (!hasMap) return;
    constexpr std::string_view Beginning = "position";
    for (const auto& icon : m_Positions) {
        const auto grade = GradeOnMap(charaData, icon.position);
        // Drops the beginning and the one digit after it, and keeps the rest: with grade 3,
        // "position1_x" becomes "position3_x". The sprite set in the template must already have
        // this form, as substr throws on a name shorter than nine characters. The ending survives,
        // so this can be repeated.
        const std::string ending = icon.sprite->Sprite().substr(Beginning.size() + 1);
        icon.sprite->SetSprite(fmt::format("{}{}{}", Beginning, int(grade), ending));
        icon.sprite->Owner().SetActive(true);
    }
}

/// All kinds of pitchers share the mound.
Dugout::DUGOUT_GRADE Card_BackSide::GradeOnMap(const Dugout::CharaData& charaData,
                                               Dugout::DUGOUT_POSITION position) {
    using enum Dugout::DUGOUT_POSITION;
    const auto grade = [&](Dugout::DUGOUT_POSITION at) {
        return charaData.Positions.Get(at, Dugout::DUGOUT_GRADE::NONE);
    };
    // The best of the three grades counts, so 1, 0 and 3 give 3. This relies on the values of
    // DUGOUT_GRADE rising with the grade.
    return position == P_P1 ? std::max({grade(P_P1), grade(P_P2), grade(P_P3)}) : grade(position);
}

void Card_BackSide::LearnSubAbility(const Dugout::Chara& befour, const Dugout::Chara& after,
                                    std::function<void()> callBack) {
    // One that was forgotten may have left a gap.
    const auto& ids = befour->SubabilityIds;
    // The first place where the lists differ: {5, 0, 7} before and {5, 9, 7} after give 1. Equal
    // lists give their length, which the test below turns into a plain call of the callback.
    const auto learnt = std::ranges::mismatch(ids, after->SubabilityIds).in1 - ids.begin();
    // The later record decides the place, so the label is the one that InitSubAbility would choose
    // for the strengthened card.
    const Ref<Label> label = SubAbilityLabel(*after, static_cast<int>(learnt));
    if (!label || learnt >= Dugout::CharaData::SUBABILITY_COUNT) {
        if (callBack) callBack();
        return;
    }
    label->Owner().SetActive(true);
    label->SetText(after->SubabilityNames[static_cast<size_t>(learnt)]);
    label->SetAlpha(0);
    // Starts invisible and a third too large; the two tweens below then run side by side for the
    // same second.
    label->Owner().SetLocalScale(Vec3(1.3f));
    const TweenOptions slowly{.seconds = 1, .easing = Easing::CubicInOut};
    Tween::Value(
        label, 0, 1, [label](float alpha) { label->SetAlpha(alpha); }, slowly);
    // Only the scale tween gets the ending, so the callback runs once although there are two
    // tweens.
    TweenOptions last = slowly;
    last.onComplete = [label, callBack = std::move(callBack)] {
        label->SetPivot({0, 0.5f});
        if (const auto fit = label->Get<UILabelScaleFit>()) {
            fit->ChangeMaxSize(SUBABI_LABEL_MAX_WIDTH);
        }
        if (callBack) callBack();
    };
    Tween::Scale(label, Vec3(1), std::move(last));
}

}  // namespace game
