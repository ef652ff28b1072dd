/** The heroes-tried chapters: progress, fights in a row, and recorded clears. */

import { fightOut } from '../../../../src/game/battle/core/course.ts';
import type { CarriedMana } from '../../../../src/game/battle/core/setup.ts';
import { carriedMana, carriedTeam } from '../../../../src/game/common/carried.ts';
import { HeroDmblCMD } from '../../../../src/game/common/HeroDmblCMD.ts';
import { wavesOf } from '../../../../src/game/herochallenge/tried/levels.ts';
import { answer, book, grant, type Player, part, refuse, rowOf, rowsOf } from '../../../area.ts';
import { type Fighter, setupOf, stagedRecord } from '../../battle/fights.ts';
import { npcFighters } from '../../battle/foes.ts';
import { heroesIn, ownFighters } from '../../hero/own.ts';
import { withLead } from '../../lead/fielded.ts';
import { lineups, mainLineup } from '../../lineup/lineups.ts';
import { role } from '../../player/role.ts';
import { did, TaskDataMsg } from '../../task/deeds.ts';
import { clearKind, holderOf, teamFor } from '../clears.ts';

/**
 * Runs the heroes-tried chapters, whose levels may take several fights in a row with the same
 * team. Each fight is announced by HERO_TRIALS_FIGHT_MSG, which hands out the team, and closed by
 * HERO_TRIALS_FIGHT, which takes the result. Between them `chain` remembers the level, the fight
 * that is due and what is left of the team, while `next` holds the lasting progress. Recorded
 * clears are put together on request and replay the waves with the same `fight` function.
 */
const HERO_TRIALS_MSG = 21501;
const HERO_TRIALS_PASS_RECORD = 21502;
const HERO_TRIALS_GET_FIGHT_RECORD = 21503;
const HERO_TRIALS_FIGHT = 21504;
const HERO_TRIALS_FIGHT_MSG = 21505;

/**
 * Stored in `next` when a chapter has no further level. It has to be tested by itself: as a
 * number, -1 would look like less progress than the first level.
 */
const COMPLETE = -1;
/**
 * A victory that takes more rounds than this counts as a defeat.
 */
const MOST_ROUNDS = 15;
/**
 * The mana with which the first fight of a level begins; later ones take over what the previous
 * fight left.
 */
const NO_MANA: CarriedMana = { power: 3, progressBar: 0, addPowerNum: 0 };

/** A level with several fights: which comes next, and what the last one has left of the team. */
interface Chain {
  id: number;
  /**
   * Counts from 1 and names the fight that is due, so it has to equal the `type` of a request.
   */
  wave: number;
  /**
   * The fighters as they stand after the previous fight, without the lead's support skills.
   */
  team: Fighter[];
  mana: CarriedMana;
}
/**
 * A chapter missing from `next` stands at its first level. The veteran has finished the first
 * chapter and is at the third level of the second.
 */
export const tried = part('heroesTried', ({ isVeteran }) => ({
  /** The next level of each chapter. */
  next: (isVeteran ? { 1: COMPLETE, 2: 3 } : {}) as Record<number, number>,
  chain: null as Chain | null,
}));

/**
 * For the veteran this gives `1:-1#2:3`. Chapters not yet begun are absent.
 */
const textOf = (player: Player): string =>
  Object.entries(tried(player).next)
    .map((pair) => pair.join(':'))
    .join('#');
/**
 * Undefined past the end of a chapter, which is how a won fight finds out that the chapter is
 * finished.
 */
const levelAt = (chapter: number, level: number) =>
  rowsOf('heroTrialsConfig').find(({ chapterId, chapterLevel }) => chapterId === chapter && chapterLevel === level);
const wavesIn = (id: number): string[] => wavesOf(rowOf('heroTrialsConfig', id) as Parameters<typeof wavesOf>[0]);
const foesOf = (npc: string): Fighter[] => npcFighters(npc, (id) => rowOf('npcHeroTrialsConfig', id) as never);

answer(HERO_TRIALS_MSG, (_, player) => ({ userHeroTrialsListModel: textOf(player) }));

