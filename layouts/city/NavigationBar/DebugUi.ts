/*
 * Adds a button that belongs to a hidden panel of tools for developers: a slider for fitting the
 * screen, a field to open an activity by its id, and buttons for further lists. The label at the
 * bottom scrolls, as its output can be longer than 14 lines.
 */
import { box, button, darkPlate, image, label, picture, text, view } from '../../kit/index.ts';
import { typingField } from '../../shared/typing.ts';

/**
 * The knob is anchored at its middle, so x 634 is the right end of the bar (140 + 494), and the
 * slider starts full. Code that moves the knob has to keep it between 140 and 634.
 */
const tools = box(
  'debugBox',
  [
    darkPlate({ x: 8, y: 0, w: 704, h: 640, touch: true }),
    text('全屏适配：', { x: 28, y: 32 }),
    picture('PublicSource/barGround.png', { kind: 'barGround', x: 136, y: 32, w: 502, h: 20 }),
    image('barImg', 'PublicSource/greenBar.png', { kind: 'greenBar', x: 140, y: 36, w: 494, h: 12 }),
    image('barPoint', 'NavigationBar/knob.png', { kind: 'disc', anchor: 0.5, x: 634, y: 42, w: 44, touch: true }),
    text('输入activity_show_id_config中activity_id字段对应的id并尝试打开：', { size: 18, x: 28, y: 88 }),
    typingField('activityInput', '', { x: 28, y: 122, w: 200, h: 48, max: 9, numeric: true, sample: '1' }),
    button('activityDebugBtn', 'blue', '尝试打开活动', { size: 20, x: 250, y: 120 }),
    button('x_activityShowbtn', 'blue', '显示活动id', { size: 20, x: 28, y: 188 }),
    button('powerBtn', 'blue', '战斗力对照', { size: 20, x: 250, y: 188 }),
    button('x_journalBtn', 'blue', '最近变动', { size: 20, x: 472, y: 188 }),
    label('activityDebugLabel', '活动id：35 前端未录入Model', {
      size: 18,
      lines: 14,
      overflow: 'scroll',
      x: 28,
      y: 262,
      w: 664,
    }),
  ],
  { x: 0, y: 170, w: 720, h: 640, ground: 'azure', hidden: true, sample: true },
);

/** For developers. */
export default view([button('debugBtn', 'green', '打开调试界面', { size: 20, x: 281, y: 108 }), tools]);
