/** Other looks for heroes. */
import { TO_HEROES } from '../../../src/game/hero/limits.ts';
import {
  answer,
  atFirst,
  atLogin,
  DAY,
  grant,
  idNums,
  itemType,
  type Pictures,
  type Player,
  part,
  pay,
  type Rows,
  refuse,
  rowOf,
} from '../../area.ts';
import { heroesOf, heroOf } from './roster.ts';
import { looksOf } from './rows.ts';

const [OPEN_HERO_SKIN, DRESS_HERO_SKIN] = [30115, 30116] as const;

const [FLAT, PERCENT] = [1, 2];
/** Faces whose numbers are this far apart show the same person in other clothes. */
const SAME_ROLE = 23 * 40;
const FIRST_PROP = 90011;
const SKIN_PROP = 21;
/** The item shop has these; the others come with the skin sale. */
const ON_SHELF = [2001, 2004];

const skins = [
  { heroId: 102, name: '踏雪寻梅', quality: 5, valueType: FLAT, hp: 1500, atk: 180 },
  { heroId: 105, name: '落日熔金', quality: 5, valueType: PERCENT, atk: 5, crit: 3 },
  { heroId: 102, name: '惊鸿照影', quality: 6, valueType: PERCENT, hp: 6, def: 4, icrit: 3 },
  { heroId: 202, name: '上元灯影', quality: 4, valueType: FLAT, atk: 120, sp: 4 },
  { heroId: 205, name: '桃夭灼灼', quality: 5, valueType: PERCENT, atk: 4, sp: 2 },
  { heroId: 302, name: '丹霞羽衣', quality: 5, valueType: FLAT, hp: 1200, atk: 200, def: 80 },
].map((skin, index) => ({ ...skin, id: 2001 + index, sequence: index + 1, propId: FIRST_PROP + index }));

const iconOf = (propId: number): string => `image/PropIcon/props${propId}.png`;

export const rows: Rows = {
  heroSkinConfig: skins.map(({ propId, ...skin }) => {
    const face = skin.heroId + SAME_ROLE * skin.sequence;
    return {
      ...skin,
      ...looksOf(face),
      card: `herocard${face}`,
      skinCard: `skin${face}_${skin.quality}.png`,
      story: `${skin.id}.txt`,
      skinSound: '0',
      cost: `${propId}:${itemType.prop}:1`,
    };
  }),
  propsConfig: skins.map(({ id, propId, name, quality }) => ({
    id: propId,
    name,
    quality,
    type: SKIN_PROP,
    icon: iconOf(propId),
    skip: TO_HEROES,
    source: ON_SHELF.includes(id) ? '5#9' : '9',
    award: `${id}:${SKIN_PROP}:1`,
    intro: `为英雄换上新装“${name}”，激活后永久提升属性。`,
  })),
};
export const pictures: Pictures = Object.fromEntries(
  skins.map(({ propId }, i) => [
    iconOf(propId),
    { sign: `cape:${['pink', 'gold', 'blue', 'red', 'peach', 'fire'][i]}` },
  ]),
);

/** When each activated skin ends, in ms; 0: never. */
const wardrobe = part('hero skins', (player) => ({
  endOf: (player.isVeteran ? { 2002: 0, 2004: player.now + 3 * DAY } : {}) as Record<number, number>,
}));

function activeSkins(player: Player): Record<number, number> {
  const { endOf } = wardrobe(player);
  return Object.fromEntries(Object.entries(endOf).filter(([, end]) => end === 0 || end > player.now));
}

atFirst((player) => {
  if (player.isVeteran) grant(player, `${FIRST_PROP}:${itemType.prop}:1`);
});
/** Skins that have ended come off only now: the login has already listed the heroes in what they wore last. */
atLogin(1000275, (player) => {
  const active = activeSkins(player);
  for (const hero of heroesOf(player)) if (hero.skinId && !(hero.skinId in active)) hero.skinId = 0;
  return { heroSkinMessage: idNums(active) };
});

/** Ignores `isDress`, because clients put a skin on with a request of its own. */
answer(OPEN_HERO_SKIN, ({ heroSkinId }, player) => {
  const skin = rowOf('heroSkinConfig', heroSkinId) ?? refuse('没有这款皮肤');
  const { heroId } = heroOf(player, skin.heroId);
  if (heroSkinId in activeSkins(player)) refuse('皮肤已激活');
  const cost = pay(player, skin.cost);
  wardrobe(player).endOf[heroSkinId] = 0;
  return { cost, award: `${heroSkinId}:${SKIN_PROP}:1`, heroId };
});

answer(DRESS_HERO_SKIN, ({ heroSkinId, heroId }, player) => {
  const isHis = heroSkinId in activeSkins(player) && rowOf('heroSkinConfig', heroSkinId)?.heroId === heroId;
  if (heroSkinId && !isHis) refuse('皮肤尚未激活');
  heroOf(player, heroId).skinId = heroSkinId;
  return { heroSkinId };
});
