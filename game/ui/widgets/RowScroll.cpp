/*
 * Keeps the rows of a ranking list as copies of one template and reuses them. Open hides the old
 * rows and scrolls back to the start; TakeRow then fetches the copy for an index, places it and
 * switches it on. Open has to come first, or it would hide the rows just taken.
 */
#include "game/ui/widgets/RowScroll.h"

#include "engine/text/Utf8.h"
#include "game/app/App.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/resources/TextureManager.h"
#include "toolkit/AddChild.h"

namespace game {

void ShowRowPicture(const Ref<PictureView>& view, const std::string& path) {
    App::Texture()->load(view, path);
}

Node& TakeCopy(std::vector<Ref<Node>>& copies, size_t index, const Node& original, Node& parent) {
    // Taking index 3 first leaves slots 0 to 2 null until they are asked for, which is why
    // HideRows checks each one.
    if (index >= copies.size()) copies.resize(index + 1);
    if (!copies[index]) {
        copies[index] = &AddChild(parent, original);
        copies[index]->SetName(fmt::format("{:02}", index));
    }
    return *copies[index];
}

void RowScroll::OnClickBack(const Ref<Node>&) {
    GuiSoundHelper::PlayNoSound();
}

void RowScroll::Open() {
    Owner().SetActive(true);
    HideRows();
    m_ScrollView->ResetPosition();
}

void RowScroll::HideRows() {
    for (const auto& row : m_List) {
        if (row) row->SetActive(false);
    }
}

void RowScroll::DestroyRows() {
    for (const auto& row : m_List) World::Destroy(row);
    m_List.clear();
}

void RowScroll::ShowPeriod(const std::string& time) {
    constexpr int DateCharacters = 5;
    if (time.empty()) {
        m_Date->SetText("--/--");
        m_Time->SetText("--:--");
        return;
    }
    std::string_view rest = time;
    for (int i = 0; i < DateCharacters && !rest.empty(); ++i) TakeCharacter(rest);
    // The date is whatever the loop took off: of the 11 bytes of "12/31 23:59", 6 are left, so the
    // first 5 go here. A text of fewer than five characters goes wholly into the date.
    m_Date->SetText(std::string_view(time).substr(0, time.size() - rest.size()));
    m_Time->SetText(rest);
}

Node& RowScroll::TakeRow(size_t index, float below) {
    Node& row = TakeCopy(m_List, index, *m_Base, *m_Contents);
    // Down is negative: a first place at 200 and `below` 50 give 150.
    row.SetLocalPosition({0, m_FirstPos->LocalPosition().y - below, 0});
    row.SetActive(true);
    return row;
}

}  // namespace game
