// The base of every feature's model: its tables and what the server last sent. It may announce changes on itself.
// `class MailModel : public Model<MailModel>` has one instance for the whole run.
#pragma once

#include "engine/base/EventDispatcher.h"
#include "ui/mvc/Singleton.h"

class MGManager : public EventDispatcher {};

template <class T>
using Model = Singleton<T, MGManager>;
