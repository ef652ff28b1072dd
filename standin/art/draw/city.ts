/** The heavenly city: one ground picture and eight buildings of 240 x 220 that stand on it. */

import { cloud, MOODS, mistBand, peaks } from './land.ts';
import {
  bead,
  both,
  C,
  dark,
  dot,
  flat,
  greyed,
  group,
  INK,
  ink,
  light,
  line,
  loop,
  mix,
  n,
  oval,
  ovalLine,
  Pic,
  plate,
  rect,
  scatter,
  times,
} from './paint.ts';
import { object } from './tile.ts';

/**
 * Outline width that the large shapes pass to ink. Smaller parts give a thinner one of their own,
 * such as 2 or 2.6, so the main masses stand out.
 */
const W = 3;
const X = 120; // middle of a building picture
/**
 * Ground line of a building picture. Terraces end here by default and the shadow lies round it,
 * but many walls, roofs and props use plain numbers that merely agree with it: the wagon's wheels
 * have their middle at 176 and radius 20, which makes 196. Changing FOOT alone would pull the
 * drawings apart.
 */
const FOOT = 196;

/** Curved roof. `y` is the eave line, `w` the width at the eaves, `h` the height of the slope. */
function roof(pic: Pic, cx: number, y: number, w: number, h: number, tone: string, ridge = 0.46): string {
  const a = w / 2;
  // Half the length of the ridge, as a share of the half width at the eaves. A width of 194 gives
  // a = 97 and r = 44.62; the tower passes 0.62 for a longer ridge.
  const r = a * ridge;
  const fill = pic.lin({ 0: light(tone, 0.3), 0.5: tone, 1: dark(tone, 0.28) });
  let tiles = '';
  // Number of tile lines on each side of the middle one. A width of 194 gives 7, so 15 lines in
  // all. The smallest roof of the tower, 58 wide, would get 2 and is raised to 3.
  const rows = Math.max(3, Math.round(w / 26));
  for (let i = -rows; i <= rows; i++) {
    // The added 0.6 keeps t between -1 and 1, so the outermost lines stay inside the sloping edge:
    // with 7 rows the last t is about 0.92.
    const t = i / (rows + 0.6);
    // Each tile line starts below the ridge and ends just under the eaves, spread by t at both
    // ends. Its bend at 0.62 of the half width makes it follow the hollow curve of the roof.
    tiles += `M${n(cx + t * r)},${n(y - h + 5)}Q${n(cx + t * a * 0.62)},${n(y - h * 0.3)} ${n(cx + t * (a - 6))},${n(y + 3)}`;
  }
  // Painted from back to front: body, tile lines, gold line on the eaves, the two mirrored ridge
  // ends, then the ridge beam, which covers the inner parts of those ends. y and h go into the
  // path without n, and the calls below pass whole numbers for them.
  return (
    ink(
      `M${n(cx - a - 9)},${y - 9}C${n(cx - a + 8)},${y - 2} ${n(cx - r - 12)},${n(y - h * 0.4)} ${n(cx - r)},${y - h}H${n(cx + r)}C${n(cx + r + 12)},${n(y - h * 0.4)} ${n(cx + a - 8)},${y - 2} ${n(cx + a + 9)},${y - 9}C${n(cx + a + 3)},${y + 6} ${n(cx + a - 12)},${y + 8} ${n(cx + a - 20)},${y + 8}H${n(cx - a + 20)}C${n(cx - a + 12)},${y + 8} ${n(cx - a - 3)},${y + 6} ${n(cx - a - 9)},${y - 9}Z`,
      fill,
      W,
    ) +
    line(tiles, dark(tone, 0.5), 1.8, 0.5) +
    line(`M${n(cx - a + 14)},${y + 4}H${n(cx + a - 14)}`, C.gold2, 2.6) +
    both(
      ink(
        `M${n(cx - r - 4)},${y - h + 4}C${n(cx - r - 16)},${y - h - 2} ${n(cx - r - 14)},${y - h - 15} ${n(cx - r - 4)},${y - h - 14}C${n(cx - r - 6)},${y - h - 8} ${n(cx - r + 2)},${y - h - 6} ${n(cx - r + 8)},${y - h - 5}Z`,
        C.gold2,
        2.2,
      ),
      cx,
    ) +
    ink(plate(cx - r - 4, y - h - 5, 2 * r + 8, 9, 4), pic.lin({ 0: light(tone, 0.2), 1: dark(tone, 0.35) }), 2.4)
  );
}
/** Wall with red posts and lit lattice; the middle bay is open or holds `door`. */
function wall(pic: Pic, cx: number, y: number, w: number, h: number, post: string = C.red3, bays = 3): string {
  // Left edge of the wall. Bays, posts and the top beam are all measured from x in steps of b, so
  // the wall stays centred on cx.
  const x = cx - w / 2;
  const b = w / bays;
  let s = ink(`M${n(x)},${y}H${n(x + w)}V${y + h}H${n(x)}Z`, pic.lin({ 0: '#cdb48c', 0.3: C.silk1, 1: C.silk2 }), W);
  for (let i = 0; i < bays; i++) {
    // An odd number of bays leaves the middle one to the doorway below. With one bay there is
    // therefore no lattice at all, and with two, as on the upper floor of the shop, both are
    // lattice and there is no doorway.
    if (bays % 2 && i === (bays - 1) / 2) continue;
    // The panel is inset by 8 on each side. Posts are 8 wide and centred on the bay edges, so they
    // take 4 of that and leave 4 of plain wall in view.
    const bx = x + i * b + 8;
    const bw = b - 16;
    const by = y + 13;
    // The panel begins 13 below the top, clear of the beam, and ends 7 above the foot. Walls with
    // lattice must be higher than 20: the shop's upper floor of 22 leaves a panel of 2.
    const bh = h - 20;
    s +=
      ink(`M${n(bx)},${by}H${n(bx + bw)}V${by + bh}H${n(bx)}Z`, pic.lin({ 0: '#ffe9a8', 1: '#f3b45c' }), 2) +
      line(
        `M${n(bx + bw / 3)},${by}V${by + bh}M${n(bx + (2 * bw) / 3)},${by}V${by + bh}M${n(bx)},${n(by + bh / 2)}H${n(bx + bw)}`,
        '#8a4a34',
        1.6,
      );
  }
  // The doorway reaches down to the foot of the wall, unlike the panels. The wedge of light in it
  // starts 22 below the top, so a wall with a doorway needs more height than that; the tower's 23
  // leaves just 1.
  if (bays % 2) {
    const bx = cx - b / 2 + 5;
    const bw = b - 10;
    s +=
      ink(`M${n(bx)},${y + 12}H${n(bx + bw)}V${y + h}H${n(bx)}Z`, pic.lin({ 0: '#3a2740', 1: '#8a4a34' }), 2.2) +
      flat(
        `M${n(bx + 3)},${y + h}L${n(bx + bw * 0.3)},${y + 22}H${n(bx + bw * 0.7)}L${n(bx + bw - 3)},${y + h}Z`,
        '#ffd98a',
        0.35,
      );
  }
  // One post more than there are bays, because both ends have one too. They come after the panels
  // and the doorway so that they stand in front of the plain wall between them.
  for (let i = 0; i <= bays; i++)
    s += ink(`M${n(x + i * b - 4)},${y}h8V${y + h}h-8Z`, pic.lin({ 0: dark(post, 0.35), 0.3: post, 1: post }), 2);
  // The beam is painted last to cover the tops of the posts. It sticks out by 4 on each side,
  // exactly as far as the outer halves of the end posts.
  return (
    s +
    ink(`M${n(x - 4)},${y}H${n(x + w + 4)}V${y + 9}H${n(x - 4)}Z`, C.azure3, 2.2) +
    line(`M${n(x + 2)},${y + 4.5}H${n(x + w - 2)}`, C.gold1, 2)
  );
}
/** Stone terrace with steps in the middle. */
function terrace(pic: Pic, w: number, h: number, y = FOOT - h, steps = 44, tone = '#d9dccb'): string {
  // One gradient serves the block, light at the top edge and dark at the foot. The terrace is
  // always centred on X, whereas roof and wall take their own middle.
  const s = pic.lin({ 0: light(tone, 0.25), 0.3: tone, 1: dark(tone, 0.3) });
  let b =
    ink(plate(X - w / 2, y, w, h, 5), s, W) +
    line(`M${X - w / 2 + 5},${y + 5}H${X + w / 2 - 5}`, '#fff', 2.2, 0.7) +
    line(`M${X - w / 2 + 4},${y + h * 0.55}H${X + w / 2 - 4}`, dark(tone, 0.45), 1.6, 0.5);
  // Pass 0 for no steps, as the altar does for its three rings, which share one long stair drawn
  // over them. The steps widen by 7 on each side and end 6 below the block, so they seem to come
  // towards the viewer; the three tread lines widen with them.
  if (steps)
    b +=
      ink(`M${X - steps / 2},${y}h${steps}l7,${h + 6}h${-steps - 14}Z`, light(tone, 0.35), 2.4) +
      line(
        [0.3, 0.55, 0.8].map((t) => `M${n(X - steps / 2 - 6 * t)},${n(y + h * t + 2)}h${n(steps + 12 * t)}`).join(''),
        dark(tone, 0.45),
        1.7,
        0.7,
      );
  return b;
}
/**
 * The shadow reaches 18 past the building on each side and fades to nothing at its rim. The
 * greatest width, 206, gives a half width of 121, so it spans -1 to 241 and still fits the
 * picture, which runs from -10 to 250.
 */
