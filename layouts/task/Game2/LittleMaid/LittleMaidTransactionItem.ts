/*
 * Lays out one affair's row: its name and description on the left, an option plate with a cost,
 * and a tick pair on the right. The award strip and the finished stamp start hidden. The strip
 * lies over the description and over part of x_openBox, so showing it calls for hiding those.
 */
import { awardStrip, box, cell, darkPlate, image, label, on, picture, rowGround, text } from '../../../kit/index.ts';
import { costRow } from '../../../shared/cost.ts';
import { bareTickBox } from '../../../shared/tickBox.ts';

/**
 * The whole plate takes the touch, so the arrow needs no touch area of its own.
 */
const option = on(darkPlate({ as: 'x_option', x: 322, y: 12, w: 220, h: 44, touch: true }), [
  label('x_optionLab', '免费+购买2次', { x: 14, y: 12 }),
  text('▼', { size: 18, tone: 'title', right: 14, y: 13 }),
]);

export default cell(640, 128, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  picture('Game2/LittleMaid/affair.png', { kind: 'sign', sign: 'scroll-unfurled:paper', x: 14, y: 10, w: 36 }),
  label('x_name', '竞技场点赞', { style: 'heading', x: 58, y: 17 }),
  label('x_text', '为竞技场排名前三的仙友点赞，领取点赞奖励', { style: 'minor', lines: 2, x: 20, y: 60, w: 290 }),
  awardStrip('x_list', { size: 68, x: 18, y: 48, w: 490, hidden: true }),
  image('x_done', 'Game2/LittleMaid/done.png', {
    kind: 'stamp',
    word: '已完成',
    right: 16,
    centerY: 0,
    w: 100,
    hidden: true,
  }),
  box('x_openBox', [option, costRow({ x: 326, y: 58 }), ...bareTickBox('x_check1', 'x_check1_1', { x: 570, y: 40 })], {
    x: 0,
    y: 0,
    w: 640,
    h: 128,
  }),
]);
