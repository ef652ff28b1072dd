/*
 * Draws one stretch of road, 720 by 250, with a city slot on the left and a lower one on the
 * right. Both slots come from one function, and their number goes into the part names, so x_slot1
 * and x_slot2 can be switched off one by one, as the sample in the battle map does.
 */
import { box, cell, darkPlate, group, image, label, numbered, on, type Part, picture, piece } from '../../kit/index.ts';

/**
 * Both slots must fit the cell's height of 250: the lower one starts at 30 and ends at 246.
 */
const SLOT = { w: 300, h: 216 } as const;

/** A city with its number, the stars that it has lost, and who defends it. */
function slot(number: 1 | 2, x: number, y: number): Part {
  // The defender's texts are named under slot1 or slot2, so the two cities don't share them.
  const node = piece(`slot${number}`);
  // Counting starts at 1, so the stars stand at 102, 136 and 170, about the middle of the slot.
  const stars = numbered(`x_cityStar${number}_`, 3, (as, i) =>
    image(as, 'PublicImage/img_big_star_0.png', { x: 102 + 34 * (i - 1), y: 0, w: 30 }),
  );
  // The ruins use the grey fort with the same signs as the two cities.
  return box(
    `x_slot${number}`,
    [
      image(`x_city${number}`, 'GuildBattle/city1.png', {
        kind: 'fort',
        sign: '3_0',
        also: {
          'GuildBattle/city2.png': { kind: 'fort', sign: '3_1' },
          'GuildBattle/ruin1.png': { kind: 'greyFort', sign: '3_0' },
          'GuildBattle/ruin2.png': { kind: 'greyFort', sign: '3_1' },
        },
        x: 54,
        y: 6,
        w: 192,
        touch: true,
      }),
      group(stars, { w: SLOT.w, h: 30 }),
      on(darkPlate({ x: 20, y: 150, w: 260, h: 62 }), [
        on(picture('GuildBattle/cityNumber.png', { kind: 'disc', x: 6, y: 8, w: 46 }), [
          node('number', (as) => label(as, '12', { bold: true, align: 'center', left: 0, right: 0, top: 13 })),
        ]),
        node('name', (as) => label(as, 'S1.一剑霜寒十四州', { bold: true, x: 60, y: 10, w: 190 })),
        node('power', (as) => label(as, '战力:1286万', { size: 18, tone: 'caption', x: 60, y: 36 })),
      ]),
    ],
    { x, y, ...SLOT },
  );
}

/** A stretch of the road on the map, with the cities on both sides of it. */
export default cell(
  720,
  250,
  [
    image('x_ground', 'GuildBattle/warRoad1.jpg', {
      kind: 'warRoad',
      also: { 'GuildBattle/warRoad2.jpg': { kind: 'warRoad' } },
      x: 0,
      y: 0,
      w: 720,
    }),
    slot(1, 20, 4),
    slot(2, 400, 30),
  ],
  'scenery',
);
