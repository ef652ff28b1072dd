/** Gifts for heroes, and the levels of affinity. */
import {
  answer,
  atFirst,
  atLogin,
  book,
  grant,
  inLogin,
  itemType,
  joined,
  type Pictures,
  part,
  pay,
  type Rows,
  refuse,
  rowOf,
  rowsOf,
} from '../../area.ts';
import { ITEM_STORE } from '../growth/materials.ts';
import { heroesOf, heroOf } from '../hero/roster.ts';

/**
 * Lets players give gifts to heroes for affinity experience and claim an award for each affinity
 * level reached. The gift list feeds the item, gift and picture tables as well as the giving
 * itself, so they share ids and limits. Giving takes the items, then raises the experience and the
 * per-gift tally kept on the hero's own record. Claiming compares that experience with the
 * threshold in the award table and notes the award's id in this area's own state, so each is
 * granted once.
 */
const [ZENGSONG, AWARD, OPEN] = [33595, 33596, 33597] as const;

/** Each is liked by the heroes of one race, and is worth twice as much to them. */
const gifts = [
  { id: 1, name: '桂花酿', quality: 2, sign: 'sake-bottle:jade', race: 4, exp: 10, max: 0, held: 24 },
  { id: 2, name: '云锦香囊', quality: 3, sign: 'swap-bag:pink', race: 1, exp: 20, max: 0, held: 6 },
  { id: 3, name: '水墨折扇', quality: 3, sign: 'handheld-fan:paper', race: 3, exp: 20, max: 0, held: 8 },
  { id: 4, name: '和田玉佩', quality: 4, sign: 'gem-pendant:jade', race: 2, exp: 50, max: 5, held: 8 },
  { id: 5, name: '焦尾古琴', quality: 5, sign: 'harp:wood', race: 5, exp: 150, max: 2, held: 0 },
];
/**
 * Gift ids and item ids are different numbers: gift 1 is item 2721 in the bag. Requests and
 * tallies use the gift id, payments and grants the item id.
 */
const propOf = (giftId: number): number => 2720 + giftId;
const iconOf = (giftId: number): string => `image/PropIcon/keepsake${giftId}.png`;
/**
 * The item text that both `pay` and `grant` take, as id, type and number. Three of gift 2 begin
 * with 2722 and end with 3.
 */
const giftItems = (giftId: number, num: number): string => `${propOf(giftId)}:${itemType.prop}:${num}`;

/** The names of the levels of affinity; "0" is a level without a name and an award. */
const BONDS = ['初识', '相识', '0', '投缘', '0', '知己', '0', '莫逆', '0', '生死之交'];
/**
 * The total experience needed for a hero's level, not the step from the one before: 0 for level 1,
 * 100 for level 2, 300 for level 3 and 4500 for level 10.
 */
const heroExpAt = (lv: number): number => 50 * lv * (lv - 1);
/**
 * `at` is stripped from the talent rows and goes into the setting `like_stage_att` instead, which
 * pairs it with the id: 2:27201#5:27202 and so on.
 */
const talents = [
  { id: 27201, at: 2, intro: '上阵英雄生命+1%', hpPercent: 1 },
  { id: 27202, at: 5, intro: '上阵英雄攻击+1%', atkPercent: 1 },
  { id: 27203, at: 10, intro: '上阵英雄防御+2%', defPercent: 2 },
  { id: 27204, at: 20, intro: '上阵英雄生命+2%', hpPercent: 2 },
];
/**
 * `from` is compared with the gain of a single request, after doubling. Two of gift 4 reach 200
 * with a hero of race 2, but only 100 with another.
 */
const RETURN_GIFT = { from: 200, award: '2:1:5000' };

/**
 * These rows depend on nothing but this file. The experience in `likeUpgradeConfig` follows
 * another curve than a single hero's levels: 100 for level 1, 400 for level 2 and 40000 for level
 * 20.
 */
export const rows: Rows = {
  propsConfig: gifts.map(({ id, name, quality, exp }) => ({
    id: propOf(id),
    name,
    quality,
    icon: iconOf(id),
    type: 1,
    award: '0',
    cost: '0',
    source: String(ITEM_STORE),
    intro: `赠予英雄可增加 ${exp} 点好感，喜爱它的英雄加倍。`,
  })),
  likeUpgradeConfig: Array.from({ length: 20 }, (_, i) => ({
    id: i + 1,
    lv: i + 1,
    exp: 100 * (i + 1) ** 2,
    hp: 60 * (i + 1),
    atk: 6 * (i + 1),
    def: 3 * (i + 1),
  })),
  likeHeroTalkConfig: [
    '你竟还记得我的喜好，这份心意我收下了。',
    '无功不受禄，下一战且看我的。',
    '正合我意！改日请你共饮一杯。',
    '一路同行，有你这样的朋友真好。',
  ].map((content, i) => ({ id: i + 1, content, pro: 10 })),
  talentConfig: talents.map(({ at, ...talent }) => ({
    ...talent,
    name: '同心',
    type: 1,
    array: '0',
    classes: '0',
    skillId: '0',
  })),
  gameConfig: [{ name: 'like_stage_att', value: talents.map(({ at, id }) => `${at}:${id}`).join('#') }],
};

