/*
 * Draws the map of realms as a scrolled panel, with a place for each realm, a marker for the
 * player's army and a hidden notice that no more can be gathered. The function place gets an
 * index, asks spotOf where that index lies, and returns a box that goes into the panel ahead of
 * the marker and the notice. The realm's number, which is the index plus one, ends the names of
 * the nodes in its place, so a realm's parts are found by it.
 */
import {
  box,
  darkPlate,
  headIcon,
  image,
  label,
  namePlate,
  on,
  type Part,
  panelGround,
  picture,
  ribbon,
  type Scene,
  scroll,
  text,
  times,
  view,
} from '../../kit/index.ts';

/**
 * Must stay a multiple of 3, since spotOf divides it by 3 to count the rows.
 */
const REALMS = 15;
const PLACE = { w: 216, h: 178 } as const;
/** The way winds upwards, three realms in a row. */
function spotOf(index: number): { x: number; y: number } {
  const row = Math.floor(index / 3);
  // Odd rows run from right to left. Index 3 thus gets column 2, right above index 2, and the way
  // never jumps across the map.
  const column = row % 2 ? 2 - (index % 3) : index % 3;
  // Row 0 lies at the bottom, and each column is shifted a little so that the rows look uneven.
  // Index 0 gives x 14 and y 4 * 178 + 24 = 736, index 3 gives x 490 and y 3 * 178 + 12 = 546, and
  // index 14 ends at the top with y 12.
  return { x: 14 + 238 * column, y: (REALMS / 3 - 1 - row) * 178 + [24, 0, 12][column]! };
}

/** A realm: its landmark, its name, and the guild that holds it. */
function place(index: number): Part {
  const number = index + 1;
  const guild = namePlate({ as: `x_ghBgImg${number}`, x: 8, y: 144, w: 200, h: 32 });
  return box(
    `x_place${number}`,
    [
      image(`x_img${number}`, `Secret/landmark${number}.png`, {
        kind: 'landmark',
        sign: String(number),
        x: 36,
        y: 0,
        w: 144,
        touch: true,
        also: { [`Secret/landmark${number}_0.png`]: { kind: 'greyLandmark', sign: String(number) } },
      }),
      darkPlate({ x: 28, y: 104, w: 160, h: 40 }),
      image(`x_titImg${number}`, 'Secret/realmSample.png', {
        kind: 'lettering',
        word: '云梦大泽',
        x: 38,
        y: 104,
        w: 140,
        h: 38,
        touch: true,
        ...(index === 0 && { name: 'guide033' }),
      }),
      on(guild, [
        image(`x_touImg${number}`, 'Secret/holder.png', { kind: 'sign', sign: 'flying-flag:red', x: 6, y: 3, w: 26 }),
        label(`x_nameLab${number}`, 'S12.四海同心盟', { size: 18, x: 34, y: 7, w: 146, align: 'center' }),
      ]),
      image(`x_lockImg${number}`, 'Secret/secret_suo.png', { kind: 'lock', x: 84, y: 44, hidden: true }),
    ],
    { ...spotOf(index), ...PLACE },
  );
}

/** Points at the realm in which the player's army stands. */
const marker = box(
  'x_userIcon',
  [
    picture('Secret/marker.png', { kind: 'selection', x: 0, y: 0, w: 76, h: 76 }),
    headIcon('x_headUi', { x: 3, y: 3, w: 70, touch: true }),
    image('x_redImg', 'PublicImage/img_redDot.png', { x: 58, y: -6, w: 26, hidden: true, outside: 'a dot' }),
  ],
  { x: 40, y: 760, w: 76, h: 76 },
);

const full = on(image('x_maxTip', 'Secret/secreMaxTip.png', { x: 110, y: 700, w: 250, h: 64, hidden: true }), [
  label('x_manTipLab', '当前收集已达上限', { size: 20, bold: true, align: 'center', top: 12 }),
]);

export default {
  ...view([
    panelGround('Secret/secretBg.jpg'),
    ribbon('秘境', { centerX: 0, top: 102, w: 330 }),
    scroll('x_panel', [...times(REALMS, place), marker, full], { left: 0, right: 0, top: 178, bottom: 96 }),
    on(darkPlate({ x: 118, bottom: 108, w: 484, h: 40 }), [
      text('等级越高的秘境，所得越丰厚', { size: 18, align: 'center', top: 11 }),
    ]),
  ]),
  shown: 'panel',
} satisfies Scene;
