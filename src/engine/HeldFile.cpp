#include "engine/HeldFile.h"
#include "engine/Storage.h"
#include <fcntl.h>
#include <unistd.h>

// A pipe would let nobody go on before somebody writes, so it is opened when it is read.
static int Hold(const std::filesystem::path& path)
{
    return std::filesystem::is_fifo(path) ? -1 : open(path.c_str(), O_RDONLY | O_CLOEXEC);
}

HeldFile::HeldFile(std::filesystem::path path) : _path(std::move(path)), _file(Hold(_path)) { }

HeldFile::~HeldFile()
{
    if (_file >= 0)
        close(_file);
}

std::string HeldFile::Read() const
{
    std::string content;
    if (_file < 0) { // or was not there yet
        ReadWhole(_path, content);
        return content;
    }
    char part[1 << 16];
    for (ssize_t size; (size = pread(_file, part, sizeof part, off_t(content.size()))) > 0;)
        content.append(part, std::size_t(size));
    return content;
}