// ---- fights

function fight(
  { team, mana }: Pick<Chain, 'team' | 'mana'>,
  foes: readonly Fighter[],
  seed: number,
  fightMap?: string,
) {
  // The setup provides both leads, and only the mana of the player's side is replaced. What is
  // left is read from camp 0, so `team` has to be the side that moves on to the next wave.
  const setup = setupOf(team, foes, seed, fightMap);
  const { winner, heroManager } = fightOut({ ...setup, leads: [{ ...setup.leads[0], mana }, setup.leads[1]] });
  const hpInfo = heroManager.hpInfo[0];
  const left = { team: carriedTeam(team, hpInfo), mana: carriedMana(heroManager.getUserByCamp(0)) };
  return { isWon: winner === 0, hpInfo, left };
}

answer(HERO_TRIALS_FIGHT_MSG, ({ id, chapterId, chapterLevel, type }, player) => {
  const { next, chain } = tried(player);
  const chapter = rowOf('heroTrialsChapterConfig', chapterId);
  // The three numbers in the request have to describe the same level: id 203 goes with chapter 2
  // and level 3.
  if (levelAt(chapterId, chapterLevel)?.id !== id || !chapter) refuse('没有这一关');
  if (role(player).userLv < chapter.needLv!) refuse('章节尚未开启');
  // Only the next level can be fought; one already passed is refused as well as one further ahead.
  if ((next[chapterId] ?? 1) !== chapterLevel) refuse('无法挑战此关');
  if (type === 1) {
    const lineup = lineups(player)[HeroDmblCMD.WJCSATTACK] ?? mainLineup(player);
    const team = ownFighters(player, heroesIn(player, lineup));
    // Starting at the first fight replaces a chain that was left unfinished, so the team is fresh
    // and the mana is back at its start.
    tried(player).chain = { id, wave: 1, team, mana: NO_MANA };
    return { userFightHero: team };
  }
  // Later fights need the chain of this level at exactly this wave. After a won first fight `wave`
  // is 2, so a request for the third is refused.
  if (chain?.id !== id || chain.wave !== type) return refuse('无法挑战此关');
  return { userFightHero: chain.team, lastFightPowerUtil: { userId: player.userId, ...chain.mana } };
});

answer(HERO_TRIALS_FIGHT, ({ type, chapterId, chapterLevel, winUserId, fightRounds, randomSeed, fightMap }, player) => {
  const state = tried(player);
  const { chain } = state;
  const level = levelAt(chapterId, chapterLevel);
  // The result has to belong to the fight that is due, which also keeps the same result from being
  // counted twice.
  if (!chain || chain.id !== level?.id || chain.wave !== type) return refuse('无法挑战此关');
  const waves = wavesIn(chain.id);
  const isWon = winUserId === player.userId && fightRounds <= MOST_ROUNDS;
  // Here a further wave remains. The fight is run again with the client's seed, because the
  // request tells who won but not the health and mana left over. `type` counts from 1, hence
  // `waves[type - 1]`.
  if (isWon && type < waves.length) {
    const own = withLead(player, chain.team, 0, lineups(player)[HeroDmblCMD.WJCSATTACK]);
    const { hpInfo, left } = fight({ ...chain, team: own }, foesOf(waves[type - 1]!), randomSeed, fightMap);
    // `chain.team` and not `own`: the latter has the support skills, which are added anew for each fight.
    state.chain = { ...chain, wave: type + 1, mana: left.mana, team: carriedTeam(chain.team, hpInfo) };
    return { award: '', userHeroTrialsListModel: '' };
  }
  // The level is over, by the last victory or by a defeat. After a defeat in the third fight the
  // player has to begin with the first again.
  state.chain = null;
  did(player, TaskDataMsg.HEROSL_COUNT);
  if (!isWon) return { award: '', userHeroTrialsListModel: '' };
  // After the sixth level there is no seventh, so the chapter becomes COMPLETE; after the third
  // the value is 4.
  state.next[chapterId] = levelAt(chapterId, chapterLevel + 1) ? chapterLevel + 1 : COMPLETE;
  if (state.next[chapterId] === COMPLETE) did(player, TaskDataMsg.WUJINGCHUANSHUO);
  return { award: grant(player, level.award!), userHeroTrialsListModel: textOf(player) };
});

