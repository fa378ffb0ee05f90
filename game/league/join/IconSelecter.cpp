/*
 * Runs the carousels from which an emblem is chosen, and draws an emblem from its parts. Setup
 * turns the league data into a row of icons. When an icon reaches the middle, OnCentre takes over
 * its number, colour and pattern and loads the pictures, so the getters tell what was last centred
 * and not what was last asked for. The selecter for the whole emblem passes its calls on to the
 * carousels, whose order in the list must be that of EmblemPartsType.
 */
#include "game/league/join/IconSelecter.h"

#include "engine/data/Random.h"
#include "game/app/App.h"
#include "game/league/data/LeagueData.h"
#include "game/resources/TextureManager.h"
#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(IconSelecter)
COMPONENT(LeagueEmblemSelecter)
COMPONENT(LeagueEmblemView)

using namespace League;

// One carousel

void IconSelecter::OnWake() {
    m_CenterOnChild->onCentre.Add(this, &IconSelecter::OnCentre);
}

void IconSelecter::Setup(EmblemPartsType type) {
    const EmblemPartsInfo* info = LeagueData::Top().GetEmblemPartsInfo(type);
    m_Parts = info ? info->EmblemPartsList() : std::vector<EmblemPartsListData>();
    Node& row = m_CenterOnChild->Owner();
    // Runs to the longer of the two lists, to add icons that are lacking and hide those left over.
    // With 5 parts and 8 icons from before, icons 0 to 4 show and 5 to 7 are switched off.
    for (size_t i = 0; i < std::max(m_Parts.size(), m_Icons.size()); ++i) {
        Node& icon = TakeCopy(m_Icons, i, *m_IconBase, row);
        // Padded to three digits so that sorting by name keeps the order of the parts: as text,
        // Icon10 would come before Icon2, but Icon010 comes after Icon002.
        icon.SetName(fmt::format("Icon{:03}", i));
        icon.SetActive(i < m_Parts.size());
    }
    row.Get<EndlessRow>()->SortByName();
    // Keeps the earlier choice. If the list has become shorter, CentreOn wraps the number: 7 among
    // 5 parts becomes 2.
    CentreOn(m_NowNumber, SpringTo::AtOnce);
}

void IconSelecter::CentreOn(int number, float speed) {
    if (m_Parts.empty()) return;
    const int count = static_cast<int>(m_Parts.size());
    m_CenterOnChild->speed = speed;
    // The remainder of a negative number is negative in C++, hence the added count. With 5 parts,
    // -1 gives 4 and 5 gives 0.
    m_CenterOnChild->CentreOn(m_Icons[(number % count + count) % count]);
    m_CenterOnChild->speed = SpringTo::UsualSpeed;
}

void IconSelecter::CentreOnRandom() {
    const int last = static_cast<int>(m_Parts.size()) - 1;
    // With one part or none, last is 0 or -1 and no random number is drawn; CentreOn ignores the
    // call if there are no parts.
    CentreOn(last > 0 ? Random::Range(0, last) : 0);
}

void IconSelecter::OnCentre(const Ref<Node>& item) {
    const auto found = std::ranges::find(m_Icons, item);
    const size_t number = found - m_Icons.begin();
    // Stops both an unknown item, whose number is the size of m_Icons, and a left-over icon
    // without a part.
    if (number >= m_Parts.size()) return;
    m_NowNumber = static_cast<int>(number);
    m_NowColor = m_Parts[number].Color;
    m_NowPattern = m_Parts[number].Pattern;
    App::Texture()->load(m_Preview, m_Parts[number].url);
    // Pictures are loaded only for the middle icon and its neighbours; the others follow as the
    // row moves.
    for (const int beside : {-1, 0, 1}) Load(m_NowNumber + beside);
}

void IconSelecter::Load(int number) {
    const int count = static_cast<int>(m_Parts.size());
    // Good for -1 up to count, which is all that OnCentre passes, and it has made sure that there
    // is a part.
    const int part = (number + count) % count;
    App::Texture()->load(m_Icons[part]->Get<PictureView>(), m_Parts[part].url);
}

// All three

void LeagueEmblemSelecter::Setup() {
    for (size_t i = 0; i < m_IconSelecter.size(); ++i) {
        m_IconSelecter[i]->Setup(static_cast<EmblemPartsType>(i));
    }
}

void LeagueEmblemSelecter::CentreOn(const std::vector<int>& numbers) {
    for (size_t i = 0; i < m_IconSelecter.size(); ++i) {
        m_IconSelecter[i]->CentreOn(numbers.at(i), SpringTo::AtOnce);
    }
}

void LeagueEmblemSelecter::ShowPreview(bool shown) {
    for (const auto& selecter : m_IconSelecter) selecter->ShowPreview(shown);
}

std::vector<int> LeagueEmblemSelecter::Numbers() const {
    std::vector<int> numbers;
    for (const auto& selecter : m_IconSelecter) numbers.push_back(selecter->Number());
    return numbers;
}

Emblem LeagueEmblemSelecter::Chosen() const {
    const auto& base = m_IconSelecter.at(0);
    const auto& frame = m_IconSelecter.at(1);
    return {.baseColor = base->Color(),
            .basePattern = base->Pattern(),
            .frameColor = frame->Color(),
            .framePattern = frame->Pattern(),
            .motif = m_IconSelecter.at(2)->Pattern()};
}

bool LeagueEmblemSelecter::OnClick(const std::string& button) {
    if (button == "RandomButton") {
        for (const auto& selecter : m_IconSelecter) selecter->CentreOnRandom();
        return true;
    }
    const bool isLeft = button.starts_with("ArrowLeftButton0");
    if (!isLeft && !button.starts_with("ArrowRightButton0")) return false;
    // The last digit of the name counts from 1: ArrowLeftButton02 moves carousel 1, the frame. A
    // digit that fits no carousel makes at() throw.
    IconSelecter& selecter = *m_IconSelecter.at(button.back() - '1');
    selecter.CentreOn(selecter.Number() + (isLeft ? -1 : 1));
    return true;
}

void LeagueEmblemView::Show(const Emblem& emblem) {
    // In the order of EmblemPartsType, as the loop uses one index for both lists. A motif has no
    // colour of its own and is looked up with 0.
    const std::pair<int, int> parts[] = {{emblem.baseColor, emblem.basePattern},
                                         {emblem.frameColor, emblem.framePattern},
                                         {0, emblem.motif}};
    for (size_t i = 0; i < m_IconParts.size(); ++i) {
        const auto type = static_cast<EmblemPartsType>(i);
        const EmblemPartsInfo* info = LeagueData::Top().GetEmblemPartsInfo(type);
        ShowRowPicture(m_IconParts[i],
                       info ? info->GetEmblemUrl(parts[i].first, parts[i].second) : "");
    }
}

}  // namespace game