const shadow = (pic: Pic, w: number): string =>
  oval(X, FOOT + 2, w / 2 + 18, 15, pic.rad({ 0: ['#123a3c', 0.5], 0.7: ['#123a3c', 0.36], 1: ['#123a3c', 0] }));
/**
 * Drawn round its own origin with the foot at y = 4, then scaled and moved. The scale acts first,
 * so x and y are picture coordinates whatever k is.
 */
const bush = (pic: Pic, x: number, y: number, k = 1, tone = '#3f9476'): string =>
  group(
    ink(
      'M-22,4C-30,-6 -20,-18 -10,-14C-8,-26 10,-27 13,-15C24,-18 30,-4 22,4Z',
      pic.lin({ 0: light(tone, 0.4), 1: dark(tone, 0.2) }),
      2.6,
    ) + line('M-12,-6q4,-5 8,-2M6,-8q5,-4 9,1', light(tone, 0.55), 2, 0.7),
    `translate(${x} ${y}) scale(${k})`,
  );
/**
 * x and y mark the body of the lantern, not its hook: the cord starts 12 above that point and the
 * tassel ends 22 below it, both times k.
 */
const lantern = (pic: Pic, x: number, y: number, k = 1): string =>
  group(
    line('M0,-12V-8M0,14V22', '#d9483a', 2.2) +
      ink('M-7,-8H7Q13,2 7,13H-7Q-13,2 -7,-8Z', pic.rad({ 0: '#fff3b0', 0.6: '#f4803f', 1: '#cf3f34' }), 2.2) +
      line('M-6,-8H6M-6,13H6', C.gold2, 2.4),
    `translate(${x} ${y}) scale(${k})`,
  );
/**
 * The pole is drawn twice, 6 wide in ink and then 2.8 wide in wood, which leaves an outline of 1.6
 * on each side. `way` is 1 or -1 and multiplies the horizontal steps of the cloth, so the flags at
 * 34 and 206 both fly towards the middle.
 */
