#include "net/records/welfare.h"

#include "net/CommandMap.h"

void addWelfareRecords(CommandMap& map) {
    map.receives<SCMD4000>(4000);
    map.receives<WelfareInfo>(4001);
    map.receives<SCMD4002>(4002);
    map.receives<SCMD4003>(4003);
    map.receives<SCMD4004>(4004);
    map.receives<SCMD4005>(4005);
    map.receives<SCMD4006>(4006);
    map.receives<SCMD4007>(4007);
    map.receives<SCMD4008>(4008);
    map.receives<SCMD4009>(4009);
    map.receives<SCMD4010>(4010);
    map.receives<SCMD4011>(4011);
    map.receives<SCMD4012>(4012);
    map.receives<SCMD4013>(4013);
    map.receives<SCMD4014>(4014);
    map.receives<SCMD4015>(4015);
    map.receives<SCMD4016>(4016);
    map.receives<SCMD4100>(4100);
    map.receives<SCMD4101>(4101);
    map.receives<SCMD4105>(4105);
    map.receives<SCMD4200>(4200);
    map.receives<SCMD42Activity>(4201);
    map.receives<SCMD4202>(4202);
    map.receives<SCMD4203>(4203);
    map.receives<SCMD4207>(4207);
    map.receives<SCMD4210>(4210);
    map.receives<SCMD4211>(4211);
    map.sends<CCMD4011>(4011);
    map.sends<CCMD4016>(4016);
    map.sends<CCMD4204>(4204);
}
