import {
  button,
  darkPlate,
  group,
  hbox,
  label,
  list,
  on,
  type Part,
  panelGround,
  row,
  type Scene,
  sheet,
  times,
  view,
} from '../../../kit/index.ts';
import { buyButton, roundSign } from '../../../shared/arenaScreen.ts';
import { rulesButton } from '../../../shared/leadScreen.ts';
import { tickBox } from '../../../shared/tickBox.ts';

const value = (caption: string, as: string, sample: string): Part =>
  hbox('', [label('', caption, 'caption'), label(as, sample, 'heading')], { gap: 6 });

const standing = on(darkPlate({ x: 12, y: 112, w: 696, h: 76 }), [
  hbox('', [value('我的排名:', 'x_rankLab', '999+'), value('战力:', 'x_zlNunLab', '12亿8650万')], {
    x: 16,
    y: 10,
    gap: 36,
  }),
  hbox('', [label('', '距排名结算:', 'caption'), label('x_hfLab2', '23:59:59', 'good')], { x: 16, y: 42, gap: 6 }),
]);

const foot = group(
  [
    sheet({ left: 0, right: 0, top: 0, bottom: 0 }),
    hbox('', [value('挑战次数:', 'x_countLab2', '10/10'), buyButton({})], {
      x: 32,
      y: 30,
      gap: 12,
    }),
    hbox('', [value('今日可购买:', 'x_buyNumLab', '10')], { x: 296, y: 34 }),
    group([tickBox({ as: 'x_chatBg1', tick: 'x_chatCheck1', words: '跳过战斗', sample: false })], { x: 520, y: 26 }),
    label('x_txLab', '快速战斗不需观战，直接得奖', { style: 'minor', size: 18, x: 32, y: 98 }),
    button('x_upBtn', 'blue', '刷新', { right: 202, y: 82 }),
    button('x_fightBtn', 'yellow', '一键战斗', { right: 32, y: 82 }),
  ],
  { x: 8, bottom: 202, w: 704, h: 168, ground: 'silk' },
);

/** The cross-server ladder: opponents to challenge, how many challenges are left, and buttons to its other screens. */
export default {
  ...view(
    [
      panelGround('KfSports/ladderGround.jpg'),
      standing,
      rulesButton('x_tipBtn', { right: 28, y: 126 }),
      list('x_list', {
        cell: 'Game2/KfSports/KfSportsList',
        x: 10,
        w: 700,
        top: 196,
        bottom: 376,
        empty: '暂无对手，请稍后刷新',
        sample: times(4, (i) => ({ x_rank: String(26 + i) })),
      }),
      foot,
      row(
        [
          roundSign('x_fightShopBtn', '商店', 'two-coins:gold'),
          roundSign('x_rankBtn', '排行', 'podium:gold'),
          roundSign('x_warBtn', '战报', 'tied-scroll:paper', { dot: 'x_warRed' }),
          roundSign('x_fsBtn', '防守', 'checked-shield:blue'),
        ],
        { right: 30, bottom: 114, gap: 28 },
      ),
    ],
    { ground: 'azure' },
  ),
  shown: 'panel',
} satisfies Scene;
