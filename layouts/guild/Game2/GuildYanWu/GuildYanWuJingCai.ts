/*
 * Sets two guilds against each other, each on its own sheet with a button to back it, and a bar of
 * support below. The sheets are 316 wide and stand at 0 and 364, so the second ends at 680, the
 * width of the box. The lines that players send lie last, over the rest, in a clipped box: twenty
 * labels, 20 apart, wait at x 720, which is the box's full width, and so cannot be seen until they
 * are moved left.
 */
import {
  box,
  button,
  clippedBox,
  darkPlate,
  group,
  hbox,
  image,
  label,
  numbered,
  on,
  type Part,
  picture,
  ribbon,
  row,
  type Scene,
  sheet,
  text,
  view,
} from '../../../kit/index.ts';
import { guildBadge } from '../../../shared/guildBadge.ts';
import { tournamentGround } from '../../../shared/sectTournament.ts';
import { supportBar } from '../../../shared/support.ts';
import { timeBox } from '../../../shared/timeBox.ts';

/**
 * One label holds all three captions, and a second one holds the three values. They pair up only
 * because both have the same size, leading and y, so a caption added here needs its value on the
 * same line there.
 */
const captions = '公会名称：\n战力：\n出战人数：';

/** A guild of the match, with the button that bets on it. */
const guild = (side: 'left' | 'right', caption: string, values: string, look: string, x: number): Part =>
  group(
    [
      sheet({ left: 0, right: 0, top: 0, bottom: 0 }),
      guildBadge({ field: `${side}Badge`, w: 128, centerX: 0, top: 28 }),
      image(`x_${side}Win`, 'Arena/img_arena_23.png', { right: 40, top: 24, w: 60, hidden: true }),
      label(caption, captions, { size: 18, tone: 'caption', leading: 12, x: 24, y: 190 }),
      label(values, 'S12.四海同心盟\n12亿8650万\n12', { size: 18, bold: true, leading: 12, x: 122, y: 190 }),
      label(look, '查看详情', {
        size: 18,
        bold: true,
        tone: 'quality2',
        underline: true,
        centerX: 0,
        y: 284,
        touch: true,
      }),
      button(`x_${side}Bet`, 'yellow', '支持', { centerX: 0, y: 314 }),
    ],
    { x, y: 0, w: 316, h: 396, ground: 'silk' },
  );

/** The match on which everybody may bet, with lines that run across, and the ways to both brackets. */
export default {
  ...view([
    tournamentGround(),
    ribbon('演武竞猜', { centerX: 0, top: 106, w: 330 }),
    timeBox({ centerX: 0, top: 182 }),
    box(
      '',
      [
        guild('left', 'x_lab2', 'x_lab3', 'x_lab6', 0),
        guild('right', 'x_lab4', 'x_lab5', 'x_lab7', 364),
        picture('ThronePeak/versus.png', { kind: 'sign', sign: 'crossed-swords:gold', x: 312, y: 150, w: 56 }),
        box('x_supportBox', [supportBar({ x: 0, y: 0 })], { x: 84, y: 412, w: 512, h: 48 }),
      ],
      { x: 20, centerY: -59, w: 680, h: 462, ground: 'scenery' },
    ),
    on(darkPlate({ centerX: 0, top: 240, w: 520, h: 84 }), [
      label('x_lab1', '竞猜暂未开启', { style: 'heading', tone: 'title', align: 'center', top: 14 }),
      hbox(
        '',
        [
          text('每次竞猜可获得', { size: 18 }),
          image('x_icon', 'image/smallIcon/smallIcon1_1.png', { w: 28 }),
          label('x_award', '100', { size: 18, bold: true }),
        ],
        { gap: 4, centerX: 0, top: 48 },
      ),
    ]),
    row(
      [
        button('x_groupsBtn', 'blue', '六十四强'),
        button('x_finalBtn', 'blue', '八强赛'),
        button('x_dmBtn', 'green', '发弹幕'),
      ],
      { centerX: 0, bottom: 352, gap: 24 },
    ),
    row([button('x_jingCaiBtn', 'blue', '竞猜记录'), button('x_buZhenBtn', 'blue', '调整阵容')], {
      centerX: 0,
      bottom: 276,
      gap: 24,
    }),
    clippedBox(
      'x_dmBox',
      numbered(
        'x_dm',
        20,
        (as, i) => label(as, '', { size: 22, bold: true, x: 720, y: 20 * i, outside: 'it comes in from the right' }),
        0,
      ),
      { x: 0, centerY: -95, w: 720, h: 430, ground: 'scenery' },
    ),
  ]),
  shown: 'panel',
} satisfies Scene;