const flag = (pic: Pic, x: number, y: number, h: number, tone: string, way = 1): string =>
  line(`M${x},${y}V${y + h}`, INK, 6) +
  line(`M${x},${y}V${y + h}`, '#a4653a', 2.8) +
  bead(x, y - 2, 4, C.gold2, 2) +
  ink(
    `M${x + 2 * way},${y + 5}q${13 * way},-5 ${26 * way},1t${22 * way},-3l${-8 * way},17l${6 * way},15q${-16 * way},5 ${-26 * way},0t${-20 * way},2Z`,
    pic.lit(tone, 0.2, 0.25),
    2.4,
  ) +
  dot(x + 21 * way, y + 20, 6, C.gold1, 0.9);

/**
 * Gives the body of one building as a string. It must take its gradients from the pic it is
 * handed, because that same pic closes the picture in building.
 */
type Draw = (pic: Pic) => string;
/**
 * The position in this list is the building number less one. WIDTH follows the same order and
 * building treats index 4 as the tall one, so moving or adding an entry means changing those as
 * well. Within an entry, what comes later covers what came before: the altar's rings overlap by 2,
 * with tops at 170, 148 and 128, so that no gap shows between them.
 */
const BUILDING: readonly Draw[] = [
  // 1 altar of generals: three stone rings, great seal, banners
  (pic) =>
    flag(pic, 34, 42, 130, C.red2, 1) +
    flag(pic, 206, 42, 130, C.red2, -1) +
    terrace(pic, 206, 26, FOOT - 26, 0) +
    terrace(pic, 166, 24, FOOT - 48, 0) +
    terrace(pic, 124, 22, FOOT - 68, 0) +
    ink(`M98,${FOOT - 68}h44l14,74h-72Z`, '#f1eddb', 2.6) +
    line(
      [0, 1, 2, 3, 4, 5].map((i) => `M${97 - i * 2.2},${FOOT - 57 + i * 11}h${46 + i * 4.4}`).join(''),
      '#9a9a88',
      1.8,
      0.8,
    ) +
    both(
      ink(`M58,${FOOT - 92}h16v26h-16zM54,${FOOT - 98}h24v8h-24z`, C.gold2, 2.4) +
        ink(
          `M66,${FOOT - 122}C76,${FOOT - 112} 74,${FOOT - 102} 66,${FOOT - 98}C58,${FOOT - 102} 56,${FOOT - 110} 66,${FOOT - 122}Z`,
          '#f9a13a',
          2.2,
        ),
      X,
    ) +
    dot(X, 78, 44, pic.rad({ 0: ['#fff6c8', 0.9], 0.6: ['#ffe08a', 0.5], 1: ['#ffe08a', 0] })) +
    bead(X, 78, 31, pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 3) +
    bead(X, 78, 23, C.red3, 2, C.gold1) +
    object(pic, { icon: 'dragon-head', a: 'gold' }, X, 78, 32, 16) +
    ink(`M104,${FOOT - 86}h32l5,18h-42z`, C.gold2, 2.6),
  // 2 curio shop: striped awning, sign, jars
  (pic) =>
    terrace(pic, 196, 18) +
    wall(pic, X, 118, 156, 62) +
    roof(pic, X, 112, 194, 40, '#3f9a8c') +
    wall(pic, X, 58, 78, 22, C.red3, 2) +
    roof(pic, X, 52, 116, 32, '#3f9a8c') +
    ink(
      'M50,128H190L198,152Q189,160 180,152Q171,160 162,152Q153,160 144,152Q135,160 126,152Q117,160 108,152Q99,160 90,152Q81,160 72,152Q63,160 54,152Q46,158 42,152Z',
      '#fbeed0',
      2.4,
    ) +
    flat(
      'M66,129H84L80,151L63,153ZM102,129H120L120,151H99ZM138,129H156L160,151L138,153ZM172,129H188L195,151L178,152Z',
      C.red2,
      0.95,
    ) +
    group(
      bead(0, 0, 15, pic.lin({ 0: C.gold0, 1: C.gold3 }), 2.6) + ink('M-5,-5H5V5H-5Z', '#5e3324', 1.8),
      'translate(120 98)',
    ) +
    ink('M38,178h22l-3,18h-16zM182,172h24l-4,24h-16z', '#5aa8c4', 2.4) +
    ink('M62,182h16v14h-16z', '#c98f52', 2.4) +
    lantern(pic, 30, 126) +
    lantern(pic, 210, 126),
  // 3 arena: open stage, drums, crossed swords
  (pic) =>
    flag(pic, 30, 60, 116, C.azure2, 1) +
    flag(pic, 210, 60, 116, C.red2, -1) +
    roof(pic, X, 76, 172, 44, '#c8574a') +
    ink('M52,84H188V98H52Z', C.azure3, 2.4) +
    line('M58,91H182', C.gold1, 2.2) +
    flat('M58,98H182V152H58Z', '#4a2f3f') +
    flat('M74,152L104,100H136L166,152Z', '#ffd98a', 0.28) +
    both(ink('M50,84h11v72h-11z', C.red3, 2.4), X) +
    object(pic, { icon: 'crossed-swords', a: 'steel' }, X, 124, 50, 22) +
    ink(`M28,150H212L222,${FOOT}H18Z`, pic.lin({ 0: '#e0ac6c', 0.35: '#c58a4c', 0.36: '#8f5a38', 1: '#6e422e' }), W) +
    line(`M26,166H214`, '#f7d49a', 2.4, 0.8) +
    line([56, 88, 152, 184].map((x) => `M${x},170V${FOOT - 3}`).join(''), '#4f2f26', 2, 0.6) +
    ink(`M100,164h40l6,${FOOT - 160}h-52z`, '#d99f62', 2.4) +
    line(`M98,174h44M97,184h46`, '#7a4a30', 1.8, 0.7) +
    both(
      group(
        `${ink('M-17,-13H17V13H-17Z', C.red2, 2.6)}<ellipse cx="0" cy="-13" rx="17" ry="5" fill="#fbeed0" stroke="${INK}" stroke-width="2.4"/>${line('M-16,-4H16', C.gold1, 2)}`,
        'translate(40 146)',
      ),
      X,
    ),
  // 4 forge: dark roof, chimney, fire
  (pic) =>
    group(
      dot(0, 0, 13, '#e8ecee', 0.75) + dot(12, -16, 10, '#e8ecee', 0.6) + dot(2, -30, 7, '#e8ecee', 0.45),
      'translate(176 34)',
    ) +
    ink('M160,48h30v70h-30z', pic.lin({ 0: '#b9a79a', 1: '#7d6a66' }), W) +
    ink('M156,42h38v12h-38z', '#8d7a74', 2.6) +
    line('M164,70h10M178,84h10M164,98h10', '#5c4a4c', 2, 0.6) +
    terrace(pic, 200, 18, FOOT - 18, 0, '#c9c3b8') +
    wall(pic, X, 108, 168, 72, '#7a4634', 1) +
    ink('M70,180V140Q70,116 96,116H144Q170,116 170,140V180Z', '#4a3038', W) +
    ink(
      'M80,180V146Q80,126 100,126H140Q160,126 160,146V180Z',
      pic.rad({ 0: '#fff6b0', 0.45: '#fbab3f', 1: '#d8402f' }, 0.5, 0.8, 0.7),
      2.4,
    ) +
    ink('M120,134C138,152 134,168 120,178C106,168 104,156 112,148C114,154 118,152 120,134Z', '#fff0a0', 2) +
    roof(pic, X, 102, 206, 48, '#56627c') +
    object(pic, { icon: 'anvil', a: 'steel' }, 50, 176, 46, 30) +
    object(pic, { icon: 'flat-hammer', a: 'steel', b: 'wood', side: 'bl' }, X, 74, 34, 30),
  // 5 tower: five storeys and a spire
  (pic) =>
    terrace(pic, 150, 18, FOOT - 18, 34) +
    [0, 1, 2, 3, 4]
      .map((i) => {
        // The storeys shrink from 104 to 87, 70, 53 and 36. Only the lower two walls have three
        // bays: on the third, 52 wide, the lattice panels would be little more than 1 wide.
        const w = 104 - i * 17;
        // Base line of the storey: 178, 142, 106, 70 and 34. The top roof then has its eaves at 10
        // and its ridge beam starts at -12, which is where the spire ends; changing the step of 36
        // means moving the spire and the extra height in building.
        const y = 178 - i * 36;
        // The wall ends 1 below the base line, and the finished list is reversed so that the top
        // storey is painted first. Each lower roof then covers the foot of the wall above it; in
        // the other order the walls would stand in front of the roofs.
        return (
          wall(pic, X, y - 22, w - 18, 22 + 1, C.red3, i < 2 ? 3 : 1) +
          roof(pic, X, y - 24, w + 22, 17, i % 2 ? '#3a8fae' : '#2f7fa0', 0.62)
        );
      })
      .reverse()
      .join('') +
    line('M120,-34V-12', INK, 7) +
    line('M120,-34V-12', C.gold2, 3.4) +
    bead(120, -36, 6.5, '#8fe6d0', 2.4),
  // 6 shrine: moon gate, incense burner, violet roof
  (pic) =>
    terrace(pic, 204, 20) +
    wall(pic, X, 108, 160, 70, '#5a4a86', 1) +
    bead(X, 146, 32, pic.rad({ 0: '#fff8dc', 0.6: '#b9a5ee', 1: '#54438c' }), 3) +
    loop(X, 146, 35.5, C.gold1, 3) +
    object(pic, { icon: 'lotus', a: 'pink' }, X, 150, 36, 22) +
    both(ink('M50,128h20v26h-20z', '#ffe2a0', 2) + line('M60,128v26M50,141h20', '#5a4a86', 1.8), X) +
    roof(pic, X, 102, 200, 46, '#7f68b8') +
    roof(pic, X, 54, 96, 26, '#7f68b8') +
    both(
      ink(`M26,${FOOT - 30}h18l-3,26h-12zM22,${FOOT - 36}h26v8h-26z`, C.gold2, 2.4) +
        line(`M35,${FOOT - 38}c-6,-8 6,-12 0,-22`, '#efe9ff', 3, 0.8),
      X,
    ),
  // 7 summoning ring: five elements round a portal
  (pic) =>
    terrace(pic, 200, 22, FOOT - 22, 50, '#c8d6d4') +
    terrace(pic, 150, 18, FOOT - 38, 0, '#c8d6d4') +
    oval(X, FOOT - 36, 58, 9, '#bff3ea', 0.8) +
    loop(X, 94, 62, INK, 21) +
    loop(X, 94, 62, pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 15) +
    bead(X, 94, 53, pic.rad({ 0: '#ffffff', 0.35: '#a9f0e4', 0.75: '#3a9ab8', 1: '#24577e' }), 2.6) +
    line('M92,94C92,66 148,66 148,94C148,116 108,116 108,96C108,84 132,82 132,95', '#fff', 4, 0.75) +
    [
      ['#62c79d', 0],
      ['#e5553f', 72],
      ['#e0b060', 144],
      ['#e4ebf2', 216],
      ['#56b2de', 288],
    ]
      .map(([c, a]) => {
        // Angle from the top, clockwise, in radians. The rows mix strings and numbers, so
        // TypeScript gives both c and a the joint type, which is why Number and String are called
        // here.
        const r = (Number(a) * Math.PI) / 180;
        // Sine for x and minus cosine for y start the round at the top. The radius 62 is that of
        // the ring itself, so the beads sit on the middle of its band: 72 degrees gives about 179
        // and 75.
        return bead(
          X + Math.sin(r) * 62,
          94 - Math.cos(r) * 62,
          14,
          pic.rad({ 0: '#ffffff', 0.5: String(c), 1: dark(String(c), 0.35) }, 0.4, 0.35, 0.7),
          2.8,
        );
      })
      .join(''),
  // 8 wandering merchant: wagon with a tent
  (pic) =>
    line('M196,150L226,168', INK, 10) +
    line('M196,150L226,168', '#a4653a', 5) +
    ink('M46,126H194V172H46Z', pic.lin({ 0: '#d99f62', 1: '#8a5434' }), W) +
    line('M50,142H190M50,157H190', '#6a3e2a', 2, 0.6) +
    line('M50,130H190', C.gold1, 2.4) +
    ink('M48,128V92H192V128Z', '#5c3546', 2.6) +
    object(pic, { icon: 'covered-jar', a: 'jade' }, 84, 112, 32, 26) +
    object(pic, { icon: 'tied-scroll', a: 'paper' }, 120, 112, 32, 26) +
    object(pic, { icon: 'round-potion', a: 'violet' }, 156, 112, 32, 26) +
    both(ink('M45,84h9v44h-9z', '#a4653a', 2.2), X) +
    ink(
      'M120,24C152,46 180,60 210,66Q214,84 204,92Q192,84 182,92Q170,84 158,92Q146,84 133,92Q120,84 107,92Q94,84 82,92Q70,84 58,92Q48,84 36,92Q26,84 30,66C60,60 88,46 120,24Z',
      pic.lin({ 0: '#ffe29a', 1: '#e59a3c' }),
      W,
    ) +
    flat(
      'M120,27C108,48 100,70 96,86L82,90Q76,87 72,86C84,66 104,46 120,27ZM120,27C132,48 140,70 144,86L158,90Q164,87 168,86C156,66 136,46 120,27Z',
      C.red2,
      0.9,
    ) +
    ink('M120,8l6,16h-12z', C.gold2, 2.2) +
    both(
      bead(76, 176, 20, '#c98f52', 3) +
        bead(76, 176, 12, '#8a5434', 2) +
        line('M76,158V194M58,176H94M63,163L89,189M89,163L63,189', '#5c3524', 2.4) +
        bead(76, 176, 4.5, C.gold2, 2),
      X,
    ) +
    lantern(pic, 30, 112) +
    lantern(pic, 210, 112) +
    ink('M12,176h30v20h-30z', '#c98f52', 2.6) +
    line('M12,186h30M27,176v20', '#6a3e2a', 2),
];
/**
 * Width on the ground for each entry of BUILDING, in the same order. It places only the shadow and
 * the two bushes and does not scale the drawing, so it has to be kept in step by hand: 206 is the
 * altar's lowest ring and 150 the tower's terrace.
 */
