/** The guide's way through the first five checkpoints, and how far the player has come on it. */
import { starts, trigger } from '../../../src/game/guide/GuideCMD.ts';
import { answer, inLogin, part, type Rows } from '../../area.ts';
import { GUIDES_HELPER } from '../battle/skills/rows.ts';
import { story } from './stories.ts';

const CHANGESPEED = 33080;

/**
 * The ids don't show the order of play: `recruit`, 7, comes before `deploy`, 2. The order is made
 * by the trigger rows below.
 */
const guide = {
  firstFight: 1,
  deploy: 2,
  thirdFight: 3,
  heroLevel: 4,
  income: 5,
  recruit: 7,
  fifthFight: 8,
  equipment: 9,
  task: 10,
  skill: 17,
  autoFight: 38,
};

/**
 * A trigger row is made of two halves spread together: `on` says what sets it off, and `tell` or
 * `lead` says what then starts.
 */
const on = (triggerType: number, triggerParam: number) => ({ triggerType, triggerParam });
const tell = (typeId: number) => ({ type: starts.story, typeId });
const lead = (typeId: number) => ({ type: starts.guide, typeId });
const { firstEntry, checkpointCleared, checkpointFight, storyOver, guideOver, fightOpening, fightRound } = trigger;

/**
 * The end of one part sets off the next. Clearing checkpoint 1 tells story 2, whose end starts
 * guide 7, whose end starts guide 2. A new part must be linked at both ends, or the chain stops
 * there.
 */
export const rows: Rows = {
  // Each part of the guide begins with a checkpoint, so a player who has skipped one is led again from the next.
  triggerEventConfig: [
    { ...on(firstEntry, 0), ...tell(story.arrival) },
    { ...on(storyOver, story.arrival), ...lead(guide.firstFight) },
    { ...on(checkpointFight, 1), ...lead(guide.skill) },
    { ...on(guideOver, guide.skill), ...lead(guide.autoFight) },

    { ...on(checkpointCleared, 1), ...tell(story.firstWin) },
    { ...on(storyOver, story.firstWin), ...lead(guide.recruit) },
    { ...on(guideOver, guide.recruit), ...lead(guide.deploy) },

    { ...on(checkpointCleared, 2), ...lead(guide.heroLevel) },
    { ...on(guideOver, guide.heroLevel), ...lead(guide.thirdFight) },
    { ...on(fightOpening, 3), ...tell(story.ambush) },
    { ...on(fightRound, 3), ...tell(story.helper), triggerRound: 1, npcId: GUIDES_HELPER },

    { ...on(checkpointCleared, 3), ...lead(guide.equipment) },

    { ...on(checkpointCleared, 4), ...lead(guide.income) },
    { ...on(guideOver, guide.income), ...lead(guide.fifthFight) },

    { ...on(checkpointCleared, 5), ...lead(guide.task) },
    { ...on(guideOver, guide.task), ...tell(story.farewell) },
  ],
  tipsConfig: [{ id: 69, text: '请点击手指指向的位置' }],
};

/**
 * The veteran stands at the end of the farewell, which no row above has as its trigger, so nothing
 * follows from it.
 */
export const guideProgress = part('guide', (player) => ({
  ...(player.isVeteran ? on(storyOver, story.farewell) : on(trigger.login, 0)),
  triggerSpeed: 0,
}));

inLogin((player) => ({ userModel: guideProgress(player) }));

answer(CHANGESPEED, (progress, player) => {
  // The fields are copied into the stored object, so those that the request doesn't name keep
  // their values and the next login reports the new state.
  Object.assign(guideProgress(player), progress);
  return {};
});
