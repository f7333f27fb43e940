/*
 * Hands texts one at a time to a writer thread. A caller waits until _writing is clear, queues its
 * text, sets the flag and wakes the thread, which writes without the lock, clears the flag and
 * wakes the callers. Both sides wait on the same condition variable, hence notify_all.
 */
#include "foundation/logging/FileAppender.h"
#include "engine/Log.h"
#include <fstream>

namespace Orvo::Logging {

FileAppender::FileAppender(std::shared_ptr<ILayout> layout, const std::filesystem::path& path, Content content)
    : _layout(std::move(layout))
    , _path(std::filesystem::absolute(path))
{
    if (!_layout)
        throw ArgumentNullError("layout");
    if (content == Content::Replace) {
        std::filesystem::create_directories(_path.parent_path());
        std::ofstream{_path, std::ios::trunc};
    }
    _writeThread = std::thread{[this] { WriteLoop(); }};
    if (!_layout->Header().empty())
        RequestWrite(_layout->Header());
}

FileAppender::~FileAppender() { Dispose(); }

void FileAppender::Append(const LogEvent& event) { RequestWrite(_layout->Format(event)); }

void FileAppender::RequestWrite(std::string text)
{
    std::unique_lock lock{_door};
    _changed.wait(lock, [this] { return !_writing || _disposed; });
    if (_disposed)
        return;
    _messages.push(std::move(text));
    _writing = true;
    _changed.notify_all();
}

void FileAppender::Dispose()
{
    // After an explicit Dispose the destructor gets here again and finds the thread already
    // joined.
    if (!_writeThread.joinable())
        return;
    if (!_layout->Footer().empty())
        RequestWrite(_layout->Footer());
    {
        std::scoped_lock const lock{_door};
        _disposed = true;
    }
    _changed.notify_all();
    _writeThread.join();
}

void FileAppender::WriteLoop()
{
    std::unique_lock lock{_door};
    while (true) {
        _changed.wait(lock, [this] { return _writing || _disposed; });
        // Tests _writing rather than _disposed, so a footer handed over just before the end is
        // still written.
        if (!_writing)
            return;
        lock.unlock();
        try {
            WriteMessages();
        } catch (const std::exception& fault) {
            Log::Write(::LogLevel::Exception, fault.what());
        }
        lock.lock();
        _writing = false;
        _changed.notify_all();
    }
}

void FileAppender::WriteMessages()
{
    std::filesystem::create_directories(_path.parent_path());
    std::ofstream file;
    file.exceptions(std::ios::failbit | std::ios::badbit);
    file.open(_path, std::ios::app | std::ios::binary);
    // A text is popped only after its flush succeeded; a failure throws and leaves it at the
    // front.
    for (; !_messages.empty(); _messages.pop())
        file << _messages.front() << std::flush;
}

}
