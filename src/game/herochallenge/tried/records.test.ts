/*
 * Checks how the text of a record is read and how a team is carried from one fight into the next.
 */
import { expect, test } from 'vitest';
import { carriedTeam } from '../../common/carried.ts';
import { recordInfo } from './records.ts';

/**
 * The nine fields that follow a name. They are counted from the end, which keeps "剑:客" whole.
 */
const fields = ':7:1:5:86400:1700000000000:203-3:1:12:4';

test('clears come fastest, by least power, latest; a name may have a colon, and what is missing is left out', () => {
  const records = { checkpointMsg: '2:3', fastPass: `9:剑:客${fields}`, fightLowPass: '', latePass: `8:小满${fields}` };
  expect(recordInfo(records)).toEqual([
    { type: 3, userId: 9, name: '剑:客', power: 86400, sign: '203-3', sexId: 1, fashion: 12, frameId: 4 },
    { type: 4, userId: 8, name: '小满', power: 86400, sign: '203-3', sexId: 1, fashion: 12, frameId: 4 },
  ]);
});

test('a team goes on with the hit points and places that are left; the fallen stay away, the lead comes along', () => {
  const [lead, one, other] = [{ id: 9999, heroId: 0 }, { heroId: 101, positionAtt: 2, nowHp: 900 }, { heroId: 102 }];
  // Hero 102 has 0 hit points left and drops out; the lead isn't in the text but stays.
  expect(carriedTeam([lead, one, other], '101:5:320.5#102:4:0')).toEqual([
    lead,
    { heroId: 101, positionAtt: 5, nowHp: 320.5 },
  ]);
});
