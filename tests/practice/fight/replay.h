// The simulator's records as the client takes them.
#pragma once

#include "net/records/battle.h"
#include "net/wire/codec.h"
#include "practice/fight/Party.h"
#include "practice/game/Request.h"

template <class Record>
Bytes onTheWire(const Record& record) {
    const CustomByteArray body = packageData(FieldView::of(record));
    return {body.bytes().begin(), body.bytes().end()};
}

// Loads the record into the client's battle state, and applies what the playback would.
void replay(const SCMD2100& record);

void expectClientToKnow(const fight::Party& party);
