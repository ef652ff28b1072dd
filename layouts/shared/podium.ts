/** The first three of a ranking on pedestals. */
import {
  box,
  darkPlate,
  figure,
  group,
  iconButton,
  image,
  label,
  type Names,
  namePlate,
  on,
  type Part,
  picture,
  piece,
  plateName,
  type Spot,
} from '../kit/index.ts';

type SeatRole = 'floor' | 'vacant' | 'figure' | 'area' | 'name' | 'likeBox' | 'like' | 'likes';

interface PodiumOptions extends Spot {
  /** The scale of the figures. */
  size?: number;
  /** The distance from seat to seat. */
  step?: number;
  /** Whether there is room for likes below the names. */
  likes?: boolean;
  /** Fields of a seat's nodes, before its number. */
  names?: Names<SeatRole>;
}

/** The first stands higher than the others. */
const RISE = 44;

/** Three seats in the fields `seat1` to `seat3`, 660 wide: `showPodium(this, holders)`. */
export function podium({ size = 1, step = 224, likes = true, names = {}, ...spot }: PodiumOptions = {}): Part {
  const tall = Math.round(250 * size);
  const seats = [seat(2, -step, tall + RISE), seat(3, step, tall + RISE), seat(1, 0, tall)];
  return group(seats.flat(), { w: 660, h: tall + RISE + (likes ? 116 : 72), ground: 'scenery', ...spot });

  function seat(place: 1 | 2 | 3, offset: number, feet: number): Part[] {
    const node = piece<SeatRole>(`seat${place}`);
    const as = (role: SeatRole) => (names[role] ? `${names[role]}${place}` : '');
    const x = 330 + offset;
    const shadow = { w: 156 * size, h: 208 * size };
    const like = [
      darkPlate({ x: 0, y: 0, w: 128, h: 40 }),
      node('like', () =>
        iconButton(as('like'), 'ArenaUi/Sheet/img_jjc_zan1.png', { x: 10, y: 0, w: 40, area: [160, 56] }),
      ),
      node('likes', () => label(as('likes'), '99999', { bold: true, align: 'center', x: 50, y: 9, w: 72 })),
    ];
    return [
      node('floor', () =>
        image(as('floor'), 'Hero/heroStand.png', { kind: 'heroStand', x: x - 100, y: feet - 22, w: 200 }),
      ),
      node('vacant', () =>
        image(as('vacant'), 'ArenaUi/Sheet/img_arena_11.png', { x, y: feet + 8, anchor: [0.5, 1], ...shadow }),
      ),
      node('figure', () => figure(as('figure'), { x, y: feet, scale: size })),
      node('area', () => box(as('area'), [], { x: x - 80, y: feet - shadow.h, w: 160, h: shadow.h, touch: true })),
      on(namePlate({ x: x - 104, y: feet + 28, w: 210, h: 38 }), [
        node('name', () => plateName(as('name'), '一剑霜寒十四州', { size: 18, top: 9 })),
      ]),
      picture(`PublicImage/img_rank_${place}.png`, { x: x - 98, y: feet - 8, w: 48 }),
      node('likeBox', () =>
        box(as('likeBox'), like, { x: x - 64, y: feet + (likes ? 74 : 28), ground: 'azure', hidden: true }),
      ),
    ];
  }
}
