/** The treasure dungeon: the rounds of a week, fights, finds and awards. */
import { weekday } from '../../../src/core/calendar.ts';
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { getOpenZone, getShouWeiNum, mapOf, type Plot, plotType } from '../../../src/game/treasuredungeon/map.ts';
import {
  answer,
  atFirst,
  atLogin,
  book,
  grant,
  inLogin,
  joined,
  ofCrowd,
  type Player,
  part,
  refuse,
  rowOf,
  rowsOf,
  setting,
  textEntries,
  weekly,
} from '../../area.ts';
import { midnightAfter } from '../../server/clock.ts';
import { type Fighter, playFight } from '../battle/fights.ts';
import { npcFighters } from '../battle/foes.ts';
import { claim } from '../common/deals.ts';
import { ranking } from '../common/ranking.ts';
import { teamOf } from '../hero/others.ts';
import { ownFighters } from '../hero/own.ts';
import { guardLineUps } from '../hero/rebirth.ts';
import { heroOf } from '../hero/roster.ts';
import { BOSS, chests, LAYERS } from './rows.ts';

const GETMSG = 201920;
const FIGHTMSG = 201921;
const FIGHT = 201922;
const ZHUANPAN = 201923;
const AWARDBOX = 201926;
const PROP = 201927;
const BUFF = 201928;
const USEPROP = 201929;
const FASTFIGHT = 201930;
const LAYER = 201931;
const CLAIMAWARD = 201935;
const PALACE_RANK = 201938;
const AUTO = 201939;
const HEROMSG = 201950;
const SAODANG = 201952;
const FASTFIGHT1 = 201953;

/**
 * Shares `harm` with real damage, which is not negative. `fighterFor` would read it as slightly
 * more than full health, so `FIGHTMSG` turns the dead away first.
 */
const DEAD = -1;
const PLACE = 5;
const PAGE = 3;

/**
 * `id` numbers the offers of a round, while `commodityId` points to a row of `palaceStoreConfig`.
 * `location` is the plot of the merchant, or 0 if he was summoned.
 */
export interface Offer {
  id: number;
  tier: number;
  location: number;
  commodityId: number;
}

/** The best layer that was ever reached. */
export const palace = part('palace', ({ isVeteran }) => ({ best: isVeteran ? 7 : 0 }));

const layerRow = (layer: number) => rowsOf('palaceLatticeConfig').find((row) => row.levelNum === layer)!;
/**
 * Maps the layer as if nothing were done and keeps the plots with something on them, merchants
 * included.
 */
const allPlots = (layer: number): number[] =>
  mapOf(layerRow(layer), []).flatMap(({ type, plot }) => (type ? [plot] : []));

/** The player's round of the week. It begins four layers below the best that he has ever reached. */
export const round = weekly('palaceRound', (player) => {
  // A best of 7 starts the round at layer 3; a best of 5 or less starts it at 1.
  const start = Math.max(1, palace(player).best - 4);
  return {
    start,
    layer: start,
    done: {} as Record<number, number[]>,
    claimed: [] as number[],
    /** The damage that each hero has taken, or `DEAD`. */
    harm: {} as Record<number, number>,
    /** The heroes for this round, in the order in which the player has picked them. */
    party: [] as number[],
    drugs: player.isVeteran ? 2 : 0,
    runes: player.isVeteran ? 1 : 0,
    drugsUsed: 0,
    runesUsed: 0,
    summons: player.isVeteran ? 1 : 0,
    isSwept: false,
    buffs: [] as number[],
    /** The present fight: which hero, and for which plot. */
    fight: { plot: 0, heroId: 0 },
    offers: [] as Offer[],
    bought: [] as number[],
  };
});
type Round = ReturnType<typeof round>;
atFirst((player) => {
  // A veteran's best is 7, so his round starts at 3 and the two layers below it count as done.
  if (player.isVeteran) round(player).done = { 1: allPlots(1), 2: allPlots(2) };
});

/**
 * Built anew from `done` at each call, so a map taken before `markDone` does not show the change.
 * Plots count from 1 and the list from 0, hence `plot - 1` wherever a plot is looked up.
 */
