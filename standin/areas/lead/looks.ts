/** Fashions and titles. */

import { propCategory } from '../../../src/game/bag/items/propCategory.ts';
import { leadWay } from '../../../src/game/lead/features.ts';
import {
  answer,
  atFirst,
  atLogin,
  book,
  type Counts,
  DAY,
  grant,
  inLogin,
  type Pictures,
  type Player,
  part,
  pay,
  type Rows,
  refuse,
  rowOf,
  times,
} from '../../area.ts';
import { onUse } from '../bag/use.ts';
import { role } from '../player/role.ts';
import { FROM_REALM, isRealmGift } from './realmRows.ts';

const WEAR_FASHION = 30304;
const RESOLVE = 20806;
const FASHIONS = 1000312;
const LIST_TITLES = 33096;
const UNLOCK_TITLE = 33097;
const WEAR_TITLE = 33098;
const TITLES = 1000229;

/** The numbers of `man` and `girl` choose the drawn figures. */
export const fashions = [
  { id: 1, name: '布衣', quality: 2, prop: 0, man: 7, girl: 1, bonus: {} },
  { id: 2, name: '云锦华裳', quality: 5, prop: 50, man: 8, girl: 10, bonus: { hp: 1200, atk: 160, talismanDamage: 2 } },
  {
    id: 3,
    name: '玄冥战甲',
    quality: 6,
    prop: 51,
    man: 23,
    girl: 24,
    bonus: { hp: 3600, atk: 420, sp: 12, talismanDamage: 5 },
  },
  { id: 4, name: '沧海龙绡', quality: 5, prop: 2201, man: 14, girl: 5, bonus: { hp: 2400, atk: 300, talismanCrit: 3 } },
  { id: 5, name: '九霄帝袍', quality: 6, prop: 2202, man: 15, girl: 3, bonus: { hp: 4800, atk: 560, atkPercent: 5 } },
  {
    id: 6,
    name: '逍遥羽衣',
    quality: 6,
    prop: 2203,
    man: 22,
    girl: 12,
    bonus: { hp: 6000, sp: 20, talismanCritiDamage: 10 },
  },
];

/**
 * The field time counts days from unlocking, and 0 means without end. The rest of a row, apart
 * from prop, goes into leadingTitleConfig as it stands.
 */
const titles = [
  { id: 1, name: '云阙散人', prop: 55, time: 0, leadingAtk: 60, leadingHp: 800 },
  { id: 2, name: '九天揽月', prop: 56, time: 0, leadingAtk: 260, leadingHp: 3600, talismanDamage: 4 },
  { id: 3, name: '一剑霜寒', prop: 2211, time: 3, leadingAtk: 180, atk: 60, crit: 1 },
  { id: 4, name: '道法自然', prop: 2212, time: 0, leadingHp: 2400, hp: 600, def: 30 },
  { id: 5, name: '名动八荒', prop: 2213, time: 7, leadingAtk: 320, atk: 120, pvpDamage: 2 },
  { id: 6, name: '万古长青', prop: 2214, time: 0, leadingHp: 8000, leadingSp: 10, hp: 1500 },
];

const FROM_SHOP = '5';
const FIRST_OWN_PROP = 2200;
/**
 * Prop 2201 gives 2201:5:1, and prop 0, as for the first fashion, gives 0. The use of a fashion
 * item compares against this same string, so the format must be made in one place.
 */
const costOf = (prop: number): string => (prop ? `${prop}:5:1` : '0');
const iconOf = (prop: number): string => `image/PropIcon/prop_${prop}.png`;
/**
 * The filter at the end keeps ids above 2200: the items of fashions 4 to 6 and titles 3 to 6.
 * Items such as 50 or 56 still serve as costs but get no row or picture here.
 */
