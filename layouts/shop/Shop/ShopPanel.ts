import {
  box,
  button,
  flatList,
  fullPanel,
  grid,
  group,
  hbox,
  iconButton,
  image,
  inset,
  label,
  numbered,
  tabList,
} from '../../kit/index.ts';

/** Code makes the row as wide as its tabs. */
const tabs = tabList('x_btnList', { cell: 'Shop/ShopBtnItem', words: ['杂货', '装备', '法宝', '友情'], w: 614 });

const races = box(
  'x_classGroup',
  [
    grid(
      numbered('x_class', 6, (as, i) =>
        group([
          iconButton(as, `PublicImage/img_race_${i}.png`, { x: 4, y: 4, w: 48 }),
          image(`x_select${i}`, 'PublicImage/img_select.png', { x: 0, y: 0, w: 56, hidden: i < 6 }),
        ]),
      ),
      { columns: 6, gap: 10 },
    ),
  ],
  { hidden: true, x: 0, y: 0 },
);

const refresh = box(
  'x_refreshBox',
  [
    hbox('', [label('x_lab', '刷新次数:', 'caption'), label('x_flushNum', '3/5', 'strong')], { gap: 4, x: 0, y: 2 }),
    hbox('x_freeBox', [label('x_timeLab', '免费刷新:', 'caption'), label('x_time', '02:15:33', 'good')], {
      gap: 4,
      x: 0,
      y: 30,
    }),
    label('x_freeLab', '免费', { style: 'good', x: 0, y: 30, hidden: true }),
    hbox(
      'x_costBox',
      [image('x_smIcon', 'image/smallIcon/smallIcon1_1.png', { w: 34 }), label('x_costNum', '50', 'strong')],
      { gap: 4, x: 250, y: 10 },
    ),
    button('x_flushBtn', 'green', '刷新', { caption: 'x_lab0', right: 0, y: 0 }),
  ],
  { w: 572, h: 54, x: 0, y: 0 },
);

export default fullPanel({ title: '商店', tabs, foot: [group([refresh, races], { w: 572, h: 54 })] }, [
  inset(flatList('x_shopList', { cell: 'Shop/ShopItem', gap: 8 }), { pad: 12 }),
]);
