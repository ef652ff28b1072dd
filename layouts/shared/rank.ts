/** Rankings: a player's row, a band of places with its award, and the board that lists them. */
import {
  awaited,
  awardStrip,
  box,
  type Cell,
  column,
  darkPlate,
  group,
  hbox,
  headIcon,
  image,
  inset,
  label,
  list,
  type Names,
  on,
  ownRowGround,
  type Part,
  piece,
  placed,
  rowGround,
  text,
  times,
  vbox,
} from '../kit/index.ts';

/** The size of the shared rows. It fits a pop-up of 704 and a full panel. */
export const RANK_ROW = { w: 616, h: 108 } as const;
/** Width for the name, up to the score. */
const NAME_ROOM = 224;

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;
const PLACE = { left: 8, w: 112 } as const;

/** A medal for the first three, a number for all others. */
function place(field: string, names: Names<'medal' | 'place'> | undefined, words: string, w: number): Part[] {
  const node = piece(field, names);
  return [
    node('medal', (as) =>
      image(as, 'PublicImage/img_rank_1.png', { x: PLACE.left + w / 2 - 34, w: 68, centerY: 0, hidden: true }),
    ),
    node('place', (as) =>
      awaited(label(as, words, { style: 'name', align: 'center', left: PLACE.left, w, centerY: 0 })),
    ),
  ];
}

type RowRole = 'ground' | 'medal' | 'place' | 'head' | 'name' | 'detail' | 'score';

interface RowOptions {
  /** The player's own row: in gold, and in the field `own` in place of `rank`. */
  own?: boolean;
  /** Less width for the name, where something stands between it and the score. */
  room?: number;
  names?: Names<RowRole>;
}

/** A player and his place, for a cell of any width that is at least 100 high: `showRank(this.rank, entry)`. */
export function rankRow({ own = false, room = NAME_ROOM, names }: RowOptions = {}): Part[] {
  const field = own ? 'own' : 'rank';
  const node = piece(field, names);
  const lines = [
    node('name', (as) => awaited(label(as, 'S12.云海听风孤客', { style: 'heading', maxWidth: room }))),
    node('detail', (as) => awaited(label(as, '战力:1286万', { style: 'minor', maxWidth: room }))),
  ];
  return [
    node('ground', (as) => (own ? ownRowGround : rowGround)({ as, ...whole })),
    ...place(field, names, own ? '未上榜' : '128', PLACE.w),
    node('head', (as) => headIcon(as, { left: 120, centerY: -1, w: 84, touch: true })),
    vbox('', lines, { gap: 10, left: 214, top: 0, bottom: 4, h: 0, pack: 'middle' }),
    node('score', (as) =>
      awaited(
        label(as, '12亿8650万', { style: 'heading', tone: 'quality4', align: 'center', right: 12, w: 160, centerY: 0 }),
      ),
    ),
  ];
}

/** What a band of places wins, for a cell of any width: `showRankAward(this.band, …)`. `right` leaves room beside it. */
export function rankAwardRow(names?: Names<'medal' | 'place' | 'awards'>, right = 16): Part[] {
  const node = piece('band', names);
  return [
    rowGround(whole),
    ...place('band', names, '1001-5000', 160),
    node('awards', (as) => awardStrip(as, { size: 80, left: 176, right, centerY: -1 })),
  ];
}

type BoardRole = 'list' | 'placeHead' | 'playerHead' | 'scoreHead' | 'loading';

interface BoardOptions {
  /** The headings over the last column, and over the names. */
  score: string;
  who?: string;
  /** A feature's own scene of rows, and their width. */
  cell?: string;
  w?: number;
  /** In place of the player's own row, such as that of his team; false: the scene has an `ownRank` elsewhere. */
  own?: Part | false;
  /** Less width for the player's own name, where something stands between it and his score. */
  ownRoom?: number;
  names?: Names<BoardRole>;
}

const head = { bold: true, tone: 'caption', align: 'center' } as const;
const podium = (field: string): Cell[] =>
  times(8, (i) =>
    i < 3
      ? { [`${field}.medal`]: { skin: `PublicImage/img_rank_${i + 1}.png`, visible: true }, [`${field}.place`]: false }
      : { [`${field}.place`]: field === 'band' ? `${i * 10 - 26}-${i * 10 - 17}` : String(i + 1) },
  );

/** The player's own row, where it isn't part of a board. */
export const ownRank = (w: number = RANK_ROW.w, room?: number): Part =>
  box('', rankRow({ own: true, ...(room && { room }) }), { w, h: RANK_ROW.h, centerX: 0 });

/** Column heads, the rows, and the player's own below them. It takes the room that there is: `new RankBoard(this)`. */
export function rankBoard({
  score,
  who = '玩家名称',
  cell,
  w = RANK_ROW.w,
  names,
  ownRoom,
  own = ownRank(w, ownRoom),
}: BoardOptions): Part {
  const node = piece('board', names);
  const heads = [
    node('placeHead', (as) => label(as, '排名', { ...head, ...PLACE })),
    node('playerHead', (as) => label(as, who, { ...head, align: 'left', left: 214, w: 120 })),
    node('scoreHead', (as) => label(as, score, { ...head, right: 12, w: 160 })),
  ];
  const shape = { gap: 4, w, centerX: 0, top: 4, bottom: 4, empty: '暂无排行，虚位以待' };
  const rows = node('list', (as) =>
    list(as, cell ? { cell, ...shape } : { cell: 'PublicPanel/RankRow', ...shape, sample: podium('rank') }),
  );
  const loading = node('loading', (as) =>
    on(darkPlate({ as, centerX: 0, bottom: 8, w: 160, h: 36, hidden: true }), [
      label('', '加载中…', { centerX: 0, centerY: 0 }),
    ]),
  );
  return column(
    [
      group(heads, { w, h: 20, centerX: 0 }),
      inset(group([rows, loading], { w: 0, h: 0 }), { pad: 8 }),
      ...(own ? [own] : []),
    ],
    { gap: 8 },
  );
}

/** The awards of all bands. It takes the room that there is: `showRankAwards(this.x_awardList, bands)`. */
export const rankAwards = (as: string): Part =>
  inset(
    group(
      [
        list(as, {
          cell: 'PublicPanel/RankAwardRow',
          gap: 4,
          w: RANK_ROW.w,
          centerX: 0,
          top: 4,
          bottom: 4,
          sample: podium('band'),
        }),
      ],
      { w: 0, h: 0 },
    ),
    { pad: 8 },
  );

/** The player's place and what it wins, below `rankAwards`. */
export const ownRankAward = (place: string, awards: string): Part =>
  group(
    [
      ownRowGround(whole),
      hbox('', [text('我的排名', 'caption'), label(place, '前100%', 'heading')], { gap: 8, x: 20, y: 34 }),
      awardStrip(awards, { size: 70, right: 16, y: 10, w: 380, pack: 'end' }),
    ],
    { w: 632, h: 92, centerX: 0 },
  );

interface RankPages {
  /** The field of each page. Code shows the one whose tab is chosen. */
  ranking: string;
  awards: string;
  board: Part;
  /** What the places win, and notes below it. */
  list: readonly Part[];
}
/** Below the tabs of a pop-up of 704 x 960: a ranking, and what its places win. */
export const rankPages = ({ ranking, awards, board, list }: RankPages): Part =>
  box(
    '',
    [
      box(ranking, [placed({ left: 0, right: 0, top: 12, bottom: 0 }, board)]),
      box(awards, [column(list, { gap: 8 })], { hidden: true }),
    ],
    { w: 0, h: 0 },
  );
