#pragma once

// What shows how the download of content goes on, such as the title's gauge. When it stands full, the client has all.
class PatchGauge {
public:
    virtual ~PatchGauge() = default;
    virtual void OnGage() = 0; // a download begins
    virtual void OnFakeGage() = 0; // there was nothing to download
    virtual void SetPatchGage(float value) = 0; // how much of it has arrived, up to 1
};
