#pragma once

#include <functional>
#include <type_traits>
#include <vector>

#include "engine/core/Fields.h"
#include "toolkit/Delegate.h"
#include "toolkit/ScrollView.h"
#include "toolkit/Widget.h"

namespace toolkit {

/// A list or grid of records, in any place. It makes only as many rows as its window shows, and
/// fills them again while they scroll by: ten thousand records cost no more than ten.
///
///     <node copy="ui/List" name="Players" height="700" row="template:Dugout/PlayerRow"/>
///
///     m_Players->Show(players, &PlayerRow::Setup);
///     m_Items->Show(items, [](Node& row, const Item& item) { ... });
///
/// Rows are named by the numbers of their records, "Select0", "Select1" and so on: a click on one
/// comes to the screen's OnClickSelect. For other buttons in a row see RecordOf.
class RowList : public Component {
public:
    void OnWake() override;
    void OnLate() override;

    /// From the start of the list. `fill` sets or clears every part of a row, which may have shown
    /// another record before. It is a method of a component on the row that takes the record, or
    /// any code that takes the row, the record and, if it wants, the record's number.
    template <class Record, class Fill>
    void Show(std::vector<Record> records, Fill fill) {
        const size_t count = records.size();
        Begin(count, Filler(std::move(records), std::move(fill)));
        view->ResetPosition();
        ShowRows();
    }
    /// The same list after a change: it stays where it stands.
    template <class Record, class Fill>
    void Update(std::vector<Record> records, Fill fill) {
        const size_t count = records.size();
        Begin(count, Filler(std::move(records), std::move(fill)));
        view->Refresh();
        ShowRows();
    }
    /// Scrolls there at once; the record lies in the middle, as far as the list's ends allow.
    void CentreOn(size_t record);

    size_t Count() const { return m_count; }
    /// The number of the record whose row holds the node.
    size_t RecordOf(const Node& inside) const;

    int width = 600, height = 600;  // of the window
    Ref<Node> row;                  // what is copied; its own widget says how large it is
    int perLine = 1;
    int gap = 8;  // between rows

    Need<ScrollView> view;
    Need<Widget> contents;  // holds the rows
    Ref<Node> empty;        // shown when there are no records

    Delegates onNewRow;  // with each copy; screens hear the buttons in it so

    template <class Collector>
    void ListFields(Collector& collector) {
        collector.Add("width, height, row, perLine, gap, view, contents, empty, onNewRow", width,
                      height, row, perLine, gap, view, contents, empty, onNewRow.Items());
    }

private:
    using FillRow = std::function<void(Node& row, size_t record)>;
    struct Row {
        Ref<Node> node;
        size_t record;
    };

    template <class Part, class Method>
    static Part* PartOf(Method Part::*method);

    template <class Record, class Fill>
    static FillRow Filler(std::vector<Record> records, Fill fill) {
        return [records = std::move(records), fill = std::move(fill)](Node& row, size_t number) {
            const Record& record = records[number];
            if constexpr (std::is_member_function_pointer_v<Fill>) {
                using Part = std::remove_pointer_t<decltype(PartOf(fill))>;
                std::invoke(fill, *row.Get<Part>(), record);
            } else if constexpr (std::is_invocable_v<Fill, Node&, const Record&, size_t>) {
                fill(row, record, number);
            } else {
                fill(row, record);
            }
        };
    }

    void FitWindow();
    void Begin(size_t count, FillRow fill);
    void ShowRows();
    void FillIn(Row& shown, size_t record);
    Vec3 PlaceOf(size_t record) const;
    int Axis() const { return view->direction == ScrollDirection::Vertical ? 1 : 0; }
    size_t Lines() const;

    size_t m_count = 0;
    FillRow m_fill;
    std::vector<Row> m_rows;  // a record's row is at its number, counted round
    Vec2 m_cell{0};
    Vec2 m_rowCentre{0};
};

/// Into the label at a path in a row.
void SetText(const Node& row, std::string_view path, std::string_view text);

}  // namespace toolkit