/**
 * A function rather than a constant because it reads `heroConfig`, which must be filled before the
 * call. An award's id is the hero's id times 100 plus the level, so level 2 of hero 102 is 10202,
 * with the award 1:1:20#2:1:4000. Level 1 and the nameless levels carry '0' as their award.
 */
export const derivedRows = (): Rows => ({
  likeGiftConfig: gifts.map(({ id, race, max }) => ({
    id,
    propsId: propOf(id),
    max,
    likeHero: rowsOf('heroConfig')
      .flatMap((hero) => (hero.race === race ? [hero.id] : []))
      .join('#'),
  })),
  likeHeroAwardConfig: rowsOf('heroConfig').flatMap(({ id: heroId }) =>
    BONDS.map((name, i) => ({
      id: heroId * 100 + i + 1,
      heroId,
      likeLevel: i + 1,
      name,
      exp: heroExpAt(i + 1),
      award: name === '0' || i === 0 ? '0' : `1:1:${10 * (i + 1)}#2:1:${2000 * (i + 1)}`,
    })),
  ),
});

export const pictures: Pictures = Object.fromEntries(gifts.map(({ id, sign }) => [iconOf(id), { sign }]));

/** The affinity experience of the veteran's heroes, by their ids. */
const VETERAN_EXP = { 102: 820, 105: 340, 205: 150 };

/**
 * The ids are built as in `likeHeroAwardConfig`: level 2 of heroes 102 and 105. With 820 points
 * hero 102 has also passed the 600 of level 4, so that award is still open to the veteran.
 */
const affinity = part('affinity', ({ isVeteran }) => ({ claimed: isVeteran ? [10202, 10502] : [] }));
const totalExp = (heroes: readonly { intimacyExp: number }[]): number =>
  heroes.reduce((sum, hero) => sum + hero.intimacyExp, 0);

atFirst((player) => {
  if (!player.isVeteran) return;
  // Gifts with none held are left out, so the text has no entry with the number 0.
  grant(player, joined(gifts.flatMap(({ id, held }) => (held ? [giftItems(id, held)] : []))));
  for (const [heroId, exp] of Object.entries(VETERAN_EXP)) heroOf(player, Number(heroId)).intimacyExp = exp;
  // One of gift 4 counts as given already, so four more fit under its limit of 5.
  heroOf(player, 205).intimacyGiftMax = '4:1';
});

inLogin((player) => ({ userModel: { intimacyExp: totalExp(heroesOf(player)) } }));
atLogin(1000327, (player) => ({ awardRecord: affinity(player).claimed.join('#') }));
answer(OPEN, () => ({}));

// All the checks come before `pay`, and the hero changes only after it, so a refused request
// leaves the experience and the tally as they were.
answer(ZENGSONG, ({ giftId, heroId, giftNum }, player) => {
  const gift = gifts.find(({ id }) => id === giftId) ?? refuse('没有这件礼物');
  const hero = heroOf(player, heroId);
  const pairs = hero.intimacyGiftMax.split('#').filter(Boolean);
  // The tally for this hero including the present request. With 4:1 on record, giving four makes 5
  // and passes; giving five makes 6 and is refused. The colon in the search keeps gift 1 from
  // matching an id such as 10.
  const given = Number(pairs.find((pair) => pair.startsWith(`${giftId}:`))?.split(':')[1] ?? 0) + giftNum;
  // A `max` of 0 means no limit. The lower bound keeps a zero or negative number from reaching the
  // payment.
  if (giftNum < 1 || (gift.max > 0 && given > gift.max)) refuse('该礼物已达赠送上限');
  const cost = pay(player, giftItems(giftId, giftNum));
  // Three of gift 2 give 120 points to a hero of race 1 and 60 to any other.
  const gain = gift.exp * giftNum * (rowOf('heroConfig', heroId)?.race === gift.race ? 2 : 1);
  hero.intimacyExp += gain;
  // The gift's old pair is dropped and the new one added at the end, so each gift has at most one
  // pair. Gifts without a limit are tallied too.
  hero.intimacyGiftMax = [...pairs.filter((pair) => !pair.startsWith(`${giftId}:`)), `${giftId}:${given}`].join('#');
  return {
    cost,
    heroIntimacyExp: hero.intimacyExp,
    intimacyGiftMax: hero.intimacyGiftMax,
    intimacyExp: totalExp(heroesOf(player)),
    award: gain >= RETURN_GIFT.from ? grant(player, RETURN_GIFT.award) : '',
  };
});

// The hero and the threshold come from the award's row, so the request needs to name only the
// award.
answer(AWARD, ({ awardId }, player) => {
  const { claimed } = affinity(player);
  const row = rowOf('likeHeroAwardConfig', awardId) ?? refuse('没有这份奖励');
  if (claimed.includes(awardId)) refuse('奖励已领取');
  if (heroOf(player, row.heroId).intimacyExp < row.exp) refuse('好感等级不足');
  claimed.push(awardId);
  return { award: grant(player, row.award), awardRecord: claimed.join('#') };
});

// Heroes without any experience are left out.
book('affinity', (player) =>
  Object.fromEntries(
    heroesOf(player).flatMap(({ heroId, intimacyExp }) => (intimacyExp ? [[heroId, intimacyExp]] : [])),
  ),
);
