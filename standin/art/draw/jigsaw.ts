/** A landscape in pieces. */
import { rasterise } from '../raster.ts';
import { prospect } from './grounds.ts';
import { C, line, Pic } from './paint.ts';

export const PIECE = { w: 132, h: 157 } as const;
const COLUMNS = 5;
const ROWS = 4;
/** The landscape is higher than the board, which leaves out the uppermost `SKY`. */
const WHOLE = { w: 720, h: 1280 } as const;
const SKY = 270;

let whole: string | undefined;
const landscape = (): string => {
  whole ??= rasterise(prospect('jigsaw3', WHOLE.w, WHOLE.h), 1.5).toString('base64');
  return whole;
};

/** Pieces count from 1, row by row. */
export function jigsawPiece(number: number): string {
  const at = (number - 1) % (COLUMNS * ROWS);
  const [x, y] = [(at % COLUMNS) * PIECE.w, Math.floor(at / COLUMNS) * PIECE.h];
  const w = COLUMNS * PIECE.w;
  const size = `width="${w}" height="${(w * WHOLE.h) / WHOLE.w}"`;
  const cut = `<image x="${-x}" y="${-y - SKY}" ${size} href="data:image/png;base64,${landscape()}"/>`;
  return new Pic().end(PIECE.w, PIECE.h, cut + line(`M1,1H${PIECE.w - 1}V${PIECE.h - 1}H1Z`, C.gold1, 2, 0.75));
}
