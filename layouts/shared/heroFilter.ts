import { box, iconButton, image, numbered, type Part, type Place } from '../kit/index.ts';

/** What the switch shows at first, and what it switches to. */
const buttons = {
  class: { kind: 'blueSeal', word: '职', path: 'PublicImage/img_classes_icon.png' },
  race: { kind: 'greenSeal', word: '族', path: 'PublicImage/img_race_icon.png' },
} as const;

/** Signs of all classes or races and the switch between the two, 374 x 50: `new HeroFilter(this, onChange, first)`. */
export function heroFilter(place: Place, first: keyof typeof buttons = 'class'): Part {
  const { path, ...current } = buttons[first];
  const { path: otherPath, ...other } = buttons[first === 'class' ? 'race' : 'class'];
  const at = { x: 308, y: 2, w: 46 };
  return box(
    'classes',
    [
      ...numbered(
        'x_classes',
        6,
        (as, i) => iconButton(as, `PublicImage/img_${first}_${i}.png`, { x: 4 + 50 * i, y: 4, w: 42 }),
        0,
      ),
      ...numbered(
        'x_selectClass',
        6,
        (as, i) =>
          image(as, 'HeroDmbl/DmblSheet/img_filter_select.png', { x: 50 * i, y: 0, w: 50, h: 50, hidden: i > 0 }),
        0,
      ),
      iconButton('x_selectBtn2', otherPath, { ...other, ...at, hidden: true }),
      iconButton('x_selectBtn1', path, { ...current, ...at }),
      image('x_arrow1', 'HeroDmbl/DmblSheet/img_close.png', { kind: 'downArrow', x: 354, y: 15, w: 20, hidden: true }),
      image('x_arrow2', 'HeroDmbl/DmblSheet/img_open.png', { kind: 'upArrow', x: 354, y: 15, w: 20 }),
    ],
    place,
  );
}
