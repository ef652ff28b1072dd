/** War souls. */
import type { UserSoulInfo } from '../../../src/schema/types.ts';
import {
  answer,
  atFirst,
  atLogin,
  book,
  grant,
  itemKind,
  itemType,
  joined,
  type Pictures,
  type Player,
  part,
  pay,
  type Rows,
  refuse,
  setting,
} from '../../area.ts';
import { ladder } from '../common/ladder.ts';
import { heroesOf, heroOf, type OwnedHero } from '../hero/roster.ts';
import { levelOf } from './hall.ts';
import { material } from './materials.ts';

const SOUL_UPLV = 201940;
const SOUL_WEAR = 201942;
const SOUL_AUTO_WEAR = 201943;
const SOUL_REMOVE = 201944;
const SOUL_AUTO_REMOVE = 201945;
const SOUL_RECOVERY = 201946;
const SOUL_BE_REBORN = 201947;

const [ATTACK, GUARD, ANY] = [1, 2, 3];
/**
 * This list, `SLOT_LEVELS` and `FIELDS` run in parallel: index 5 is position 6, which takes a
 * guard soul from hero level 80 and is stored in `soul6`. `ANY` is a type for slots; no design has
 * it.
 */
const SLOT_TYPES = [ATTACK, ATTACK, ATTACK, ANY, GUARD, GUARD, GUARD, ANY];
const SLOT_LEVELS = [1, 60, 120, 160, 1, 80, 140, 190];
const TOP_LEVEL = 20;

/** Name, quality, type, group, sign, attributes. */
const designs = (
  [
    ['白虎战魂', 5, ATTACK, 1, 'tiger-head:steel', { atk: 150, crit: 3 }],
    ['朱雀战魂', 5, ATTACK, 2, 'feathered-wing:fire', { atk: 130, critiDamage: 8 }],
    ['青龙战魂', 5, GUARD, 5, 'dragon-head:jade', { hp: 1500, def: 40 }],
    ['玄武战魂', 4, GUARD, 6, 'turtle-shell:jade', { hp: 900, icrit: 3 }],
    ['贪狼战魂', 4, ATTACK, 1, 'wolf-howl:dusk', { atk: 100, crit: 2 }],
    ['苍鹰战魂', 4, ATTACK, 3, 'eagle-head:wood', { atk: 80, sp: 4 }],
    ['巨象战魂', 4, GUARD, 5, 'elephant-head:steel', { hp: 1000, def: 25 }],
    ['灵蛇战魂', 3, ATTACK, 4, 'cobra:leaf', { atk: 60, effectHit: 2 }],
    ['白鹿战魂', 3, GUARD, 7, 'deer-head:peach', { hp: 600, dodge: 1 }],
    ['蛮熊战魂', 3, GUARD, 8, 'bear-head:wood', { hp: 500, def: 15 }],
    ['赤狐战魂', 2, ATTACK, 3, 'fox-head:fire', { atk: 40, hit: 1 }],
    ['山猪战魂', 2, GUARD, 6, 'boar:dusk', { hp: 350, def: 10 }],
  ] as const
).map(([name, quality, type, wear, sign, attributes], i) => ({
  sign,
  row: {
    id: i + 1,
    name,
    quality,
    type,
    wear,
    icon: `image/PropIcon/soul${i + 1}.png`,
    maxLv: TOP_LEVEL,
    recover: material('essence', 5 * quality * (quality - 1)),
    ...attributes,
  },
}));

/**
 * What the step from `lv` to the next level costs. At quality 5 the first step takes 10 essences
 * and the last, from level 19, takes 105.
 */
const essence = (quality: number, lv: number): number => quality * (lv + 2);
/**
 * `cost` is the price of leaving a level, while `recover` is the sum of all steps that led to it,
 * taken as an arithmetic series. Quality 5 at level 3 has cost 10 + 15 + 20 = 45, and the formula
 * gives 3 * (10 + 20) / 2 = 45. If `essence` stops being linear in `lv`, this sum is wrong.
 */
const levels = [2, 3, 4, 5].flatMap((quality) =>
  ladder(quality * 100, 0, TOP_LEVEL, (lv) => ({
    quality,
    hp: lv * quality * 20,
    atk: lv * quality * 2,
    def: lv * quality,
    cost: material('essence', essence(quality, lv)),
    recover: lv ? material('essence', (lv * (essence(quality, 0) + essence(quality, lv - 1))) / 2) : '0',
  })),
);

