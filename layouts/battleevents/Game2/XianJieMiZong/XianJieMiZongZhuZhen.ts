/*
 * Builds a popup with three tabs whose pages lie over one another in a single group. The seats of
 * the backers with their bonus and award are visible at first; the list of friends to ask, the
 * list of applications and the send-to-all button start hidden. Switching tabs therefore means
 * changing what is visible, and the button has to go along with its list.
 */
import {
  awardStrip,
  box,
  button,
  group,
  hbox,
  headIcon,
  image,
  inset,
  label,
  list,
  placed,
  popup,
  rowGround,
  tabs,
  text,
  times,
} from '../../../kit/index.ts';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/**
 * Seats begin at x 0, 208 and 416 and are 200 wide, so the third ends at 616, the exact width of
 * the box that holds them. Names count from 1.
 */
const seats = times(3, (i) =>
  box(
    '',
    [
      rowGround(whole),
      headIcon(`x_head${i + 1}`, { centerX: 0, y: 18, w: 108, touch: true }),
      label(`x_name${i + 1}`, '云海听风孤客', { style: 'strong', align: 'center', left: 4, right: 4, y: 138 }),
      label(`x_lv${i + 1}`, '120级', { style: 'minor', align: 'center', left: 4, right: 4, y: 166 }),
    ],
    { x: 208 * i, y: 0, w: 200, h: 198 },
  ),
);

/**
 * Blocks follow from the top with 16 between them: seats 16 to 214, bonus 230 to 330, award 346 to
 * 492. A taller block pushes into the next unless the later y values move as well.
 */
const backers = box(
  'x_zhuzhenBox',
  [
    box('', seats, { centerX: 0, y: 16, w: 616, h: 198 }),
    box(
      '',
      [
        rowGround(whole),
        image('x_buffimg', 'image/SkillIcon/waveBuff1.png', { kind: 'skill', x: 20, centerY: 0, w: 72 }),
        label('x_txt1', '三位助阵者到齐，挑战时获得：', { style: 'minor', x: 108, y: 22 }),
        label('x_buff', '全体英雄攻击与生命提高10%', { style: 'heading', x: 108, y: 54 }),
        label('x_weijihuo', '未激活', { style: 'strong', align: 'right', right: 20, y: 22, w: 100 }),
      ],
      { centerX: 0, y: 230, w: 616, h: 100 },
    ),
    box(
      '',
      [
        rowGround(whole),
        label('x_lab1', '助阵者到齐奖励', { style: 'heading', x: 20, y: 16 }),
        awardStrip('x_award', { size: 84, x: 20, y: 48, w: 380, sample: 3 }),
        button('x_qianwang', 'yellow', '前往', { caption: 'x_btnLab', right: 20, y: 62, dot: 'x_dayAwardRed' }),
      ],
      { centerX: 0, y: 346, w: 616, h: 146 },
    ),
    hbox('', [text('每日0点重新召集助阵者', 'minor')], { centerX: 0, y: 512 }),
  ],
  whole,
);

/** The backers, whom the player can ask for help, and who asks him. */
export default popup({ title: '好友助阵', w: 704, h: 820, tabs: tabs('x_btn', ['助阵', '求助', '申请']) }, [
  inset(
    group(
      [
        backers,
        placed(
          { centerX: 0, w: 640, top: 8, bottom: 76 },
          list('x_panel', { cell: 'Game2/XianJieMiZong/XianJieMiZongQiuZhuItem', gap: 4, hidden: true }),
        ),
        placed(
          { centerX: 0, w: 640, top: 8, bottom: 8 },
          list('x_applications', {
            cell: 'Game2/XianJieMiZong/XianJieMiZongShenQingItem',
            gap: 4,
            empty: '暂无好友请求助阵',
            hidden: true,
          }),
        ),
        button('x_oneClick', 'yellow', '一键发送', { centerX: 0, bottom: 10, hidden: true }),
      ],
      { w: 0, h: 0 },
    ),
    { pad: 8 },
  ),
]);
