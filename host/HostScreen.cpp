/*
 * Shows the boot documents to choose from and a page's text, and reports the player's choices
 * through onChoose and onClosePage. ShowLauncher keeps the documents, and ShowRows fills the list
 * from them again whenever m_unfolded changes. A row's node bears its document's name, which is
 * how the click handlers know what was chosen. What shows or hides a part ends with Rest, which
 * switches the whole screen on or off.
 */
#include "host/HostScreen.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/core/SceneFile.h"
#include "engine/core/World.h"
#include "engine/data/Json.h"
#include "toolkit/Button.h"
#include "toolkit/Label.h"
#include "toolkit/RowList.h"

using namespace engine;

namespace host {

COMPONENT(HostScreen)

namespace {

/// A line for each member of a JSON object; any other text as it is.
std::string Legible(const std::string& text) {
    const auto document = JsonDocument::Parse(text);
    if (!document || document->Root().kind != JsonValue::Kind::Object) return text;
    std::string lines;
    for (uint32_t i = 0; i < document->Root().size; ++i) {
        const auto& [name, value] = document->Root().members[i];
        // {"a":"x","b":1} becomes the lines "a: x" and "b: 1": texts lose their quotes, other
        // values are written as JSON.
        lines +=
            fmt::format("{}{}: {}", i ? "\n" : "", name.Text(),
                        value.kind == JsonValue::Kind::Text ? std::string(value.Text())
                                                            : JsonWriter().Value(value).Take());
    }
    // An object without members would leave nothing to read, so its own text is shown.
    return lines.empty() ? text : lines;
}

}  // namespace

Ref<HostScreen> HostScreen::Make() {
    const Ref<Node> original = Template::Load("host/HostScreen");
    if (!original) return nullptr;
    Node& screen = World::Copy(original);
    screen.SetName(original->Name());
    World::KeepAcrossLoads(screen);
    return screen.Get<HostScreen>();
}

void HostScreen::ShowLauncher(const std::vector<BootDocuments::Entry>& documents) {
    m_documents = documents;
    // Has to be connected before ShowRows, whose Update may make the first rows; a row made
    // earlier would miss its click handlers.
    m_list->onNewRow.Add(this, [this](Node& row) {
        row.Get<toolkit::Button>()->onClick.Add(this, &HostScreen::OnRow);
        row.Find("More")->Get<toolkit::Button>()->onClick.Add(this, &HostScreen::OnMore);
    });
    ShowRows();
    m_launcher->SetActive(true);
    Rest();
}

void HostScreen::ShowRows() {
    using Entry = BootDocuments::Entry;
    std::vector<Entry> rows;
    std::ranges::copy_if(m_documents, std::back_inserter(rows), [this](const Entry& document) {
        // With nothing unfolded m_unfolded is empty, and just the documents that are no variants
        // pass. The rows keep the order of m_documents.
        return document.variantOf.empty() || document.variantOf == m_unfolded;
    });
    m_list->Update(rows, [this](Node& row, const Entry& document) {
        const bool isScreen = document.variantOf.empty();
        // Counts in m_documents and not in the rows, so a folded screen tells its number too:
        // "+3", and "-3" once unfolded.
        const auto variants = std::ranges::count(m_documents, document.name, &Entry::variantOf);
        // OnRow and OnMore read this name back.
        row.SetName(document.name);
        toolkit::SetText(row, "Title", (isScreen ? "" : "    ") + document.name);
        toolkit::SetText(row, "Detail", isScreen ? document.area : "");
        toolkit::SetText(row, "More/Label",
                         fmt::format("{}{}", document.name == m_unfolded ? "-" : "+", variants));
        row.Find("More")->SetActive(variants > 0);
    });
}

void HostScreen::ShowClosing(const std::string& document) {
    m_closing->SetText(Legible(document));
    m_launcher->SetActive(true);
    Rest();
}

void HostScreen::HideLauncher() {
    m_launcher->SetActive(false);
    Rest();
}

void HostScreen::ShowPage(const std::string& document) {
    m_page->SetActive(!document.empty());
    m_address->SetText(Legible(document));
    Rest();
}

/// With nothing to show it costs nothing, and no search in the game finds it.
void HostScreen::Rest() {
    Owner().SetActive(m_launcher->Active() || m_page->Active());
}

void HostScreen::OnPlay() {
    // Calling an empty std::function would throw, so a screen without a listener ignores the
    // click.
    if (onChoose) onChoose("MATCHUP_2016");
}

void HostScreen::OnRow(Ref<Node> row) {
    if (onChoose) onChoose(row->Name());
}

void HostScreen::OnMore(Ref<Node> button) {
    const std::string& screen = button->Parent()->Name();
    // A second click on the same button folds the variants again; a click in another row replaces
    // the name, so one screen at most is unfolded. The name is copied before ShowRows renames the
    // rows.
    m_unfolded = screen == m_unfolded ? "" : screen;
    ShowRows();
}

void HostScreen::OnClosePage() {
    if (onClosePage) onClosePage();
}

}  // namespace host