const WIDTH = [206, 196, 204, 200, 150, 204, 200, 190];

/** Building 1 to 8 in a box of 260 x 220; the locked state is the same drawing without colour. The tower is 50 taller. */
export function building(k: number, locked = false): string {
  // One Pic serves the whole picture: shadow, building and bushes take their fills from it before
  // it is closed with end.
  const pic = new Pic();
  // Numbers start at 1 and wrap round, so 8 gives index 7 and 9 gives 0 again. Zero gives -1, for
  // which there is no entry, and the call of the drawing then fails.
  const i = (k - 1) % BUILDING.length;
  const half = WIDTH[i]! / 2;
  // The shadow comes first to lie under the building, and the bushes last so that they stand in
  // front of its corners.
  const body =
    shadow(pic, WIDTH[i]!) +
    BUILDING[i]!(pic) +
    bush(pic, X - half - 2, FOOT + 2, 0.9) +
    bush(pic, X + half + 4, FOOT + 4, 0.75, '#5aa67c');
  // The spire's bead reaches up to about -42, so the tower needs room above 0.
  const tall = i === 4 ? 50 : 0;
  // The box starts at -10, which leaves a margin of 10 on both sides of the 240 wide drawing. For
  // the tower it starts at -50 and is 270 high, so the lower edge stays at 220 and FOOT is equally
  // far above it in all eight pictures.
  const svg = pic.end(260, 220 + tall, body, `-10 ${-tall} 260 ${220 + tall}`);
  // The colour is taken out of the finished picture, so the locked and the open state cannot
  // differ in shape or size.
  return locked ? greyed(svg) : svg;
}
/** Soft light behind a building that can be entered. */
export function buildingGlow(): string {
  // The oval is centred on 130, since a building's middle of 120 lies 130 from the left edge of a
  // box that begins at -10. The height is 220 here even though the tower's picture has 270.
  const pic = new Pic();
  return pic.end(
    260,
    220,
    oval(130, 130, 128, 90, pic.rad({ 0: ['#fff2b0', 0.75], 0.6: ['#ffe08a', 0.3], 1: ['#ffe08a', 0] })),
  );
}

