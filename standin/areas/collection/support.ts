/** The support level. Both players begin without it. */
import { answer, atFirst, grant, inLogin, itemType, type Pictures, part, pay, type Rows, refuse } from '../../area.ts';
import { ladder } from '../common/ladder.ts';
import { ITEM_STORE } from '../growth/materials.ts';

const UPSUPPORTLV = 30603;

const TALLY = { id: 2730, icon: 'image/PropIcon/supportTally.png' } as const;
const tallies = (num: number): string => `${TALLY.id}:${itemType.prop}:${num}`;

/**
 * Each row holds the price of the step up from its level: 5 tallies at level 0, 50 at level 9. The
 * row of level 10 has a cost too, but its `nextId` of -1 keeps it from being charged.
 */
const levels = ladder(1, 0, 10, (lv) => ({
  name: `${'零一二三四五六七八九十'[lv]}阶`,
  hp: lv * 200,
  atk: lv * 20,
  def: lv * 10,
  cost: `${tallies(5 + lv * 5)}#2:1:${(lv + 1) * 10_000}`,
}));

/** The support levels at which the five tiers of each skill are unlocked. */
const tiers = [
  [1, 3, 5, 7, 9],
  [2, 4, 6, 8, 10],
  [3, 5, 7, 9, 10],
];

/**
 * Each skill's value pairs a support level with an id, tier by tier: the first skill begins with
 * "1:90111", the third ends with "10:90135".
 */
export const rows: Rows = {
  heroSupportConfig: levels,
  gameConfig: tiers.map((needs, i) => ({
    name: `hero_support_skill${i + 1}`,
    value: needs.map((need, tier) => `${need}:${(9011 + i) * 10 + tier + 1}`).join('#'),
  })),
  propsConfig: [
    {
      ...TALLY,
      name: '助战令',
      quality: 4,
      intro: '调遣援军的令符，用于解锁与提升助战等级。',
      type: 1,
      award: '0',
      cost: '0',
      source: String(ITEM_STORE),
    },
  ],
};

export const pictures: Pictures = { [TALLY.icon]: { sign: 'tally:jade' } };

export const support = part('support', () => ({ lv: 0 }));

// Forty tallies cover the first three steps, 5 + 10 + 15, and leave 10 of the 20 for the fourth.
atFirst((player) => player.isVeteran && grant(player, tallies(40)));
inLogin((player) => ({ userModel: { heroSupportLv: support(player).lv } }));

answer(UPSUPPORTLV, (_request, player) => {
  const row = levels.find(({ lv, nextId }) => lv === support(player).lv && nextId !== -1) ?? refuse('助战已满级');
  // Paying comes before the level rises, so a payment that throws leaves the level as it was.
  const cost = pay(player, row.cost);
  support(player).lv++;
  return { cost };
});
