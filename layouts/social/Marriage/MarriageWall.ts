/*
 * Popup with the published marriage notices, a search by player name and page buttons. The list
 * shows a page at a time, with the page number between the arrows.
 */
import { button, darkPlate, inset, label, list, on, pageArrow, popup, row, space } from '../../kit/index.ts';
import { typingField } from '../../shared/typing.ts';

/**
 * One picture serves both directions by mirroring, and the touch area of 64 is larger than the
 * drawn 30.
 */
const arrow = (as: string, mirrored: boolean) =>
  pageArrow(as, { w: 30, area: [64, 64], mirrored }, 'Marriage/arrow.png');

export default popup({ title: '征婚墙', w: 704, h: 1060 }, [
  row([typingField('x_input', '请输入玩家名称', { max: 16, w: 462, h: 54 }), button('x_searchBtn', 'blue', '搜索')]),
  inset(list('x_list', { cell: 'Marriage/MarriageWallItem', gap: 4, empty: '还没有人发布征婚信息' }), { pad: 11 }),
  row(
    [
      arrow('x_leftBtn', true),
      on(darkPlate({ w: 110, h: 40 }), [label('x_page', '12/12', { bold: true, align: 'center', top: 10 })]),
      arrow('x_rightBtn', false),
      space,
      button('x_publishBtn', 'yellow', '发布征婚'),
    ],
    { left: 24, right: 0, h: 54, gap: 20 },
  ),
]);
