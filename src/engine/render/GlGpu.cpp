/*
 * Draws a frame's quads from one vertex buffer and one index buffer, with five variants of a
 * shader program built at construction. `beginFrame` comes first: it uploads the vertices, sets
 * the screen size in each program and stores the measures by which `toBox` turns screen rectangles
 * into window pixels. `setClip`, `draw` and `readPixels` rely on these. The vertex array and both
 * buffers stay bound from the constructor on, so uploads and draws do not bind them again.
 */
#include "engine/render/GlGpu.h"

#include "engine/base/numbers.h"
#include "engine/render/GlFunctions.h"
#include "engine/texture/Picture.h"
#include "engine/texture/etc2.h"

#include <cstddef>
#include <cstring>
#include <stdexcept>
#include <string>
#include <utility>

namespace {

// Device pixels count down from the top left, OpenGL's range of -1 to 1 goes up: on a screen 800
// wide, x 200 becomes -0.5, and y 0 becomes 1. Colour and flags are `flat` because a quad's four
// vertices agree on them. The line break that opens the text ends the last `#define` put before
// it.
constexpr const char* vertexShader = R"(
uniform vec2 screenSize;
layout(location = 0) in vec4 placeAndTexel;
layout(location = 1) in vec4 vertexColor;
layout(location = 2) in vec4 vertexFlags;
out vec2 texel;
flat out vec4 color;
flat out vec4 flags;

void main() {
    gl_Position = vec4(placeAndTexel.xy / screenSize * vec2(2.0, -2.0) + vec2(-1.0, 1.0), 0.0, 1.0);
    texel = placeAndTexel.zw;
    color = vertexColor;
    flags = vertexFlags;
})";

// Grey, smoothing and blending are decided for each quad here, so that none of them ends a draw.
constexpr const char* fragmentShader = R"(
precision highp float;
uniform sampler2D first;
uniform sampler2D second;
in vec2 texel;
flat in vec4 color;
flat in vec4 flags; // slot, grey, unsmoothed, opaque
out vec4 pixel;

vec4 read(sampler2D picture) {
    vec2 place = texel;
#if UNSMOOTHED
    vec2 size = vec2(textureSize(picture, 0));
    place = mix(texel, (floor(texel * size) + 0.5) / size, flags.z);
#endif
    const float sharpness = -0.6; // how late a half-size copy, where there is one, takes over
    return texture(picture, place, sharpness);
}

void main() {
    vec4 paint = vec4(1.0);
#if TEXTURES > 0
    if (flags.x == 0.0) paint = read(first);
#endif
#if TEXTURES > 1
    if (flags.x == 1.0) paint = read(second);
#endif
    paint *= color;
    pixel = vec4(mix(paint.rgb, vec3(dot(paint.rgb, vec3(0.3, 0.5, 0.2))), flags.y), max(paint.a, flags.w));
})";

// Does not ask whether compiling worked: a shader that failed makes the link fail, which
// `makeProgram` checks. Once attached, the deleted shader lives on until its program goes.
void attachShader(const GlFunctions& gl, GLuint program, GLenum kind, const std::string& source) {
    const GLuint shader = gl.CreateShader(kind);
    const char* text = source.c_str();
    gl.ShaderSource(shader, 1, &text, nullptr);
    gl.CompileShader(shader);
    gl.AttachShader(program, shader);
    gl.DeleteShader(shader);
}