// ---- recorded clears

const isPassed = (
  player: Player,
  { chapterId, chapterLevel }: { chapterId?: number; chapterLevel?: number },
): boolean => {
  // With `next` at 3, levels 1 and 2 are passed and level 3 isn't.
  const next = tried(player).next[chapterId!] ?? 1;
  return next === COMPLETE || next > chapterLevel!;
};

/**
 * Fields are joined by colons in a fixed order. The eighth, such as `203-2`, is the key that the
 * replay request sends back and takes apart into level and kind.
 */
function recordOf(player: Player, id: number, type: number): string {
  const { userId, name, server, power, sexId, fashion, frameId } = holderOf(
    player,
    id,
    type,
    isPassed(player, rowOf('heroTrialsConfig', id)!),
  );
  return [userId, name, server, 1, 4 + type, power, player.now, `${id}-${type}`, sexId, fashion, frameId].join(':');
}

/** Nobody has passed the last chapter yet. */
const isUntouched = (id: number): boolean =>
  rowOf('heroTrialsConfig', id)!.chapterId === rowsOf('heroTrialsChapterConfig').length;

answer(HERO_TRIALS_PASS_RECORD, ({ chapterId, chapterLevel }, player) => {
  const { id } = levelAt(chapterId, chapterLevel) ?? refuse('没有这一关');
  // Levels of the last chapter answer with empty records, and no holder is looked up for them.
  const record = (type: number) => (isUntouched(id) ? '' : recordOf(player, id, type));
  return {
    heroTrialsModel: {
      checkpointMsg: `${chapterId}:${chapterLevel}`,
      fastPass: record(clearKind.fastest),
      fightLowPass: record(clearKind.leastPower),
      latePass: record(clearKind.latest),
    },
  };
});

/** The enemies as records have them, with the id of the row as `heroId`. */
const byRow = (foes: readonly Fighter[]): Fighter[] => foes.map((foe) => ({ ...foe, heroId: foe.id! }));

answer(HERO_TRIALS_GET_FIGHT_RECORD, ({ sign }, player) => {
  const [id = 0, type = 0] = sign.split('-').map(Number);
  const level = rowOf('heroTrialsConfig', id) ?? refuse('战报已过期');
  const { userId, sexId, fashion, name: niceName } = holderOf(player, id, type, isPassed(player, level));
  const waves = wavesIn(id);
  // Levels with one or two waves leave the remaining lists empty.
  const [first = [], second = [], third = []] =
    stagedRecord(true, (adjust) => {
      // `adjust` alters the enemies of all waves before the fights are tried.
      const foes = waves.map((npc) => adjust(foesOf(npc)));
      // The holder's team carries its losses and mana from wave to wave, as a player's does.
      let state = { team: teamFor(player, userId) as Fighter[], mana: NO_MANA };
      for (const [i, side] of foes.entries()) {
        // The seed `id + i` has to agree with `randomSeed`, `randomSeed1` and `randomSeed2` in the
        // reply: level 203 uses 203, 204 and 205. Otherwise the client would play other fights
        // than those tried here.
        const { isWon, left } = fight(state, side, id + i);
        // One lost wave makes this attempt useless, since the record has to show a clear of the
        // whole level.
        if (!isWon) return undefined;
        state = left;
      }
      return foes.map(byRow);
    }) ?? refuse('战报已过期');
  return {
    recordModel: {
      userId,
      sexId,
      fashion,
      niceName,
      teamList: teamFor(player, userId),
      beTeamList: first,
      beTeamList1: second,
      beTeamList2: third,
      fightMap: '0',
      randomSeed: id,
      fightMap1: '0',
      randomSeed1: id + 1,
      fightMap2: '0',
      randomSeed2: id + 2,
      winUserId: userId,
      rideMount: '',
    },
  };
});

book('heroesTried', (player) => tried(player).next);