/** A band that narrows with distance, through points (x, y, half width); lying across, it is seen flatter. */
function road(points: readonly (readonly [number, number, number])[], grow: number): string {
  // One edge of the band: each point is moved at right angles to the road, to one side for s = -1
  // and to the other for 1. `grow` is added to every half width, which is how the shade becomes
  // wider than the road it lies under.
  const side = (s: number) =>
    points.map(([x, y, w], i) => {
      // The direction at a point runs from the point before it to the one after it. At either end
      // the point itself stands in for the missing neighbour.
      const a = points[Math.max(0, i - 1)]!;
      const b = points[Math.min(points.length - 1, i + 1)]!;
      const dx = b[0] - a[0];
      const dy = b[1] - a[1];
      // If both neighbours lie on the same spot, the length is 0; taking 1 instead gives an offset
      // of 0 rather than NaN in the path.
      const len = Math.hypot(dx, dy) || 1;
      // The vertical part is halved to make the ground look flat. With a half width of 20, a road
      // running across is 10 up and 10 down, while one running towards the viewer keeps 20 to each
      // side.
      return [x - (s * dy * (w + grow)) / len, y + (s * dx * (w + grow) * 0.5) / len] as const;
    });
  // Turns points into cubic curves that pass through all of them, by the Catmull-Rom rule. It
  // leaves out the first point, so the caller must already have moved there.
  const smooth = (q: readonly (readonly [number, number])[]) =>
    q
      .slice(1)
      .map((b, i) => {
        // The index counts from the shortened list, so b is q[i + 1], a is q[i] and the point
        // after b is q[i + 2].
        const a = q[i]!;
        const before = q[i - 1] ?? a;
        const after = q[i + 2] ?? b;
        // Each control point lies a sixth of the distance between the neighbours away from its own
        // point, which gives adjoining pieces the same direction. For 0,0 then 60,0 then 120,60
        // the first piece is C10,0 40,-10 60,0.
        return `C${n(a[0] + (b[0] - before[0]) / 6)},${n(a[1] + (b[1] - before[1]) / 6)} ${n(b[0] - (after[0] - a[0]) / 6)},${n(b[1] - (after[1] - a[1]) / 6)} ${n(b[0])},${n(b[1])}`;
      })
      .join('');
  const l = side(-1);
  // The second edge is reversed so that the outline goes out along one side and returns along the
  // other. Unreversed, the closed shape would cross itself.
  const r = side(1).reverse();
  // Straight lines join the two edges at the ends of the road. The list must hold at least one
  // point, as the first of each edge is read directly.
  return `M${n(l[0]![0])},${n(l[0]![1])}${smooth(l)}L${n(r[0]![0])},${n(r[0]![1])}${smooth(r)}Z`;
}
/**
 * Three trees round one origin, each given as x, y and size. The largest comes last and stands
 * lowest, so it covers the other two in part.
 */