GLuint makeProgram(const GlFunctions& gl, int textures, bool unsmoothed) {
    const std::string_view context = reinterpret_cast<const char*>(gl.GetString(GL_VERSION));
    // GLSL wants `#version` ahead of everything else, so the defines that choose the variant
    // follow it.
    const std::string head =
        (context.starts_with("OpenGL ES") ? "#version 300 es\n" : "#version 330\n") +
        ("#define TEXTURES " + std::to_string(textures) + "\n#define UNSMOOTHED " + std::to_string(unsmoothed));
    const GLuint program = gl.CreateProgram();
    attachShader(gl, program, GL_VERTEX_SHADER, head + vertexShader);
    attachShader(gl, program, GL_FRAGMENT_SHADER, head + fragmentShader);
    gl.LinkProgram(program);

    GLint linked = GL_FALSE;
    gl.GetProgramiv(program, GL_LINK_STATUS, &linked);
    if (!linked) {
        char log[1024] = "";
        gl.GetProgramInfoLog(program, sizeof log, nullptr, log);
        throw std::runtime_error(std::string("the graphics driver refuses a shader: ") + log);
    }
    // A uniform is set on the program in use, hence the order. `first` keeps its default, unit 0.
    // Where the variant does not read `second`, the location is -1, which OpenGL ignores.
    gl.UseProgram(program);
    gl.Uniform1i(gl.GetUniformLocation(program, "second"), 1);
    return program;
}

// With a buffer bound, OpenGL reads these pointer arguments as byte offsets into it.
const void* bufferOffset(std::size_t bytes) {
    return reinterpret_cast<const void*>(bytes);
}

// Reads four neighbouring members of `Vertex`, beginning at the offset. The call records the
// vertex buffer bound at that moment, so that must be bound before. Normalised bytes arrive as 0
// to 1, others as their plain number: slot 1 is 1.0 in the shader.
void describeFour(const GlFunctions& gl, GLuint location, GLenum type, GLboolean normalised, std::size_t offset) {
    gl.EnableVertexAttribArray(location);
    gl.VertexAttribPointer(location, 4, type, normalised, sizeof(Vertex), bufferOffset(offset));
}

// Leaves the texture bound, so the caller can upload to it at once. The default reducing filter
// expects mipmaps, and without them the texture would be incomplete; clamping keeps the opposite
// edge from bleeding in.
GLuint makeBoundTexture(const GlFunctions& gl) {
    GLuint texture = 0;
    gl.GenTextures(1, &texture);
    gl.BindTexture(GL_TEXTURE_2D, texture);
    gl.TexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    gl.TexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    gl.TexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    gl.TexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    return texture;
}

void fillWithEtc2(const GlFunctions& gl, int width, int height, ByteView blocks) {
    gl.CompressedTexImage2D(GL_TEXTURE_2D, 0, GL_COMPRESSED_RGBA8_ETC2_EAC, width, height, 0,
                            static_cast<GLsizei>(blocks.size()), blocks.data());
}

// A desktop's driver need not.
bool takesEtc2(const GlFunctions& gl) {
    // Tries one block, 4 by 4 pixels in 16 bytes. An error still pending from an earlier call
    // would be taken for a refusal.
    const GLuint probe = makeBoundTexture(gl);
    fillWithEtc2(gl, 4, 4, Bytes(16));
    const bool taken = gl.GetError() == GL_NO_ERROR;
    gl.DeleteTextures(1, &probe);
    return taken;
}

// The shift binds tighter than the mask: 0xFF8000 with shift 8 gives 0x80, so about 0.5.
float channel(std::uint32_t color, int shift) {
    return static_cast<float>(color >> shift & 0xFF) / 255;
}

int nearestPixel(double coordinate) {
    return toInt32(roundHalfUp(coordinate));
}

} // namespace

