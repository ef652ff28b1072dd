/** Grounds of the upper and the lower bar. */
import { C, flat, group, INK, ink, line, n, Pic } from './paint.ts';

/** The cloud scroll that adorns both bars. Drawn to the right and up from (0, 0). */
const scroll = 'M0,0H22C32,0 35,-11 27,-14C20,-16 17,-7 23,-5M8,0C-2,-4 0,-17 10,-17C18,-17 20,-10 16,-7';

const scrolls = (w: number, y: number): string => {
  let s = '';
  for (let x = 26; x < w; x += 103.3) s += group(line(scroll, C.azure2, 2, 0.13), `translate(${n(x)} ${y}) scale(1.7)`);
  return s;
};

/** Bars of the navigation, of any width: the upper one 104 high, the lower one 88, of which the upper 12 stay free for the chosen button. */
export function topGround(w: number, h: number): string {
  const pic = new Pic();
  return pic.end(
    w,
    h,
    flat(`M0,0H${w}V${h - 5}H0Z`, pic.lin({ 0: C.azure6, 0.55: C.azure5, 1: C.azure4 })) +
      scrolls(w, 30) +
      line(`M0,${h - 10}H${w}`, C.azure2, 1.6, 0.5) +
      line(`M0,${h - 4.5}H${w}`, INK, 7) +
      line(`M0,${h - 4.5}H${w}`, C.gold2, 3.2),
  );
}

export function navGround(w: number, h: number): string {
  const pic = new Pic();
  return pic.end(
    w,
    h,
    flat(`M0,16H${w}V${h}H0Z`, pic.lin({ 0: C.azure4, 0.4: C.azure5, 1: C.azure6 })) +
      scrolls(w, h - 30) +
      line(`M0,16H${w}`, INK, 7) +
      line(`M0,16H${w}`, C.gold2, 3.2) +
      line(`M0,21.5H${w}`, C.azure2, 1.6, 0.6),
  );
}

/** Niche behind the chosen main button: it rises above the bar. */
export function navSelected(): string {
  const pic = new Pic();
  const arch = (inset: number) => {
    const [shoulder, bend, top] = [26 + inset * 0.4, 12 + inset * 0.7, 7 + inset * 0.6];
    const left = `M${inset},88V${shoulder}C${inset},${bend} 25,${top} 52,${inset - 2}`;
    return `${left}C79,${top} ${104 - inset},${bend} ${104 - inset},${shoulder}V88`;
  };
  const ground = pic.lin({ 0: '#6db9d0', 0.5: C.azure3, 1: C.azure5 });
  return pic.end(104, 88, ink(`${arch(4)}Z`, ground, 3) + line(arch(9), C.gold1, 2));
}
