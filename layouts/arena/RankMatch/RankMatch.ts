/*
 * Lays out the sign-up screen of the ranked league: a hero stand and emblem over the player's last
 * stage, then a sheet with the rules, the countdown, the number of entrants and the sign-up
 * button.
 */
import {
  button,
  group,
  hbox,
  image,
  inset,
  label,
  namePlate,
  on,
  picture,
  ribbon,
  type Scene,
  sheet,
  view,
} from '../../kit/index.ts';
import { leagueScreen } from '../../shared/leagueScreen.ts';

/**
 * The two line breaks make three lines, which must agree with the lines: 3 given to lbDesc.
 */
const DESCRIPTION =
  '每周一报名，与同段位的玩家分组对决。\n周二至周日每天 12:00、16:00、20:00 自动开赛，\n小组前列者晋级更高段位，赢取段位勋章。';
const note = { style: 'minor', align: 'center', left: 0, right: 0 } as const;

/**
 * Stands 202 above the bottom and is 406 high, so it ends at 608, just under the stage plate at
 * 624. A taller sheet would run into that plate.
 */
const signUp = group(
  [
    sheet({ left: 0, right: 0, top: 0, bottom: 0 }),
    inset(label('lbDesc', DESCRIPTION, { align: 'center', lines: 3 }), { x: 28, y: 32, w: 648 }),
    hbox('', [label('lbTimeDesc', '距离比赛开始：', 'caption'), label('lbTime', '5天00:00:00', 'good')], {
      centerX: 0,
      y: 168,
    }),
    hbox('', [label('x_tip0', '当前参加人数：', 'caption'), label('lbNum', '1360', 'strong')], { centerX: 0, y: 202 }),
    button('btnSignUp', 'yellow', '报名', { w: 220, h: 64, centerX: 0, y: 244 }),
    label('lbVipAuto', 'VIP0以上自动报名', { ...note, y: 322 }),
    label('lbStageAuto', '黑铁段位以上自动报名', { ...note, y: 348 }),
  ],
  { x: 8, bottom: 202, w: 704, h: 406, ground: 'silk' },
);

export default {
  ...view([
    ...leagueScreen(),
    ribbon('段位赛', { centerX: 0, top: 106, w: 330 }),
    picture('Hero/heroStand.png', { kind: 'heroStand', centerX: 0, bottom: 680, w: 380 }),
    image('x_emblem', 'RankMatch/emblem.png', { kind: 'sign', sign: 'medal:steel', centerX: 0, bottom: 740, w: 260 }),
    on(namePlate({ centerX: 0, bottom: 624, w: 340, h: 46 }), [
      label('lbStage', '您上赛季段位为:黄金', { style: 'heading', tone: 'title', align: 'center', top: 11 }),
    ]),
    signUp,
  ]),
  shown: 'panel',
} satisfies Scene;
