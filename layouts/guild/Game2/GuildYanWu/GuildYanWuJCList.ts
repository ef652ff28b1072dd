/*
 * Draws one bet as a row: two guilds with crossed swords between them, then the round and what the
 * bet brought. Both guilds come from one helper, so their fields differ only by the number 1 or 2.
 */
import { cell, hbox, image, label, type Part, picture, rowGround, text } from '../../../kit/index.ts';
import { guildBadge } from '../../../shared/guildBadge.ts';

/**
 * Badge, level and marks are measured from x, the name from "at", which is x less 56 in both
 * calls: 64 gives 8 and 292 gives 236. Both marks start hidden for both guilds; the sample puts
 * the bet on the first and the win on the second.
 */
const guild = (n: 1 | 2, x: number, at: number): Part[] => [
  guildBadge({ field: `badge${n}`, w: 56, x, y: 10, names: { ground: `x_img${n}`, mark: `x_haoLab${n}` } }),
  label(`x_nameLab${n}`, 'S12.四海同心盟', { size: 18, bold: true, align: 'center', x: at, y: 82, w: 176 }),
  label(`lvLabel${n}`, '10级', { size: 18, tone: 'minor', x: x + 62, y: 14 }),
  image(`x_bet${n}`, 'ThronePeak/betMark.png', {
    kind: 'blueSeal',
    word: '押',
    x: x + 62,
    y: 38,
    w: 32,
    hidden: true,
    sample: n === 1,
  }),
  image(`x_win${n}`, 'Arena/img_arena_23.png', { x: x - 38, y: 16, w: 44, hidden: true, sample: n === 2 }),
];

/** A match on which the player has bet. */
export default cell(624, 114, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  ...guild(1, 64, 8),
  picture('PublicSource/versus.png', { kind: 'sign', sign: 'crossed-swords:steel', x: 192, y: 40, w: 40 }),
  ...guild(2, 292, 236),
  label('x_lab1', '三十二强赛首轮', { size: 18, bold: true, tone: 'caption', align: 'center', x: 430, y: 24, w: 184 }),
  hbox(
    '',
    [
      text('获得：', { size: 18 }),
      image('x_icon', 'image/smallIcon/smallIcon1_1.png', { w: 28 }),
      label('x_lab3', '100', { size: 18, bold: true, tone: 'quality4' }),
    ],
    { gap: 2, x: 470, y: 60 },
  ),
]);
