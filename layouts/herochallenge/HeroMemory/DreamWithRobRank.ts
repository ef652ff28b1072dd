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

const own = group(
  [
    ownRowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
    hbox('', [text('我的排名', 'caption'), label('x_r_b_rankLab', '1286', 'heading')], { gap: 8, x: 20, y: 34 }),
    awardStrip('x_list', { size: 70, right: 16, y: 10, w: 380, pack: 'end' }),
  ],
  { w: 632, h: 92, centerX: 0 },
);

/** The ranking by damage in the dream, and what its places win. */
export default popup({ title: '梦境排行', w: 704, h: 960, tabs: tabs('x_btn', ['伤害排行', '排名奖励']) }, [
  box(
    '',
    [
      box('x_rank_l', [placed({ left: 0, right: 0, top: 12, bottom: 0 }, rankBoard({ score: '累计伤害' }))]),
      box(
        'x_rank_r',
        [
          column(
            [
              rankAwards('x_r_list'),
              own,
              label('x_tips', '活动结束后，排名奖励通过邮件发放', { style: 'minor', align: 'center' }),
            ],
            { gap: 8 },
          ),
        ],
        { hidden: true },
      ),
    ],
    { w: 0, h: 0 },
  ),
]);
