// The functions of OpenGL that the client calls, as the driver of the current context has them. There is not on every
// system a library to link them from.
#pragma once

#include <GLES3/gl3.h>

struct GlFunctions {
#define GL_FUNCTION(name) decltype(&::gl##name) name = reinterpret_cast<decltype(&::gl##name)>(find("gl" #name))
    GL_FUNCTION(ActiveTexture);
    GL_FUNCTION(AttachShader);
    GL_FUNCTION(BindBuffer);
    GL_FUNCTION(BindTexture);
    GL_FUNCTION(BindVertexArray);
    GL_FUNCTION(BlendFunc);
    GL_FUNCTION(BufferData);
    GL_FUNCTION(Clear);
    GL_FUNCTION(ClearColor);
    GL_FUNCTION(CompileShader);
    GL_FUNCTION(CompressedTexImage2D);
    GL_FUNCTION(CreateProgram);
    GL_FUNCTION(CreateShader);
    GL_FUNCTION(DeleteBuffers);
    GL_FUNCTION(DeleteProgram);
    GL_FUNCTION(DeleteShader);
    GL_FUNCTION(DeleteTextures);
    GL_FUNCTION(DeleteVertexArrays);
    GL_FUNCTION(Disable);
    GL_FUNCTION(DrawElements);
    GL_FUNCTION(Enable);
    GL_FUNCTION(EnableVertexAttribArray);
    GL_FUNCTION(GenBuffers);
    GL_FUNCTION(GenTextures);
    GL_FUNCTION(GenVertexArrays);
    GL_FUNCTION(GenerateMipmap);
    GL_FUNCTION(GetError);
    GL_FUNCTION(GetProgramInfoLog);
    GL_FUNCTION(GetProgramiv);
    GL_FUNCTION(GetString);
    GL_FUNCTION(GetUniformLocation);
    GL_FUNCTION(LinkProgram);
    GL_FUNCTION(ReadPixels);
    GL_FUNCTION(Scissor);
    GL_FUNCTION(ShaderSource);
    GL_FUNCTION(TexImage2D);
    GL_FUNCTION(TexParameteri);
    GL_FUNCTION(TexSubImage2D);
    GL_FUNCTION(Uniform1i);
    GL_FUNCTION(Uniform2f);
    GL_FUNCTION(UseProgram);
    GL_FUNCTION(VertexAttribPointer);
    GL_FUNCTION(Viewport);
#undef GL_FUNCTION

private:
    static void* find(const char* name); // throws when the driver lacks it
};
