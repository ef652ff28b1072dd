/** The guild boss. Its round lasts a day: then it is whole again, and all damage is forgotten. */
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import {
  answer,
  atLogin,
  book,
  DAY,
  daily,
  grant,
  joined,
  type Other,
  ofCrowd,
  type Player,
  part,
  refuse,
  rowOf,
  rowsOf,
  setting,
  startOfDay,
} from '../../area.ts';
import { powerOfPlayer } from '../arena/arena.ts';
import { playFight } from '../battle/fights.ts';
import { npcFighters } from '../battle/foes.ts';
import { claim } from '../common/deals.ts';
import { ranking } from '../common/ranking.ts';
import { heroesIn, ownFighters } from '../hero/own.ts';
import { withLead } from '../lead/fielded.ts';
import { lineups, mainLineup } from '../lineup/lineups.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import { guildState, membersOf, ownGuild } from './guilds.ts';

/**
 * Runs the player's fights against the guild boss, from the state shown at login to the awards and
 * the treasure draws. The boss's level lasts, while its hit points, the harm done and the counts
 * live in a daily record. A fight has two steps: the start hands out the boss's units with what is
 * left of them, and the report counts the fight, lowers the hit points and pays. The harm added up
 * by reports then decides the player's rank and which awards can be claimed.
 */
const STATE = 31723;
const START = 31724;
const REPORT = 31725;
const RANKING = 31726;
const CLAIM = 31728;
const DRAW = 31729;

/** The share of the boss's hit points that other members have left when the veteran comes. */
const WOUNDED = 0.6;
/** If the player beats a boss that had only this share of its hit points left, he fights the next one at once. */
const NEARLY_DEAD = 0.05;

export const boss = part('guildBoss', ({ isVeteran }) => ({ lv: isVeteran ? 5 : 1 }));
/** `hp` is by unit, and filled by `hpOf`. The veteran has been busy already. */
export const bossToday = daily('guildBossToday', ({ isMidway }) => ({
  hp: undefined as Record<number, number> | undefined,
  harm: isMidway ? 1_200_000 : 0,
  claimed: isMidway ? [1] : [],
  draws: isMidway ? 1 : 0,
  fights: 0,
  /** Awards for bosses after which the player has fought the next one at once. They come with that one's result. */
  owed: '',
}));

const unitsOf = (lv: number) =>
  npcFighters(rowOf('associationBossConfig', lv)?.npc ?? '', (id) => rowOf('associationBossNpcConfig', id));

/**
 * Fills the hit points on first need, from the units of the current boss, and returns the stored
 * record. Clearing today.hp is therefore all it takes to bring in a fresh boss. Rounding up keeps
 * a wounded unit from starting at 0.
 */
function hpOf(player: Player): Record<number, number> {
  const today = bossToday(player);
  const share = player.isVeteran ? WOUNDED : 1;
  today.hp ??= Object.fromEntries(unitsOf(boss(player).lv).map(({ id, hp }) => [id!, Math.ceil(hp! * share)]));
  return today.hp;
}
/**
 * Keeps the unit ids with 0 for each, because an undefined record would make hpOf heal the boss.
 * The last boss stays beaten this way until the day ends.
 */
const fallen = (hp: Record<number, number>) => Object.fromEntries(Object.keys(hp).map((id) => [id, 0]));
const total = (hp: Record<number, number>): number => Object.values(hp).reduce((sum, it) => sum + it, 0);

/** Who fights the boss just now: one of the members who are online. */
const challengers = (player: Player) =>
  membersOf(player)
    .filter(({ awayFor }) => !awayFor)
    .slice(0, 1)
    .map(({ name }) => ({ arrays: name }));

function stateOf(player: Player) {
  const { harm, claimed, draws, fights } = bossToday(player);
  return {
    time: startOfDay(player.now) + DAY,
    bossLv: boss(player).lv,
    bossHp: Object.entries(hpOf(player)).map(([key, left]) => ({ key, value: String(left) })),
    userBoxNum: draws,
    awardMsg: claimed.join('#'),
    userHarm: harm,
    challengeNum: fights,
    challengeBossUser: challengers(player),
  };
}

atLogin(1000299, stateOf);
answer(STATE, (_, player) => stateOf(player));

/**
 * Checked at the start and again at the report, since the count of fights only rises with the
 * report.
 */
function mayFight(player: Player): void {
  const guild = ownGuild(player) ?? refuse('你还没有公会');
  if (bossToday(player).fights >= Number(setting('association_boss_num'))) refuse('今日挑战次数已用完');
  if (guild.lv < (rowOf('associationBossConfig', boss(player).lv)?.associationLv ?? 0)) refuse('公会等级不足');
}
answer(START, (_, player) => {
  mayFight(player);
  const hp = hpOf(player);
  // Nothing is left to fight, which happens once the last boss has fallen.
  if (!total(hp)) return { bossLv: 0, fightHero: [], userFightHero: [] };
  const fightHero = unitsOf(boss(player).lv).map((unit) => ({ ...unit, nowHp: hp[unit.id!] ?? 0 }));
  return { bossLv: boss(player).lv, fightHero, userFightHero: [] };
});

