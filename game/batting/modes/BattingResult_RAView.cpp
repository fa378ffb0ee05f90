/*
 * Keeps a web view request built from a reply's "effectParam" and opens it on demand, so
 * parseRAData has to run before ShowRAWebView.
 */
#include "game/batting/modes/BattingResult_RAView.h"

#include "game/app/SceneManager.h"

namespace game {

COMPONENT(BattingResult_RAView)

void BattingResult_RAView::parseRAData(const JSONElement& json) {
    // Cleared first, so a reply without "effectParam" also drops an earlier page.
    m_RequestJson.clear();
    if (!json.isObject() || !json.ContainsKey("effectParam")) return;
    m_RequestJson =
        R"({"type":"training", "effectParam":)" + json.getElement("effectParam").ToString() + "}";
}

void BattingResult_RAView::ShowRAWebView(std::function<void()> callback) {
    if (!m_RequestJson.empty()) {
        SceneManager::I()->ShowWebView_FromJson(m_RequestJson, std::move(callback));
    } else if (callback) {
        callback();
    }
}

}  // namespace game