export const mapNow = ({ layer, done }: Round): Plot[] => mapOf(layerRow(layer), done[layer] ?? []);
const locationMap = ({ done }: Round) =>
  textEntries(Object.fromEntries(Object.entries(done).map(([layer, plots]) => [layer, plots.join(':')])));
/**
 * Follows the order of the party. An unhurt hero is sent as "0" and a dead one as "-1".
 */
const heroHarmMap = ({ party, harm }: Round) =>
  party.map((heroId) => ({ key: String(heroId), value: String(harm[heroId] ?? 0) }));

/**
 * The gate for picking things up: the plot must be visible, not yet finished, and of a type that
 * the caller handles. A number outside the map finds nothing and is refused in the same way.
 */
const plotOf = (state: Round, plot: number, ...types: readonly number[]): Plot => {
  const it = mapNow(state)[plot - 1];
  if (!it?.isShow || it.stage || !types.includes(it.type)) return refuse('此处已没有可领取的内容');
  return it;
};
/**
 * Adds to the present layer only, so it has to run before the layer changes. The set keeps a plot
 * from being listed twice.
 */
function markDone(state: Round, ...plots: readonly number[]): void {
  state.done[state.layer] = [...new Set([...(state.done[state.layer] ?? []), ...plots])];
}

// ---- the round

inLogin((player) => ({ userModel: { palaceTter: palace(player).best } }));
atLogin(1000304, (player) => ({
  locationMap: locationMap(round(player)),
  guardAward: round(player).claimed.join('#'),
}));

answer(GETMSG, (_request, player) => {
  const state = round(player);
  return {
    heroHarmMap: heroHarmMap(state),
    msg: textEntries({
      resetTime: midnightAfter(player.now, 8 - weekday(player.now)),
      tierCount: state.layer,
      startTierCount: state.start,
      drugNum: state.drugs,
      runesNum: state.runes,
      employDrugNum: state.drugsUsed,
      employRunesNum: state.runesUsed,
      summonMerchantCount: state.summons,
      sign: Number(state.isSwept),
      addUpBuff: state.buffs.join(':'),
    }),
  };
});

answer(HEROMSG, ({ heroMsg }, player) => {
  const state = round(player);
  // Repeated ids are dropped before the count is checked, so "3#3#7" is a party of two.
  const ids = [...new Set(heroMsg.split('#').map(Number))].map((id) => heroOf(player, id).heroId);
  // The party can be set once in a round. `harm` and the fights refer to its heroes from then on.
  if (state.party.length) refuse('本轮的出战英雄已经选定');
  if (ids.length > 5) refuse('最多选择5名英雄');
  state.party = ids;
  return { heroHarmMap: heroHarmMap(state) };
});
guardLineUps((player) => ({ [HeroDmblCMD.HEROFJXGDB]: round(player).party.join(':') }));

// ---- fights

const BUFFS = { atk: 'atkPercent', def: 'defPercent', hp: 'hpPercent' } as const;
/**
 * The cap holds for each attribute by itself: six buffs of 10 on attack still give 50.
 */
const MOST_PERCENT = 50;

function fighterFor(player: Player, heroId: number): Fighter {
  const { buffs, harm } = round(player);
  const [fighter] = ownFighters(player, [{ ...heroOf(player, heroId), position: PLACE }]);
  // Health before buffs, the measure in which `harm` is kept. It must be read before the loop
  // overwrites `hp`.
  const full = fighter!.hp;
  for (const key of ['atk', 'def', 'hp'] as const) {
    // A buff fills only the column of its own attribute, so the others add 0. The same buff picked
    // up twice counts twice.
    const percent = buffs.reduce((sum, id) => sum + (rowOf('talentConfig', id)?.[BUFFS[key]] ?? 0), 0);
    fighter![key] = Math.ceil(fighter![key] * (1 + Math.min(percent, MOST_PERCENT) / 100));
  }
  // Damage is carried over as a share. With 1000 health, 250 harm and two health buffs, `hp` is
  // 1200 and the hero enters with 75% of it, 900.
  return { ...fighter!, nowHp: Math.ceil(fighter!.hp * Math.max(0, 1 - (harm[heroId] ?? 0) / full)) };
}

