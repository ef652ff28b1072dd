/** Awards for having cleared so many checkpoints. Their heroes fill the beginner's line-up. */
import { answer, atLogin, book, itemType, joined, type Pictures, part, type Rows, rowOf } from '../../area.ts';
import { claim } from '../common/deals.ts';
import { copper, stones } from '../hero/prices.ts';
import { ingots } from './curve.ts';
import { clearedCheckpoints } from './progress.ts';

/**
 * Gives awards for reaching set numbers of cleared checkpoints. The list `awards` yields both the
 * table rows and the icons, and a claim looks its row up in that table and compares the barrier
 * with the player's progress. Which awards are taken is kept per player and sent at login.
 */
const RECRIVE = 32005;

const hero = (id: number): string => `${id}:${itemType.hero}:1`;
const prop = (id: number, num: number): string => `${id}:${itemType.prop}:${num}`;
const piece = (id: number): string => `${id}:${itemType.equip}:1`;
const [TALLY, SENIOR_TALLY] = [31, 32];

/** How many checkpoints to clear, what the icon shows, and the award. */
const awards = [
  [3, 'tally:steel', [prop(TALLY, 1), ingots(30), copper(5000)]],
  [6, 'pointy-sword:steel', [hero(306), ingots(30), copper(8000)]],
  [10, 'visored-helm:gold', [hero(103), prop(TALLY, 2), stones(20)]],
  [15, 'lamellar:blue', [piece(11), piece(12), ingots(50), stones(20)]],
  [20, 'tally:gold', [prop(SENIOR_TALLY, 1), piece(13), stones(30)]],
  [25, 'ingot', [ingots(100), piece(16), stones(30)]],
  [30, 'visored-helm:gold', [hero(105), prop(TALLY, 3), stones(30)]],
  [35, 'pointy-sword:steel', [piece(21), copper(50_000), stones(30)]],
  [40, 'tally:gold', [prop(SENIOR_TALLY, 2), piece(22), stones(40)]],
  [45, 'ingot', [ingots(150), piece(23), stones(40)]],
  [50, 'lamellar:blue', [piece(31), prop(TALLY, 5), stones(40)]],
  [60, 'visored-helm:gold', [hero(304), prop(SENIOR_TALLY, 3), ingots(300)]],
] as const;

/**
 * The numbers are row ids, not barriers: the veteran has taken everything up to the award for 35
 * checkpoints.
 */
const clearance = part('clearance', (player) => ({ claimed: player.isVeteran ? [1, 2, 3, 4, 5, 6, 7] : [] }));

// Sends the checkpoint after the cleared ones, so a player who has cleared none gets 1.
atLogin(1000212, (player) => ({
  awardIdMsg: clearance(player).claimed.join('#'),
  userCheckpointId: clearedCheckpoints(player) + 1,
}));

answer(RECRIVE, ({ checkpointAwardId }, player) => {
  const row = rowOf('checkpointAwardConfig', checkpointAwardId);
  // The barrier is reached at equality: row 3 can be claimed as soon as 10 checkpoints are
  // cleared.
  return { award: claim(player, clearance(player).claimed, row, clearedCheckpoints(player) >= (row?.barrier ?? 0)) };
});

book('clearance', (player) => clearance(player).claimed);

/**
 * The table and the pictures both take the name from here, so they can't drift apart. As the
 * barrier makes the name, two awards with the same barrier would share one icon.
 */
const iconOf = (barrier: number): string => `award${barrier}.png`;

export const rows: Rows = {
  checkpointAwardConfig: awards.map(([barrier, , award], index) => {
    // Ids follow the order of `awards`. A row put in the middle would shift the later ids, and the
    // veteran's claimed list would then mean other awards.
    return { id: index + 1, barrier, award: joined(award), showMsg: iconOf(barrier) };
  }),
  gameConfig: [{ name: 'checkpoint_award_tips', value: '1#2#3#7#12' }],
};

export const pictures: Pictures = Object.fromEntries(
  awards.map(([barrier, sign]) => [`image/CheckpointAward/${iconOf(barrier)}`, { kind: 'activityIcon', sign }]),
);
