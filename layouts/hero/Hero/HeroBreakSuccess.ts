/*
 * Builds a popup that sets a hero's old values beside the new ones. A picture title comes first,
 * then one of two arrangements of the head, then a framed room with the comparison and a plate for
 * an unlocked talent. The plate and the second arrangement start hidden.
 */
import { box, group, image, label, listGround, namePlate, numbered, on, popup } from '../../kit/index.ts';
import { pictureTitle } from '../../shared/heroStage.ts';

const HEAD = 'image/HeroHead/hero12_5_6.png';
const LINES = 6;
/**
 * The text columns share these settings so that their lines stay level: 22 of size and 16 of
 * leading make a step of 38.
 */
const lines = { size: 22, bold: true, leading: 16, y: 8 } as const;
const name = (as: string, x: number) => label(as, '降龙尊者', { style: 'heading', align: 'center', x, y: 102, w: 160 });

/**
 * The two boxes lie on the same spot, so one has to be hidden when the other is shown. The names
 * centre on 244 in the first, and on 137 and 351 in the second.
 */
const heads = group(
  [
    box('x_one', [image('x_head', HEAD, { x: 197, y: 0 }), name('x_name', 164)], { x: 0, y: 0 }),
    box(
      'x_two',
      [
        image('x_starIcon1', HEAD, { x: 90, y: 0 }),
        name('x_starName1', 57),
        image('', 'PublicImage/img_arrow.png', { x: 220, y: 24 }),
        image('x_starIcon2', HEAD, { x: 304, y: 0 }),
        name('x_starName2', 271),
      ],
      { x: 0, y: 0, hidden: true },
    ),
  ],
  { w: 488, h: 126 },
);

/**
 * LINES must match the number of lines in the three texts. An arrow at i = 6 starts at 196 and
 * ends at 222, inside the height of 228.
 */
const comparison = box(
  'x_attBox',
  [
    label('x_attName', '战力\n等级上限\n生命成长\n攻击\n防御\n九天惊雷', { ...lines, tone: 'caption', x: 36 }),
    label('x_oldAtt', '1286500\n20\n0\n0\n0\nLv.1', { ...lines, align: 'right', x: 170, w: 110 }),
    ...numbered('x_arrow', LINES, (as, i) =>
      image(as, 'PublicSource/changeArrow.png', { kind: 'arrow', x: 300, y: 38 * i - 32, h: 26 }),
    ),
    label('x_newAtt', '1352800\n30\n600\n80\n30\nLv.2', { ...lines, tone: 'good', x: 346 }),
  ],
  { x: 0, centerY: 0, w: 488, h: 38 * LINES },
);

/** What a breakthrough or a star has brought. */
export default popup({ paper: 'x_paper' }, [
  pictureTitle('Hero/img_heroUp_type_1.png'),
  heads,
  box(
    'x_room',
    [
      listGround({ left: 0, right: 0, top: 0, bottom: 0 }),
      comparison,
      on(namePlate({ as: 'x_talentBg', centerX: 0, bottom: 14, w: 380, h: 42, hidden: true }), [
        label('x_unlockTalent', '解锁天赋[铜皮铁骨]', { style: 'heading', tone: 'title', align: 'center', top: 9 }),
      ]),
    ],
    { w: 488, h: 256 },
  ),
]);