answer(FIGHTMSG, ({ heroId, location }, player) => {
  const state = round(player);
  const guard = mapNow(state)[location - 1];
  if (!guard?.isFight) refuse('无法挑战此处');
  if (!state.party.includes(heroId) || state.harm[heroId] === DEAD) refuse('该英雄无法出战');
  // Nothing is paid or harmed yet. `FIGHT` settles only the fight noted here and takes the hero
  // from it; asking for another fight replaces the note.
  state.fight = { plot: location, heroId };
  return { userFightHero: [fighterFor(player, heroId)] };
});

answer(FIGHT, ({ location, winUserId, randomSeed, fightMap }, player) => {
  const state = round(player);
  const { plot, heroId } = state.fight;
  const guard = mapNow(state)[location - 1];
  // A plot of 0 means that no fight is open. Location 0 does not get through either, since the map
  // has no plot there.
  if (plot !== location || !guard?.isFight) return refuse('无法挑战此处');
  const isWin = winUserId === player.userId;
  const fighter = fighterFor(player, heroId);
  const foes = npcFighters(rowOf('palaceNpcTeamConfig', guard.id)!.team, (id) => rowOf('palaceNpcConfig', id));
  // The fight is played again from the seed and the moves to learn how much health the hero has
  // left.
  const [own] = playFight([fighter], foes, randomSeed, fightMap).heroManager.getHerosByCamp(0, false);
  // The hero fights with buffs, but `harm` is counted in his health without them.
  const bare = ownFighters(player, [{ ...heroOf(player, heroId), position: PLACE }])[0]!.hp;
  // At least 1 health is counted, so a winner's harm stays below his full health and he can fight
  // again.
  const left = Math.max(own?.hp ?? 0, 1) / fighter.hp!;
  // Replaces the old harm instead of adding to it, because the hero already entered with that harm
  // taken off. Left with 300 of 1200 buffed health, he keeps a quarter; of 1000 bare health that
  // is 750 harm, and the next fight starts at 300 again.
  state.harm[heroId] = isWin ? Math.floor(bare * (1 - left)) : DEAD;
  state.fight = { plot: 0, heroId: 0 };
  if (isWin) markDone(state, location);
  const award = isWin ? grant(player, layerRow(state.layer).award) : '';
  return { heroHarmMap: heroHarmMap(state), award, locationMap: locationMap(state) };
});

// ---- finds

const prizesOf = (type: number) => rowsOf('palaceTurntableConfig').filter((row) => row.type === type);

/** Picks up what lies on a plot. Returns its award; things without one are kept for the round. */
function take(player: Player, { type, id }: Plot): string {
  // Does not mark the plot as done: each caller has to check with `plotOf` before and call
  // `markDone` after, or the plot could be emptied again.
  const state = round(player);
  if (type === plotType.drug) state.drugs++;
  else if (type === plotType.rune) state.runes++;
  else if (type === plotType.buff) state.buffs.push(id);
  else if (type === plotType.chest) return chests[id] ?? '';
  else if (type === plotType.turntable) return player.random.pick(prizesOf(id)).award;
  return '';
}

