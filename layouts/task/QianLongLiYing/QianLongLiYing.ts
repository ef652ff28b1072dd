/*
 * Builds a popup with the final award on top and the list of tasks that lead to it below. Several
 * pictures exist in three versions, and ofVersion names all three for each, with the first as the
 * one shown from the start. Two ribbons share one place over the hero, the second hidden, so
 * exactly one should be visible at a time. The plate on the right holds progress, time left, the
 * sum recharged and the two buttons.
 */
import { defined } from '../../kit/defined.ts';
import {
  awaited,
  box,
  button,
  column,
  darkPlate,
  flatList,
  group,
  hbox,
  image,
  inset,
  itemIcon,
  label,
  namePlate,
  on,
  type Part,
  type PictureOptions,
  popup,
  text,
} from '../../kit/index.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/** A picture of which each of the growth path's three versions has its own. */
const ofVersion = (as: string, number: number, { kind, sign, word, ...place }: PictureOptions): Part => {
  // What the picture shows is split from where it stands, because the other versions need the
  // first part alone; the place is given once, for the image itself.
  const shows = defined({ kind, sign, word });
  // For number 6 the keys are QLLY_img_2_6.png and QLLY_img_3_6.png, next to QLLY_img_1_6.png as
  // the main path.
  const others = [2, 3].map((version) => [`QianLongLiYing/QLLY_img_${version}_${number}.png`, shows]);
  return image(as, `QianLongLiYing/QLLY_img_1_${number}.png`, { ...shows, ...place, also: Object.fromEntries(others) });
};
/** Over the hero: whether he can be had yet. */
const ribbon = { x: 55, y: 6, w: 180, h: 40 };
/**
 * Fills the ribbon's box exactly; the const assertion keeps the kind a literal type.
 */
const ribbonGround = { kind: 'namePlate', x: 0, y: 0, w: 180, h: 40 } as const;
/**
 * Centred on the ribbon: 30 + 120 + 30 = 180 across and 4 + 32 + 4 = 40 down.
 */
const ribbonWord = (word: string) => ({ kind: 'lettering', word, x: 30, y: 4, w: 120, h: 32 }) as const;

/**
 * The figure, the ribbons and the name plate share the centre line at x 145: 45 + 100 and 55 + 90.
 */
const finalAward = group(
  [
    ofVersion('x_bg', 6, { kind: 'view', sign: 'spirits', x: 0, y: 0, w: 664, h: 330 }),
    awaited(image('x_icon', 'halfimage102.png', { kind: 'halfFigure', x: 45, y: 42, w: 200 })),
    box(
      'x_nohasBox',
      [ofVersion('x_noGetBg', 4, ribbonGround), ofVersion('x_noGet', 3, ribbonWord('尚未获得'))],
      ribbon,
    ),
    box('x_hasBox', [ofVersion('x_getBg', 2, ribbonGround), ofVersion('x_get', 1, ribbonWord('可以领取'))], {
      ...ribbon,
      hidden: true,
    }),
    on(namePlate({ as: 'x_nameBg', x: 55, y: 282, w: 180, h: 38 }), [
      awaited(label('x_name', '灵珠童子', { style: 'name', align: 'center', top: 7 })),
    ]),
    group(
      [
        darkPlate(),
        text('完成所有任务即可免费领取', { size: 22, bold: true, align: 'center', top: 20 }),
        awaited(label('x_tipName', '灵珠童子', { style: 'title', align: 'center', top: 54 })),
        itemIcon('x_finalProp', { x: 24, y: 100, touch: true }),
        hbox('', [text('进度:', 'strong'), label('x_finalValue', '10/10', 'good')], { gap: 8, x: 134, y: 102 }),
        timeLeft('x_timeValue', { words: '剩余:', x: 134, y: 136 }),
        hbox('', [text('累计充值:', 'strong'), label('x_buildTxt2', '12800元', 'good')], { gap: 8, x: 134, y: 170 }),
        button('x_lookBtn', 'blue', '查看', { small: true, x: 24, y: 222 }),
        button('x_getBtn', 'yellow', '领取', { x: 166, y: 218, dot: 'x_red' }),
      ],
      { x: 300, y: 20, w: 344, h: 290, ground: 'azure' },
    ),
  ],
  { w: 664, h: 330, ground: 'scenery' },
);

const tasks = inset(flatList('x_list', { cell: 'QianLongLiYing/QianLongLiYingList', gap: 4 }), { pad: 14 });

export default popup({ title: '潜龙立营', w: 704, h: 980 }, [
  group([column([finalAward, tasks], { left: -16, right: -16, top: -10, bottom: 0, gap: 8 })]),
]);