// The members are initialised in the order of their declaration, and `gl` must precede the
// programs and the probe that call through it. `draw` relies on the order of the programs: 0, 1
// and 2 textures, then 1 and 2 with unsmoothed reading.
GlGpu::GlGpu(GlSurface& surface)
    : surface(surface),
      gl(std::make_unique<const GlFunctions>()), programs{makeProgram(*gl, 0, false), makeProgram(*gl, 1, false),
                                                          makeProgram(*gl, 2, false), makeProgram(*gl, 1, true),
                                                          makeProgram(*gl, 2, true)},
      decodesEtc2(!takesEtc2(*gl)) {
    gl->GenVertexArrays(1, &vertexArray);
    // The vertex array stores the index buffer's binding and the attributes, so it must be bound
    // before they are set.
    gl->BindVertexArray(vertexArray);
    gl->GenBuffers(1, &vertexBuffer);
    gl->GenBuffers(1, &indexBuffer);
    gl->BindBuffer(GL_ARRAY_BUFFER, vertexBuffer);
    gl->BindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer);
    describeFour(*gl, 0, GL_FLOAT, GL_FALSE, offsetof(Vertex, x));
    describeFour(*gl, 1, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(Vertex, red));
    describeFour(*gl, 2, GL_UNSIGNED_BYTE, GL_FALSE, offsetof(Vertex, slot));

    gl->Enable(GL_BLEND);
    // Colours come already multiplied by alpha, so the source is added whole and only what lies
    // beneath is weakened.
    gl->BlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    gl->Disable(GL_DITHER);
}

GlGpu::~GlGpu() {
    // OpenGL puts off deleting a program while it is in use.
    gl->UseProgram(0);
    for (const GLuint program : programs)
        gl->DeleteProgram(program);
    gl->DeleteBuffers(1, &vertexBuffer);
    gl->DeleteBuffers(1, &indexBuffer);
    gl->DeleteVertexArrays(1, &vertexArray);
}

// Only reserves the memory; the pixels are undefined until `fillTexture` writes them.
GpuTexture GlGpu::makeTexture(int width, int height) {
    const GLuint texture = makeBoundTexture(*gl);
    gl->TexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
    return texture;
}

GpuTexture GlGpu::makeEtc2Texture(int width, int height, ByteView blocks) {
    // The decoded texture takes 4 bytes a pixel, where the blocks take 1.
    if (decodesEtc2) {
        const GpuTexture texture = makeTexture(width, height);
        fillTexture(texture, 0, 0, etc2::decode(width, height, blocks));
        return texture;
    }
    const GLuint texture = makeBoundTexture(*gl);
    fillWithEtc2(*gl, width, height, blocks);
    return texture;
}

// The picture must fit into the texture at x, y, or OpenGL refuses the upload. Changing the
// binding does no harm, as `draw` binds its textures each time.
void GlGpu::fillTexture(GpuTexture texture, int x, int y, const Picture& picture) {
    gl->BindTexture(GL_TEXTURE_2D, texture);
    gl->TexSubImage2D(GL_TEXTURE_2D, 0, x, y, picture.width, picture.height, GL_RGBA, GL_UNSIGNED_BYTE,
                      picture.pixels.data());
}

void GlGpu::dropTexture(GpuTexture texture) {
    gl->DeleteTextures(1, &texture);
}

// Limits the mipmaps to one level before making them: 1024 pixels get a copy of 512 and nothing
// smaller. A later `fillTexture` leaves that copy as it was. At half size the shader's bias turns
// level 1 into 0.4, so the copy contributes 40 percent.
void GlGpu::addHalfSize(GpuTexture texture) {
    gl->BindTexture(GL_TEXTURE_2D, texture);
    gl->TexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, 1);
    gl->TexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_LINEAR);
    gl->GenerateMipmap(GL_TEXTURE_2D);
}

Rect GlGpu::shownArea(const Rect&) const {
    const Rect exact = surface.screenArea();
    // The top is rounded with its sign turned, to agree with `toBox`, which measures from the
    // bottom. In a window 100 high, y 10.5 gives 10 here, and there 89.5 rounds to 90, the same
    // row.
    const double left = roundHalfUp(exact.x), top = -roundHalfUp(-exact.y);
    return {left, top, roundHalfUp(exact.right()) - left, -roundHalfUp(-exact.bottom()) - top};
}

