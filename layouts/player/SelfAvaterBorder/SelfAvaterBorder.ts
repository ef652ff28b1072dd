/*
 * Builds the pop-up in two steps: `scene` puts together the tabs, the scroll area and the foot,
 * and the export copies it with a new name on one part. That last step goes by position, so the
 * paper has to stay the first of `scene.parts`.
 */
import {
  button,
  group,
  hbox,
  iconButton,
  image,
  label,
  list,
  listGround,
  popup,
  scroll,
  spaced,
} from '../../kit/index.ts';

/**
 * The keys are the names of parts in the tab's cell. The first word has index 0 and gets picture
 * 1, the other gets picture 2.
 */
const tabs = ['头像框', '聊天气泡'].map((word, i) => ({
  x_lab: spaced(word),
  x_btn: `PublicImage/Img_public_tabBtn${i ? 2 : 1}.png`,
}));

/** Wide enough for four cells of 146 with 6 between them. */
const grid = {
  ...listGround({ as: 'x_listBg', left: 0, right: 0, top: 0, bottom: 0, touch: true }),
  parts: [scroll('x_panel', [], { left: 31, top: 18, w: 602, bottom: 14, touch: true })],
};

/**
 * Stands in the foot before the button, as a named row that can be addressed as one.
 */
const cost = hbox(
  'x_costBox',
  [
    image('x_cost', '', { w: 34, h: 34, sample: 'image/PropIcon/props29.png' }),
    label('x_costNum', '12万/1280', { bold: true, size: 22, color: '#009b04' }),
  ],
  { gap: 8 },
);

/**
 * Two tabs of 125 with a gap of 3 need 253, which fits in the 255 given to the list.
 */
const scene = popup(
  {
    title: '头像装扮',
    w: 704,
    h: 960,
    tabs: list('x_iconList', {
      cell: 'SelfAvaterBorder/SelfAvaterBorderIconItem',
      rows: 1,
      gap: 3,
      w: 255,
      h: 46,
      sample: tabs,
    }),
    foot: [cost, button('x_btn', 'yellow', '激活', { caption: 'x_btnlab', dot: 'x_red' })],
  },
  [
    group([
      grid,
      iconButton('x_tipsBtn', 'PublicImage/img_tip_btn.png', { right: 8, top: -50, w: 42, area: [64, 64] }),
    ]),
  ],
);

/** The pop-up's paper has a name, because a tap on it closes the details that are open. */
export default { ...scene, parts: scene.parts.map((it, i) => (i === 0 ? { ...it, as: 'x_bg0' } : it)) };
