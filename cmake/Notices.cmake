# Whoever passes the client on must pass on the notices of what it holds: those of all packages in tools/contents.txt, and of
# the given ones. A package that has none can't be built with.
function(install_notices)
    file(STRINGS ${PROJECT_SOURCE_DIR}/tools/contents.txt packages)
    list(TRANSFORM packages REPLACE " .*" "")
    foreach(package ${packages} ${ARGN})
        set(notice /usr/share/doc/${package}/copyright)
        install(FILES ${notice} DESTINATION notices RENAME ${package}.txt)

        # It only names the usual licences, and says where their texts lie.
        file(STRINGS ${notice} lines REGEX "/usr/share/common-licenses/")
        string(REGEX MATCHALL "/usr/share/common-licenses/[A-Z][A-Za-z0-9]+(-[0-9.]*[0-9])?" licences "${lines}")
        foreach(licence ${licences})
            file(REAL_PATH ${licence} text)
            install(FILES ${text} DESTINATION notices/licences)
        endforeach()
    endforeach()
endfunction()
