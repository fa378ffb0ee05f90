#pragma once

#include <string>
#include <vector>

#include "game/ui/UtilUIBase.h"
#include "toolkit/AddChild.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"
#include "toolkit/ScrollView.h"

namespace game {

/// Base of the ranking lists: a period above a scroll view, whose rows are made when needed and
/// kept for the next list.
class RowScroll : public UtilUIBase {
public:
    void Hide() { Owner().SetActive(false); }
    void OnClickBack(const Ref<Node>& obj) override;
    void OnClickMisc(const Ref<Node>&) override {}

    FIELDS(m_ScrollView, m_Contents, m_FirstPos, m_Base, m_NoRecord, m_Time, m_Date)

protected:
    /// Shows itself, without rows, at the start of the list.
    void Open();
    void HideRows();
    void DestroyRows();
    /// "12/31 23:59" is a date and a time.
    void ShowPeriod(const std::string& time);
    /// A row, so many units below the first place.
    Node& TakeRow(size_t index, float below);

    Need<ScrollView> m_ScrollView;
    Need<Node> m_Contents;  // parent of the rows
    Need<Node> m_FirstPos;  // as high as the first row
    Need<Node> m_Base;      // the row to copy
    Need<Label> m_NoRecord;
    Need<Label> m_Time, m_Date;

private:
    std::vector<Ref<Node>> m_List;
};

/// Shows a picture of the image server, and nothing until it is there.
void ShowRowPicture(const Ref<PictureView>& view, const std::string& path);

/// The copy of that number, made when there is none yet, named "00", "01" and so on.
Node& TakeCopy(std::vector<Ref<Node>>& copies, size_t index, const Node& original, Node& parent);

/// Until there are as many rows: copies of the template's first ones, in turn.
template <class Row>
void AddRows(std::vector<Ref<Row>>& rows, size_t count, size_t originals = 1) {
    while (rows.size() < count) {
        const Ref<Row>& original = rows[rows.size() % originals];
        if constexpr (std::is_same_v<Row, Node>) {
            rows.push_back(&AddChild(*original->Parent(), *original));
        } else {
            Node& node = original->Owner();
            rows.push_back(AddChild(*node.Parent(), node).template Get<Row>());
        }
    }
}

}  // namespace game
