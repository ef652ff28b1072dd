/** What a rider shows below the belt, in the coordinates of a standing figure: the near leg beside the saddle. */
import type { Look } from '../look.ts';
import { dark, group, line, mix, type Pic } from '../paint.ts';
import { boot, solids, tube } from './limbs.ts';

/** The mount hides the other leg. */
export function seated(look: Look, pic: Pic): { leg: string; lap: string } {
  const { main, second, trim } = look.robe;
  const cloth = mix(dark(second, 0.38), main, 0.2);
  const solid = solids(pic);
  const shin = tube('M398,540L384,648', 46, cloth, dark(cloth, 0.5));
  return {
    leg: shin + group(boot(look, 384), 'translate(58 94) scale(.85)'),
    lap:
      solid(
        'M242,450H358Q404,468 430,524Q438,556 408,572Q372,580 340,562Q290,584 236,560Q218,512 242,450Z',
        pic.lit(main, 0.16, 0.24),
      ) +
      line('M300,500Q352,512 396,560M268,496Q262,530 268,560', dark(main, 0.42), 4.5, 0.5) +
      line('M238,550Q290,572 338,552Q372,570 404,562Q424,552 422,530', trim, 6),
  };
}
