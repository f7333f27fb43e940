#pragma once
#include "engine/Application.h"

namespace practice {

// The data tables for a program that is no client: they live as long as this object.
class DataTables {
public:
    explicit DataTables(const std::filesystem::path& bundle); // as the patch server has it; throws if it is not whole

private:
    Application _application;
};

}