const newProps = [
  ...fashions.map(({ id, name, quality, prop }) => ({
    id: prop,
    name,
    quality,
    type: propCategory.leadFashion,
    award: `${id}:11:1`,
    resolve: '1:1:200',
    skip: leadWay.fashions,
    intro: `可解锁主角时装“${name}”。`,
    sign: `kimono:${['blue', 'gold', 'jade'][id % 3]}`,
  })),
  ...titles.map(({ id, name, prop, time }) => ({
    id: prop,
    name,
    quality: 5,
    type: propCategory.title,
    award: `${id}:15:1`,
    skip: leadWay.titles,
    intro: `称号“${name}”，解锁后${time ? `${time}天内` : '永久'}有效。`,
    sign: `vertical-banner:${['red', 'blue', 'violet', 'gold'][id % 4]}`,
  })),
].filter(({ id }) => id > FIRST_OWN_PROP);

/**
 * A fashion's bonus is spread flat into its row, so its keys must be column names. The sign of an
 * item is taken out of propsConfig because it only serves the pictures.
 */
export const rows: Rows = {
  leadingActorFashionConfig: fashions.map(({ id, name, prop, man, girl, bonus }) => ({
    id,
    name,
    unlockCost: costOf(prop),
    ...bonus,
    manCircleIcon: `man_herocircle${man}.png`,
    girlCircleIcon: `girl_herocircle${girl}.png`,
    manIcon: `man${man}.png`,
    girlIcon: `girl${girl}.png`,
    showMan: `man${man}.png`,
    showGirl: `girl${girl}.png`,
    manAction: `manAction_${man}.sk`,
    girlAction: `girlAction_${girl}.sk`,
    manImageAction: `man${man}.sk`,
    girlImageAction: `girl${girl}.sk`,
    imageAtk: `man_atk_${id}#girl_atk_${id}`,
    imageSkill: `man_skill_${id}#girl_skill_${id}`,
  })),
  leadingTitleConfig: titles.map(({ prop, ...row }) => ({
    ...row,
    cost: costOf(prop),
    icon: `LeadTitle/title${row.id}.png`,
  })),
  propsConfig: newProps.map(({ sign: _, ...row }) => ({
    ...row,
    icon: iconOf(row.id),
    source: isRealmGift(row.id) ? FROM_REALM : FROM_SHOP,
  })),
};

/**
 * One style for each title, found by id - 1. A new title needs an entry here as well, or its
 * picture has no kind.
 */
const LETTERS = [
  'greenLettering',
  'lettering',
  'whiteLettering',
  'greenLettering',
  'redLettering',
  'lettering',
] as const;
export const pictures: Pictures = Object.fromEntries([
  ...titles.map(({ id, name }) => [`LeadTitle/title${id}.png`, { kind: LETTERS[id - 1], word: name }]),
  ...newProps.map(({ id, sign, quality }) => [iconOf(id), { sign, quality }]),
  ...fashions.flatMap(({ man, girl, quality }) =>
    [`man${man}`, `girl${girl}`].map((name) => [`image/HeroCard/${name}.png`, { kind: 'skinCard', quality, stars: 0 }]),
  ),
]);

/** When each of the player's fashions and titles ends, by its id; 0: never. */
export const wardrobe = part('wardrobe', (player) => ({
  fashions: { 1: 0, ...(player.isVeteran && { 2: 0 }) } as Counts,
  titles: (player.isVeteran ? { 1: 0 } : {}) as Counts,
  wornTitle: player.isVeteran ? 1 : 0,
}));

/**
 * Ended entries stay in the wardrobe and are merely passed over here, so read ownership through
 * this function rather than from the raw record. An end equal to the present time counts as over,
 * and 0 never ends.
 */
const running = (player: Player, ends: Counts) =>
  Object.entries(ends)
    .map(([id, num = 0]) => ({ id: Number(id), num }))
    .filter(({ num }) => num === 0 || num > player.now);
const has = (player: Player, ends: Counts, id: number): boolean => running(player, ends).some((it) => it.id === id);
const titleList = (player: Player) => ({ titleMsg: running(player, wardrobe(player).titles) });