/** What a lost fight has left of the boss. */
function leftAfter(player: Player, seed: number, fightMap: string): Record<number, number> {
  const hp = hpOf(player);
  const lineup = lineups(player)[HeroDmblCMD.MPSLATTACK] ?? mainLineup(player);
  const units = unitsOf(boss(player).lv).map((unit) => ({
    ...unit,
    nowHp: hp[unit.id!] ?? 0,
    allSkill: unit.skillId!,
  }));
  const own = withLead(player, ownFighters(player, heroesIn(player, lineup)), 0, lineup);
  // Plays the fight again with the reported seed and map, from the same hit points that the start
  // handed out, to learn what the boss has left.
  const fight = playFight(own, units, seed, fightMap);
  // Camp 1 is the boss's side. Its units are matched by position, as the fight doesn't hand back
  // their ids here.
  const leftAt = new Map(fight.heroManager.arr.flatMap((it) => (it.camp === 1 ? [[it.position, it.hp] as const] : [])));
  // A unit missing from the result keeps what it had. The minimum of 1 means that a lost fight
  // can't bring the boss down to 0, which stands for a beaten one.
  return Object.fromEntries(
    units.map(({ id, positionAtt, nowHp }) => [id!, Math.max(1, Math.floor(leftAt.get(positionAtt!) ?? nowHp))]),
  );
}

answer(REPORT, ({ randomSeed, fightMap, winUserId, bossLv }, player) => {
  const [state, today] = [boss(player), bossToday(player)];
  // The report is for another boss than the current one, so it costs no fight and earns nothing.
  if (bossLv !== state.lv) return { challengeNum: today.fights, bossLv: 0, award: '', challengeBossUser: [] };
  mayFight(player);
  // Has to be read before the hit points are replaced below: both the harm and the check for a
  // nearly dead boss need the old total.
  const before = total(hpOf(player));
  const full = unitsOf(state.lv).reduce((sum, { hp }) => sum + hp!, 0);
  // Taken before the level rises, so the award is that of the boss just fought.
  const award = rowOf('associationBossConfig', state.lv)!.atkAward!;
  const hasFallen = winUserId === player.userId;
  today.hp = hasFallen ? fallen(hpOf(player)) : leftAfter(player, randomSeed, fightMap);
  today.harm += Math.max(0, before - total(today.hp));
  today.fights++;
  did(player, TaskDataMsg.GANGSBOOS_COUNT);
  today.owed = joined([today.owed, award]);
  if (hasFallen) today.draws++;
  const next = rowOf('associationBossConfig', state.lv + 1);
  if (hasFallen && next) {
    state.lv++;
    // The next hpOf fills in the new boss. The old record holds the ids of the beaten one's units.
    today.hp = undefined;
  }
  const isFollowed = next && (ownGuild(player)?.lv ?? 0) >= next.associationLv!;
  // The boss must have had at most a twentieth of its full hit points: 50,000 of 1,000,000 would
  // do. The fight just made is already counted, so with three a day the third is never followed by
  // another.
  const fightsOn =
    hasFallen && isFollowed && before <= full * NEARLY_DEAD && today.fights < Number(setting('association_boss_num'));
  // When the player fights on, the award waits in owed and is paid together with that of the next
  // fight.
  const given = fightsOn ? '' : grant(player, today.owed);
  if (!fightsOn) today.owed = '';
  return { challengeNum: today.fights, bossLv: state.lv, award: given, challengeBossUser: challengers(player) };
});

const harmOf = ofCrowd('guildBossHarm', ({ power }, random) => power * random.between(1, 4));
answer(RANKING, (_, player) => {
  const { harm } = bossToday(player);
  const members = new Set(membersOf(player));
  // The ranking asks for a score for others outside the guild too; they get 0.
  const scoreOf = (other: Other) => (members.has(other) ? harmOf(other) : 0);
  const { rows, own } = ranking(player, harm, scoreOf);
  return {
    userRank: own.rank,
    userHarm: harm,
    userRankMsg: rows.map(({ score, sexId: sex, other, ...row }) => ({
      ...row,
      sex,
      rankNum: score,
      fightNum: other?.power ?? powerOfPlayer(player),
      mount: 0,
      mountStage: 0,
      title: 0,
    })),
  };
});

answer(CLAIM, ({ associationTaskAwardId }, player) => {
  const { claimed, harm } = bossToday(player);
  const row = rowOf('associationBossTaskConfig', associationTaskAwardId);
  // An unknown id has no row, and Infinity then makes the condition fail. The list of claimed ids
  // is written out after claim has run.
  return { award: claim(player, claimed, row, harm >= (row?.needNum ?? Infinity)), awardIdMsg: claimed.join('#') };
});
answer(DRAW, (_, player) => {
  const today = bossToday(player);
  if (!today.draws) refuse('没有可抽取的宝藏');
  const { lv } = boss(player);
  const treasures = rowsOf('associationBossAwardConfig').filter(({ lvMin, lvMax }) => lvMin! <= lv && lv <= lvMax!);
  // Puts each award into the pool once per 100 of its probability, so 400 gives 4 places. The
  // table's rows add up to 10,000, or 100 places. Probabilities have to be multiples of 100, as a
  // fractional array length throws.
  const pool = treasures.flatMap(({ award, probability }) => Array<string>(probability! / 100).fill(award!));
  // Uses up all saved draws at once. The pool isn't reduced, so the same treasure can come twice.
  const drawn = Array.from({ length: today.draws }, () => player.random.pick(pool));
  today.draws = 0;
  return { award: grant(player, drawn.join('#')), UserBoxNum: 0 };
});

book('guildBoss', (player) => {
  const { harm, claimed, draws, fights } = bossToday(player);
  return guildState(player).id ? { lv: boss(player).lv, harm, claimed, draws, fights } : {};
});
