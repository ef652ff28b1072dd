import {
  box,
  darkPlate,
  group,
  hbox,
  image,
  label,
  list,
  picture,
  popup,
  richText,
  times,
} from '../../../kit/index.ts';

const ICON = 94;
const PORTRAIT = { sample: 'image/totem/icon3.png', w: 110, h: 110 } as const;
const portrait = (n: '' | 1 | 2, x: number) => [
  image(`x_icon${n}`, '', { ...PORTRAIT, x, y: 8 }),
  // The light is drawn for the icons of things.
  box(`x_glow${n}`, [], { x, y: 8, w: ICON, h: ICON, scale: PORTRAIT.w / ICON }),
];
const stars = (as: string, x: number, w: number) =>
  hbox(as, [], {
    x,
    y: 132,
    w,
    h: 24,
    pack: 'middle',
    sample: times(3, () => image('', 'Totem/Totem46.png', { kind: 'star', w: 24 })),
  });

/** A totem was activated, or has a new star. */
export default popup({ title: { as: 'x_title', text: '激活成功' }, w: 704, paper: 'x_paper' }, [
  group(
    [
      box('x_one', [...portrait('', 261), stars('x_stars', 166, 300)], {
        x: 0,
        y: 0,
        w: 632,
        h: 166,
      }),
      box(
        'x_two',
        [
          ...portrait(1, 105),
          stars('x_stars1', 40, 240),
          picture('PublicSource/changeArrow.png', { kind: 'arrow', x: 296, y: 48, h: 34 }),
          ...portrait(2, 417),
          stars('x_stars2', 352, 240),
        ],
        { x: 0, y: 0, w: 632, h: 166, hidden: true },
      ),
      label('x_name', '烛龙图腾', { style: 'name', tone: 'quality4', align: 'center', y: 164 }),
    ],
    { w: 632, h: 194 },
  ),
  label('x_attLab', '图腾属性', { style: 'heading', tone: 'caption', align: 'center' }),
  list('x_list', { cell: 'Game2/Totem/TotemSuccessSxItem', gap: 4, x: 16, w: 600, h: 164 }),
  box(
    'x_talentBox',
    [
      darkPlate({ x: 0, y: 0, w: 632, h: 108 }),
      label('x_talentLab', '图腾天赋', { style: 'heading', tone: 'title', ground: 'azure', x: 20, y: 14 }),
      richText('x_talent', '[3星]通天塔每闯关十次，全体英雄攻击提高1%(上限：8%)', {
        size: 18,
        color: '#ffffff',
        lines: 2,
        leading: 4,
        x: 20,
        y: 50,
        w: 592,
      }),
    ],
    { w: 632, h: 108 },
  ),
]);
