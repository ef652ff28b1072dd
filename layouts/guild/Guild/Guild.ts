import { box, iconButton, image, type Part, type Scene, view } from '../../kit/index.ts';
import { buildingName } from '../../shared/buildingName.ts';

interface Building {
  as: string;
  /** The building's number, which is in the name of its picture. */
  number: number;
  /** The middle of the building, the height at which its foot stands, and the scale of its picture. */
  x: number;
  foot: number;
  scale: number;
  name: string;
  words: string;
  red?: string;
}

/**
 * In the order of their feet: what stands nearer covers what is behind. No picture may reach up to the name of another
 * building, because a tap on a name goes to the picture under it.
 */
const buildings: readonly Building[] = [
  {
    as: 'x_guildhall',
    number: 1,
    x: 360,
    foot: 476,
    scale: 1.06,
    name: 'x_name0',
    words: '公会大厅',
    red: 'x_hallRed',
  },
  { as: 'x_guildrank', number: 4, x: 600, foot: 528, scale: 0.74, name: 'x_name3', words: '公会排行' },
  { as: 'x_affair', number: 7, x: 122, foot: 548, scale: 0.8, name: 'x_name6', words: '公会事务', red: 'x_affairRed' },
  { as: 'x_shop', number: 3, x: 586, foot: 748, scale: 0.84, name: 'x_name2', words: '珍宝阁', red: 'x_shopRed' },
  { as: 'x_daoChang', number: 5, x: 152, foot: 772, scale: 0.86, name: 'x_name4', words: '道场', red: 'x_dojoRed' },
  { as: 'x_boss', number: 8, x: 360, foot: 860, scale: 0.78, name: 'x_name7', words: '公会试炼', red: 'x_bossRed' },
  {
    as: 'x_guildBattle',
    number: 2,
    x: 574,
    foot: 982,
    scale: 0.9,
    name: 'x_name1',
    words: '公会战',
    red: 'x_guildBattleRed',
  },
  {
    as: 'x_shouHuoZhe',
    number: 6,
    x: 138,
    foot: 996,
    scale: 0.86,
    name: 'x_name5',
    words: '公会神兽',
    red: 'x_dogzRed',
  },
];
const door = { x: 366, foot: 1104, scale: 0.8 };

const size = (scale: number) => ({ w: Math.round(260 * scale), h: Math.round(250 * scale) });
const standing = (as: string, number: number, x: number, foot: number, scale: number): Part => {
  const { w, h } = size(scale);
  return iconButton(as, `Guild/building${number}.png`, { x: x - w / 2, y: foot + Math.round(24 * scale) - h, w, h });
};

/** The guild's own mountain, with a building for each of its features. */
export default {
  ...view([
    box(
      'x_grounds',
      [
        image('x_bg', 'Guild/guildGround.jpg', { x: 0, y: -140, touch: true, outside: 'tall screens show more of it' }),
        ...buildings.map(({ as, number, x, foot, scale }) => standing(as, number, x, foot, scale)),
        standing('x_door', 9, door.x, door.foot, door.scale),
        ...buildings.map(buildingName),
      ],
      { x: 0, centerY: 0, w: 720, h: 1280 },
    ),
  ]),
  shown: 'panel',
} satisfies Scene;
