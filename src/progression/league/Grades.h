#pragma once
#include "engine/SceneObject.h"
#include "protocol/records/Enumerations.h"

namespace Brenvik::Dalmora {

constexpr int GradeCount = 6; // of leagues

// Shows one of the things that stand for the grades, from the lowest up.
inline void ShowGrade(const auto& grades, int grade)
{
    int index = 0;
    for (auto& each : grades)
        each->SetActive(index++ == grade);
}
inline void ShowGrade(const SceneObject& parent, eLeagueGradeType grade)
{
    ShowGrade(parent.Children(), static_cast<int>(grade));
}

}
