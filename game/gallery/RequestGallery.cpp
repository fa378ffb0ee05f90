/*
 * Sends sample requests from numbered buttons and writes what comes back into a single label. A
 * press asks NetworkManager for a request object and runs it with callbacks bound to this screen.
 * Replies arrive as JSON text that the callbacks parse, while failures of all four requests end in
 * one handler that counts them.
 */
#include "game/data/UtilJSON.h"
#include "game/net/CommonData.h"
#include "game/net/DBRequestSendGrow.h"
#include "game/net/NetworkManager.h"
#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"

namespace game {

/// Has the sample server answer in all ways that a server can.
class GalleryRequest : public DBRequest {
public:
    void run(const std::string& action, Args args, ReplyCallback onReply, ErrorCallback onError,
             bool cipher = false) {
        // The action becomes the last part of the path, so "play" goes to "/ajax/gallery/play".
        // The base must be named here, since a plain run would find this method again and never
        // end.
        DBRequest::run("/ajax/gallery/" + action, std::move(args), std::move(onReply),
                       std::move(onError), cipher);
    }
};

/// A screen from which requests can be sent, to look at and to try out.
class RequestGallery : public UtilUIBase {
public:
    void OnBegin() override { NetworkManager::order().setIndicatorEnable(true); }

    void OnClickSelect(const Ref<Node>&, int nNum) override {
        auto& queue = NetworkManager::order();
        // A number outside 0 to 3 matches no case and sends nothing.
        switch (nNum) {
            case 0:
                return queue.request<DBRequestSendGrow>().run(
                    3, 2, Bind(this, &RequestGallery::ShowStatus), OnError());
            case 1:
                // The last argument turns the cipher on; "error" and "move" below keep its default
                // of false.
                return queue.request<GalleryRequest>().run(
                    "play", {{"score", 120}, {"name", "岩本"}},
                    Bind(this, &RequestGallery::ShowResult), OnError(), true);
            case 2:
                // There is no reply callback, so on this screen only a failure changes the label.
                return queue.request<GalleryRequest>().run("error", {}, nullptr, OnError());
            case 3:
                return queue.request<GalleryRequest>().run("move", {}, nullptr, OnError());
        }
    }

    FIELDS(m_answer)

private:
    DBRequest::ErrorCallback OnError() {
        // The code and text of the error are dropped. The count runs on across all buttons and is
        // not set back by a success, so the second failure reads "エラー2回".
        return Bind(this, [this](int, const std::string&) {
            m_answer->SetText(fmt::format("エラー{}回", ++m_errors));
        });
    }
    void ShowStatus(const std::string& reply) {
        CommonData::User user;
        // The user's data lies under "user" in the reply, not at its root.
        user.Deserialize(JSONElement(reply).getElement("user"));
        m_answer->SetText(fmt::format("{} Lv.{}　スタミナ{}　コスト{}", user.name, user.lv,
                                      user.staminaMax(), user.costMax()));
    }
    /// The server says what it could read.
    void ShowResult(const std::string& reply) {
        const JSONElement result(reply);
        m_answer->SetText(
            fmt::format("{}選手 {}点", result.getValueString("name"), result.getValueInt("score")));
    }

    Need<Label> m_answer;
    int m_errors = 0;
};
COMPONENT(RequestGallery)

}  // namespace game
