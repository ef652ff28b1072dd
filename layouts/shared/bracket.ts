/** A knockout between 2, 4 or 8, from both sides towards the middle. */
import {
  box,
  group,
  headIcon,
  iconButton,
  image,
  label,
  type Names,
  type Part,
  picture,
  piece,
  type Spot,
} from '../kit/index.ts';

interface BracketOptions extends Spot {
  entrants: 2 | 4 | 8;
  w?: number;
  h: number;
  /** The view's field, where a scene has several. */
  field?: string;
  /** Fields of its nodes, before the number of the seat. */
  names?: Names<'head' | 'name' | 'lost' | 'line' | 'replay'>;
  /** What shows who has a seat, such as a guild's badge, in place of a player's head. */
  icon?: (seat: number, place: Spot & { w: number }) => Part;
}

interface Point {
  x: number;
  y: number;
}

/** The winner of the last match stands so much higher than those who met in it. */
const RISE = 92;
const NAME = 22;

/** Where the middles of the heads are, in the order of `Seats`. */
function placesOf(entrants: number, w: number, h: number): Point[] {
  const rounds = Math.log2(entrants);
  const edge = entrants === 2 ? 150 : 90;
  const step = (w / 2 - edge) / rounds;
  // One row alone would leave no room for the winner above it.
  const [top, room] = entrants === 2 ? [RISE / 2, h] : [0, h];
  const ofRound = (round: number): Point[] => {
    const count = entrants / 2 ** round;
    return Array.from({ length: count }, (_, i) => {
      const [row, rows] = [i % (count / 2), count / 2];
      const x = edge + round * step;
      return { x: i < rows ? x : w - x, y: top + ((row + 0.5) * room) / rows - NAME / 2 };
    });
  };
  const rising = Array.from({ length: rounds }, (_, round) => ofRound(round)).flat();
  return [...rising, { x: w / 2, y: rising.at(-1)!.y - RISE }];
}

const THICK = 4;
const stroke = (kind: 'goldLine' | 'dimLine', from: Point, to: Point): Part =>
  picture(`PublicSource/${kind}.png`, {
    kind,
    x: Math.min(from.x, to.x) - THICK / 2,
    y: Math.min(from.y, to.y) - THICK / 2,
    w: Math.abs(from.x - to.x) + THICK,
    h: Math.abs(from.y - to.y) + THICK,
  });

/** The line from a player's head to the place that he wins: along, up or down, and along again. */
function way(kind: 'goldLine' | 'dimLine', from: Point, to: Point, isLast: boolean): Part[] {
  const x = isLast ? to.x : (from.x + to.x) / 2;
  const corners = [from, { x, y: from.y }, { x, y: to.y }, to];
  return corners.slice(1).flatMap((corner, i) => {
    const before = corners[i]!;
    return before.x === corner.x && before.y === corner.y ? [] : stroke(kind, before, corner);
  });
}

/** A knockout, whose nodes are numbered: `showBracket(this.bracket, seats, replay)`. */
export function bracket({ entrants, w = 704, h, field = 'bracket', names = {}, icon, ...spot }: BracketOptions): Part {
  /** Numbers a node by its seat. Only for `showBracket`, the button of a replay has the `number` of its match. */
  const node = (role: keyof typeof names, seat: number, make: (as: string) => Part, number = seat): Part =>
    piece<string>(field, { [role + number]: names[role] && names[role] + seat })(role + number, make);
  const places = placesOf(entrants, w, h);
  const size = entrants === 8 ? 60 : 72;
  const winnerOf = (i: number) => places[entrants + Math.floor(i / 2)];
  const ways = places.slice(0, -1).map((from, i) => ({ from, to: winnerOf(i)!, isLast: i >= places.length - 3 }));
  const last = places.length - 1;

  const dim = ways.flatMap(({ from, to, isLast }) => way('dimLine', from, to, isLast));
  const lit = ways.map(({ from, to, isLast }, i) =>
    node('line', i + 1, (as) =>
      box(as, way('goldLine', from, to, isLast), { x: 0, y: 0, w, h, hidden: true, sample: i % 2 === 0 }),
    ),
  );
  const seats = places.flatMap(({ x, y }, i) => {
    const across = i === last ? size + 12 : size;
    const place = { x: x - across / 2, y: y - across / 2, w: across };
    return [
      icon ? icon(i + 1, place) : node('head', i + 1, (as) => headIcon(as, place)),
      node('lost', i + 1, (as) =>
        image(as, 'ThronePeak/CourseView/img_tp_27.png', {
          x: x + size / 2 - 24,
          y: y - size / 2 - 6,
          w: 32,
          hidden: true,
          sample: i < last && i % 2 === 1,
        }),
      ),
      node('name', i + 1, (as) =>
        label(as, 'S12.云海听风客', {
          size: 18,
          bold: true,
          align: 'center',
          x: x - 86,
          y: y + across / 2 + 2,
          w: 172,
        }),
      ),
    ];
  });
  const replays = places.slice(entrants).map((to, i) => {
    const from = places[2 * i]!;
    const at = i === entrants - 2 ? { x: to.x, y: from.y } : { x: (from.x + to.x) / 2, y: to.y };
    const button = (as: string): Part =>
      iconButton(as, 'ThronePeak/CourseView/img_tp_26.png', {
        x: at.x - 20,
        y: at.y - 20,
        w: 40,
        area: [60, 60],
        hidden: true,
        sample: true,
      });
    return node('replay', entrants + i + 1, button, i + 1);
  });
  return group([...dim, ...lit, ...seats, ...replays], { w, h, ground: 'scenery', ...spot });
}
