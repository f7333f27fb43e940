#pragma once
#include "foundation/logging/LogEvent.h"
#include <condition_variable>
#include <filesystem>
#include <mutex>
#include <queue>
#include <thread>

namespace Orvo::Logging {

// Writes to a file from a thread of its own. An event waits until the one before it is written, so a slow file slows
// the logging down and no backlog grows. Texts that could not be written are tried again with the next one.
class FileAppender : public IAppender {
public:
    enum class Content { Replace, Append };

    FileAppender(std::shared_ptr<ILayout> layout, const std::filesystem::path& path, Content content);
    ~FileAppender() override;
    void Append(const LogEvent& event) override;
    void Dispose() override; // after the footer; events that come later are dropped

private:
    void RequestWrite(std::string text);
    void WriteLoop();
    void WriteMessages();

    std::shared_ptr<ILayout> _layout;
    std::filesystem::path _path;
    std::mutex _door;
    std::condition_variable _changed;
    std::queue<std::string> _messages; // the thread's own while _writing is set
    bool _writing = false, _disposed = false;
    std::thread _writeThread;
};

}
