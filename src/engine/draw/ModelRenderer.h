#pragma once
#include "engine/draw/DrawList.h"
#include "engine/draw/GpuProgram.h"
#include "engine/draw/TextureStore.h"
#include <map>

// Draws 3D scenes. Meshes are loaded into the card when they are first drawn, and freed there once they are gone.
class ModelRenderer {
public:
    ModelRenderer();
    ~ModelRenderer();
    ModelRenderer(const ModelRenderer&) = delete;

    // Within an area of the surface.
    void Draw(const ModelScene& scene, const DrawList::Scissor& area, TextureStore& textures);
    void Sweep();

private:
    using Part = ModelScene::Part;
    struct Shader {
        explicit Shader(const char* options);
        GpuProgram program;
        int camera, place, fromScene, colour, toSun, sun, ambient, region, offset, lightRegion, isLit;
    };
    struct Loaded {
        unsigned array = 0, vertices = 0, indices = 0;
    };
    static Loaded Load(const Mesh& mesh);
    static void Free(const Loaded& loaded);
    void Bind(const std::shared_ptr<const Mesh>& mesh);
    static void StartScene(const Shader& shader, const ModelScene& scene);
    void DrawPart(const Shader& shader, const Part& part, TextureStore& textures);

    Shader _plain, _lit, _mapped; // without a picture, with one, and lit by a light map
    std::map<std::weak_ptr<const Mesh>, Loaded, std::owner_less<>> _meshes;
    std::shared_ptr<const Texture> _white; // for what has a light map but no picture
};
