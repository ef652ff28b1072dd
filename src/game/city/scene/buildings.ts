/*
 * Describes the eight buildings of the city as data: the nodes of the city scene that show each
 * one's picture, name, light and red dot, and the place behind it. Each row starts from what `at`
 * returns for its place, and then adds its nodes and texts. Whether a building is open or has a
 * red dot is a function, so the answer is worked out at each call and not once when the module
 * loads.
 */
import type { Scenes } from '../../../../generated/scenes/fields.ts';
import type { TxtContents } from '../../../core/texts.ts';
import { redDots } from '../bars/redDots.ts';
import { isPlaceOpen, isWaitingAt, type Place } from '../places.ts';

type Nodes = Scenes['MainCity/MainCity'];
/**
 * Names of nodes in the generated scene, so a misspelt or removed node in the table fails to
 * compile.
 */
type Field = keyof Nodes;

interface Building {
  /** The building's number in the names of its pictures. */
  number: number;
  image: Field;
  /**
   * Left out in the recruit row, so code that goes over all rows must allow for its absence.
   */
  lock?: Field;
  name: Field;
  text: keyof typeof TxtContents;
  /** The light behind the building. */
  light: Field;
  red: Field;
  /** The node at which the tutorial points, and the name by which it finds that. */
  target: readonly [node: Field, name: string];
  place: Place;
  isOpen(): boolean;
  hasRed(): boolean;
}

/**
 * A row spreads this first, so a property written further down replaces the one from here.
 * Contests, tower, summons and merchant replace `hasRed` that way with a function from `redDots`;
 * the other four keep `isWaitingAt`.
 */
const at = (place: Place) => ({
  place,
  isOpen: () => isPlaceOpen(place),
  hasRed: () => isWaitingAt(place),
});

/**
 * `as const` keeps every node name literal, so a lookup such as `city()[image]` has the type of
 * those very nodes, while `satisfies` still checks each row against Building.
 */
export const buildings = [
  {
    ...at('recruit'),
    number: 1,
    image: 'x_fjtImg',
    name: 'x_fjName',
    text: 'FENGJIANGTAI',
    light: 'x_recruitImg',
    red: 'x_recruitRed',
    target: ['x_recruitGuideBtn', 'guide014'],
  },
  {
    ...at('curioShop'),
    number: 2,
    image: 'x_qhfImg',
    lock: 'x_qhfLock',
    name: 'x_qhName',
    text: 'QIHUOFANG',
    light: 'x_jishiImg',
    red: 'x_shopRed',
    target: ['x_jishiImg', 'guide075'],
  },
  {
    ...at('contests'),
    number: 3,
    image: 'x_ltImg',
    lock: 'x_ltLock',
    name: 'x_ltName',
    text: 'LEITAIKONG',
    light: 'x_arenaBtn',
    red: 'x_arenaRed',
    target: ['x_arenaGuidImg', 'guide022'],
    hasRed: redDots.contests,
  },
  {
    ...at('forge'),
    number: 4,
    image: 'x_tjpImg',
    lock: 'x_dfLock',
    name: 'x_dzName',
    text: 'DUANFANGKONG',
    light: 'x_equipFgImg',
    red: 'x_forgingRed',
    target: ['x_equipFgImg', 'guide029'],
  },
  {
    ...at('tower'),
    number: 5,
    image: 'x_tttImg',
    lock: 'x_tttLock',
    name: 'x_ttName',
    text: 'FIGHT_NAMEE_TOWER',
    light: 'x_towerImg',
    red: 'x_towerRed',
    target: ['x_towerImg', 'guide046'],
    hasRed: redDots.tower,
  },
  {
    ...at('shrine'),
    number: 6,
    image: 'x_wsmImg',
    lock: 'x_wsmLock',
    name: 'x_wsName',
    text: 'WANGSHENGMIAO',
    light: 'x_shrineBtn',
    red: 'x_wsRed',
    target: ['x_shrineGuidImg', 'guide065'],
  },
  {
    ...at('summons'),
    number: 7,
    image: 'x_wxzhImg',
    lock: 'x_wxzhLock',
    name: 'x_wxName',
    text: 'WUXINGZHAOHUAN',
    light: 'x_wuXingImg',
    red: 'x_wuXingRed',
    target: ['x_wuXingImg', 'guide053'],
    hasRed: redDots.summons,
  },
  {
    ...at('merchant'),
    number: 8,
    image: 'x_yysrImg',
    lock: 'x_yysrLock',
    name: 'x_yyName',
    text: 'SHENMISHANGREN',
    light: 'x_mysteryStoreImg',
    red: 'x_propShopRed',
    target: ['x_mysyerGuidBtn', 'guide011'],
    hasRed: redDots.merchant,
  },
] as const satisfies readonly Building[];
