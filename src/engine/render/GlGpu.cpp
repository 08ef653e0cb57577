#include "engine/render/GlGpu.h"

#include "engine/base/numbers.h"
#include "engine/texture/Picture.h"

#include <GLES3/gl3.h>

#include <cstddef>
#include <cstring>
#include <stdexcept>
#include <string>
#include <utility>

namespace {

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
    vec2 size = vec2(textureSize(picture, 0));
    const float sharpness = -0.6; // how late a half-size copy, where there is one, takes over
    return texture(picture, mix(texel, (floor(texel * size) + 0.5) / size, flags.z), sharpness);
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

void attachShader(GLuint program, GLenum kind, const std::string& source) {
    const GLuint shader = glCreateShader(kind);
    const char* text = source.c_str();
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    glAttachShader(program, shader);
    glDeleteShader(shader);
}

GLuint makeProgram(int textures) {
    const std::string head = "#version 300 es\n#define TEXTURES " + std::to_string(textures);
    const GLuint program = glCreateProgram();
    attachShader(program, GL_VERTEX_SHADER, head + vertexShader);
    attachShader(program, GL_FRAGMENT_SHADER, head + fragmentShader);
    glLinkProgram(program);

    GLint linked = GL_FALSE;
    glGetProgramiv(program, GL_LINK_STATUS, &linked);
    if (!linked) {
        char log[1024] = "";
        glGetProgramInfoLog(program, sizeof log, nullptr, log);
        throw std::runtime_error(std::string("the graphics driver refuses a shader: ") + log);
    }
    glUseProgram(program);
    glUniform1i(glGetUniformLocation(program, "second"), 1);
    return program;
}

const void* bufferOffset(std::size_t bytes) {
    return reinterpret_cast<const void*>(bytes);
}

void describeFour(GLuint location, GLenum type, GLboolean normalised, std::size_t offset) {
    glEnableVertexAttribArray(location);
    glVertexAttribPointer(location, 4, type, normalised, sizeof(Vertex), bufferOffset(offset));
}

GLuint makeBoundTexture() {
    GLuint texture = 0;
    glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D, texture);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    return texture;
}

float channel(std::uint32_t color, int shift) {
    return static_cast<float>(color >> shift & 0xFF) / 255;
}

int nearestPixel(double coordinate) {
    return toInt32(roundHalfUp(coordinate));
}

} // namespace

GlGpu::GlGpu(GlSurface& surface) : surface(surface), programs{makeProgram(0), makeProgram(1), makeProgram(2)} {
    glGenBuffers(1, &vertexBuffer);
    glGenBuffers(1, &indexBuffer);
    glBindBuffer(GL_ARRAY_BUFFER, vertexBuffer);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer);
    describeFour(0, GL_FLOAT, GL_FALSE, offsetof(Vertex, x));
    describeFour(1, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(Vertex, red));
    describeFour(2, GL_UNSIGNED_BYTE, GL_FALSE, offsetof(Vertex, slot));

    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDisable(GL_DITHER);
}

GlGpu::~GlGpu() {
    glUseProgram(0);
    for (const GLuint program : programs)
        glDeleteProgram(program);
    glDeleteBuffers(1, &vertexBuffer);
    glDeleteBuffers(1, &indexBuffer);
}

GpuTexture GlGpu::makeTexture(int width, int height) {
    const GLuint texture = makeBoundTexture();
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
    return texture;
}

GpuTexture GlGpu::makeEtc2Texture(int width, int height, ByteView blocks) {
    const GLuint texture = makeBoundTexture();
    glCompressedTexImage2D(GL_TEXTURE_2D, 0, GL_COMPRESSED_RGBA8_ETC2_EAC, width, height, 0,
                           static_cast<GLsizei>(blocks.size()), blocks.data());
    return texture;
}

void GlGpu::fillTexture(GpuTexture texture, int x, int y, const Picture& picture) {
    glBindTexture(GL_TEXTURE_2D, texture);
    glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, picture.width, picture.height, GL_RGBA, GL_UNSIGNED_BYTE,
                    picture.pixels.data());
}

void GlGpu::dropTexture(GpuTexture texture) {
    glDeleteTextures(1, &texture);
}

void GlGpu::addHalfSize(GpuTexture texture) {
    glBindTexture(GL_TEXTURE_2D, texture);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, 1);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_LINEAR);
    glGenerateMipmap(GL_TEXTURE_2D);
}

Rect GlGpu::shownArea(const Rect&) const {
    const Rect exact = surface.screenArea();
    const double left = roundHalfUp(exact.x), top = -roundHalfUp(-exact.y);
    return {left, top, roundHalfUp(exact.right()) - left, -roundHalfUp(-exact.bottom()) - top};
}

void GlGpu::beginFrame(int width, int height, std::uint32_t color, std::span<const Vertex> vertices) {
    screen = {0, 0, static_cast<double>(width), static_cast<double>(height)};
    area = surface.screenArea();
    surfaceHeight = surface.pixelSize().y;
    const Box box = toBox(screen);
    glViewport(box.x, box.y, box.width, box.height);

    glDisable(GL_SCISSOR_TEST);
    glClearColor(channel(color, 16), channel(color, 8), channel(color, 0), 1);
    glClear(GL_COLOR_BUFFER_BIT);
    glEnable(GL_SCISSOR_TEST);

    reserveIndices(vertices.size() / 4);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(vertices.size_bytes()), vertices.data(), GL_STREAM_DRAW);
    for (const GLuint program : programs) {
        glUseProgram(programInUse = program);
        glUniform2f(glGetUniformLocation(program, "screenSize"), static_cast<float>(width), static_cast<float>(height));
    }
}

void GlGpu::reserveIndices(std::size_t quads) {
    if (quads <= indexedQuads)
        return;
    indexedQuads = 2 * quads;
    std::vector<GLuint> indices;
    for (GLuint first = 0; first < 4 * indexedQuads; first += 4)
        indices.insert(indices.end(), {first, first + 1, first + 2, first + 1, first + 3, first + 2});
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * sizeof(GLuint)), indices.data(),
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
    glScissor(box.x, box.y, box.width, box.height);
}

void GlGpu::draw(const VertexRun& run) {
    GLuint used = 0;
    for (; used < run.textures.size() && run.textures[used]; ++used) {
        glActiveTexture(GL_TEXTURE0 + used);
        glBindTexture(GL_TEXTURE_2D, run.textures[used]);
    }
    if (std::exchange(programInUse, programs[used]) != programs[used])
        glUseProgram(programInUse);
    glDrawElements(GL_TRIANGLES, 6 * run.quadCount, GL_UNSIGNED_INT, bufferOffset(6 * sizeof(GLuint) * run.firstQuad));
}

Picture GlGpu::readPixels() {
    const Box box = toBox(screen);
    Picture upsideDown = Picture::filled(box.width, box.height), picture = upsideDown;
    glReadPixels(box.x, box.y, box.width, box.height, GL_RGBA, GL_UNSIGNED_BYTE, upsideDown.pixels.data());
    const std::size_t rowBytes = 4 * box.width;
    for (int row = 0; row < box.height; ++row)
        std::memcpy(&picture.pixels[row * rowBytes], &upsideDown.pixels[(box.height - 1 - row) * rowBytes], rowBytes);
    return picture;
}