// Veterans get the items for fashion 4 and title 3 unused in the bag, besides the looks that their
// wardrobe already holds.
atFirst((player) => player.isVeteran && grant(player, '2201:5:1#2211:5:1'));
inLogin((player) => ({ userModel: { dressTitle: wardrobe(player).wornTitle } }));
atLogin(FASHIONS, (player) => ({ fashionMsg: running(player, wardrobe(player).fashions) }));
atLogin(TITLES, titleList);
answer(LIST_TITLES, (_, player) => titleList(player));

// The item's choice, optionalAward, names the fashion, and the item itself pays for it.
onUse(propCategory.leadFashion, ({ propId, optionalAward }, player) => {
  const row = rowOf('leadingActorFashionConfig', Number(optionalAward));
  // The cost must match the item in hand: 2201 opens fashion 4 and no other. An unknown id has no
  // row, so its undefined cost is refused here too.
  if (row?.unlockCost !== costOf(propId)) refuse('没有这件时装');
  // Tested before paying, so that a second item of an owned fashion is not used up.
  if (has(player, wardrobe(player).fashions, row.id)) refuse('已拥有这件时装');
  const cost = pay(player, row.unlockCost);
  // An end of 0 keeps the fashion for good. The award stays empty because the fashion goes into
  // the wardrobe, not the bag.
  wardrobe(player).fashions[row.id] = 0;
  return { cost, award: '' };
});

answer(WEAR_FASHION, ({ fashionId }, player) => {
  // Fashion 1 is in the wardrobe from the start, so the player can return to it at any time.
  if (!has(player, wardrobe(player).fashions, fashionId)) refuse('尚未解锁这件时装');
  role(player).dressFashion = fashionId;
  return {};
});

answer(RESOLVE, ({ propId, propNum }, player) => {
  // A missing row and a row without resolve are both refused. Title items have no such field, so
  // they cannot be broken down.
  const gain = rowOf('propsConfig', propId)?.resolve || refuse('此道具不能分解');
  // Zero or a negative number would otherwise reach the cost and the gain.
  if (propNum < 1) refuse('数量有误');
  // Properties are evaluated in order, so the items are paid before the gain is granted. Keep cost
  // first.
  return { cost: pay(player, times(costOf(propId), propNum)), award: grant(player, times(gain, propNum)) };
});

answer(UNLOCK_TITLE, ({ titleId }, player) => {
  const row = rowOf('leadingTitleConfig', titleId) ?? refuse('没有这个称号');
  // A title that has run out no longer counts as owned, so it can be unlocked again and gets a
  // fresh end.
  if (has(player, wardrobe(player).titles, titleId)) refuse('称号已解锁');
  pay(player, row.cost);
  // For a title that never ends this is the present time, but the client sees in the table that it has no end.
  const endTime = player.now + row.time * DAY;
  // Title 3 with time 3 ends three days from now. Title 4 with time 0 stores 0, since the present
  // time would make it run out at once.
  wardrobe(player).titles[titleId] = row.time && endTime;
  return { endTime };
});

answer(WEAR_TITLE, ({ titleId }, player) => {
  if (!has(player, wardrobe(player).titles, titleId)) refuse('尚未解锁这个称号');
  wardrobe(player).wornTitle = titleId;
  return {};
});

book('wardrobe', (player) => {
  // The fashions here are the player's own ends by id and hide the module's table of the same
  // name.
  const { fashions, titles, wornTitle } = wardrobe(player);
  const { dressFashion } = role(player);
  const idsOf = (ends: Counts) => running(player, ends).map(({ id }) => id);
  // A worn fashion that the player does not hold is entered as fashion 1, the one each player
  // starts with.
  const worn = [has(player, fashions, dressFashion) ? dressFashion : 1, wornTitle];
  return { fashions: idsOf(fashions), titles: idsOf(titles), worn };
});
