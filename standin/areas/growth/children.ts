/** Children, their fragments and their line-up. */
import { TO_CHILD_SUMMON } from '../../../src/game/growth/children/tables.ts';
import type { UserChildrenInfo } from '../../../src/schema/types.ts';
import {
  answer,
  atFirst,
  atLogin,
  book,
  countedItems,
  grant,
  idNums,
  itemType,
  joined,
  type Player,
  part,
  pay,
  type Rows,
  refuse,
  setting,
  uniqueItems,
} from '../../area.ts';
import { ladder, stepOf } from '../common/ladder.ts';
import { material, summonWay } from './materials.ts';

/**
 * Keeps the player's children, with their levels, stars and line-up, and answers the requests that
 * gain, raise, reset or deploy them. The tables are built from `designs`, and the handlers read
 * their costs from those same `levels` and `stars`. Each handler finds the child, checks its
 * conditions, pays, and only then changes the state. The equipment slots are fields of the child's
 * record, but this code only creates and reports them; the equipment code fills them through
 * `childOf` and `SLOT_FIELDS`.
 */
const COMPOSE = 31108;
const RISING_STAR = 31109;
const UPGRADE = 31110;
const GETBATTLEHTTP = 31111;
const GOBATTLE = 31112;
const RECHILD = 31113;

/** `look` is the number of the child's drawing. */
const designs = [
  { id: 1, name: '灵珠子', quality: 5, look: 50, talent: '灵珠护体', raises: 'hp' },
  { id: 2, name: '小玉兔', quality: 4, look: 74, talent: '月华', raises: 'atk' },
  { id: 3, name: '虎娃', quality: 4, look: 71, talent: '虎骨', raises: 'def' },
  { id: 4, name: '清风童子', quality: 3, look: 96, talent: '御风', raises: 'sp' },
  { id: 5, name: '善财童子', quality: 5, look: 119, talent: '三昧真火', raises: 'atk' },
  { id: 6, name: '明月仙童', quality: 5, look: 97, talent: '广寒', raises: 'hp' },
] as const;
type Design = (typeof designs)[number];

const WORDS = { hp: '生命', atk: '攻击', def: '防御', sp: '速度' };
const TALENT_STARS = [0, 2, 4];
const SUMMON_FEATURE = 41;
const QUALITIES = [3, 4, 5];
/**
 * Doubles with each quality: 10 fragments for quality 3, 20 for 4 and 40 for 5.
 */
const needOf = ({ quality }: Design): number => 10 * 2 ** (quality - 3);
const shards = (id: number, num: number): string => `${id}:${itemType.childShard}:${num}`;

/**
 * Three grades for each child, raising one attribute by 1, 2 and 3 percent. Child 2 gets the ids
 * 26120 to 26122, and its `starSkill` ties them to the stars 0, 2 and 4.
 */
const talentsOf = ({ id, talent, raises }: Design) =>
  TALENT_STARS.map((_, i) => ({
    id: 26100 + id * 10 + i,
    name: `${talent}·${'初中高'[i]}阶`,
    icon: `image/SkillIcon/skill_icon${id + 10}.png`,
    intro: `同位置英雄的${WORDS[raises]}提高${i + 1}%`,
    [`${raises}Percent`]: i + 1,
    type: 5,
    array: '0',
    classes: '0',
    skillId: '0',
  }));

/**
 * Shared by levels, stars and the base values, so that attributes rise with quality in all three:
 * five steps at quality 5 give 200 hp and 25 atk.
 */
const grown = (quality: number, steps: number) => ({ quality, hp: steps * quality * 8, atk: steps * quality });
/**
 * A row's cost is that of leaving its level: at quality 5, level 22 asks for 27 of the fruit and
 * "2:1:11000". Level 1 adds no attributes, since growth counts from `lv - 1`.
 */