const grove = (x: number, y: number, k: number, tone: string): string =>
  group(
    scatter('-26 0 0.8, 24 2 0.86, 0 4 1.1', (dx, dy, q) =>
      group(
        flat('M0,-46C10,-30 22,-14 20,-4C16,4 -16,4 -20,-4C-22,-14 -10,-30 0,-46Z', tone) +
          flat('M0,-46C10,-30 22,-14 20,-4C18,0 10,2 2,2C10,-10 10,-28 0,-46Z', light(tone, 0.4), 0.5),
        `translate(${dx} ${dy}) scale(${q})`,
      ),
    ),
    `translate(${x} ${y}) scale(${k})`,
  );

/** Peach tree in flower. */
const blossom = (x: number, y: number, k: number, tone = '#f2a9b4'): string =>
  group(
    line('M0,0C-2,-14 4,-22 0,-34M1,-18L14,-30', '#8a6658', 5) +
      scatter('-16 -38 15, 15 -40 16, 0 -54 18, -2 -36 14', (cx, cy, r) => dot(cx, cy, r, tone)) +
      scatter('-20 -43 7, 11 -46 8, -4 -61 9', (cx, cy, r) => dot(cx, cy, r, light(tone, 0.55))),
    `translate(${x} ${y}) scale(${k})`,
  );
/** Pond with lotus leaves. */
const pond = (pic: Pic, x: number, y: number, k: number): string =>
  group(
    oval(0, 3, 104, 35, '#2f7a66', 0.35) +
      oval(0, 0, 100, 32, pic.lin({ 0: '#cdeeee', 0.5: '#7fc4cf', 1: '#4c9db4' })) +
      line('M-62,-6H-22M-4,-14H34M10,8H58M-46,14H-8', '#ffffff', 2.6, 0.55) +
      scatter('-40 4 15, -14 -6 10, 44 -6 13, 26 14 17', (cx, cy, r) => oval(cx, cy, r, r * 0.42, '#4f9f7c')) +
      scatter('-34 -4, 32 6', (cx, cy) =>
        group(
          flat(
            'M0,0C-9,-2 -11,-9 -9,-12C-5,-10 -4,-9 -3,-8C-3,-13 -1,-16 0,-17C1,-16 3,-13 3,-8C4,-9 5,-10 9,-12C11,-9 9,-2 0,0Z',
            '#f8b9c6',
          ),
          `translate(${cx} ${cy})`,
        ),
      ),
    `translate(${x} ${y}) scale(${k})`,
  );

/** Distant houses: flat roofs without ink. */
function quarter(pic: Pic, x: number, y: number, k: number, tone: string, many = 5): string {
  let s = '';
  for (let i = 0; i < many; i++) {
    // Sizes come from the index, not from chance, so the same call always gives the same houses.
    // For five houses the heights are 20, 38, 32, 26 and 20, and the widths 30, 46, 38, 30 and 46.
    const h = 20 + ((i * 7) % 4) * 6;
    const w = 30 + ((i * 5) % 3) * 8;
    // Centres the row on the origin: five houses stand at -76, -38, 0, 38 and 76. The roofs are
    // wider than this step of 38, so neighbours overlap and the later one lies on top.
    const cx = (i - (many - 1) / 2) * 38;
    // Lifts the whole house, foot included, by 0, 15, 10, 5 and 0, so that the row does not stand
    // on one line.
    const up = ((i * 3) % 4) * 5;
    s +=
      flat(
        `M${cx - w / 2},${4 - up}V${-h - up}H${cx + w / 2}V${4 - up}Z`,
        pic.lin({ 0: mix('#fbe9c4', tone, 0.3), 1: mix('#fbe9c4', tone, 0.75) }),
      ) +
      flat(`M${cx - 3},${-h / 2 - up}h6v7h-6z`, '#ffe3a0', 0.9) +
      eaves(cx, -h - up, w / 2 + 9, 17, i % 3 === 1 ? mix('#cf6a55', tone, 0.42) : mix('#2f7fa0', tone, 0.38));
  }
  return group(s, `translate(${x} ${y}) scale(${k})`);
}
/**
 * y is the eave line and `a` the half width there; the ridge lies h higher and has 0.46 of that
 * width. It is a constant declared after quarter, which works because nothing calls quarter while
 * the module loads.
 */
