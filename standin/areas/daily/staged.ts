/** The staged trial: each day a difficulty, with rivals from the crowd who keep their wounds. */
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { lineupString, SUPPORT_SLOT } from '../../../src/game/lineup/record.ts';
import {
  answer,
  atFirst,
  atLogin,
  book,
  type Counts,
  crowd,
  daily,
  grant,
  joined,
  type Other,
  type Player,
  pay,
  Random,
  refuse,
  rowOf,
  rowsOf,
  setting,
  textEntries,
} from '../../area.ts';
import { leadBeside, looksOf } from '../arena/gear.ts';
import type { Fighter } from '../battle/fights.ts';
import { hasLevelFor } from '../city/features.ts';
import { fightersOf } from '../hero/others.ts';
import { heroesIn, ownFighters } from '../hero/own.ts';
import { guardLineUps } from '../hero/rebirth.ts';
import { saveTalismans } from '../lead/actor.ts';
import { withLead } from '../lead/fielded.ts';
import { lineups, saveLineup } from '../lineup/lineups.ts';
import { shopCounter } from '../shop/counter.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import { wares } from './stagedRows.ts';

const QIMEN_UPDATE_TEAM = 21101;
const QIMEN_UPDATE_TALISMAN = 21102;
const QIMEN_GET_FIGHT_TARGET = 21103;
const QIMEN_FIGHT = 21104;
const QIMEN_FIND_LEVEL_MSG = 21105;
const GETMSG = 21106;
const QIMEN_CHOICE_ENTRY = 21108;
const QIMEN_BUY_AWARD_STORE = 21109;

const KEY = HeroDmblCMD.HEROFJPLQY;
const FEATURE = 29;
const DONE = -1;
const CHEST = 2;
const OFFERS = 6;

shopCounter({ type: 2, id: 3 }, wares);
atFirst((player) => {
  if (player.isVeteran) grant(player, '19:1:900');
});

export const stagedTrial = daily('stagedTrial', () => ({
  entries: 0,
  difficulty: 0,
  /** The level of the next fight. Chests on the way needn't be opened. */
  level: 1,
  opened: [] as number[],
  /** "chest:place" */
  bought: [] as string[],
  /** The hit points that wounded heroes have left: the player's by id, the rival's by position. */
  hp: {} as Counts,
  rivalHp: {} as Counts,
}));

const levelsOf = (difficulty: number) => rowsOf('qimenConfig').filter((it) => it.difficulty === difficulty);
const levelAt = (player: Player, levelId: number) =>
  levelsOf(stagedTrial(player).difficulty).find((it) => it.levelId === levelId) ?? refuse('没有这一关');

// ---- both sides

function rivalOf(player: Player): { other: Other; power: number; heroes: Fighter[] } {
  const { level, rivalHp } = stagedTrial(player);
  const { id, min = 0, max = 0 } = levelAt(player, level);
  const random = new Random(`staged ${player.userId} ${player.serverDay} ${id}`);
  const other = random.pick(crowd);
  const power = random.between(min, max);
  const heroes = fightersOf(other, undefined, power).map((it) => ({ ...it, nowHp: rivalHp[it.positionAtt] ?? it.hp }));
  return { other, power, heroes };
}
const cardOf = ({ userId, sexId, name, fashion, level }: Other): string =>
  [userId, sexId, name, fashion, level].join(':');

function ownTeam(player: Player): Fighter[] {
  const lineup = lineups(player)[KEY] ?? refuse('请先布置阵容');
  const team = heroesIn(player, lineup).filter(({ position }) => position !== SUPPORT_SLOT);
  const { hp } = stagedTrial(player);
  return ownFighters(player, team).map((it) => ({ ...it, nowHp: hp[it.heroId] ?? it.hp }));
}

// ---- the state of the trial

function goodsOf(player: Player, chestId: number) {
  const group = Number(rowOf('qimenConfig', chestId)?.awardShop);
  return rowsOf('qimenAwardStoreConfig')
    .filter(({ awardId }) => awardId === group)
    .slice(0, OFFERS)
    .map(({ id: configId, award, cost }, i) => ({
      key: String(i + 1),
      value: { status: Number(stagedTrial(player).bought.includes(`${chestId}:${i + 1}`)), award, cost, configId },
    }));
}
function stateOf(player: Player) {
  const { entries, difficulty, level, opened, hp } = stagedTrial(player);
  const deployModel = lineups(player)[KEY];
  return {
    scheduleMsg: difficulty ? `${difficulty}:${level}` : '',
    shopOpen: opened.map(String),
    entryNum: entries,
    hpMap: textEntries(hp),
    storeMsg: [],
    awardMsg: opened.map((id) => ({ key: String(id), value: goodsOf(player, id) })),
    ...(deployModel && { deployModel }),
  };
}
atLogin(1000247, stateOf);
answer(GETMSG, (_, player) => stateOf(player));

