#pragma once
#include <string>
#include <vector>

// The pages where looks are judged: the layouts of the folder gallery/, one for each atlas of pictures, and the
// developers' screens.
std::vector<std::string> GalleryPages();
// Puts a page in the place of the scene.
void ShowGalleryPage(const std::string& name);
// Layouts find the pictures that the client downloads by their names, as they do in the running game.
void PrepareGallery();
