/*
 * Draws one city as a cell of 276 by 234, with its picture, name plate, health bar, guild name and
 * the marks that may lie over them. The picture, plate, bar and guild name are centred on x 138,
 * half the width, so a new width means moving them together. The pictures for a city's other looks
 * are listed in "also", beside the one shown first. The two shields, the fight box and the time
 * box start hidden, and the time box has its place at the top of the cell.
 */
import { box, darkPlate, group, image, label, namePlate, on, picture, type Scene, view } from '../../kit/index.ts';

/**
 * The sign for each city level, held at index level minus one: level 1 has sign 2, level 2 has 6,
 * level 3 has 3 and level 4 has 1.
 */
const kinds = [2, 6, 3, 1] as const;
/**
 * Builds the path for one level, so that the first picture and the keys of the others cannot drift
 * apart.
 */
const cityPicture = (lv: number): string => `Defense/cityMap/defense_city${lv}.png`;
/**
 * Levels 2 to 4 only, since level 1 is the picture the image starts with. For level 3 the key ends
 * in defense_city3.png and the sign is kinds[2], the string "3".
 */
const others = Object.fromEntries(
  [2, 3, 4].map((lv) => [cityPicture(lv), { kind: 'building', sign: String(kinds[lv - 1]) } as const]),
);

/** A city on the map of its state. */
export default {
  ...view(
    [
      image('x_city', cityPicture(1), {
        kind: 'building',
        sign: String(kinds[0]),
        also: others,
        x: 58,
        y: 32,
        w: 160,
      }),
      image('x_touchImg', '', { x: 48, y: 10, w: 180, h: 210, touch: true }),
      box(
        'x_auditBox',
        [
          on(
            image('x_auditDb', 'Defense/qi1.png', {
              kind: 'sign',
              sign: 'flying-flag:blue',
              also: { 'Defense/qi2.png': { kind: 'sign', sign: 'flying-flag:red' } },
              x: 0,
              y: 0,
              w: 54,
            }),
            [label('x_audit', '盟', { bold: true, face: 'title', align: 'center', left: 0, right: 0, top: 10 })],
          ),
        ],
        { x: 190, y: 30, w: 54, h: 54 },
      ),
      image('x_img', 'Defense/defense_img1.png', {
        kind: 'sign',
        sign: 'crossed-swords:steel',
        also: { 'Defense/defense_img2.png': { kind: 'sign', sign: 'padlock:steel' } },
        x: 36,
        y: 44,
        w: 44,
      }),
      image('x_proImg', 'Defense/defense_pt_img.png', {
        kind: 'sign',
        sign: 'shield-echoes:blue',
        x: 108,
        y: 60,
        w: 60,
        hidden: true,
      }),
      image('x_zsImg', 'Defense/defense_zs.png', {
        kind: 'sign',
        sign: 'checked-shield:gold',
        x: 36,
        y: 100,
        w: 44,
        hidden: true,
      }),
      box('x_fight', [], { x: 60, y: 24, w: 100, h: 100, hidden: true }),
      on(namePlate({ x: 58, y: 154, w: 160, h: 34 }), [
        label('x_name', '凤鸣主城', { bold: true, tone: 'title', align: 'center', left: 0, right: 0, top: 7 }),
      ]),
      group(
        [
          picture('Defense/hpGround.png', { kind: 'barGround', x: 0, y: 0, w: 130, h: 20 }),
          image('x_hpImg', 'Defense/hp.png', { kind: 'greenBar', x: 4, y: 4, w: 122, h: 12 }),
          label('x_hpNum', '66.67%', { size: 18, bold: true, stroke: 3, align: 'center', x: 0, y: 1, w: 130 }),
        ],
        { x: 73, y: 190, w: 130, h: 20 },
      ),
      label('x_aName', '四海同心盟', { size: 18, bold: true, align: 'center', x: 38, y: 213, w: 200 }),
      box(
        'x_proTimeBox',
        [
          on(darkPlate({ x: 0, y: 0, w: 150, h: 46 }), [
            label('x_proLab', '免战', { size: 18, tone: 'caption', align: 'center', left: 0, right: 0, top: 4 }),
            label('x_proTimeLab', '00:59:59', { size: 18, bold: true, align: 'center', left: 0, right: 0, top: 24 }),
          ]),
        ],
        { x: 63, y: 0, w: 150, h: 46, hidden: true },
      ),
    ],
    { w: 276, h: 234 },
  ),
  shown: 'cell',
} satisfies Scene;