void GlGpu::beginFrame(int width, int height, std::uint32_t color, std::span<const Vertex> vertices) {
    screen = {0, 0, static_cast<double>(width), static_cast<double>(height)};
    area = surface.screenArea();
    surfaceHeight = surface.pixelSize().y;
    const Box box = toBox(screen);
    gl->Viewport(box.x, box.y, box.width, box.height);

    // Clearing ignores the viewport but obeys the scissor, so that is off meanwhile and the
    // margins around the screen are cleared too.
    gl->Disable(GL_SCISSOR_TEST);
    gl->ClearColor(channel(color, 16), channel(color, 8), channel(color, 0), 1);
    gl->Clear(GL_COLOR_BUFFER_BIT);
    gl->Enable(GL_SCISSOR_TEST);

    reserveIndices(vertices.size() / 4);
    gl->BufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(vertices.size_bytes()), vertices.data(), GL_STREAM_DRAW);
    // Each program has its own `screenSize`, which can be set only while it is in use.
    for (const GLuint program : programs) {
        gl->UseProgram(programInUse = program);
        gl->Uniform2f(gl->GetUniformLocation(program, "screenSize"), static_cast<float>(width),
                      static_cast<float>(height));
    }
}

// The indices depend on nothing but the number of quads, so the buffer is only ever grown, to
// twice the need: 100 quads make room for 200.
void GlGpu::reserveIndices(std::size_t quads) {
    if (quads <= indexedQuads)
        return;
    indexedQuads = 2 * quads;
    std::vector<GLuint> indices;
    // Two triangles share the edge from top right to bottom left: quad 0 has 0, 1, 2 and 1, 3, 2,
    // quad 1 begins at 4.
    for (GLuint first = 0; first < 4 * indexedQuads; first += 4)
        indices.insert(indices.end(), {first, first + 1, first + 2, first + 1, first + 3, first + 2});
    gl->BufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * sizeof(GLuint)), indices.data(),
                   GL_STATIC_DRAW);
}

GlGpu::Box GlGpu::toBox(const Rect& onScreen) const {
    const double across = area.width / screen.width, down = area.height / screen.height;
    const int left = nearestPixel(area.x + onScreen.x * across);
    const int right = nearestPixel(area.x + onScreen.right() * across);
    const int top = nearestPixel(surfaceHeight - area.y - onScreen.y * down);
    const int bottom = nearestPixel(surfaceHeight - area.y - onScreen.bottom() * down);
    return {left, bottom, right - left, top - bottom};
}

void GlGpu::setClip(const Rect& clip) {
    const Box box = toBox(clip);
    gl->Scissor(box.x, box.y, box.width, box.height);
}

void GlGpu::draw(const VertexRun& run) {
    GLuint used = 0;
    // Slots are filled from the first, so the first empty one ends the count.
    for (; used < run.textures.size() && run.textures[used]; ++used) {
        gl->ActiveTexture(GL_TEXTURE0 + used);
        gl->BindTexture(GL_TEXTURE_2D, run.textures[used]);
    }
    // With unsmoothed quads, 1 texture picks program 3 and 2 textures pick program 4.
    const GLuint program = programs[run.hasUnsmoothed ? used + 2 : used];
    if (std::exchange(programInUse, program) != program)
        gl->UseProgram(programInUse);
    // Each quad has six indices of 4 bytes, so a run from quad 3 starts at byte 72.
    gl->DrawElements(GL_TRIANGLES, 6 * run.quadCount, GL_UNSIGNED_INT,
                     bufferOffset(6 * sizeof(GLuint) * run.firstQuad));
}

Picture GlGpu::readPixels() {
    const Box box = toBox(screen);
    Picture upsideDown = Picture::filled(box.width, box.height), picture = upsideDown;
    gl->ReadPixels(box.x, box.y, box.width, box.height, GL_RGBA, GL_UNSIGNED_BYTE, upsideDown.pixels.data());
    const std::size_t rowBytes = 4 * box.width;
    // OpenGL delivers the bottom row first, a picture begins with the top one: of 600 rows, row 0
    // comes from row 599.
    for (int row = 0; row < box.height; ++row)
        std::memcpy(&picture.pixels[row * rowBytes], &upsideDown.pixels[(box.height - 1 - row) * rowBytes], rowBytes);
    return picture;
}
