import { box, cell, darkPlate, dot, iconButton, image, label, numbered, on } from '../../kit/index.ts';

const STEP = 174;
/** Where the five chapters took place. */
const PLACES = ['loversBridge', 'battlefield', 'teahouse', 'river', 'palace'] as const;
const SCENES = Object.fromEntries(
  PLACES.map((sign, i) => [`HeroMemory/pastScene${i + 1}.jpg`, { kind: 'view', sign } as const]),
);

/** One of the three levels of a chapter. Its chest shows what it gives. */
const level = (as: string, k: number) =>
  on(darkPlate({ as, x: 104 + (k - 1) * STEP, y: 16, w: 166, h: 174, touch: true }), [
    label(`x_nowName${k}`, '12-3\n地牢惊魂', { bold: true, align: 'center', top: 12 }),
    iconButton(`x_nowBox${k}`, 'HeroMemory/HeroMemory_1.png', { centerX: 0, bottom: 12, w: 72, area: [100, 90] }),
    image(`x_nowLock${k}`, 'PublicImage/img_lock.png', { kind: 'lock', centerX: 34, bottom: 10, w: 32, hidden: true }),
    image(`x_nowOver${k}`, 'HeroMemory/HeroMemory_29.png', {
      centerX: 0,
      bottom: 20,
      w: 100,
      hidden: true,
      sample: k === 1,
    }),
    dot(`x_nowRed${k}`, { top: -6, right: -6, sample: k === 2 }),
  ]);

/** A chapter: its name, how many of its three levels are cleared, these levels, and why it is locked. */
export default cell(
  640,
  206,
  [
    image('x_icon', 'HeroMemory/pastScene1.jpg', {
      kind: 'view',
      sign: PLACES[0],
      x: 0,
      y: 0,
      w: 640,
      h: 206,
      also: SCENES,
    }),
    on(darkPlate({ x: 16, y: 16, w: 74, h: 174 }), [
      label('x_name', '洛\n水\n旧\n梦\n录', {
        style: 'name',
        size: 22,
        leading: 1,
        align: 'center',
        centerX: 0,
        centerY: -21,
        w: 60,
      }),
      label('x_tips', '已通关\n0/3', { style: 'minor', leading: 2, align: 'center', centerX: 0, bottom: 8, w: 70 }),
    ]),
    box('x_levels', numbered('x_nowBg', 3, level), { x: 0, y: 0, w: 640, h: 206 }),
    on(darkPlate({ as: 'x_limitedBox', x: 104, y: 66, w: 514, h: 74, hidden: true }), [
      label('x_limited', '12月29日 00:00 开启', { style: 'name', align: 'center', centerX: 0, centerY: 0, w: 490 }),
    ]),
  ],
  'scenery',
);
