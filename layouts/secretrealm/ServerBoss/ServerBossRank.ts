import {
  awardStrip,
  box,
  column,
  group,
  hbox,
  label,
  ownRowGround,
  placed,
  popup,
  tabs,
  text,
} from '../../kit/index.ts';
import { rankAwards, rankBoard } from '../../shared/rank.ts';

/** The player's place and its award. */
const own = group(
  [
    ownRowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
    hbox('', [text('我的排名', 'caption'), label('x_myPlace', '1286', 'heading')], { gap: 8, x: 20, y: 34 }),
    awardStrip('x_myAward', { size: 70, right: 16, y: 10, w: 380, pack: 'end' }),
  ],
  { w: 632, h: 92, centerX: 0 },
);

/** The ranking by damage, and what its places win. */
export default popup({ title: '异界首领', w: 704, h: 960, tabs: tabs('x_tab', ['排行榜', '排行奖励']) }, [
  box(
    '',
    [
      box('x_ranking', [placed({ left: 0, right: 0, top: 12, bottom: 0 }, rankBoard({ score: '伤害' }))]),
      box(
        'x_awards',
        [
          column([rankAwards('x_awardList'), own, text('奖励通过邮件发放', { style: 'minor', align: 'center' })], {
            gap: 8,
          }),
        ],
        { hidden: true },
      ),
    ],
    { w: 0, h: 0 },
  ),
]);
