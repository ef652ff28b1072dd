import type { Node } from '../../engine/Node.ts';

const PLACES = 5;
const COLOURS = 3;

/** The colour in each of five places; 0 is an empty star. From the sixth star on, the next colour covers the last. */
const starColours = (stars: number): number[] =>
  Array.from({ length: PLACES }, (_, place) => Math.ceil((Math.min(stars, PLACES * COLOURS) - place) / PLACES) || 0);

/**
 * Fills a `starRow`.
 *
 *     showStars(this.x_stars, count);
 */
export function showStars(row: Node, stars: number): void {
  for (const [place, colour] of starColours(stars).entries()) {
    Object.assign(row.getChildAt(place) ?? {}, { skin: `PublicImage/img_big_star_${colour}.png` });
  }
}
