/*
 * Lays out the guild battle's main panel as a stack: the battlefield picture first, then the
 * ribbon, the emblem block, the signs on both sides and the season sheet. The two big blocks are
 * placed from the bottom: the season sheet ends at 202 + 370 = 572, and the emblem block starts at
 * 584, which leaves a gap of 12. The signs count downwards from 930 in steps of 100, so places 0,
 * 1 and 2 stand at 930, 830 and 730 on either side, clear of the sheet. A sign gets a red dot only
 * if a name for it is passed.
 */
import {
  awardStrip,
  bar,
  box,
  button,
  column,
  darkPlate,
  digits,
  group,
  hbox,
  image,
  inset,
  label,
  namePlate,
  on,
  type Part,
  picture,
  ribbon,
  row,
  type Scene,
  sheet,
  text,
  view,
} from '../../kit/index.ts';
import { battleSign } from '../../shared/guildBattle.ts';
import { rulesButton } from '../../shared/leadScreen.ts';

/**
 * A caption and its value side by side, 118 + 6 + 184 = 308 wide. Two of these with a gap of 4
 * make 620, which is just what the inset of 648 leaves after its padding of 14 on both sides, so a
 * wider value here would burst the season sheet.
 */
const figure = (caption: string, as: string, words: string): Part =>
  row([text(caption, { style: 'caption', w: 118 }), label(as, words, { style: 'heading', w: 184 })], { gap: 6 });

/**
 * The dark plate and the group inside x_grade share the rectangle 120, 322, 480 by 148, so the
 * bar, the digits and the awards land on the plate; move both together. The plate, the guild's
 * name and x_lab4 stand outside x_grade, so hiding that box takes away the sign, the lettering and
 * the progress but leaves these.
 */
const grade = group(
  [
    picture('GuildBattle/warBanner.png', { kind: 'warBanner', x: 230, y: 14, w: 260 }),
    on(namePlate({ centerX: 0, y: 264, w: 330, h: 46 }), [
      label('x_guildName', '四海同心盟', { style: 'heading', tone: 'title', align: 'center', top: 11 }),
    ]),
    on(darkPlate({ x: 120, y: 322, w: 480, h: 148 }), [
      label('x_lab4', '赛季首次达到可得', { size: 18, tone: 'caption', x: 24, y: 98 }),
    ]),
    box('x_grade', [
      image('x_icon', 'GuildBattle/grade9.png', { kind: 'sign', sign: 'laurels-trophy:gold', x: 306, y: 76, w: 108 }),
      image('x_rankImg', 'GuildBattle/gradeName9.png', {
        kind: 'lettering',
        word: '王者 3',
        x: 296,
        y: 184,
        w: 128,
        h: 32,
      }),
      group(
        [
          hbox('', [label('x_lab3', '下一段位', 'caption'), label('x_rankLab', '王者 3', 'name')], {
            gap: 10,
            centerX: 0,
            y: 10,
          }),
          bar('x_prog', 324, { x: 74, y: 42, h: 24, color: 'gold' }),
          digits('x_speedBox', 'x_speed', '12860/15000', { centerX: 0, y: 44, w: 324, pack: 'middle' }),
          awardStrip('x_awardList', { size: 62, pack: 'start', x: 196, y: 76, w: 268 }),
        ],
        { x: 120, y: 322, w: 480, h: 148, ground: 'azure' },
      ),
    ]),
  ],
  { left: 0, bottom: 584, w: 720, h: 470, ground: 'scenery' },
);

/**
 * The figures and the season's details are separate boxes, so one can be hidden without the other.
 * The map gives the three detail rows their tops, 0, 34 and 68, within a height of 92, and keeps
 * whatever else their place holds. A fourth row would start at 102, outside the group and up
 * against the button, which begins at 242 on the sheet.
 */
const season = group(
  [
    sheet({ left: 0, right: 0, top: 0, bottom: 0 }),
    inset(
      box('x_figures', [
        row(
          [
            column([figure('胜率：', 'x_winning', '暂未参战'), figure('最长连胜：', 'x_continuity', '12')]),
            column([figure('当前积分：', 'x_integral', '12860'), figure('赛季最佳：', 'x_mvp', '一剑霜寒十四州')]),
          ],
          { gap: 4 },
        ),
      ]),
      { x: 28, y: 32, w: 648, pad: 14 },
    ),
    box('x_season', [
      group(
        [
          row([figure('战区排名：', 'x_rankNum', '未上榜'), label('x_speedLab', '进行中', 'good')]),
          row([
            text('赛程：', { style: 'caption', w: 112 }),
            hbox(
              '',
              [label('x_timeLab', '12月21日-12月28日', 'strong'), label('x_overTime', '(剩余6天23小时)', 'good')],
              {
                gap: 6,
              },
            ),
          ]),
          row([text('开放时间：', { style: 'caption', w: 112 }), text('周一、周三、周五 12:00 - 20:00', 'strong')]),
        ].map((it, i) => ({ ...it, place: { ...it.place, left: 0, top: 34 * i } })),
        { x: 44, y: 136, w: 616, h: 92 },
      ),
      button('x_challengeBtn', 'yellow', '开始挑战', { w: 220, h: 64, x: 242, y: 242, dot: 'x_challengeRed' }),
    ]),
    text('赛季结束后，排名奖励通过邮件发放', { style: 'minor', align: 'center', left: 0, right: 0, y: 316 }),
  ],
  { x: 8, bottom: 202, w: 704, h: 370, ground: 'silk' },
);

/** One of the buttons on both sides of the emblem. */
const beside = (as: string, words: string, sign: string, place: number, isRight = false, red?: string): Part =>
  battleSign(as, words, sign, {
    ...(isRight ? { right: 24 } : { left: 24 }),
    bottom: 930 - 100 * place,
    ...(red && { dot: red }),
  });

/** The season of the player's guild: its grade, its figures, and the ways to all that belongs to the battle. */
export default {
  ...view([
    image('x_bg2', 'GuildBattle/img_battle_2.jpg', {
      kind: 'battlefield',
      left: 0,
      right: 0,
      top: 0,
      bottom: 0,
      touch: true,
      edges: '1276,1,1,1',
    }),
    ribbon('公会战', { centerX: 0, top: 106, w: 330 }),
    rulesButton('x_explain', { x: 24, y: 124 }),
    grade,
    beside('x_rankBtn', '排行', 'podium:gold', 0),
    beside('x_lookBtn', '战绩', 'tied-scroll:paper', 1),
    beside('x_fightAward', '宝箱', 'chest:wood:gold:t', 2, false, 'x_fightAwardRed'),
    beside('x_battleBtn', '布阵', 'checked-shield:blue', 0, true),
    beside('x_rankAward', '段位奖励', 'present:red', 1, true),
    beside('x_yanWuBtn', '公会演武', 'crossed-swords:steel', 2, true, 'x_yanWuRed'),
    season,
  ]),
  shown: 'panel',
} satisfies Scene;
