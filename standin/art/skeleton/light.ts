/** What effects are made of. Everything is drawn round the point 0, 0 where nothing else is said. */
import { dot, flat, group, hash, light, line, n, oval, ovalLine, type Pic, times } from '../draw/paint.ts';

/** Thin deep rim, colour, and light. */
export interface Tone {
  rim: string;
  colour: string;
  pale: string;
}
const tone = (rim: string, colour: string, pale: string): Tone => ({ rim, colour, pale });
export const TONES = {
  gold: tone('#8a3f1c', '#ffb52e', '#fff0a0'),
  blue: tone('#1d4a8c', '#4fb8f0', '#d6f6ff'),
  red: tone('#8a1f2a', '#ff6a3c', '#ffe0a0'),
  violet: tone('#4a2a8c', '#a673f0', '#f0dcff'),
  green: tone('#14624a', '#4fcf8a', '#e2ffd0'),
} as const;
export type ToneName = keyof typeof TONES;
/** The number by which the drawings of blows know a tone. */
export const toneNumber = (name: ToneName): number => Object.keys(TONES).indexOf(name);

/** The tone that a file's name ends with. */
export const toneIn = (name: string): ToneName =>
  (Object.keys(TONES) as ToneName[]).find((it) => name.endsWith(it)) ?? 'gold';

/** A finished drawing as part of another one. Its own names are changed so that they don't meet others. */
export function embedded(svg: string): string {
  const mark = `e${hash(svg).toString(36)}`;
  return svg.replace(/ id="/g, ` id="${mark}`).replace(/(url\(#|href="#)/g, `$1${mark}`);
}

/** A soft disc. */
export const glow = (pic: Pic, { colour, pale }: Tone, r: number): string =>
  dot(0, 0, r, pic.rad({ 0: ['#ffffff', 0.95], 0.3: [pale, 0.7], 0.6: [colour, 0.32], 1: [colour, 0] }));

/** A star of four points. */
export function spark({ rim, pale }: Tone, r: number): string {
  const star = (size: number) => {
    const dent = n(size * 0.14);
    const tip = n(size);
    return `M0,-${tip}Q${dent},-${dent} ${tip},0Q${dent},${dent} 0,${tip}Q-${dent},${dent} -${tip},0Q-${dent},-${dent} 0,-${tip}Z`;
  };
  return flat(star(r * 1.2), rim, 0.55) + flat(star(r), pale) + flat(star(r * 0.6), '#ffffff');
}

/** A wave that runs outwards over the ground, or through the air. */
export const hoop = ({ rim, colour, pale }: Tone, rx: number, ry: number, width: number): string =>
  ovalLine(0, 0, rx, ry, rim, width + 4, 0.7) +
  ovalLine(0, 0, rx, ry, colour, width) +
  ovalLine(0, 0, rx, ry, pale, width * 0.4);

/** Light that breaks out to all sides. */
export function rays(pic: Pic, { colour, pale }: Tone, r: number, count: number): string {
  const fill = pic.lin({ 0: [colour, 0], 0.6: [pale, 0.6], 1: ['#ffffff', 0.95] });
  return times(count, (i) => {
    const length = i % 2 ? r * 0.72 : r;
    const half = length * (i % 2 ? 0.05 : 0.1);
    return group(flat(`M0,0L${n(-half)},${n(-length)}H${n(half)}Z`, fill), `rotate(${n((i * 360) / count)})`);
  });
}

/** A drop of light with a tail, flying upwards. */
export const dart = (pic: Pic, { rim, colour, pale }: Tone, r: number): string =>
  flat(
    `M0,${n(-r)}C${n(r * 0.9)},${n(-r * 0.9)} ${n(r * 0.9)},${n(r * 0.6)} 0,${n(r * 4.6)}C${n(-r * 0.9)},${n(r * 0.6)} ${n(-r * 0.9)},${n(-r * 0.9)} 0,${n(-r)}Z`,
    pic.lin({ 0: light(colour, 0.2), 0.45: [colour, 0.8], 1: [colour, 0] }),
  ) +
  dot(0, 0, r * 0.94, rim) +
  dot(0, 0, r * 0.78, colour) +
  dot(0, 0, r * 0.56, pale) +
  dot(0, -r * 0.1, r * 0.34, '#ffffff');

/** A pillar of light that stands at 0, 0 and is lost in the sky. */
export function pillar(pic: Pic, { colour, pale }: Tone, width: number, height: number): string {
  const layers = [
    [1, colour, 0.3],
    [0.74, colour, 0.45],
    [0.48, pale, 0.7],
    [0.24, '#ffffff', 0.85],
  ] as const;
  const beam = layers.map(([share, tone, strength]) => {
    const half = n((width * share) / 2);
    const fading = pic.lin({ 0: [tone, 0], 0.6: [tone, strength * 0.7], 1: [tone, strength] });
    return flat(`M-${half},0V${-height}H${half}V0Z`, fading);
  });
  return beam.join('') + oval(0, 0, width * 0.62, width * 0.16, pale, 0.8);
}

export const cross = ({ rim, pale }: Tone, r: number): string => {
  const q = n(r * 0.36);
  const d = `M-${q},-${r}H${q}V-${q}H${r}V${q}H${q}V${r}H-${q}V${q}H-${r}V-${q}H-${q}Z`;
  return line(d, rim, 5) + flat(d, pale);
};
