/*
 * Shows the two guilds on a diagonal, the own one lower left and the other upper right, with
 * today's schedule on a sheet below. Both camps come from one function, which takes the side, the
 * position and the letter for the disc. They don't overlap: the own camp ends at 24 + 330 = 354
 * across, and the other begins at 366.
 */
import {
  darkPlate,
  group,
  image,
  label,
  on,
  type Part,
  picture,
  piece,
  ribbon,
  type Scene,
  sheet,
  text,
  view,
} from '../../kit/index.ts';
import { battleSign, markDisc } from '../../shared/guildBattle.ts';
import { rulesButton } from '../../shared/leadScreen.ts';

/** One of the two guilds in front of its stronghold. */
function camp(field: 'own' | 'other', x: number, y: number, mark: string): Part {
  // The side decides three things at once: the part names, the picture file and the sign of the
  // fort. Unlike the mark in the battle records, the disc here ignores the words it is offered and
  // shows the letter passed in.
  const node = piece(field);
  return group(
    [
      picture(`GuildBattle/${field}Camp.png`, {
        kind: 'fort',
        sign: field === 'own' ? '3_1' : '3_0',
        centerX: 0,
        y: 0,
        w: 330,
      }),
      on(darkPlate({ centerX: 0, y: 262, w: 330, h: 84 }), [
        markDisc((_, look) => node('mark', (as) => label(as, mark, look)), { x: 10, y: 12, w: 60 }),
        node('name', (as) =>
          label(as, 'S1.四海同心盟', { style: 'heading', tone: 'title', x: 80, y: 14, maxWidth: 238 }),
        ),
        node('detail', (as) => label(as, '战力:1亿2860万', { x: 80, y: 50 })),
      ]),
    ],
    { x, y, w: 330, h: 346, ground: 'scenery' },
  );
}

/**
 * Centred by its numbers: 108 + 504 + 108 = 720. The hours and the weekdays are fixed texts
 * without a name, while the heading, the state and the link have one. The link is a label made
 * touchable, so its width and height of 110 by 28 set the area that reacts.
 */
const today = group(
  [
    sheet({ left: 0, right: 0, top: 0, bottom: 0 }),
    label('x_today', '今日公会战', { style: 'name', align: 'center', left: 0, right: 0, y: 34 }),
    text('12:00 - 20:00', { style: 'title', tone: 'quality4', size: 36, align: 'center', left: 0, right: 0, y: 70 }),
    label('x_state', '请做好准备，距开战 01:59:59', { style: 'strong', align: 'center', left: 0, right: 0, y: 120 }),
    text('每周一、周三、周五开放', { style: 'minor', align: 'center', left: 0, right: 0, y: 152 }),
    label('x_fightList', '查看对阵表', {
      tone: 'quality2',
      bold: true,
      underline: true,
      touch: true,
      centerX: 0,
      y: 186,
      w: 110,
      h: 28,
      align: 'center',
    }),
  ],
  { x: 108, bottom: 202, w: 504, h: 236, ground: 'silk' },
);

/** Between the battles: who meets whom, and when. */
export default {
  ...view([
    image('x_bg', 'GuildBattle/img_battle_3.jpg', {
      kind: 'battlefield',
      left: 0,
      right: 0,
      top: 0,
      bottom: 0,
      edges: '1276,1,1,1',
      touch: true,
    }),
    ribbon('备战', { centerX: 0, top: 106, w: 330 }),
    rulesButton('x_explain', { x: 24, y: 124 }),
    battleSign('x_awardBtn', '宝箱', 'chest:wood:gold:t', { x: 624, y: 120, dot: 'x_awardBtnRed' }),
    camp('own', 24, 470, '四'),
    camp('other', 366, 214, '听'),
    picture('RankMatch/RankMatch_vs.png', { x: 262, y: 376, w: 96 }),
    today,
  ]),
  shown: 'panel',
} satisfies Scene;
