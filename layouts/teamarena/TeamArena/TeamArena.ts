/*
 * Builds the team's main screen: name plate, two pairs of round signs, the list of members, a
 * lower panel and four signs along the foot. The lower panel holds either the team's standing or,
 * for a player without a team, the invitation to create one; both boxes share one place and the
 * second starts hidden. The season and the day's challenges stand beside and below them. The parts
 * are gathered by view, and the result is marked to be shown as a panel.
 */
import {
  awaited,
  bar,
  box,
  button,
  group,
  hbox,
  iconButton,
  image,
  inset,
  label,
  list,
  namePlate,
  on,
  panelGround,
  ribbon,
  row,
  type Scene,
  sheet,
  times,
  view,
} from '../../kit/index.ts';
import { buyButton, roundSign } from '../../shared/arenaScreen.ts';
import { rulesButton } from '../../shared/leadScreen.ts';
import { footSign } from '../../shared/leagueScreen.ts';
import { tickBox } from '../../shared/tickBox.ts';

/**
 * Stands outside both team boxes, so hiding either leaves it in place. It ends at x 122, and the
 * words beside it in x_teamBox start at 30 + 104 = 134.
 */
const rank = image('x_duanwei', 'TeamArena/dan3.png', {
  kind: 'sign',
  sign: 'laurel-crown:gold',
  x: 30,
  y: 30,
  w: 92,
});
/** The rank and the points of the player's team, and how far it is from the next rank. */
const standing = box(
  'x_teamBox',
  [
    awaited(label('x_lab3', '黄金', { style: 'heading', x: 104, y: 2 })),
    awaited(label('x_jifenLab', '积分:12860', { style: 'strong', right: 0, y: 4 })),
    bar('x_luckyProgressT', 206, { color: 'gold', label: 'x_progress', words: '1260/2000', x: 102, y: 34 }),
    awaited(label('x_lab4', '黄金及以上段位战败扣除积分', { style: 'minor', x: 0, y: 102 })),
    label('x_lab5', '达到新段位可领取段位奖励', { style: 'minor', x: 104, y: 66 }),
  ],
  { x: 30, y: 30, w: 320, h: 122 },
);
/**
 * Starts at the same point as x_teamBox, so showing one calls for hiding the other. Its words
 * begin at 30 + 138 = 168, clear of the rank sign.
 */
const lonely = box(
  'x_lonelyBox',
  [
    label('x_lab1', '尚未加入队伍，快去寻找队友', { align: 'center', lines: 2, x: 138, y: 4, w: 148 }),
    button('x_create', 'yellow', '创建队伍', { x: 133, y: 72 }),
  ],
  { x: 30, y: 30, w: 320, h: 130, hidden: true },
);

/**
 * Starts 22 pixels after x_teamBox ends at 350, and ends at 674, in line with the challenges
 * below.
 */
const season = inset(
  group([
    label('x_period', '首周比赛日', { style: 'heading', align: 'center', left: 0, right: 0, top: 6 }),
    label('x_periodWords', '距今日比赛结束：', { style: 'caption', align: 'center', left: 0, right: 0, top: 42 }),
    label('x_periodTime', '13小时59分', { style: 'good', align: 'center', left: 0, right: 0, top: 70 }),
  ]),
  { x: 372, y: 32, w: 302, h: 122, pad: 12 },
);

/**
 * The count and its limit are two labels in an inner box without a gap of its own, so they read as
 * 3/3 and either can change alone.
 */
const challenges = group(
  [
    hbox(
      '',
      [
        label('x_hbox1_lab1', '今日挑战次数：', 'caption'),
        hbox('', [label('x_hbox1_lab2', '3', 'strong'), label('x_hbox1_lab4', '/3', 'strong')]),
        label('x_hbox1_lab3', '+5', 'good'),
        buyButton({}),
      ],
      { x: 0, y: 0, gap: 4 },
    ),
    group([tickBox({ as: 'x_check1', tick: 'x_check1_1', words: '允许队友发起挑战', sample: false })], { x: 0, y: 46 }),
    button('x_fight', 'yellow', '挑战', { w: 220, h: 72, size: 28, right: 0, y: 6 }),
  ],
  { x: 30, y: 176, w: 644, h: 90 },
);

/**
 * Its top lies 202 + 292 = 494 above the bottom edge. The list of members ends at 506, which
 * leaves 12 pixels between them; a taller panel needs the list moved too.
 */
const foot = group([sheet({ left: 0, right: 0, top: 0, bottom: 0 }), rank, standing, lonely, season, challenges], {
  x: 8,
  bottom: 202,
  w: 704,
  h: 292,
  ground: 'silk',
});

/**
 * Equal margins of 40 keep the name centred although the quill stands on the right alone. The
 * quill is drawn 34 wide but given an area of 64 by 64.
 */
const name = on(namePlate({ as: 'x_namePlate', centerX: 0, y: 190, w: 320, h: 44, touch: true }), [
  label('x_name', '凌云三侠', { style: 'name', align: 'center', left: 40, right: 40, top: 10 }),
  iconButton('x_xiugai', 'TeamArena/rename.png', {
    kind: 'sign',
    sign: 'quill:gold',
    right: 12,
    top: 4,
    w: 34,
    area: [64, 64],
  }),
]);

/** The player's team, the day of the season, and all ways on. */
export default {
  ...view([
    panelGround('TeamArena/oathGround.jpg'),
    ribbon('组队竞技', { centerX: 0, top: 102, w: 330 }),
    rulesButton('x_explain', { x: 24, y: 124 }),
    name,
    row(
      [
        roundSign('x_zuduidating', '大厅', 'three-friends:gold', { dot: 'x_hallRed' }),
        roundSign('x_paihang', '排行', 'podium:gold'),
      ],
      {
        left: 20,
        y: 250,
        gap: 16,
      },
    ),
    row(
      [
        roundSign('x_award', '奖励', 'present:red', { dot: 'x_awardRed' }),
        roundSign('x_leave', '离队', 'exit-door:wood'),
      ],
      { right: 20, y: 250, gap: 16 },
    ),
    list('x_list', {
      cell: 'TeamArena/TeamArenaTeamList',
      columns: 3,
      gap: 16,
      x: 20,
      w: 680,
      h: 420,
      bottom: 506,
      sample: times(3, (i) => ({ x_captain: i === 0, x_moveOut: i === 1 })),
    }),
    foot,
    footSign('x_shop', '商店', 'two-coins:gold', 0),
    footSign('x_zhanbao', '战报', 'tied-scroll:paper', 1),
    footSign('x_buzhen', '布阵', 'checked-shield:blue', 2),
    footSign('x_liaotian', '聊天', 'chat-bubble:blue', 3),
  ]),
  shown: 'panel',
} satisfies Scene;
