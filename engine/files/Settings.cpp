/*
 * Holds named texts and whole numbers in memory, backed by an SQLite file. The first use of a
 * setting creates the one Store, which reads the file; from then on getters and setters touch only
 * its map, and setters note the names they change. Flush writes the noted names in one
 * transaction, and so does the Store's end, which Close brings about.
 */
#include "engine/files/Settings.h"

#include <sqlite3.h>

#include <map>
#include <memory>
#include <set>
#include <variant>

#include "engine/core/Log.h"
#include "engine/files/Files.h"

namespace engine {

namespace {

using Entry = std::variant<std::string, int>;

/// All entries are in memory. The file, a small database, takes those that changed in one step.
class Store {
public:
    Store() { Start(); }
    ~Store() { Flush(); }

    std::map<std::string, Entry, std::less<>> entries;

    // Only the name is noted. Save looks up the value at the time of the flush, so ten changes to
    // one setting are written once, and a name without an entry means a deletion.
    void Changed(std::string_view name) { m_changed.emplace(name); }

    void Flush() {
        if (m_changed.empty()) return;
        if (!m_database && m_isNew) Start();  // there may be room on the disk by now
        if (!m_database) return;
        // Takes the write lock at once, so that waiting for another program happens here and not
        // halfway through the changes.
        bool saved = Run("BEGIN IMMEDIATE");
        for (const std::string& name : m_changed) saved = saved && Save(name);
        saved = saved && Run("COMMIT");
        if (saved) {
            m_changed.clear();
            return;
        }
        // The message is fetched before the rollback, which would replace it. The changed names
        // stay noted, so the next Flush tries them again.
        Log::Error("settings weren't saved: {}", sqlite3_errmsg(m_database.get()));
        Run("ROLLBACK");
    }

private:
    static constexpr int Patience = 2000;  // milliseconds, while another program saves

    struct Closer {
        void operator()(sqlite3* database) const { sqlite3_close(database); }
        void operator()(sqlite3_stmt* statement) const { sqlite3_finalize(statement); }
    };
    using Statement = std::unique_ptr<sqlite3_stmt, Closer>;

    void Start() {
        const auto file = Files::DataFolder() / "settings.db";
        if (Open(file)) return;
        // The low byte is the general reason: the extended code 267, for example, is 11,
        // SQLITE_CORRUPT, with a detail above it.
        const int reason = sqlite3_errcode(m_database.get()) & 0xFF;
        if (reason == SQLITE_CORRUPT || reason == SQLITE_NOTADB) {
            // A damaged file must not lock the player out: it is put aside, and a new one starts
            // with what could still be read.
            Log::Error("{}: not a settings file; starting with a new one", file.string());
            // Closed before the file is renamed, so that the new database starts with a connection
            // of its own.
            m_database.reset();
            Files::Rename(file, file.string() + ".damaged");
            // What was read before the damage now exists only in memory; noting every name makes
            // the next Flush write it to the new file.
            for (const auto& [name, entry] : entries) Changed(name);
            if (Open(file)) return;
        }
        Log::Error("{}: settings can't be saved: {}", file.string(),
                   sqlite3_errmsg(m_database.get()));
        m_database.reset();
        // What stands in a file that couldn't be read must not be replaced.
        std::error_code error;
        const auto size = std::filesystem::file_size(file, error);
        // With no file or an empty one there is nothing to lose, and Flush may try Start again.
        // Otherwise settings live only in memory until the Store is made anew.
        m_isNew = error || size == 0;
    }

    bool Open(const std::filesystem::path& file) {
        std::error_code error;
        std::filesystem::create_directories(file.parent_path(), error);
        sqlite3* database = nullptr;
        const int opened = sqlite3_open(file.c_str(), &database);
        // SQLite usually gives a handle even when opening fails. It is kept, because Start reads
        // the reason from it, and it has to be closed.
        m_database.reset(database);
        sqlite3_busy_timeout(database, Patience);
        // Opening hardly looks at the content, so a damaged file often shows itself only in these
        // statements.
        return opened == SQLITE_OK && Run("PRAGMA synchronous = FULL") &&
               Run("CREATE TABLE IF NOT EXISTS settings (name TEXT PRIMARY KEY, value)") &&
               ReadAll();
    }