const levels = QUALITIES.flatMap((quality) =>
  ladder(quality * 1000, 1, 60, (lv) => ({
    ...grown(quality, lv - 1),
    cost: `${material('fruit', quality + lv)}#2:1:${lv * 500}`,
  })),
);
/**
 * A star is worth eight steps of growth. `cost` is a bare number of fragments, which the handler
 * turns into a price for the child in question. Going from star 1 to 2 takes 20 fragments and
 * level 20.
 */
const stars = QUALITIES.flatMap((quality) =>
  ladder(quality * 100, 0, 5, (lv) => ({ ...grown(quality, lv * 8), cost: 10 + lv * 10, needLv: 10 + lv * 10 })),
);

export const rows: Rows = {
  childrenConfig: designs.map((design) => {
    const { id, name, quality, look } = design;
    return {
      id,
      name,
      icon: `image/HeroHead/hero${look}_${quality}_0.png`,
      image: `image/HeroBigAction/hero${look}.sk`,
      isShow: 1,
      ...grown(quality, 5),
      starSkill: talentsOf(design)
        .map((talent, i) => `${TALENT_STARS[i]}:${talent.id}`)
        .join('#'),
      starCost: `${id}:${itemType.childShard}`,
    };
  }),
  childrenDebrisConfig: designs.map((it) => ({
    id: it.id,
    name: `${it.name}碎片`,
    quality: it.quality,
    compound: `${it.id}:${itemType.child}:1:${needOf(it)}`,
    isShow: 1,
    source: String(TO_CHILD_SUMMON),
    intro: `集齐 ${needOf(it)} 片，可迎来${it.name}；也用于升星。`,
  })),
  childrenLvConfig: levels,
  childrenStarConfig: stars,
  talentConfig: designs.flatMap(talentsOf),
  ...summonWay(TO_CHILD_SUMMON, '子女召唤', SUMMON_FEATURE),
  gameConfig: [
    { name: 'children_return_props', value: material('spring', 1) },
    { name: 'children_return', value: '1:1:50' },
  ],
};

/**
 * The order is the slot order: slot n is the field at index n - 1. The equipment code finds its
 * slots by this.
 */
export const SLOT_FIELDS = [
  'childrenEquip1',
  'childrenEquip2',
  'childrenEquip3',
  'childrenEquip4',
  'childrenEquip5',
  'childrenEquip6',
] as const;

const child = (childrenId: number, childrenLv = 1, childrenStar = 0): UserChildrenInfo => ({
  childrenId,
  childrenLv,
  childrenStar,
  childrenEquip1: 0,
  childrenEquip2: 0,
  childrenEquip3: 0,
  childrenEquip4: 0,
  childrenEquip5: 0,
  childrenEquip6: 0,
});

/**
 * `formationMsg` lists child ids by position, with 0 for an empty place.
 */
export const children = part('children', (player) => ({
  owned: player.isVeteran ? [child(1, 22, 1), child(2, 12), child(3, 5), child(4)] : [],
  lineup: { formationId: 1, formationMsg: player.isVeteran ? '1#0#2#0#0' : '' },
}));
const find = (player: Player, id: number) => children(player).owned.find(({ childrenId }) => childrenId === id);
/**
 * Returns the stored record itself, so callers change the player's child by writing to it.
 */
export const childOf = (player: Player, id: number): UserChildrenInfo => find(player, id) ?? refuse('没有这名子女');
const designOf = (id: number): Design => designs.find((it) => it.id === id) ?? refuse('没有这名子女');

uniqueItems(itemType.child, {
  ids: 'childrenConfig',
  has: (player, id) => find(player, id) !== undefined,
  // A child gained as an item starts at level 1 without stars and with empty slots.
  add: (player, id) => void children(player).owned.push(child(id)),
  fragments: { type: itemType.childShard, need: (id) => needOf(designOf(id)) },
});
/**
 * Gives the veteran one case of each kind: 26 fragments cover the 20 for child 1's second star, 44
 * cover the 40 for child 5, whom he doesn't have yet, and 12 are too few for child 6.
 */
