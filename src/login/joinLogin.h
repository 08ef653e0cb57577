// Makes the login, logout and message controllers. It comes before every other feature, since the message hub must be
// the first to hear the server's errors.
#pragma once

void joinLogin();
