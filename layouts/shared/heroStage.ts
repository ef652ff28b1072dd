/** What the screens of one hero have in common. Places count in the area between the top bar and the sheet. */
import {
  box,
  darkPlate,
  digits,
  hbox,
  image,
  label,
  list,
  namePlate,
  numbered,
  on,
  type Part,
  type Place,
  pageArrow,
  person,
  picture,
  roundButtons,
  text,
} from '../kit/index.ts';

const ON_THE_EDGE = { outside: 'it stands on the edge of the sheet' } as const;

/** Where the hero's large skeleton stands. */
export const heroFigure = (as: string, place: Place = {}): Part =>
  box(as, [], { x: 360, bottom: 68, w: 1, h: 1, scale: 0.54, sample: person(24, { x: 0, y: 0, h: 800 }), ...place });

/** Up to five stars: `showStars(this.x_starGroup, row)`. */
export const starGroup = (as: string, stars: (as: number) => string, size: number, place: Place = {}): Part =>
  hbox(
    as,
    numbered('', 5, (_, number) => image(stars(number), 'PublicImage/HeroStar/img_big_star_1.png', { w: size })),
    place,
  );

/** Star stage, stars and the mark of ascension: `showRank(this, hero)`. */
export const heroRank = (starName: string): Part[] => [
  on(darkPlate({ as: 'x_starTipBg', x: 540, top: 10, w: 160, h: 52, touch: true }), [
    label('x_stageName', '天品', { bold: true, tone: 'title', x: 12, y: 16 }),
    image('x_starIcon', 'image/HeroStarts/herostarts4.png', { x: 54, y: 14, w: 100 }),
  ]),
  image('x_xianImg', 'HeroDengXian/img_dengxian_26.png', { centerX: 0, bottom: 22, w: 52, sample: false }),
  image('x_starBg', '', { centerX: 0, bottom: 20, w: 230, h: 50 }),
  starGroup('x_starGroup', (number) => starName + number, 36, { centerX: 0, bottom: 26 }),
];

/** The hero's power between the signs of his class and race: `showPower(this, hero)`. */
export const heroPower = (): Part[] => [
  image('x_classes', 'PublicImage/img_class_1.png', { x: 180, bottom: -20, w: 42, ...ON_THE_EDGE }),
  image('x_raceIcon', 'PublicImage/img_race_3.png', { x: 498, bottom: -20, w: 42, ...ON_THE_EDGE }),
  on(namePlate({ as: 'x_powerBg', centerX: 0, bottom: -22, w: 248, h: 46, ...ON_THE_EDGE }), [
    digits('x_power', 'x_fntRunTime', 'z86.4w', { font: 'POWER', size: 32, x: 24, y: 7, w: 200, pack: 'middle' }),
  ]),
];

export const heroArrows = (fromSide: number, bottom: number): Part[] => [
  pageArrow('x_leftBtn', { x: fromSide, bottom, w: 54, area: [80, 80], mirrored: true }),
  pageArrow('x_rightBtn', { right: fromSide, bottom, w: 54, area: [80, 80] }),
];

export const roundButton = roundButtons('Hero/HeroUpLv', { w: 60 });

export const attributeSign = (as: string, key: string, place: Place): Part =>
  image(as, `PublicImage/attIcon/img_icon_${key}.png`, { w: 32, ...place });

/** The shards and items that a step takes: `showStepCosts`. */
export const stepCosts = (as: string, caption: string, empty: string, { y }: { y: number }): Part[] => [
  label(caption, '消耗', { style: 'heading', tone: 'caption', x: 22, y: y + 36 }),
  list(as, { cell: 'Hero/HeroStarNeed', rows: 1, gap: 4, x: 82, y, w: 500, h: 120, empty }),
];

/** A title that is a picture, on the plaque of a pop-up. */
export const pictureTitle = (path: string, more: Parameters<typeof image>[2] = {}): Part =>
  on(
    picture('PublicSource/ribbon.png', {
      kind: 'titleRibbon',
      centerX: 0,
      top: -100,
      w: 360,
      h: 72,
      outside: 'it crowns the frame',
    }),
    [image('x_title', path, { centerX: 0, top: 9, w: 184, ...more })],
  );

/** The name of a group of attributes, on a band. */
export const groupTitle = (as: string, words: string, y: number): Part =>
  on(picture('Hero/groupTitle.png', { kind: 'captionBand', x: 0, y, w: 568, h: 38 }), [
    { ...text(words, { bold: true, color: '#ffe9a6', centerX: 0, top: 9 }), as },
  ]);
