#pragma once

// Shows one of several parts, such as a picture for each grade: its place among them, or an enumerator that counts so.
void ShowOnly(const auto& parts, auto chosen)
{
    int place = 0;
    for (auto& part : parts)
        part->SetActive(place++ == static_cast<int>(chosen));
}
