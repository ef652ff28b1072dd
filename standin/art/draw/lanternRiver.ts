/** A river at night, on which lotus lanterns carry wishes away. */
import { C, chance, dark, dot, flat, ink, light, line, n, oval, Pic, qualityTone, rect, times } from './paint.ts';

export const LOTUS = { width: 160, height: 150 } as const;

/** One lantern, in the colour of its quality. */
export function lotusLantern(quality: number): string {
  const pic = new Pic();
  const { base } = qualityTone(quality);
  const glow = dot(80, 62, 62, pic.rad({ 0: ['#fff3b8', 0.95], 0.45: ['#ffd27a', 0.45], 1: ['#ffb34a', 0] }));
  const water = oval(80, 132, 72, 13, '#ffe7a0', 0.35) + oval(80, 130, 52, 8, dark(base, 0.45), 0.6);
  const leaf = ink('M14,122C34,108 126,108 146,122C128,138 32,138 14,122Z', pic.lin({ 0: C.jade2, 1: C.jade4 }), 3);
  // The foot stays at x while lean acts more strongly towards the tip, so the petal bends
  // outwards. For petal(56, -16, 74, 17) the tip is at 56 - 22.4 = 33.6, 74 above the foot.
  const petal = (x: number, lean: number, h: number, w: number) =>
    ink(
      `M${x},124C${n(x - w + lean * 0.4)},${n(124 - h * 0.35)} ${n(x - w * 0.6 + lean)},${n(124 - h * 0.8)} ${n(x + lean * 1.4)},${124 - h}C${n(x + w * 0.6 + lean)},${n(124 - h * 0.8)} ${n(x + w + lean * 0.4)},${n(124 - h * 0.35)} ${x},124Z`,
      pic.lin({ 0: light(base, 0.6), 0.45: light(base, 0.15), 1: base }),
      3,
    );
  const candle =
    ink('M70,64H90V108H70Z', pic.lin({ 0: '#fff6d6', 1: '#f2b04f' }), 3) +
    flat('M80,26C92,42 92,56 80,62C68,56 68,42 80,26Z', '#ffb34a') +
    flat('M80,38C86,46 86,54 80,58C74,54 74,46 80,38Z', '#fffbe0');
  const back = petal(56, -16, 74, 17) + petal(104, 16, 74, 17);
  // Painted after the candle, so that it stands inside the flower, between these petals and the
  // back pair. Pairs mirror about x = 80.
  const front = petal(38, -26, 46, 18) + petal(122, 26, 46, 18) + petal(62, -8, 50, 20) + petal(98, 8, 50, 20);
  return pic.end(LOTUS.width, LOTUS.height, water + glow + leaf + back + candle + front);
}

/** The sky stands above, the near bank at the foot. */
export function lanternRiver(width: number, height: number): string {
  const pic = new Pic();
  // The water takes the lowest 440. Stars are spread over shore - 60, so the height should be well
  // above 500.
  const shore = height - 440;
  const sky = pic.lin({ 0: '#14234a', 0.5: '#2b3f78', 1: '#5d5f9c' });
  const river = pic.lin({ 0: '#51609c', 0.35: '#27457a', 1: '#122c50' });
  const stars = times(46, (i) => {
    // Each feature has its own key, so place, size and brightness of a star are drawn separately.
    const at = (feature: string) => chance(`river${i}`, feature);
    return dot(at('x') * width, at('y') * (shore - 60), 1 + at('r') * 1.8, '#fff6d6', 0.4 + 0.5 * at('light'));
  });
  const roof = (x: number, y: number, k: number): string =>
    `<g transform="translate(${x} ${y}) scale(${k})">${
      flat('M-58,0V-44H58V0Z', '#2a3560') +
      flat('M-84,-40C-60,-48 -44,-62 -36,-76H36C44,-62 60,-48 84,-40Z', '#1d2650') +
      times(3, (i) => flat(`M${-40 + 30 * i},-32h20v26h-20Z`, '#ffcf7a', 0.9))
    }</g>`;
  // The houses stand 4 below the shore line, and the river, painted later, covers their feet.
  // Their scale runs 0.72, 0.88, 1.04 and then repeats.
  const town = [30, 150, 262, 420, 540, 650].map((x, i) => roof(x, shore + 4, 0.72 + 0.16 * (i % 3))).join('');
  const hills = flat(
    `M0,${shore}C90,${shore - 130} 170,${shore - 70} 250,${shore - 110}C340,${shore - 170} 430,${shore - 60} 520,${shore - 130}C590,${shore - 170} 640,${shore - 100} ${width},${shore - 140}V${shore}Z`,
    '#33406f',
  );
  // Ripples get longer towards the viewer, from 20 to about 68. The last lies some 428 below the
  // shore, still within the 440 of water.
  const ripples = times(34, (i) => {
    const at = (feature: string) => chance(`ripple${i}`, feature);
    const y = shore + 20 + (420 * i) / 34;
    const reach = 20 + (50 * i) / 34;
    return line(`M${n(at('x') * width)},${n(y)}q${n(reach / 2)},-5 ${n(reach)},0`, '#b8c8f0', 2.4, 0.28);
  });
  const far = times(15, (i) => {
    const at = (feature: string) => chance(`far${i}`, feature);
    const [x, y] = [at('x') * width, shore + 24 + at('y') * 90];
    // Size follows from the distance to the shore: about 4.9 for the farthest lantern at 24 below
    // it, and up to 8.4 at 114. Glow, body and reflection are all measured in k.
    const k = 4 + (y - shore) / 26;
    return (
      oval(x, y, k * 3.4, k * 2, pic.rad({ 0: ['#ffd98a', 0.8], 1: ['#ffb34a', 0] })) +
      flat(
        `M${n(x - k)},${n(y)}Q${n(x - k * 0.9)},${n(y - k)} ${n(x)},${n(y - k * 1.5)}Q${n(x + k * 0.9)},${n(y - k)} ${n(x + k)},${n(y)}Z`,
        '#ffb86a',
      ) +
      line(`M${n(x)},${n(y + k * 0.6)}v${n(k * 2.4)}`, '#ffd98a', k * 0.6, 0.3)
    );
  });
  // Hills come before the town and both before the river, which gives them a straight edge at the
  // shore. Ripples and lanterns need the water beneath them.
  return pic.end(
    width,
    height,
    rect(0, 0, width, height, sky) +
      stars +
      hills +
      town +
      rect(0, shore, width, height - shore, river) +
      ripples +
      far,
  );
}
