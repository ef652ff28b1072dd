/** The pages of ascension. They lie over the star-up screen, with their foot on that of its sheet. */
import { ROUTE_MAP } from '../../src/game/hero/ascension/routes.ts';
import {
  box,
  button,
  group,
  image,
  label,
  listGround,
  namePlate,
  numbered,
  on,
  type Part,
  type PictureOptions,
  picture,
  rowGround,
  type Scene,
  view,
} from '../kit/index.ts';
import { attributeSign, stepCosts } from './heroStage.ts';

/** Parts `onSheet` stand in a room of 664 x 350 on the paper, in which the row of buttons begins at `FOOT`. */
export const ascensionPage = (above: readonly Part[], onSheet: readonly Part[]): Scene =>
  view([...above, group(onSheet, { x: 28, y: 504, w: 664, h: 350, ground: 'silk' })], { h: 900 });
export const FOOT = 296;

const RIM = 8;
const MAP = { x: 108, y: 8, w: ROUTE_MAP.width, h: ROUTE_MAP.height } as const;
const MOVED = { hidden: true, outside: 'code puts it on the map' } as const;

const gain = (key: string, name: string, words: string, x: number): Part =>
  on(rowGround({ x, y: 14, w: 206, h: 96 }), [
    attributeSign('', key, { x: 14, y: 28, w: 36 }),
    label(`x_now${name}`, words, { style: 'heading', x: 58, y: 18 }),
    label(`x_add${name}`, ' (+2400)', { style: 'good', x: 54, y: 50 }),
  ]);

interface Route {
  name: 'soar' | 'world';
  points: number;
  /** The number of its first line. */
  firstLine: number;
  ground: [path: string, shows: PictureOptions];
  /** Fields of the plate with the map's name, and of that name. */
  plate: [as: string, name: string];
  buttons: readonly Part[];
}

/** A map whose points light up level by level, what the levels have brought, and the price of the next. */
export function routePage({ name, points, firstLine, ground, plate, buttons }: Route): Scene {
  const line = (as: string) =>
    image(as, 'PublicSource/goldBar.png', { kind: 'goldBar', x: 0, y: 0, w: 60, h: 8, anchor: [0, 0.5], ...MOVED });
  const point = (as: string, i: number) =>
    image(as, `HeroDengXian/img_dujie${i}_0.png`, { x: 0, y: 0, w: 52, anchor: 0.5, ...MOVED });
  const map = [
    ...numbered(`x_${name}Line`, points - 1, line, firstLine),
    ...numbered(`x_${name}Point`, points, point),
    box('x_traveller', [], { x: 0, y: 0, w: 1, h: 1, scale: 0.5 }),
    box('x_upAni', [], { x: 0, y: 0, w: 1, h: 1 }),
    on(namePlate({ as: plate[0], x: 12, y: 12, w: 200, h: 42 }), [
      label(plate[1], '天仙六重', { style: 'heading', tone: 'title', align: 'center', top: 9 }),
    ]),
  ];
  return ascensionPage(
    [
      listGround({ x: MAP.x - RIM, y: MAP.y - RIM, w: MAP.w + 2 * RIM, h: MAP.h + 2 * RIM }),
      picture(ground[0], { ...ground[1], ...MAP }),
      box('x_map', map, MAP),
    ],
    [
      listGround({ x: 0, y: 0, w: 664, h: 280 }),
      gain('hp', 'Hp', '生命28800', 14),
      gain('atk', 'Atk', '攻击3840', 229),
      gain('def', 'Def', '防御1440', 444),
      ...stepCosts('x_soarCostList', 'x_costLab', '已修至圆满', { y: 138 }),
      ...buttons,
      button('x_soarUpBtn', 'yellow', '升级', { series: 'level', right: 16, y: FOOT, w: 200, dot: 'x_soarUpRed' }),
    ],
  );
}
