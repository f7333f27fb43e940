#include "engine/Bundle.h"
#include "engine/controls/Text.h"
#include "engine/Storage.h"
#include "foundation/EncrypManager.h"
#include "support/ScreenTest.h"

namespace fs = std::filesystem;

namespace {
// A client that has the real tables.
struct TableEncryption : ScreenTest {
    TableEncryption()
    {
        auto const assets = dataFolder / "assets";
        fs::create_directory(assets);
        for (auto& part : fs::directory_iterator{assetsFolder})
            if (part.path().filename() != "tables.bundle")
                fs::create_symlink(part, assets / part.path().filename());
        for (auto& file : fs::directory_iterator{SOURCE_FOLDER "/content/tables"})
            ReadWhole(file, tables[file.path().filename()]);
        auto shipped = tables;
        shipped["GameRoom.csv.meta"] = "not a table";
        WriteWhole(assets / "tables.bundle", Bundle::Pack(shipped));
        assetsFolder = assets;
        Restart();
        Instantiate("tools/table-encryption", application->Scene());
        Orvo::EncrypManager::keyAndIV = key;
    }
    ~TableEncryption() override { Orvo::EncrypManager::keyAndIV.clear(); }

    std::string After(const char* button)
    {
        Press(button);
        return TextOf("_state");
    }

    static constexpr auto key = "AAECAwQFBgcICQoLDA0ODxAREhMUFRYXGBkaGxwdHh8gISIjJCUmJygpKissLS4v";
    Bundle::Assets tables;
    fs::path const copies = dataFolder / "TablesEncrypted";
};
}

TEST_F(TableEncryption, EveryTableReadsBackAsItWas)
{
    auto const count = std::to_string(tables.size());
    EXPECT_EQ(After("_encryptButton"), count + " tables encrypted");
    WriteWhole(copies / "notes.txt", "not encrypted");
    EXPECT_EQ(After("_decryptButton"), count + " tables read back");
    Orvo::Aes256 const aes{key};
    for (auto& [name, text] : tables) {
        auto const copy = copies / (fs::path{name}.stem().string() + ".bytes");
        EXPECT_EQ(aes.DecryptStringFromFile(copy), text) << name;
    }
    EXPECT_EQ(std::distance(fs::directory_iterator{copies}, {}), static_cast<std::ptrdiff_t>(tables.size()) + 1);
}

TEST_F(TableEncryption, TellsWhatIsWrongWithTheKey)
{
    After("_encryptButton");
    struct {
        const char *key, *text;
    } const cases[] = {
        {"", "Wrong Key And IV"},
        {"AAEC", "Wrong Key And IV"},
        {"?", "not a Base64 text"},
        {"BAECAwQFBgcICQoLDA0ODxAREhMUFRYXGBkaGxwdHh8gISIjJCUmJygpKissLS4v", "the key is wrong or the data damaged"},
    };
    for (auto [wrong, text] : cases) {
        Orvo::EncrypManager::keyAndIV = wrong;
        EXPECT_EQ(After("_decryptButton"), text) << wrong;
    }
}
