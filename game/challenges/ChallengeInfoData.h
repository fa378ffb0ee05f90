#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "game/Game.h"

namespace game {

class JSONElement;

/// What the player has to do for a reward, and how far he is.
struct ChallengeInfo {
    static constexpr int STATUS_START = 0, STATUS_ONGOING = 1;
    static constexpr int STATUS_CLEAR = 2;  // its reward waits
    static constexpr int STATUS_RECEIVED = 3;

    struct ChallengeIncentive {
        std::string text;
        int itemNum = 0;
        std::string imagePath;
        bool ngTrade = false;
    };

    FIELDS(id, challengeId, allClearFlg, sort, status, nowChallengeCount, maxChallengeCount, endAt,
           title, description, url, sceneName, situationId)

    static std::shared_ptr<ChallengeInfo> Deserialize(const JSONElement& element);

    bool isSpecial() const { return allClearFlg == 1; }  // for clearing all others of its kind
    bool isAlreadyReceived() const { return status == STATUS_RECEIVED; }
    bool IsComplete() const { return status > STATUS_ONGOING; }
    bool IsAllClear() const { return IsComplete() && isSpecial() && !isAlreadyReceived(); }

    int64_t id = 0;
    int challengeId = 0;
    int allClearFlg = 0;
    int sort = 0;
    int status = STATUS_START;
    int nowChallengeCount = 0, maxChallengeCount = 0;
    std::string endAt;  // in local time
    std::string title, description;
    std::vector<ChallengeIncentive> incentives;
    std::string url, sceneName, situationId;
};

/// The challenges of all kinds.
struct ChallengeInfoData {
    INNER_ENUM(VIEW, DAILY = 0, WEEKLY, GUILD, EVENT, SPECIAL, MAX)
    using List = std::vector<std::shared_ptr<ChallengeInfo>>;

    FIELDS(eventBannerPath, isGuildMember, isGuildOpen)

    void Deserialize(const JSONElement& element);
    void SetCaution(const JSONElement& element);
    /// True when the server has given the reward.
    bool UpdateReceiptStatus(const JSONElement& element);
    bool UpdateMultiReceiptStatus(const JSONElement& element, VIEW kind);

    /// Those with a waiting reward first, those that are done last. None for MAX.
    const List& Sorted(VIEW kind) const;
    size_t Count(VIEW kind) const { return Sorted(kind).size(); }
    bool HasCaution(VIEW kind) const;
    /// All are cleared but the one for clearing all others.
    bool IsOnlyAllClearLeft(VIEW kind) const;
    /// "2日 2時間5分"
    std::string TimeLeft(VIEW kind) const;
    /// Their time has run out since they were read: the server has others.
    bool IsOver(VIEW kind) const;

    /// All of a kind have been cleared, and the player hasn't seen that celebrated.
    bool IsShowAllClearEffect(VIEW kind) const;
    void ClearAllClearFlag(VIEW kind);

    /// Unix seconds; none unless it is like "2019-04-01 05:00:00".
    static std::optional<int64_t> ConvertDateTime(std::string_view text);
    static std::string GetEndTime(int64_t end);

    std::string eventBannerPath;
    bool isGuildMember = false;
    bool isGuildOpen = false;

private:
    struct Kind {
        List challenges, sorted;
        std::optional<int64_t> end;
        bool isClear = false;
        bool hasCaution = false;
    };

    void UpdateAllSortedChallengeInfo();
    static bool Receive(const List& challenges, int64_t id);

    int64_t m_readAt = 0;
    std::array<Kind, static_cast<size_t>(VIEW::MAX) + 1> m_kinds;  // that of MAX stays empty
};

}  // namespace game
