#pragma once
#include "data/LoadOrder.h"
#include "data/ResourcesManager.h"
#include "engine/Layout.h"
#include "engine/Storage.h"
#include "tests/data/TableFolder.h"

// Some of the content bundles, straight from their folders. Pictures are in that of the assets.
inline void LoadBundles(std::initializer_list<const char*> bundles, const std::string& folder = SOURCE_FOLDER "/content/")
{
    for (std::string const name : bundles) {
        Bundle::Assets assets;
        for (auto& file : std::filesystem::directory_iterator{folder + name})
            ReadWhole(file.path(), assets[file.path().filename()]);
        ResourcesManager::Instance().AddBundle(name, Bundle::FromBytes(Bundle::Pack(assets)));
    }
}

// The data tables too.
inline void LoadContent(std::initializer_list<const char*> bundles)
{
    Brenvik::Dalmora::Table::LoadTables(TextInFolder);
    if (!ResourcesManager::HasInstance())
        Application::Current().Root().AddChild("resources").Add<ResourcesManager>();
    LoadBundles(bundles);
}
