/** All that a file below `areas/` needs of the stand-in. README.md shows how it is used. */
export { itemType } from '../src/game/bag/items/itemType.ts';
export { answer, atFirst, atLogin, inLogin, maybeOnTime, onTime, refuse, service, watch } from './server/areas.ts';
export { book } from './server/books.ts';
export { DAY, dayNumber, HOUR, MINUTE, startOfDay } from './server/clock.ts';
export { crowd, entrants, guilds, type Other, ofCrowd, otherOf } from './server/crowd.ts';
export { type Counts, countedItems, grant, held, idNums, itemKind, onPay, pay, uniqueItems } from './server/items.ts';
export { daily, monthly, type Player, part, weekly } from './server/players.ts';
export { Random } from './server/random.ts';
export { duePushes } from './server/schedule.ts';
export { type Pictures, type Rows, rowOf, rowsOf, setting } from './server/tables.ts';
export { elementsOf, joined, textEntries, times } from './server/things.ts';
