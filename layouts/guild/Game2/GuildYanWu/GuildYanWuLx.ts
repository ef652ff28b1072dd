/*
 * Lists the fights of one match below a head with both guilds, which one helper lays out as mirror
 * images around the swords.
 */
import { box, image, inset, label, list, type Part, picture, popup } from '../../../kit/index.ts';
import { guildBadge } from '../../../shared/guildBadge.ts';

/**
 * The caller gives the badge's x and the text's x, since the text lies inward on both sides: 84
 * after the left badge, 364 to 548 before the right one at 560. The win mark sits on the badge's
 * inner lower corner, at 44 and 552.
 */
const guild = (side: 'left' | 'right', x: number, text: number): Part[] => [
  guildBadge({ field: `${side}Badge`, w: 72, x, y: 0 }),
  image(`x_${side}Win`, 'Arena/img_arena_23.png', {
    x: side === 'left' ? x + 44 : x - 8,
    y: 44,
    w: 36,
    hidden: true,
    sample: side === 'left',
  }),
  label(`x_${side}Name`, 'S12.四海同心盟', { style: 'heading', align: side, x: text, y: 12, w: 184 }),
  label(`x_${side}Num`, '10级  12队', { style: 'caption', align: side, x: text, y: 46, w: 184 }),
];

/** The fights of a match between two guilds. */
export default popup({ title: '对战详情', w: 704, h: 980 }, [
  box(
    'x_matchBox',
    [
      ...guild('left', 0, 84),
      picture('PublicSource/versus.png', { kind: 'sign', sign: 'crossed-swords:steel', x: 294, y: 20, w: 44 }),
      ...guild('right', 560, 364),
    ],
    { w: 632, h: 82 },
  ),
  inset(list('x_list', { cell: 'Game2/GuildYanWu/GuildYanWuLxList', gap: 4, empty: '双方尚未布阵' }), { pad: 4 }),
]);