    bool ReadAll() {
        const Statement rows = Prepare("SELECT name, value FROM settings");
        if (!rows) return false;
        int step;
        while ((step = sqlite3_step(rows.get())) == SQLITE_ROW) {
            const std::string name = Text(rows, 0);
            // Matters when Start runs again from Flush or after damage: what was set or deleted in
            // memory is newer than the file.
            if (m_changed.contains(name)) continue;
            // The value column has no declared type, so numbers and texts come back as the kind
            // they were stored as.
            if (sqlite3_column_type(rows.get(), 1) == SQLITE_INTEGER) {
                entries[name] = sqlite3_column_int(rows.get(), 1);
            } else {
                entries[name] = Text(rows, 1);
            }
        }
        return step == SQLITE_DONE;
    }

    static std::string Text(const Statement& row, int column) {
        const auto* text = static_cast<const char*>(sqlite3_column_blob(row.get(), column));
        // Taken with its length, so zero bytes within a text survive. SQLite gives null for an
        // empty value, which becomes an empty text.
        return text ? std::string(text, sqlite3_column_bytes(row.get(), column)) : std::string();
    }

    bool Save(const std::string& name) {
        const auto entry = entries.find(name);
        const bool deleted = entry == entries.end();
        const Statement change = Prepare(deleted ? "DELETE FROM settings WHERE name = ?1"
                                                 : "REPLACE INTO settings VALUES (?1, ?2)");
        if (!change) return false;
        // SQLITE_STATIC means that SQLite doesn't copy the text; name and entry stay unchanged
        // until the statement is finalized at the end of this method.
        sqlite3_bind_text(change.get(), 1, name.data(), int(name.size()), SQLITE_STATIC);
        if (!deleted) {
            if (const int* number = std::get_if<int>(&entry->second)) {
                sqlite3_bind_int(change.get(), 2, *number);
            } else {
                const std::string& text = std::get<std::string>(entry->second);
                sqlite3_bind_text(change.get(), 2, text.data(), int(text.size()), SQLITE_STATIC);
            }
        }
        return sqlite3_step(change.get()) == SQLITE_DONE;
    }

    Statement Prepare(const char* sql) {
        sqlite3_stmt* statement = nullptr;
        sqlite3_prepare_v2(m_database.get(), sql, -1, &statement, nullptr);
        return Statement(statement);
    }

    bool Run(const char* sql) {
        return sqlite3_exec(m_database.get(), sql, nullptr, nullptr, nullptr) == SQLITE_OK;
    }

    std::unique_ptr<sqlite3, Closer> m_database;
    std::set<std::string, std::less<>> m_changed;
    bool m_isNew = false;  // there is no file yet, since none could be made
};

std::unique_ptr<Store> s_store;

Store& TheStore() {
    // After Close the next use of a setting lands here again and reads the file afresh.
    if (!s_store) s_store = std::make_unique<Store>();
    return *s_store;
}

template <class T>
const T* FindEntry(std::string_view name) {
    const auto& entries = TheStore().entries;
    const auto found = entries.find(name);
    // Null also when the entry is of the other kind, so GetInt on a text gives the caller's
    // default.
    return found == entries.end() ? nullptr : std::get_if<T>(&found->second);
}

template <class T>
void SetEntry(std::string_view name, T value) {
    // An equal value isn't noted, which spares the next Flush a write. A value of the other kind
    // isn't found here and is replaced.
    if (const T* old = FindEntry<T>(name); old && *old == value) return;
    TheStore().entries.insert_or_assign(std::string(name), std::move(value));
    TheStore().Changed(name);
}

}  // namespace

std::string Settings::GetText(std::string_view name, std::string_view otherwise) {
    const auto* text = FindEntry<std::string>(name);
    return text ? *text : std::string(otherwise);
}

void Settings::SetText(std::string_view name, std::string_view text) {
    SetEntry(name, std::string(text));
}

int Settings::GetInt(std::string_view name, int otherwise) {
    const auto* number = FindEntry<int>(name);
    return number ? *number : otherwise;
}

void Settings::SetInt(std::string_view name, int number) {
    SetEntry(name, number);
}

bool Settings::Has(std::string_view name) {
    return TheStore().entries.contains(name);
}

void Settings::Delete(std::string_view name) {
    auto& entries = TheStore().entries;
    const auto found = entries.find(name);
    if (found == entries.end()) return;
    TheStore().Changed(name);
    entries.erase(found);
}

void Settings::DeleteAll() {
    // The names are noted before the map is emptied; Flush then finds no entry for them and
    // deletes their rows.
    for (const auto& [name, entry] : TheStore().entries) TheStore().Changed(name);
    TheStore().entries.clear();
}

void Settings::Flush() {
    TheStore().Flush();
}

void Settings::Close() {
    s_store.reset();
}

}  // namespace engine