const eaves = (cx: number, y: number, a: number, h: number, tone: string): string =>
  flat(
    `M${n(cx - a)},${y + 1}Q${n(cx - a * 0.56)},${n(y - h * 0.24)} ${n(cx - a * 0.46)},${y - h}H${n(cx + a * 0.46)}Q${n(cx + a * 0.56)},${n(y - h * 0.24)} ${n(cx + a)},${y + 1}Z`,
    tone,
  );
/** The palace at the head of the road, far away: flat like the hills, with a light in every window. */
function palace(pic: Pic, x: number, y: number, k: number): string {
  // A gradient shared by the halls. Inside palace this name hides the function wall.
  const wall = pic.lin({ 0: '#f3d9b4', 1: '#e9e6c4' });
  const red = '#cf7f66';
  const blue = '#5d9fb2';
  // `foot` is the base line. The windows are 15 apart round the middle and half as high as the
  // hall, starting 5 above the foot; five of them span 66, so they fit the hall of 88 but not one
  // of 56.
  const hall = (cx: number, foot: number, w: number, h: number, roofH: number, tone: string, lamps: number) =>
    flat(`M${cx - w / 2},${foot}V${foot - h}H${cx + w / 2}V${foot}Z`, wall) +
    flat(
      times(lamps, (i) => `M${n(cx + (i - (lamps - 1) / 2) * 15 - 3)},${foot - 5}v${-h * 0.5}h6v${h * 0.5}z`),
      '#ffcf7a',
      0.95,
    ) +
    eaves(cx, foot - h, w / 2 + 13, roofH, tone);
  // The rear hall is painted before the front one, whose roof covers its foot at -46. The terrace
  // then covers the last 2 of the front hall. The mast ends at -86, which is the ridge of the rear
  // hall.
  return group(
    hall(-92, 0, 56, 22, 16, blue, 3) +
      hall(92, 0, 56, 22, 16, blue, 3) +
      hall(0, -46, 50, 20, 20, red, 3) +
      hall(0, -18, 88, 24, 16, red, 5) +
      flat('M-66,4H66L74,-20H-74Z', '#dfe6cf') +
      flat('M-14,4H14L10,-20H-10Z', '#fdf5dc') +
      line('M0,-104V-86', red, 4) +
      dot(0, -106, 4, '#ffe08a'),
    `translate(${x} ${y}) scale(${k})`,
  );
}

/**
 * Ground of the city, 1440 x 1560: its middle 720 x 1280 are what a small screen shows, the rest is for tall and wide ones.
 * Drawn in the coordinates of that middle part. Sky and peaks, then terraces like cut paper with pale roads and a round square.
 */