answer(AWARDBOX, ({ location }, player) => {
  const state = round(player);
  const award = grant(player, take(player, plotOf(state, location, plotType.chest)));
  markDone(state, location);
  return { award, locationMap: locationMap(state) };
});
answer(ZHUANPAN, ({ location, format }, player) => {
  const state = round(player);
  const turntable = plotOf(state, location, plotType.turntable);
  // Format 1 only lists the prizes. It draws nothing and leaves the turntable open.
  if (format === 1) return { turntablePond: prizesOf(turntable.id).map(({ id }) => ({ key: String(id), value: '' })) };
  const award = grant(player, take(player, turntable));
  markDone(state, location);
  return { award, locationMap: locationMap(state) };
});
answer(PROP, ({ location }, player) => {
  const state = round(player);
  take(player, plotOf(state, location, plotType.drug, plotType.rune));
  markDone(state, location);
  return { drugNum: state.drugs, runesNum: state.runes, locationMap: locationMap(state) };
});
answer(BUFF, ({ location }, player) => {
  const state = round(player);
  take(player, plotOf(state, location, plotType.buff));
  markDone(state, location);
  return { addUpBuff: state.buffs.join(':'), locationMap: locationMap(state) };
});
answer(AUTO, ({ parameter }, player) => {
  const state = round(player);
  const { chest, turntable, buff, drug, rune } = plotType;
  // All plots are checked before the first is taken, so one bad plot refuses the whole request
  // with nothing picked up. Guards and merchants are not among the accepted types.
  const plots = parameter.split('#').map((it) => plotOf(state, Number(it), chest, turntable, buff, drug, rune));
  const award = joined(plots.map((plot) => take(player, plot)));
  markDone(state, ...plots.map(({ plot }) => plot));
  // Read after `take`, so that the counts include what was just picked up.
  const held = { drugNum: state.drugs, runesNum: state.runes, addUpBuff: state.buffs.join(':') };
  // If the plots held only drugs, runes or buffs, there is no award and `grant` is not called.
  return { msg: textEntries({ ...held, award: award && grant(player, award) }), locationMap: locationMap(state) };
});

// `parameter` depends on the type: the id of a hero for a drug, a plot for a rune. Every type but
// the drug is handled as a rune.
answer(USEPROP, ({ type, parameter }, player) => {
  const state = round(player);
  if (type === plotType.drug) {
    if (state.drugs <= 0 || state.drugsUsed >= Number(setting('palace_drug_limit'))) refuse('无法使用生灵仙药');
    // `DEAD` is not 0, so it passes as harm: a drug brings a dead hero back with full health.
    if (!state.party.includes(parameter) || !state.harm[parameter]) refuse('该英雄没有受伤');
    state.drugs--;
    state.drugsUsed++;
    state.harm[parameter] = 0;
    return { heroHarmMap: heroHarmMap(state), employDrugNum: state.drugsUsed };
  }
  if (state.runes <= 0 || state.runesUsed >= Number(setting('palace_runes_limit'))) refuse('无法使用破敌神符');
  if (!mapNow(state)[parameter - 1]?.isFight) refuse('无法挑战此处');
  state.runes--;
  state.runesUsed++;
  // The rune removes the guard without a fight: the usual award is paid and no hero takes harm.
  markDone(state, parameter);
  const award = grant(player, layerRow(state.layer).award);
  return { employRunesNum: state.runesUsed, award, locationMap: locationMap(state) };
});

// ---- layers

function reach(player: Player, layer: number): void {
  round(player).layer = layer;
  // Reaching a layer is enough to raise the best; it need not be cleared. The best never falls,
  // even when a new round starts lower.
  palace(player).best = Math.max(palace(player).best, layer);
}

answer(LAYER, (_request, player) => {
  const state = round(player);
  if (!state.done[state.layer]?.includes(BOSS) || state.layer === LAYERS) refuse('无法前往下一层');
  // A merchant counts as visited once he has offers for this layer and plot. Summoned merchants
  // have location 0 and so do not hide one on the map.
  const isUnvisited = ({ plot, stage, type }: Plot) =>
    type === plotType.merchant && !stage && !state.offers.some((it) => it.tier === state.layer && it.location === plot);
  // Has to run before `reach`, since it reads the layer being left. Two merchants that were not
  // opened there give two summons.
  state.summons += mapNow(state).filter(isUnvisited).length;
  reach(player, state.layer + 1);
  return { tierCount: state.layer, award: grant(player, '1:1:10') };
});

/** What a layer brings if it is cleared without playing it: the awards of its guards and its chests, no more. */
const layerAward = (layer: number): string => {
  const { box, award } = layerRow(layer);
  // Each pair is "kind:plot", and only the kind matters here: "1:16#2:1#1:3" gives the contents of
  // kinds 1, 2 and 1.
  const held = box.split('#').map((it) => chests[Number(it.split(':')[0])] ?? '');
  // Five times the award, for the four guards and the boss of a layer.
  return joined([...Array.from({ length: 5 }, () => award), ...held]);
};

