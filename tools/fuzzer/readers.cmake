# What the programs of the readers are made of. tools/fuzz and ./check both build them from this, so that the check finds
# out when a part is missing.
set(tests ${CMAKE_CURRENT_LIST_DIR}/../../tests)
set(readerSupport ${tests}/support/RecordingGpu.cpp ${tests}/support/paintQuad.cpp)
file(GLOB readers CONFIGURE_DEPENDS ${CMAKE_CURRENT_LIST_DIR}/readers/*.cpp)

# The parts of src/ that they need: a pattern for the sources, and for the object files of whole rooms.
set(readerFloors "(src|\\.dir(/\\.)?|\\.rooms)/(engine|core|net|ui|battle/map/MapData)(/|\\.|[0-9])")
