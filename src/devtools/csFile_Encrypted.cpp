#include "engine/Application.h"
#include "engine/Bundle.h"
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/Layout.h"
#include "foundation/EncrypManager.h"
#include "foundation/logging/Debug.h"

namespace fs = std::filesystem;

namespace {
bool Has(const std::string& name, std::string_view part) { return name.find(part) != name.npos; }

// Writes an encrypted copy of every data table that came with the client, and proves that each can be read again.
class csFile_Encrypted final : public Component {
    void Start() override
    {
        _encryptButton->OnClick(this, [this] { Run("{0} tables encrypted", &csFile_Encrypted::File_Encrypted_All); });
        _decryptButton->OnClick(this, [this] { Run("{0} tables read back", &csFile_Encrypted::File_Decrypted_All); });
    }

    // A missing or wrong key, a full disk and the like end it.
    void Run(const char* success, int (csFile_Encrypted::*run)(const Orvo::Aes256& aes))
    {
        try {
            _state->SetText(Orvo::Format(success, (this->*run)(Orvo::Aes256{Orvo::EncrypManager::keyAndIV})));
        } catch (const std::exception& fault) {
            _state->SetText(fault.what());
        }
    }

    static fs::path Folder()
    {
        auto const& data = Application::Current().Settings().data;
        if (data.empty())
            throw std::runtime_error("There is no data folder.");
        return data / "TablesEncrypted";
    }

    int File_Encrypted_All(const Orvo::Aes256& aes)
    {
        auto const tables = Bundle::Open(Application::Current().Settings().assets / "tables.bundle");
        if (!tables)
            throw std::runtime_error("The client has no tables.");
        fs::create_directories(Folder());
        int count = 0;
        for (auto& path : tables->Paths())
            if (!Has(path, "meta")) {
                File_Encrypted(aes, fs::path{path}.stem(), *tables->Find(path));
                ++count;
            }
        return count;
    }

    void File_Encrypted(const Orvo::Aes256& aes, const std::string& tableName, const std::string& text)
    {
        auto const path = Folder() / (tableName + ".bytes");
        Debug::LogWarning("Create File_Encrypted : " + path.string());
        aes.EncryptStringToFile(path, text);
    }

    int File_Decrypted_All(const Orvo::Aes256& aes)
    {
        int count = 0;
        for (auto& file : fs::directory_iterator{Folder()})
            if (auto const name = file.path().filename().string(); !Has(name, "meta") && Has(name, "bytes")) {
                aes.DecryptStringFromFile(file.path());
                ++count;
            }
        return count;
    }

    Field<Button> _encryptButton{this, "_encryptButton"}, _decryptButton{this, "_decryptButton"};
    Field<Text> _state{this, "_state"};
};
Registered<csFile_Encrypted> const registerTableEncryption{"csFile_Encrypted"};
}