answer(FASTFIGHT, (_request, player) => {
  const state = round(player);
  // Covers the first five layers of a round: with a start of 3, layers 3 to 7 pass and 8 is
  // refused.
  if (state.layer - state.start >= 5 || state.done[state.layer]?.includes(BOSS)) refuse('无法快速通关');
  // The merchants stay, because the player may still want to visit them.
  const cleared = mapNow(state).filter(({ type }) => type && type !== plotType.merchant);
  // The plots are marked without `take`, so drugs, runes and buffs on them are not collected.
  markDone(state, ...cleared.map(({ plot }) => plot));
  return { award: grant(player, layerAward(state.layer)), locationMap: locationMap(state) };
});

/**
 * Does more than format: each call grants the awards of the layers given.
 */
const awardMap = (player: Player, layers: readonly number[]) =>
  textEntries(Object.fromEntries(layers.map((layer) => [layer, grant(player, layerAward(layer))])));
/**
 * Both ends are included. `range(1, 0)` is empty, which is what a sweep gets when the round starts
 * at layer 1.
 */
const range = (from: number, to: number): number[] => Array.from({ length: to - from + 1 }, (_, i) => from + i);

answer(SAODANG, (_request, player) => {
  const state = round(player);
  if (state.isSwept) refuse('本轮已经扫荡过');
  // Uses up the sweep of the round even if there are no layers below the start. The layers swept
  // are not entered in `done`.
  state.isSwept = true;
  return { awardMap: awardMap(player, range(1, state.start - 1)) };
});
answer(FASTFIGHT1, (_request, player) => {
  const state = round(player);
  if (palace(player).best < LAYERS || state.layer >= LAYERS) refuse('无法快速挑战');
  // Taken before `reach` changes the layer. It includes the present one: from layer 6 it covers 6
  // to 10.
  const layers = range(state.layer, LAYERS);
  for (const layer of layers) state.done[layer] = allPlots(layer);
  reach(player, LAYERS);
  return { tierCount: LAYERS, awardMap: awardMap(player, layers) };
});

// ---- awards and the ranking

answer(CLAIMAWARD, ({ awardId }, player) => {
  const { claimed, done } = round(player);
  const row = rowOf('palaceAwardConfig', awardId);
  // Counted from `done` across all layers of the round, where guards removed by a rune or a fast
  // clear stand just like beaten ones.
  const isReached = getShouWeiNum(Object.values(done)) >= (row?.killNum ?? 0);
  return { award: claim(player, claimed, row, isReached) };
});

/**
 * A level of 80 with a random 4 gives (80 - 40 - 4) / 4 = layer 9. The result is held between 0
 * and `LAYERS`.
 */
const layerOfOther = ofCrowd('palaceLayers', ({ level }, random) =>
  Math.min(LAYERS, Math.max(0, Math.floor((level - 40 - random.between(0, 12)) * 0.25))),
);
answer(PALACE_RANK, ({ pageNum }, player) => {
  // Ranks by the present layer of the round, not by the best ever reached.
  const { own, page } = ranking(player, round(player).layer, layerOfOther);
  const places = page(pageNum, PAGE);
  return {
    userRankMsg: places.map(({ score: rankData, other: _, ...place }) => ({ ...place, rankData })),
    userRank: own.rank,
    userRankTier: own.score,
    userRankTeam: places.map(({ userId, other }) => ({
      userId: String(userId),
      UserHeroModel: other ? teamOf(other) : round(player).party.map((heroId) => heroOf(player, heroId)),
    })),
  };
});

/** Only a part is compared before heroes are picked: the client may not have asked for the rest yet. */
book('palace', (player) => {
  const state = round(player);
  const { layer, start, drugs, runes, drugsUsed, runesUsed, summons, isSwept, buffs, party, done } = state;
  return {
    done: Object.values(done).flat().length,
    claimed: state.claimed.toSorted((a, b) => a - b),
    ...(party.length && {
      place: [layer, start, getOpenZone(done[layer] ?? [])],
      held: [drugs, runes, drugsUsed, runesUsed, summons],
      isSwept,
      buffs: buffs.join(':'),
      party: party.map((heroId) => [heroId, state.harm[heroId] ?? 0]),
    }),
  };
});
