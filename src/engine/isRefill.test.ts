/*
 * Tests when a list counts as the same one filled again: at least half of the earlier rows must be
 * found among the later ones, in whatever order. Rows are matched by themselves or by a key made
 * of ids, names, titles or parts.
 */
import { expect, test } from 'vitest';
import { isRefill } from './isRefill.ts';

/**
 * `shop` and `guild` share a type and differ by id. `hero` and `ally` look alike and have no id,
 * so only the identity of the object tells them apart.
 */
const [shop, guild, hero, ally] = [{ id: 1, type: 4 }, { id: 2, type: 4 }, { level: 3 }, { level: 3 }];
/**
 * Makes a new object at each call, so that rows can match by id only, not by identity.
 */
const goods = (id: number) => ({ id, name: 'gift' });

// Two of four rows left is enough, as 2 * 2 >= 4; one of four is not.
test.each([
  ['claimed, a row goes to the end', [goods(1), goods(2), goods(3)], [goods(2), goods(3), goods(1)], true],
  ['half of them are gone', [1, 2, 3, 4], [3, 4], true],
  ['more than half are gone', [1, 2, 3, 4], [4], false],
  ['more have come', [1], [1, 2, 3, 4], true],
  ['other ids', [goods(1), goods(2)], [goods(3), goods(4)], false],
  ['the same goods of another shop', [{ shop, goods: goods(1) }], [{ shop: guild, goods: goods(1) }], false],
  ['a shop’s goods with new words', [{ shop, goods: goods(1) }], [{ shop, goods: goods(1), words: '-' }], true],
  ['the same hero, chosen now', [{ hero, isChosen: false }], [{ hero, isChosen: true }], true],
  ['another hero', [{ hero }], [{ hero: ally }], false],
  ['an attribute that has grown', [{ name: 'attack', now: 5 }], [{ name: 'attack', now: 6 }], true],
  ['an award, claimed now', [{ title: 'day 1', state: 'claimable' }], [{ title: 'day 1', state: 'claimed' }], true],
  ['another award', [{ title: 'day 1', award: '1:1:5' }], [{ title: 'day 1', award: '1:1:9' }], false],
  ['a part without an id', [{ partId: 3, quality: 5 }], [{ partId: 3, quality: 5 }], true],
  ['members, told anew', [{ member: { userId: 7, job: 1 } }], [{ member: { userId: 7, job: 2 } }], true],
  ['other members', [{ member: { userId: 7, job: 1 } }], [{ member: { userId: 8, job: 1 } }], false],
  ['guilds of one server', [{ serverId: 1, userId: 0, name: 'A' }], [{ serverId: 1, userId: 0, name: 'B' }], false],
  ['cities of a map, side by side', [{ cities: [shop, hero] }], [{ cities: [shop, hero] }], true],
  ['a pair', [[goods(1), goods(2)]], [[goods(1), goods(2)]], true],
  ['another pair', [[goods(1), goods(2)]], [[goods(1), goods(3)]], false],
  ['nothing before', [], [1], false],
])('%s', (_, before, after, expected) => expect(isRefill(before, after)).toBe(expected));