export function cityGround(): string {
  const pic = new Pic();
  const m = MOODS[0]!;
  // The picture runs from L to R, 1440 wide, so that 0 to 720 is the middle part.
  const L = -360;
  const R = 1080;
  // `d` is in absolute coordinates and must lead from the left edge to R, since the path then goes
  // straight down, back and up. A sheet reaches 420 below y, while the next edge lies at most 200
  // lower, so the sheets have to be painted from the farthest to the nearest for each to hide the
  // foot of the last.
  const terraceOf = (y: number, d: string, a: string, b: string) =>
    flat(
      `M${L},${y - 16}${d}V${y + 300}H${L}Z`,
      pic.lin({ 0: ['#1f6a62', 0], 0.05: ['#1f6a62', 0.16], 0.12: ['#1f6a62', 0] }),
    ) +
    flat(`M${L},${y}${d}V${y + 420}H${L}Z`, pic.lin({ 0: light(a, 0.3), 0.12: a, 0.6: b, 1: b })) +
    line(`M${L},${y}${d}`, '#fffbe0', 3.5, 0.55);
  // Peaks and mist are drawn from 0 over a width of 1440; this moves them to start at L.
  const wide = (body: string) => group(body, `translate(${L} 0)`);
  // Points are x, y and half width, and the widths grow with y because lower means nearer. Ends at
  // L - 20, R + 20 and y = 1440 lie outside the picture, which hides the cut. The ends near
  // 440,546 lie under the round square, which covers the joints.
  const ways: (readonly [number, number, number])[][] = [
    [
      [L - 20, 330, 9],
      [-160, 336, 9],
      [14, 402, 12],
      [170, 346, 10],
      [340, 314, 9],
      [500, 318, 9],
      [646, 328, 9],
      [860, 380, 11],
      [R + 20, 400, 13],
    ],
    [
      [L - 20, 452, 15],
      [-240, 470, 16],
      [-133, 495, 17],
      [40, 540, 19],
      [200, 566, 20],
      [360, 556, 20],
    ],
    [
      [520, 556, 19],
      [700, 566, 20],
      [860, 596, 22],
      [987, 635, 24],
      [R + 20, 664, 26],
    ],
    [
      [340, 566, 15],
      [252, 630, 18],
      [238, 730, 21],
      [286, 836, 25],
      [374, 930, 29],
      [378, 1070, 34],
      [326, 1230, 40],
      [344, 1440, 48],
    ],
    [
      [412, 530, 16],
      [404, 440, 12],
      [420, 370, 9],
      [420, 296, 6],
    ],
  ];
  // Draws one layer for all the roads at a time: first the shade, then the stone, then a pale
  // strip of 0.45 of the width. Finishing road after road would throw the shade of one on the
  // stone of another where they meet.
  const each = (f: (q: readonly (readonly [number, number, number])[]) => string) => ways.map(f).join('');
  const stone = pic.lin({ 0: '#fdf5dc', 1: '#ecdcb4' });
  // Painted from the sky forwards. Houses, trees and ponds follow directly after their own
  // terrace, because the next sheet covers whatever reaches below its edge. Roads cross several
  // terraces and so come after the last one, and the low clouds lie over everything.
  return pic.end(
    1440,
    1560,
    rect(L, -140, 1440, 800, pic.lin({ 0: '#4f9dba', 0.3: '#9fd0d3', 0.56: '#fbeecd' })) +
      dot(150, 150, 130, pic.rad({ 0: ['#fffbe0', 0.75], 1: ['#fffbe0', 0] })) +
      dot(150, 150, 56, '#fff8dc') +
      cloud(330, -30, 260, '#fffaf0', 0.8) +
      cloud(-300, 40, 280, '#fffaf0', 0.75) +
      cloud(800, 30, 260, '#fffaf0', 0.75) +
      wide(
        peaks(pic, 'cityfar', 1440, 330, 170, 300, 160, '#8abccb', m.mist) +
          mistBand(pic, 190, 170, 1440, m.mist, 0.8) +
          peaks(pic, 'citymid', 1440, 350, 80, 170, 190, '#4d9aa6', m.mist) +
          mistBand(pic, 250, 90, 1440, m.mist, 0.6),
      ) +
      terraceOf(286, `C-200,262 20,300 200,284S560,262 720,290S1000,300 ${R},280`, '#b4dcae', '#7fbf98') +
      quarter(pic, -200, 300, 0.9, '#b4dcae', 7) +
      quarter(pic, 820, 304, 0.85, '#b4dcae', 6) +
      palace(pic, 420, 292, 1.02) +
      blossom(262, 302, 0.6) +
      blossom(590, 302, 0.6, '#f6c0c4') +
      terraceOf(452, `C-160,420 60,470 240,452S620,430 760,458S980,470 ${R},446`, '#a0d2a2', '#5dab8a') +
      grove(-60, 452, 0.8, '#4f9f88') +
      grove(214, 460, 0.7, '#4f9f88') +
      grove(610, 452, 0.75, '#4f9f88') +
      quarter(pic, 900, 470, 1.25, '#9fd0a4', 5) +
      quarter(pic, -270, 440, 1.2, '#9fd0a4', 4) +
      blossom(700, 486, 0.9) +
      terraceOf(652, `C-180,680 40,640 200,668S560,690 720,650S980,640 ${R},668`, '#92cb98', '#4a9b82') +
      grove(-90, 690, 1, '#3c8f7c') +
      grove(20, 668, 0.8, '#3c8f7c') +
      grove(700, 668, 0.9, '#3c8f7c') +
      grove(860, 720, 1.1, '#3c8f7c') +
      pond(pic, -220, 770, 1.1) +
      blossom(-110, 790, 1.2) +
      quarter(pic, 960, 800, 1.7, '#8cc99a', 4) +
      terraceOf(850, `C-200,820 60,880 260,850S620,826 780,862S980,880 ${R},842`, '#82c291', '#3c8d78') +
      grove(30, 872, 1.05, '#2f8272') +
      grove(690, 862, 1, '#2f8272') +
      grove(-200, 880, 1.3, '#2f8272') +
      grove(940, 890, 1.2, '#2f8272') +
      blossom(790, 910, 1.3) +
      terraceOf(1050, `C-160,1084 80,1030 260,1062S620,1080 760,1044S1000,1040 ${R},1070`, '#70b488', '#2f7c6f') +
      grove(86, 1074, 1, '#26736a') +
      grove(-220, 1100, 1.4, '#26736a') +
      pond(pic, 566, 1066, 0.84) +
      blossom(478, 1062, 1.05) +
      pond(pic, 930, 1150, 1.4) +
      blossom(-90, 1110, 1.5) +
      terraceOf(1250, `C-180,1220 60,1280 240,1256S600,1230 780,1262S1000,1280 ${R},1246`, '#5fa47c', '#256258') +
      grove(130, 1290, 1.3, '#1f5f58') +
      grove(640, 1290, 1.3, '#1f5f58') +
      grove(900, 1300, 1.5, '#1f5f58') +
      each((q) => flat(road(q, 4), '#2f7a66', 0.28)) +
      oval(440, 552, 206, 68, '#2f7a66', 0.28) +
      each((q) => flat(road(q, 0), stone)) +
      oval(440, 546, 200, 63, stone) +
      each((q) =>
        flat(
          road(
            q.map(([x, y, w]) => [x, y, w * 0.45] as const),
            0,
          ),
          '#fffaf0',
          0.5,
        ),
      ) +
      ovalLine(440, 544, 184, 55, '#d9c49b', 3, 0.8) +
      oval(440, 544, 92, 27, '#fffaf0', 0.7) +
      ovalLine(440, 544, 92, 27, '#d9c49b', 2.4, 0.8) +
      line(
        [0, 1, 2, 3, 4, 5, 6, 7]
          .map((i) => {
            // Eight joints, 45 degrees apart. The start of 0.39, about 22 degrees, keeps them off
            // the upright and the level line.
            const a = (i * Math.PI) / 4 + 0.39;
            // Both ends use a height of about 0.3 of the width, like the ovals of the square, so
            // the joints run from just outside the inner ring to just inside the outer one. The
            // first goes from about 531,555 to 606,565.
            return `M${n(440 + Math.cos(a) * 98)},${n(544 + Math.sin(a) * 29)}L${n(440 + Math.cos(a) * 180)},${n(544 + Math.sin(a) * 54)}`;
          })
          .join(''),
        '#d9c49b',
        2.4,
        0.7,
      ) +
      cloud(640, 770, 190, '#fffaf0', 0.6) +
      cloud(-60, 1010, 200, '#fffaf0', 0.6) +
      cloud(860, 980, 240, '#fffaf0', 0.7) +
      cloud(-340, 600, 220, '#fffaf0', 0.75),
    `${L} -140 1440 1560`,
  );
}