const fragments = countedItems(itemType.childShard, 'childrenDebrisConfig', (player) =>
  player.isVeteran ? { 1: 26, 2: 4, 5: 44, 6: 12 } : {},
);
atFirst((player) => player.isVeteran && grant(player, joined([material('fruit', 360), material('spring', 1)])));

atLogin(1000239, (player) => ({ userChildrenList: children(player).owned }));
atLogin(31107, (player) => ({ idNum: idNums(fragments(player)) }));

answer(COMPOSE, ({ childrenId }, player) => {
  // Checked before paying, so that no fragments are spent on a child already owned.
  if (find(player, childrenId)) refuse('已拥有该子女');
  const cost = pay(player, shards(childrenId, needOf(designOf(childrenId))));
  return { cost, award: grant(player, `${childrenId}:${itemType.child}:1`) };
});

/**
 * Joins the costs of `count` levels beginning with `from`; the level reached is not included.
 * Three levels from 22 take the rows 22, 23 and 24 and end at 25.
 */
const costOfLevels = (id: number, from: number, count: number): string =>
  joined(Array.from({ length: count }, (_, i) => stepOf(levels, designOf(id).quality, from + i).cost));

answer(UPGRADE, ({ childrenId, num }, player) => {
  const raised = childOf(player, childrenId);
  // All the levels are paid in one go, priced from the current level, so the level must not be
  // raised before this.
  const cost = pay(player, costOfLevels(childrenId, raised.childrenLv, num));
  raised.childrenLv += num;
  return { cost };
});

answer(RISING_STAR, ({ childrenId }, player) => {
  const raised = childOf(player, childrenId);
  const step = stepOf(stars, designOf(childrenId).quality, raised.childrenStar);
  // The level needed belongs to the present star's row, not to the star to be reached.
  if (raised.childrenLv < step.needLv) refuse('子女等级不足');
  const cost = pay(player, shards(childrenId, step.cost));
  raised.childrenStar++;
  return { cost };
});

answer(RECHILD, ({ childrenId, type }, player) => {
  const reborn = childOf(player, childrenId);
  if (reborn.childrenLv === 1) refuse('1级的子女无需重生');
  // `type` chooses the price: the item if it is set, otherwise the amount in `children_return`.
  const cost = pay(player, setting(type ? 'children_return_props' : 'children_return'));
  // Gives back the full cost of every level from 1 up to the present one, so a child at level 4
  // returns the rows 1, 2 and 3. This must be worked out before the level is reset. Stars and
  // equipment stay as they are.
  const award = grant(player, costOfLevels(childrenId, 1, reborn.childrenLv - 1));
  reborn.childrenLv = 1;
  return { cost, award };
});

/**
 * Drops the empty places: "1#0#2#0#0" gives 1 and 2. An empty message becomes a single 0 and so
 * gives an empty list.
 */
const deployedIn = (formationMsg: string): number[] => formationMsg.split('#').map(Number).filter(Boolean);

answer(GETBATTLEHTTP, (_request, player) => children(player).lineup);
answer(GOBATTLE, ({ formationId, formationMsg }, player) => {
  const deployed = deployedIn(formationMsg).map((id) => childOf(player, id));
  // `childOf` gives the same record for the same id, so a child placed twice makes the set smaller
  // than the list.
  if (new Set(deployed).size < deployed.length) refuse('子女不能重复上阵');
  // Replaced only once every id has proved to be an owned child.
  children(player).lineup = { formationId, formationMsg };
  return children(player).lineup;
});

book('children', (player) => ({
  owned: Object.fromEntries(
    children(player).owned.map((it) => [
      it.childrenId,
      [it.childrenLv, it.childrenStar, ...SLOT_FIELDS.map((field) => it[field])],
    ]),
  ),
  deployed: deployedIn(children(player).lineup.formationMsg),
}));
