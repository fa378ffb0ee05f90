#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/core/ClassInfo.h"
#include "engine/core/Component.h"
#include "host/BootDocuments.h"

namespace toolkit {
class Label;
class RowList;
}  // namespace toolkit

namespace host {

/// What the application shows itself: the boot documents to choose from while no game view is open,
/// and web pages over it. The template host/HostScreen lays it out.
class HostScreen : public engine::Component {
public:
    FIELDS(m_launcher, m_list, m_closing, m_page, m_address)
    METHODS(HostScreen, OnPlay, OnRow, OnMore, OnClosePage)

    /// Stays whatever scenes load. None when the content folder doesn't have the template.
    static engine::Ref<HostScreen> Make();

    void ShowLauncher(const std::vector<BootDocuments::Entry>& documents);
    /// The text with which the game view closed last.
    void ShowClosing(const std::string& document);
    void HideLauncher();
    /// Empty: none.
    void ShowPage(const std::string& document);

    std::function<void(const std::string& name)> onChoose;
    std::function<void()> onClosePage;

    void OnPlay();  // opens the quest's map, from which the footer leads everywhere
    void OnRow(engine::Ref<engine::Node> row);
    void OnMore(engine::Ref<engine::Node> button);  // shows or hides the variants of its row
    void OnClosePage();

private:
    void ShowRows();
    void Rest();

    engine::Need<engine::Node> m_launcher;
    engine::Need<toolkit::RowList> m_list;
    engine::Need<toolkit::Label> m_closing;
    engine::Need<engine::Node> m_page;
    engine::Need<toolkit::Label> m_address;
    std::vector<BootDocuments::Entry> m_documents;
    std::string m_unfolded;  // the screen whose variants lie below it
};

}  // namespace host
