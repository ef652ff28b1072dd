import { button, flatList, fullPanel, inset, label } from '../kit/index.ts';

const counts = '3 12 1 45 8 120 2 66 5 999 38 14 7 250 31 18 4 520 73 9 27 1.2w 64 300 11 88 5.6w 42 19 6 150 33'.split(
  ' ',
);
const goods = counts.map((count, i) => ({
  x_icon: `image/PropIcon/props${i + 3}.png`,
  x_fntRunTime: count,
  x_red: i === 1,
}));
const empty = Array(10).fill({ x_fntRunTime: '' });

/** One for each kind of thing; the ones beyond the fifth are scrolled to. */
const tabs = flatList('x_tabList', {
  ...{ cell: 'Shop/ShopBtnItem', rows: 1, gap: 4, w: 654, h: 46 },
  sample: ['道 具', '英 雄', '装 备', '法 宝', '材 料', '碎 片', '军 魂', '子 女'].map((text, i) => ({
    x_name: i ? { text, color: '#544339' } : text,
    x_btn: `PublicImage/Img_public_tabBtn${i ? 2 : 1}.png`,
  })),
});

export default fullPanel(
  {
    title: '背包',
    tabs,
    foot: [label('x_capacity', '40/500', 'heading'), button('x_btn3', 'blue', '回收', { dot: 'x_btn3Red' })],
  },
  [inset(flatList('x_list', { cell: 'Pack/PackList', columns: 6, gap: 12, gapY: 14, sample: [...goods, ...empty] }))],
);
