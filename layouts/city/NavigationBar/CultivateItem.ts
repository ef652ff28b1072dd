/*
 * One button of the cultivation row, with picture, name and red dot. Eight cells of 84 with gaps
 * of 2 fill the 686 of `x_cultivateList`.
 */
import { cell, dot, iconButton, label } from '../../kit/index.ts';

/** The sign of each button. The name of its picture's file says where it leads. */
const signs = {
  mounts: 'horse-head:wood',
  talismans: 'fire-ring:fire',
  relics: 'jeweled-chalice:gold',
  children: 'baby-face:pink',
  warSouls: 'spiked-dragon-head:red',
  machines: 'gears:steel',
  totems: 'totem-head:wood',
  codex: 'open-book:paper',
};
/**
 * Pairs of path and look: `mounts` gives `NavigationBar/cultivate_mounts.png` with the horse head.
 * Turned into an object below, they tell the button how each picture it may switch to should look.
 */
const pictures = Object.entries(signs).map(([name, sign]) => [
  `NavigationBar/cultivate_${name}.png`,
  { kind: 'activityIcon', sign } as const,
]);

export default cell(
  84,
  100,
  [
    iconButton('x_icon', 'NavigationBar/cultivate_mounts.png', {
      kind: 'activityIcon',
      sign: signs.mounts,
      x: 4,
      y: 0,
      w: 76,
      also: Object.fromEntries(pictures),
    }),
    label('x_name', '坐骑', { size: 18, bold: true, align: 'center', left: 0, right: 0, y: 76 }),
    dot('x_red', { x: 58, y: 0 }),
  ],
  'scenery',
);