const bySlot = (values: readonly number[]): string => values.map((value, i) => `${i + 1}:${value}`).join('#');

export const rows: Rows = {
  soulConfig: designs.map(({ row }) => row),
  soulLvConfig: levels,
  gameConfig: [
    { name: 'soul_type_num', value: bySlot(SLOT_TYPES) },
    { name: 'soul_need_herolv', value: bySlot(SLOT_LEVELS) },
    { name: 'soul_reset_cost', value: '1:1:20' },
    { name: 'soul_max_num', value: '300' },
  ],
  tipsConfig: [
    { id: 222, text: '战魂已达最高等级' },
    { id: 224, text: '请先穿戴战魂' },
    { id: 226, text: '没有可以穿戴的战魂' },
    { id: 229, text: '穿戴成功' },
    { id: 230, text: '已卸下' },
  ],
};
export const pictures: Pictures = Object.fromEntries(
  designs.map(({ sign, row }) => [row.icon, { sign, quality: row.quality }]),
);

/** The veteran's war souls, as design and level. His strongest hero wears the first two. */
const VETERAN = [
  [1, 6],
  [3, 4],
  [2, 0],
  [4, 3],
  [5, 0],
  [6, 2],
  [7, 0],
  [8, 0],
  [9, 0],
  [10, 0],
  [11, 0],
  [11, 0],
  [12, 0],
  [12, 0],
] as const;

/**
 * `lastId` is kept apart from the length of `owned`, because recovery shortens the list. Counting
 * from the length would then give a new soul an id that another one still has.
 */
export const souls = part('souls', (player) => {
  const owned: UserSoulInfo[] = player.isVeteran ? VETERAN.map(([soulId, lv], i) => ({ id: i + 1, soulId, lv })) : [];
  return { owned, lastId: owned.length };
});
atFirst((player) => {
  if (!player.isVeteran) return;
  grant(player, material('essence', 600));
  // The numbers are ids of owned souls, not designs: 1 is the attack soul in position 1, and 2 is
  // the guard soul in position 5. `dress` isn't used here, so a change to the first two veteran
  // rows must keep to the slot types by hand.
  Object.assign(heroOf(player, 102), { soul1: 1, soul5: 2 });
});

itemKind(itemType.soul, {
  ids: 'soulConfig',
  count: (player, id) => souls(player).owned.filter(({ soulId }) => soulId === id).length,
  // Copies don't stack: each gets its own id and level. With `lastId` at 14, two souls of design 7
  // are announced as `15,7,0#16,7,0`.
  add(player, soulId, num) {
    const won = Array.from({ length: num }, () => ({ id: ++souls(player).lastId, soulId, lv: 0 }));
    souls(player).owned.push(...won);
    player.push(1100303, { soulStr: won.map(({ id }) => `${id},${soulId},0`).join('#') });
  },
});
atLogin(1000303, (player) => ({ userSoul: souls(player).owned }));

const FIELDS = ['soul1', 'soul2', 'soul3', 'soul4', 'soul5', 'soul6', 'soul7', 'soul8'] as const;
const wornBy = (hero: OwnedHero): number[] => FIELDS.map((field) => hero[field]);
/**
 * The heroes' fields are the one record of who wears what; the soul itself doesn't know. Since 0
 * marks an empty position, a search for 0 would find a hero with a free position, so auto-wear
 * tests the id first.
 */
const wearerOf = (player: Player, id: number) => heroesOf(player).find((hero) => wornBy(hero).includes(id));
const soulOf = (player: Player, id: number) => souls(player).owned.find((it) => it.id === id) ?? refuse('没有这个战魂');
/**
 * A design's id is its place in the list plus one. A design inserted in the middle would turn
 * souls that players own into others, so new ones belong at the end.
 */
const designOf = ({ soulId }: UserSoulInfo) => designs[soulId - 1]!.row;
const levelRowOf = (soul: UserSoulInfo) =>
  levels.find(({ quality, lv }) => quality === designOf(soul).quality && lv === soul.lv)!;

/**
 * Takes the hero's whole new set by position and checks it before the first field is written, so a
 * refusal leaves him as he was. Positions missing from `ids` become empty, and an empty list
 * therefore undresses him.
 */
