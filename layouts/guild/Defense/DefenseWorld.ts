/*
 * Builds the map of all states from one shared table, with the guild's income above it. Each state
 * yields three parts from the same entry: a picture, a tap target and a slot with its name and
 * holder. The state's id ends the field names of all three, which is how the parts of one state
 * are matched. The window is shared with the soul screen, so the pictures for both tabs are handed
 * to the map as well.
 */
import { states, WAR_LAND } from '../../../standin/art/draw/states.ts';
import {
  box,
  darkPlate,
  dot,
  image,
  label,
  list,
  namePlate,
  on,
  type Part,
  type Scene,
  view,
} from '../../kit/index.ts';
import { warFrame, warMap } from '../../shared/cityWar.ts';

/**
 * Size of the box for a state's name and guild. The slot's x is worked out from this width, so a
 * state at x 100 with width 300 gets its slot at 100 + (300 - 164) / 2 = 168.
 */
const SLOT = { w: 164, h: 96 } as const;
/**
 * Picks only the rectangle out of a state, so that its id and outline do not spill into the part
 * when the result is spread.
 */
const place = ({ x, y, w, h }: (typeof states)[number]) => ({ x, y, w, h });
/**
 * The picture of a state, with a second one for its other look. Both go by the state's id and fill
 * the same rectangle.
 */
const area = (state: (typeof states)[number]): Part =>
  image(`x_map${state.id}`, `Defense/StateMap/O_state0_${state.id}.png`, {
    kind: 'warState',
    also: { [`Defense/StateMap/O_state2_${state.id}.png`]: { kind: 'warState' } },
    ...place(state),
  });
/** Takes the taps on a state, within its outline only. */
const target = (state: (typeof states)[number]): Part => {
  // An image without a picture of its own, laid over exactly the same rectangle as the state's
  // picture.
  const it = image(`x_touchImg${state.id}`, '', { ...place(state), touch: true });
  // The outline's points are joined into one run of numbers, so [[0, 0], [40, 10]] becomes [0, 0,
  // 40, 10]. Whatever the image already holds in "set" is kept. With the bare rectangle, a tap
  // beyond the state's edge would count as well.
  return { ...it, set: { ...it.set, hitPolygon: state.outline.flat() } };
};

/** The name of a state, and the guild that holds it. */
const slot = ({ id, x, y, w, h }: (typeof states)[number]): Part =>
  box(
    `x_box${id}`,
    [
      on(namePlate({ as: `x_nameDb${id}`, x: 12, y: 30, w: 140, h: 36 }), [
        label(`x_name${id}`, '瀛州', { bold: true, tone: 'title', align: 'center', left: 0, right: 0, top: 8 }),
      ]),
      label(`x_aName${id}`, '四海同心盟盟', { size: 18, bold: true, align: 'center', x: 0, y: 72, w: SLOT.w }),
      on(
        image(`x_auditDb${id}`, 'Defense/qi1.png', {
          kind: 'sign',
          sign: 'flying-flag:blue',
          also: { 'Defense/qi2.png': { kind: 'sign', sign: 'flying-flag:red' } },
          x: 54,
          y: -26,
          w: 56,
          outside: 'the flag stands above the name',
        }),
        [label(`x_audit${id}`, '盟', { bold: true, face: 'title', align: 'center', left: 0, right: 0, top: 10 })],
      ),
      image(`x_zsImg${id}`, 'Defense/defense_zs.png', {
        kind: 'sign',
        sign: 'checked-shield:gold',
        x: 128,
        y: 0,
        w: 40,
        hidden: true,
        outside: 'it lies on the corner of the name',
      }),
    ],
    { x: Math.round(x + (w - SLOT.w) / 2), y: Math.round(y + h / 2 - 40), ...SLOT },
  );

/** What the best city of the guild brings, and for how long it has done so. */
const income = box(
  'x_income',
  [
    on(darkPlate({ as: 'x_incomedb', x: 0, y: 0, w: 150, h: 90 }), []),
    list('x_list', { cell: 'Defense/DefenseIncomeTxt', x: 6, y: 0, w: 140, h: 90 }),
    label('x_incomeCity', '琅琊主城', { size: 18, bold: true, align: 'right', x: 0, y: 96, w: 146, h: 18 }),
    image('x_ringGround', 'Defense/ringGround.png', { kind: 'greyDisc', x: 160, y: 0, w: 116 }),
    image('x_jingdu', 'Defense/ring.png', { kind: 'goldRim', x: 164, y: 4, w: 108 }),
    image('x_coin', 'Defense/income.png', { kind: 'sign', sign: 'ingot', x: 186, y: 22, w: 64 }),
    label('x_time', '02:00:00', { bold: true, align: 'center', x: 158, y: 100, w: 120 }),
    dot('x_red2', { x: 250, y: 0 }),
  ],
  { right: 8, top: 112, w: 280, h: 128, touch: true },
);

/** The pictures of the tabs that share the window. */
const windowTabs = {
  'Defense/defense_btn1.png': { kind: 'openPanelTab', word: '天下', sign: 'treasure-map:paper' },
  'Defense/defense_btn0.png': { kind: 'closedPanelTab', word: '天下', sign: 'treasure-map:paper' },
  'DefenseSoul/DS_btn1.png': { kind: 'openPanelTab', word: '军魂', sign: 'flame:blue' },
  'DefenseSoul/DS_btn0.png': { kind: 'closedPanelTab', word: '军魂', sign: 'flame:blue' },
} as const;

/**
 * All pictures come first, then all targets, then all slots. Were the parts laid state by state, a
 * later picture could cover the name or the target of a neighbour whose rectangle it overlaps. The
 * income box comes after the frame and so lies above it.
 */
export default {
  ...view([
    warMap('Defense/defense_map2.jpg', { kind: 'warSea', w: WAR_LAND.width, also: windowTabs }, [
      ...states.map(area),
      ...states.map(target),
      ...states.map(slot),
    ]),
    ...warFrame,
    income,
  ]),
  shown: 'panel',
  window: ['天下', '军魂'],
} satisfies Scene;
