/*
 * Lays out the tournament's front page: the eight best guilds in the middle, round signs down both
 * sides, and below them a sheet with the zone's standing and the button that enters. Ranks 1 to 3
 * are placed by hand, the first one largest and highest. Ranks 4 to 8 come from a loop that counts
 * from 0, so rank 6 has index 2 and stands at x 20 + 138 * 2 = 296.
 */
import {
  button,
  group,
  hbox,
  inset,
  label,
  type Part,
  ribbon,
  type Scene,
  sheet,
  text,
  times,
  view,
} from '../../../kit/index.ts';
import { roundSign } from '../../../shared/arenaScreen.ts';
import { rulesButton } from '../../../shared/leadScreen.ts';
import { rankedGuild, tournamentGround, zoneChoice } from '../../../shared/sectTournament.ts';
import { timeBox } from '../../../shared/timeBox.ts';

/**
 * A caption and its value side by side. The caption's fixed width of 108 makes the values of one
 * column begin on the same line, however long the caption is.
 */
const line = (caption: string, as: string, words: string): Part =>
  hbox('', [text(caption, { style: 'caption', w: 108 }), label(as, words, 'strong')], { gap: 4 });

/**
 * The sheet comes first, as the ground for the rest. Its top lies 202 + 232 = 434 above the
 * bottom, 18 below the group of guilds, so a taller sheet would run into the lower ranks.
 */
const standing = group(
  [
    sheet({ left: 0, right: 0, top: 0, bottom: 0 }),
    inset(
      group([
        { ...line('赛区排名：', 'x_lab2', '未排名'), place: { x: 20, y: 0 } },
        { ...line('赛程日期：', 'x_lab4', '06.03-06.05'), place: { x: 330, y: 0 } },
        { ...line('参赛条件：', 'x_lab9', '赛区内战力前 64 名的公会'), place: { x: 20, y: 32 } },
      ]),
      { x: 28, y: 30, w: 648, h: 88, pad: 18 },
    ),
    button('x_challengeBtn', 'yellow', '进入赛程', { w: 220, h: 64, centerX: 0, y: 134, dot: 'x_challengeRed' }),
  ],
  { x: 8, bottom: 202, w: 704, h: 232, ground: 'silk' },
);

/** The best eight guilds of a zone, and the ways to all that belongs to the tournament. */
export default {
  ...view([
    tournamentGround(),
    ribbon('公会演武', { centerX: 0, top: 106, w: 330 }),
    rulesButton('x_wenBtn', { x: 24, y: 124 }),
    group(
      [
        rankedGuild(1, { w: 140, x: 278, y: 0 }),
        rankedGuild(2, { w: 112, x: 120, y: 62 }),
        rankedGuild(3, { w: 112, x: 452, y: 62 }),
        ...times(5, (i) => rankedGuild(i + 4, { w: 76, x: 20 + 138 * i, y: 264 })),
      ],
      { x: 0, bottom: 452, w: 720, h: 400, ground: 'scenery' },
    ),
    roundSign('x_rank', '排行', 'podium:gold', { x: 16, y: 236 }),
    roundSign('x_rankAward', '奖励', 'present:red', { x: 16, y: 336 }),
    roundSign('x_btn', '公会战', 'flying-flag:red', { x: 16, y: 436 }),
    roundSign('x_xunBao', '转盘', 'cycle:gold', { x: 632, y: 236 }),
    roundSign('x_buZhen', '队伍', 'checked-shield:blue', { x: 632, y: 336 }),
    timeBox({ centerX: 0, top: 182 }),
    zoneChoice({ centerX: 0, top: 234 }),
    standing,
  ]),
  shown: 'panel',
} satisfies Scene;