function dress(player: Player, hero: OwnedHero, ids: readonly number[]): OwnedHero {
  const groups = ids.flatMap((id, i) => {
    if (!id) return [];
    const { type, wear } = designOf(soulOf(player, id));
    // The level is asked for only where the soul changes. A hero who wore a soul at position 6
    // with a level lent by the hall keeps it after he leaves, and can still change his other
    // positions.
    if (id !== wornBy(hero)[i] && levelOf(player, hero) < SLOT_LEVELS[i]!) refuse('槽位尚未开启');
    if (![ANY, type].includes(SLOT_TYPES[i]!)) refuse('战魂与槽位不符');
    return wear;
  });
  // Two designs of one group can't be worn together, as with the first and fifth designs, both in
  // group 1. The same soul listed twice fails here too.
  if (new Set(groups).size < groups.length) refuse('不能同时穿戴同一类战魂');
  for (const [i, field] of FIELDS.entries()) hero[field] = ids[i] ?? 0;
  return hero;
}
const withSoul = (hero: OwnedHero, pos: number, id: number) =>
  wornBy(hero).map((worn, i) => (i + 1 === pos ? id : worn));

answer(SOUL_WEAR, ({ userSoulId, heroId, type }, player) => {
  // The earlier wearer must be found before `dress` runs, for afterwards two heroes hold the id
  // and the search could return either.
  const [hero, before] = [heroOf(player, heroId), wearerOf(player, userSoulId)];
  // The new wearer is dressed first. If that is refused, the earlier one still has his soul.
  dress(player, hero, withSoul(hero, type, userSoulId));
  if (!before || before === hero) return { updataHeroList: [hero] };
  return { updataHeroList: [hero, dress(player, before, withSoul(before, wornBy(before).indexOf(userSoulId) + 1, 0))] };
});
answer(SOUL_AUTO_WEAR, ({ heroId, dressMsg }, player) => {
  const [hero, ids] = [heroOf(player, heroId), dressMsg.split('#').map(Number)];
  // Unlike single wearing, this doesn't take souls from other heroes. A soul that nobody wears
  // falls back to `hero` and passes.
  if (ids.some((id) => id && (wearerOf(player, id) ?? hero) !== hero)) refuse('战魂已被其他英雄穿戴');
  return { updataHero: dress(player, hero, ids) };
});
answer(SOUL_REMOVE, ({ heroId, type }, player) => {
  const hero = heroOf(player, heroId);
  return { updataHero: dress(player, hero, withSoul(hero, type, 0)) };
});
answer(SOUL_AUTO_REMOVE, ({ heroId }, player) => ({ updataHero: dress(player, heroOf(player, heroId), []) }));

answer(SOUL_UPLV, ({ userSoulId }, player) => {
  const userSoul = soulOf(player, userSoulId);
  if (userSoul.lv >= TOP_LEVEL) refuse('战魂已达最高等级');
  // The row of the present level holds the price of the next one, so it must be read before `lv`
  // goes up.
  const cost = pay(player, levelRowOf(userSoul).cost);
  userSoul.lv++;
  return { cost, userSoul };
});

answer(SOUL_BE_REBORN, ({ userSoulId }, player) => {
  const userSoul = soulOf(player, userSoulId);
  if (!userSoul.lv) refuse('该战魂无需重生');
  const cost = pay(player, setting('soul_reset_cost'));
  // The essences come from the level's row, so this must come before the reset to 0. All that was
  // spent on levels is given back.
  const award = grant(player, levelRowOf(userSoul).recover);
  userSoul.lv = 0;
  return { cost, award, userSoul };
});

answer(SOUL_RECOVERY, ({ userSoulIdList }, player) => {
  // The set drops repeated ids, so a soul named twice is paid for once. An unknown id is refused
  // here, before any soul is removed.
  const gone = [...new Set(userSoulIdList.split(':'))].map((id) => soulOf(player, Number(id)));
  if (gone.some(({ id }) => wearerOf(player, id))) refuse('穿戴中的战魂不能回收');
  // A recovered soul yields its design's worth and what its levels cost. Quality 4 at level 2
  // gives 5 * 4 * 3 = 60, and 8 + 12 = 20 more.
  souls(player).owned = souls(player).owned.filter((it) => !gone.includes(it));
  return {
    award: grant(player, joined(gone.flatMap((it) => [designOf(it).recover, it.lv ? levelRowOf(it).recover : '']))),
  };
});

book('souls', (player) => souls(player).owned.map(({ id, lv }) => [id, lv, wearerOf(player, id)?.heroId ?? 0]));
