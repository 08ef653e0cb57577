# What a release decides for itself: `cmake --preset release -DCORVALLIN_APP_ID=...`.

set(CORVALLIN_APP_ID "example.corvallin" CACHE STRING "The application id that the services are told")
set(CORVALLIN_GAME_ID 0 CACHE STRING "The game's id with the channel")
set(CORVALLIN_CP_ID 0 CACHE STRING "The maker's account with the channel")
set(CORVALLIN_CHANNEL_SERVER_ID 0 CACHE STRING "The server id that the channel has given")
set(CORVALLIN_FALLBACK_SIGN "practice" CACHE STRING "The login's sign text when the channel gives none")
set(CORVALLIN_STORE_LINK "" CACHE STRING "The game's page in its store, posted with a shared hero or invite code")
set(CORVALLIN_SHARE_PICTURE "" CACHE STRING "The address of the picture posted with a hero that has none of its own")
set(CORVALLIN_INVITE_PICTURE "" CACHE STRING "The address of the picture posted with an invite code")
set(CORVALLIN_SIGNING_KEY ${PROJECT_BINARY_DIR}/signing.key CACHE FILEPATH
    "The private key that signs the code modules; it is made when the file is missing")
