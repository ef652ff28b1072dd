/*
 * Builds a full scene by depth: the background, the season's hero and title, a lower ground, the
 * level panel, and the tabs with their lists. The award list and x_taskList start at the same top,
 * and the task list is hidden at first. x_lastBox is hidden too and sits at the bottom, 220 up,
 * where the task list also ends. Most heights in the lower part follow from LIST_TOP.
 */
import {
  awardStrip,
  bar,
  box,
  button,
  darkPlate,
  digits,
  flatList,
  group,
  hbox,
  iconButton,
  image,
  ownRowGround,
  picture,
  tabs,
  text,
} from '../../../kit/index.ts';
import { FULL, scene } from '../../../kit/scenes.ts';
import { passList } from '../../../shared/pass.ts';
import { timeLeft } from '../../../shared/timeLeft.ts';

/**
 * Shared by the background, the front shade and the title, which must all lie in this folder.
 */
const folder = 'image/activityswitching/';
/**
 * Spread last into x_bg, so its kind would win over an earlier one.
 */
const ground = { kind: 'heroGround' } as const;
/**
 * Moves the lists, the tabs and the lower ground together. The ground starts at 484 and is 1282 -
 * 486 = 796 high, so it ends at 1280 whatever the value; the tabs start at 434.
 */
const LIST_TOP = 486;

/**
 * Places count from the top of the screen, as the group starts there. The shade runs from 380 to
 * 490, so it reaches 6 past the start of the lower ground at 484 and leaves no open edge between
 * them.
 */
const season = [
  image('x_hero', 'halfimage102.png', { kind: 'halfFigure', right: 0, top: 108, h: 440 }),
  image('x_front', `${folder}outstanding_bgbd1_1.png`, { kind: 'bottomShade', left: 0, top: 380, w: 720, h: 110 }),
  image('x_title', `${folder}outstanding_name1.png`, {
    kind: 'lettering',
    word: '云中君战令',
    x: 16,
    y: 170,
    w: 250,
    h: 60,
  }),
  iconButton('x_explain', 'PublicImage/img_tip_btn.png', { x: 274, y: 180, w: 40, area: [60, 60] }),
];

/**
 * Its group starts at the top left corner and has no size, so these are places on the screen. The
 * plate ends at 240 + 176 = 416, above the tabs at 434, and the bar ends at 328, within the
 * plate's 351.
 */
const level = [
  darkPlate({ x: 15, y: 240, w: 336, h: 176 }),
  hbox('', [text('战令等级', 'heading'), digits('x_lvFnt', 'x_lvFntRun', '100', { font: 'DISCOUNT', size: 34 })], {
    gap: 10,
    x: 32,
    y: 252,
  }),
  bar('x_bar', 300, { color: 'gold', label: 'x_barLab', words: '1280/1300', x: 28, y: 298 }),
  timeLeft('x_syTime', { x: 32, y: 332 }),
  button('x_btn2', 'blue', '购买等级', { small: true, x: 32, y: 360 }),
];

/** Stands in the offer's place once the pass is bought. */
const lastAward = [
  ownRowGround({ x: 0, y: 0, w: 690, h: 112 }),
  text('满级\n大奖', { style: 'heading', x: 24, y: 30 }),
  awardStrip('x_lastAward', { size: 84, x: 84, y: 14, w: 420 }),
  button('x_receive', 'yellow', '领取', { x: 514, y: 30 }),
];

/** A season of the pass: its hero, the player's level, and two tabs with the awards of the levels and the tasks. */
export default scene(
  'activity',
  [
    image('x_bg', `${folder}outstanding_bg1_1.png`, {
      ...FULL,
      left: 0,
      right: 0,
      top: 0,
      bottom: 0,
      touch: true,
      ...ground,
    }),
    group(season, { left: 0, right: 0, top: 0, h: 500, ground: 'scenery' }),
    picture('PublicSource/lowerGround.jpg', {
      kind: 'panelGround',
      left: 0,
      right: 0,
      top: LIST_TOP - 2,
      bottom: 0,
      w: 720,
      h: 1282 - LIST_TOP,
      edges: '790,1,1,1',
    }),
    group(level, { left: 0, top: 0, ground: 'azure' }),
    group([tabs('x_tab', ['等级奖励', '战令任务'])], { left: 15, top: LIST_TOP - 52 }),
    ...passList({
      cell: 'Game2/YingJieWarMakes/YingJieWarMakesItem',
      heading: '战令等级',
      top: LIST_TOP,
      plate: 'x_levelHead',
    }),
    box('x_lastBox', lastAward, { x: 15, bottom: 220, ground: 'silk', hidden: true }),
    flatList('x_taskList', {
      cell: 'Game2/YingJieWarMakes/YingJieTaskItem',
      columns: 2,
      gap: 4,
      left: 15,
      right: 15,
      top: LIST_TOP,
      bottom: 220,
      hidden: true,
    }),
  ],
  { window: ['英杰'], ground: 'azure' },
);