answer(QIMEN_CHOICE_ENTRY, ({ difficulty }, player) => {
  const trial = stagedTrial(player);
  if (!levelsOf(difficulty).length) refuse('没有这个难度');
  if (trial.entries >= Number(setting('qimen_num'))) refuse('今日挑战次数不足');
  Object.assign(trial, { difficulty, level: 1, entries: trial.entries + 1 });
  return { msg: `${difficulty}:1` };
});

answer(QIMEN_UPDATE_TEAM, ({ formationId, formationMsg }, player) => ({
  deployModel: saveLineup(player, KEY, { formationId, formationMsg }),
}));
answer(QIMEN_UPDATE_TALISMAN, ({ saveTalisman }, player) => saveTalismans(player, KEY, saveTalisman));
guardLineUps((player) => {
  const team = lineups(player)[KEY];
  return team ? { [KEY]: lineupString(team) } : {};
});

// ---- levels

answer(QIMEN_FIND_LEVEL_MSG, ({ levelId }, player) => {
  const trial = stagedTrial(player);
  const row = levelAt(player, levelId);
  if (row.type === CHEST) {
    if (trial.level !== DONE && trial.level < levelId) refuse('请先通过前面的关卡');
    if (!trial.opened.includes(row.id)) trial.opened.push(row.id);
    return { awardMsg: [{ key: String(row.id), value: goodsOf(player, row.id) }], targetShowMsg: '' };
  }
  if (trial.level !== levelId) refuse('无法挑战这一关');
  const { other, power, heroes } = rivalOf(player);
  const heroList = heroes.map(({ heroId = 0, heroLv: lv = 0, nowHp: hp = 0, hp: maxHp = 0 }) => ({
    heroId,
    lv,
    hp,
    maxHp,
  }));
  return { awardMsg: [], fightMsg: { fightNum: power, heroList }, targetShowMsg: cardOf(other) };
});

answer(QIMEN_GET_FIGHT_TARGET, (_, player) => {
  const { other, heroes } = rivalOf(player);
  const [own, { mountId, mountStage: mountHxStage }] = [ownTeam(player), looksOf(other)];
  if (!own.some(({ nowHp }) => nowHp)) refuse('阵中英雄已全部阵亡');
  return {
    fightHero: [...heroes, ...leadBeside(heroes, 1, [90011])],
    myFightHero: withLead(player, own, 0, lineups(player)[KEY]),
    targetShowMsg: cardOf(other),
    ...(mountId > 0 && { rideMount: { mountId, mountHxStage } }),
  };
});

/** Keeps the wounds of a report in `wounds`. `text` has "position:hp" pairs, the rival's positions below 0. */
function noteWounds(text: string, fighters: readonly Fighter[], wounds: Counts, keyOf: (it: Fighter) => number): void {
  for (const pair of text.split('#')) {
    const [position = 0, hp = 0] = pair.split(':').map(Number);
    const fighter = fighters.find((it) => it.positionAtt === Math.abs(position));
    if (!fighter) continue;
    if (hp < (fighter.hp ?? 0)) wounds[keyOf(fighter)] = hp;
    else delete wounds[keyOf(fighter)];
  }
}

answer(QIMEN_FIGHT, ({ winUserId, myHeroHp, oHeroHp }, player) => {
  const trial = stagedTrial(player);
  const row = levelAt(player, trial.level);
  noteWounds(myHeroHp, ownTeam(player), trial.hp, ({ heroId = 0 }) => heroId);
  did(player, TaskDataMsg.DUNJIA_COUNT);
  if (winUserId !== player.userId) {
    noteWounds(oHeroHp, rivalOf(player).heroes, trial.rivalHp, ({ positionAtt = 0 }) => positionAtt);
    return { award: '', hpUpdataMap: [] };
  }
  did(player, TaskDataMsg.PENGLAIQIYV);
  trial.rivalHp = {};
  const next = levelsOf(trial.difficulty).find((it) => it.levelId > row.levelId && it.type !== CHEST);
  trial.level = next?.levelId ?? DONE;
  return { award: joined([row.award, row.awardWarmakes].map((it) => grant(player, it))), hpUpdataMap: [] };
});

answer(QIMEN_BUY_AWARD_STORE, ({ configId, awardId }, player) => {
  const trial = stagedTrial(player);
  if (!trial.opened.includes(configId)) refuse('宝箱尚未打开');
  const { value } = goodsOf(player, configId)[awardId - 1] ?? refuse('商品不存在');
  if (value.status) refuse('商品已售出');
  const cost = pay(player, value.cost);
  trial.bought.push(`${configId}:${awardId}`);
  return { cost, award: grant(player, value.award) };
});

book('stagedTrial', (player) => {
  const { difficulty, opened, entries } = stagedTrial(player);
  return hasLevelFor(player, FEATURE) ? [difficulty, entries, opened] : [0, 0, []];
});
