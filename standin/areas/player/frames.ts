/** Avatar frames and chat bubbles. */

import { answer, atLogin, DAY, type Player, part, pay, refuse, rowOf } from '../../area.ts';
import { deedFrames } from './frameRows.ts';
import { role } from './role.ts';

const [GET_MSG, GET_UNLOCK, GET_DRESS, UNLOCK, DRESS] = [33060, 33061, 33062, 33064, 33065] as const;

/** When each frame or bubble runs out, by its id, in ms; 0: never. */
type Owned = Record<number, number>;
const owned = part('frames', (player) => ({
  // Two that only the server grants, for ever, and one that ends soon.
  frames: (player.isVeteran ? { 1: 0, 8: 0, [deedFrames.wedding]: 0, 13: player.now + 2 * DAY } : { 1: 0 }) as Owned,
  bubbles: { 1: 0 } as Owned,
}));
/**
 * Object keys are strings, so the ids are turned back into numbers.
 */
const list = (things: Owned) => Object.entries(things).map(([id, num]) => ({ id: Number(id), num }));

/** Grants the frame for a deed. */
export function earnFrame(player: Player, deed: keyof typeof deedFrames): void {
  const [{ frames }, id] = [owned(player), deedFrames[deed]];
  // Only a frame held for ever stops here. One that is absent, or that has an end, goes on and is
  // granted anew.
  if (frames[id] === 0) return;
  const { time = 0 } = rowOf('frameConfig', id) ?? {};
  // A `time` of 0 stays 0, for ever. Otherwise the end counts from now and replaces the old one:
  // the throne champion's frame gets seven days from this moment.
  frames[id] = time && player.now + time * DAY;
  player.pushAfter(1000310, { frameMsg: list(frames) });
}

function buy(player: Player, table: 'frameConfig' | 'bubbleConfig', id: number): { cost: string } {
  const { cost = '0', time = 0 } = rowOf(table, id) ?? {};
  // The default cost is '0' too, so an unknown id is refused in the same way as an ornament that
  // is only granted.
  if (cost === '0') refuse('未达成激活条件');
  // Payment comes before the ornament is entered, so a payment that is refused grants nothing.
  pay(player, cost);
  const { frames, bubbles } = owned(player);
  const things = table === 'frameConfig' ? frames : bubbles;
  things[id] = time && player.now + time * DAY;
  return { cost };
}

atLogin(1000310, (player) => ({ frameMsg: list(owned(player).frames) }));
atLogin(1000309, (player) => ({ bubbleMsg: list(owned(player).bubbles) }));
answer(GET_MSG, (_, player) => ({ frameMsg: list(owned(player).frames) }));
answer(GET_UNLOCK, ({ headId }, player) => {
  buy(player, 'frameConfig', headId);
  return { award: '' };
});
answer(GET_DRESS, ({ headId }, player) => {
  // Tests for the key and not for its value, because a frame held for ever is stored as 0, which
  // is falsy.
  if (!(headId in owned(player).frames)) refuse('尚未拥有');
  role(player).dressHeadFrame = headId;
  return {};
});
// The cost that `buy` returns is itself the reply; the answer for frames sends an empty award
// instead.
answer(UNLOCK, ({ bubbleId }, player) => buy(player, 'bubbleConfig', bubbleId));
answer(DRESS, ({ bubbleId }, player) => {
  if (!(bubbleId in owned(player).bubbles)) refuse('尚未拥有');
  role(player).dressBubble = bubbleId;
  return {};
});
