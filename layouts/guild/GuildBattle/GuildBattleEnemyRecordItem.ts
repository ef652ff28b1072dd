/*
 * Shows one past battle as two mirrored halves around a time and a versus picture. The same
 * function draws both guilds; only the field name and the left edge differ.
 */
import { cell, hbox, image, label, type Part, picture, piece, rowGround, text } from '../../kit/index.ts';
import { markDisc } from '../../shared/guildBattle.ts';

/** A guild with the place that the battle has brought it. */
function guild(field: string, x: number): Part[] {
  // Binding the field here keeps the names of the two guilds' parts apart, though both come from
  // the same code.
  const node = piece(field);
  return [
    markDisc((words, look) => node('mark', (as) => label(as, words, look)), { x, y: 46, w: 56 }),
    node('name', (as) => label(as, 'S12.四海同心盟', { style: 'strong', x: x + 66, y: 46, maxWidth: 194 })),
    node('power', (as) => label(as, '战力:1亿2860万', { style: 'minor', x: x + 66, y: 72, maxWidth: 140 })),
    node('points', (as) => label(as, '积分 12860', { style: 'minor', x: x + 66, y: 96 })),
    hbox(
      '',
      [
        text('排名', 'minor'),
        node('rank', (as) => label(as, '128', { bold: true })),
        node('arrow', (as) => image(as, 'Arena/img_arena_18.png', { w: 20 })),
        node('change', (as) => label(as, '12', 'good')),
      ],
      { gap: 6, x: x + 66, y: 118 },
    ),
    node('seal', (as) => image(as, 'Arena/img_arena_23.png', { x: x + 208, y: 84, w: 50 })),
  ];
}

/**
 * The halves just clear the picture between them: the own guild's name may reach 10 + 66 + 194 =
 * 270, the picture covers 281 to 335, and the other guild starts at 348 and ends by 608 of 616.
 */
export default cell(616, 150, [
  rowGround({ x: 0, y: 0, w: 616, h: 150 }),
  label('x_time', '12月21日 20:00', { style: 'minor', align: 'center', left: 0, right: 0, y: 14 }),
  ...guild('own', 10),
  picture('RankMatch/RankMatch_vs.png', { x: 281, y: 50, w: 54 }),
  ...guild('other', 348),
]);
