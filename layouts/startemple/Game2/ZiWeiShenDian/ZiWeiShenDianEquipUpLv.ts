/*
 * Lays out the panel that raises a piece by a tier. The piece as it is and as it will be stand
 * side by side, with the attributes, the costs and the suits below them.
 */
import {
  box,
  button,
  darkPlate,
  flatList,
  fullPanel,
  image,
  itemIcon,
  label,
  on,
  type Part,
  row,
} from '../../../kit/index.ts';
import { pieceSuits } from '../../../shared/starMap.ts';

/**
 * The name given in as yields two more: x_now makes x_nowBox and x_nowName. The tier label's name
 * is passed whole, so it has to be kept in step by hand.
 */
const stage = (as: string, tier: string, words: string): Part =>
  box(
    `${as}Box`,
    [
      itemIcon(as, { x: 53, y: 0, sample: { item: 'image/PropIcon/props36.png', count: '' } }),
      label(`${as}Name`, words, { style: 'heading', align: 'center', x: 0, y: 106, w: 200 }),
      label(tier, '4阶', { style: 'caption', align: 'center', x: 0, y: 136, w: 200 }),
    ],
    { w: 200, h: 158 },
  );

/**
 * Both plates are 664 wide, and their lists leave equal margins: 102 + 460 + 102 and 20 + 624 +
 * 20. Two cost cells of 210 with a gap of 20 take 440; a third would need 670 and run past the
 * list.
 */
export default fullPanel(
  { title: '星辰装备升阶', foot: [button('x_upLvBtn', 'yellow', '升阶', { dot: 'x_upLvRed' })] },
  [
    row(
      [
        stage('x_now', 'x_nowTier', '赤金天枢'),
        image('x_arrow', 'PublicSource/changeArrow.png', { kind: 'arrow', h: 44 }),
        stage('x_next', 'x_nextTier', '琉璃天枢'),
      ],
      { gap: 40, centerX: 0 },
    ),
    on(darkPlate({ w: 664, h: 228 }), [
      flatList('x_list', {
        cell: 'Game2/ZiWeiShenDian/ZwSdEquipUpLvSxList',
        x: 102,
        y: 12,
        w: 460,
        h: 204,
      }),
    ]),
    on(darkPlate({ w: 664, h: 124 }), [
      flatList('x_costs', {
        cell: 'Game2/ZiWeiShenDian/ZwSdEquipUpLvCostList',
        rows: 1,
        gap: 20,
        x: 20,
        y: 12,
        w: 624,
        h: 100,
        empty: '已达最高阶',
      }),
    ]),
    pieceSuits(664),
  ],
);
