/*
 * Draws the thing a figure holds, as a piece of SVG around the origin, with y growing downwards.
 * `drawWeapon` mixes the metals and a tassel from the look's robe, then hands them to the one
 * recipe in `WEAPON` that the look names. Most recipes draw their thing upright and lean it at the
 * end, and the origin stays fixed in that turn. Gradients are made on the caller's `Pic`, so the
 * piece belongs in the drawing which that same `Pic` ends.
 */
import type { Look, Robe } from './look.ts';
import {
  bead,
  both,
  dark,
  dot,
  FIGURE_INK,
  group,
  INK,
  ink,
  light,
  line,
  loop,
  mix,
  type Pic,
  times,
} from './paint.ts';

const wood = '#a4653a';

/**
 * A wide ink line under a narrower coloured one leaves an outline of `FIGURE_INK` - 0.5 on each
 * side. `from` is the upper end and must be the smaller number; the shine stops 4 short of both
 * ends.
 */
const pole = (from: number, to: number, c: string, w = 11): string =>
  line(`M0,${from}V${to}`, INK, w + 2 * FIGURE_INK - 1) +
  line(`M0,${from}V${to}`, c, w) +
  line(`M-2.5,${from + 4}V${to - 4}`, light(c, 0.5), 2.6, 0.6);

/**
 * Turns about the origin: positive degrees lean the top to the right, negative ones to the left.
 */
const tilt = (body: string, degrees: number): string => group(body, `rotate(${degrees})`);

interface Workshop {
  /**
   * For recipes that need a gradient of their own, such as the hammer's head, whose colour depends
   * on the robe.
   */
  pic: Pic;
  robe: Robe;
  steel: string;
  gold: string;
  /**
   * (x, y) is the upper end, from which the tassel hangs.
   */
  tassel: (x: number, y: number) => string;
}

/**
 * The `Record` type demands a recipe for each weapon a look can name, so a new name won't compile
 * without one. Within a recipe later shapes cover earlier ones: collars come after shaft and blade
 * to hide the joint.
 */
const WEAPON: Record<Look['weapon'], (workshop: Workshop) => string> = {
  sword: ({ steel, gold, robe, tassel }) =>
    tilt(
      ink('M-12,-30L-11,-250L0,-282L11,-250L12,-30Z', steel, FIGURE_INK) +
        line('M0,-262V-40', '#7e93a8', 3, 0.8) +
        ink('M-34,-40Q0,-22 34,-40L30,-20Q0,-8 -30,-20Z', gold, FIGURE_INK) +
        line('M0,-16V34', INK, 23) +
        line('M0,-14V32', dark(robe.main, 0.2), 12) +
        bead(0, 42, 11, robe.accent, 4.6) +
        tassel(2, 52),
      16,
    ),
  // The ring at the end is a 13 wide ink loop under a 5 wide golden one, which leaves 4 of ink on
  // either side.
  sabre: ({ steel, gold }) =>
    tilt(
      ink('M-14,-30C-18,-120 -10,-190 34,-262C44,-190 34,-110 16,-30Z', steel, FIGURE_INK) +
        line('M2,-44C0,-120 10,-180 30,-232', '#7e93a8', 3.4, 0.7) +
        ink('M-30,-34H32L28,-16H-26Z', gold, FIGURE_INK) +
        line('M0,-12V38', INK, 23) +
        line('M0,-10V36', wood, 12) +
        loop(0, 52, 12, INK, 13) +
        loop(0, 52, 12, '#e9b44f', 5),
      14,
    ),
  spear: ({ steel, gold }) =>
    tilt(
      pole(-252, 330, wood) +
        ink('M0,-346L20,-276L0,-244L-20,-276Z', steel, FIGURE_INK) +
        line('M0,-330V-256', '#7e93a8', 3) +
        ink('M-13,-250H13L10,-226H-10Z', gold, 4.6) +
        ink('M-10,-226Q0,-220 10,-226Q30,-190 20,-166Q0,-176 -20,-166Q-30,-190 -10,-226Z', '#d9483a', 4.6),
      9,
    ),
  // The ink prongs begin 4 to 6 units higher than the pale ones, so that the tips keep a dark edge
  // too.
  trident: ({ gold, robe }) =>
    tilt(
      pole(-236, 330, mix(robe.trim, wood, 0.5)) +
        line('M-40,-326V-280Q-40,-244 0,-244Q40,-244 40,-280V-326M0,-350V-240', INK, 24) +
        line('M-40,-322V-280Q-40,-244 0,-244Q40,-244 40,-280V-322M0,-344V-240', '#dbe6ee', 12) +
        ink('M-14,-240H14L10,-210H-10Z', gold, 4.6) +
        bead(0, -196, 9, robe.accent, 4),
      9,
    ),
  glaive: ({ steel, gold, tassel }) =>
    tilt(
      pole(-210, 330, dark(wood, 0.2)) +
        ink('M-12,-206C-34,-280 -6,-350 46,-372C36,-340 54,-310 40,-270L58,-262L34,-238L16,-206Z', steel, FIGURE_INK) +
        line('M-2,-216C-12,-276 2,-322 32,-348', '#7e93a8', 3.6, 0.8) +
        ink('M-19,-212H22L16,-184H-14Z', gold, 4.6) +
        tassel(0, -184) +
        ink('M0,352L12,322H-12Z', gold, 4.6),
      9,
    ),
  // The small rings sit about 57 from the middle of the big one, close to the sum of the radii, 44
  // + 12, so they seem to hang on its rim.
  staff: ({ gold, robe }) =>
    tilt(
      pole(-200, 330, wood) +
        loop(0, -252, 44, INK, 21) +
        loop(0, -252, 44, '#edbc54', 10) +
        [-34, 34].map((x) => loop(x, -206, 12, INK, 11) + loop(x, -206, 12, '#fbe3a0', 4)).join('') +
        bead(0, -252, 15, robe.accent, 4.6) +
        ink('M0,-322L11,-298H-11Z', gold, 4.6),
      7,
    ),
  hammer: ({ gold, robe, pic }) =>
    tilt(
      pole(-150, 130, wood, 13) +
        ink(
          'M-62,-236Q-74,-190 -62,-146H62Q74,-190 62,-236Z',
          pic.lit(mix(robe.main, '#9fb0c0', 0.5), 0.3, 0.35),
          FIGURE_INK,
        ) +
        ink('M-74,-242H-48V-140H-74ZM48,-242H74V-140H48Z', gold, FIGURE_INK) +
        bead(0, -191, 19, robe.accent, 4.6) +
        line('M-40,-222H40', '#fff', 5, 0.5),
      18,
    ),
  // The golden socket comes last: it covers the top of the pole and the inner edges of the blade
  // and the spike behind it.
  axe: ({ steel, gold }) =>
    tilt(
      pole(-230, 200, wood, 13) +
        ink('M6,-232C50,-262 84,-250 104,-216C100,-166 74,-130 34,-118C38,-150 26,-166 6,-172Z', steel, FIGURE_INK) +
        ink('M-6,-226L-40,-212L-34,-180L-6,-178Z', steel, FIGURE_INK) +
        line('M96,-214C92,-170 72,-142 44,-130', '#7e93a8', 4, 0.8) +
        ink('M-17,-240H17V-164H-17Z', gold, 4.6),
      14,
    ),
  bow: ({ robe }) =>
    tilt(
      line('M-14,-214C58,-150 58,-40 0,0C58,40 58,150 -14,214', INK, 24) +
        line('M-14,-214C58,-150 58,-40 0,0C58,40 58,150 -14,214', robe.trim, 13) +
        line('M-14,-214V214', '#fff8e0', 3.4) +
        line('M0,-22V22', robe.main, 17),
      8,
    ),
  // Three leaves are mirrored into six, and the upright seventh is laid over them. The bead hides
  // the point where they meet.
  fan: ({ robe, pic }) =>
    group(
      both(
        ['-64', '-42', '-20']
          .map((a, i) =>
            group(
              ink(
                'M0,-16C-34,-70 -36,-130 0,-172C36,-130 34,-70 0,-16Z',
                pic.lit(i % 2 ? light(robe.accent, 0.25) : '#fdf6e6', 0.1, 0.2),
                4.8,
              ) + line('M0,-26V-150', dark(robe.accent, 0.3), 2.8, 0.6),
              `rotate(${a})`,
            ),
          )
          .join(''),
        0,
      ) +
        ink('M0,-16C-34,-70 -36,-136 0,-182C36,-136 34,-70 0,-16Z', pic.lit('#fdf6e6', 0.1, 0.2), 4.8) +
        line('M0,-26V-160', dark(robe.accent, 0.3), 2.8, 0.6) +
        line('M0,-20V34', INK, 22) +
        line('M0,-18V32', wood, 11) +
        bead(0, -18, 13, robe.main, 4.4),
      'rotate(30) scale(.8)',
    ),
  brush: ({ gold, tassel, pic }) =>
    tilt(
      pole(-170, 150, '#c98f52', 13) +
        ink(
          'M-19,-176C-36,-220 -20,-262 6,-300C14,-262 38,-220 19,-176Z',
          pic.lin({ 0: '#2d2840', 0.6: '#4a4566', 1: '#fdf6e6' }),
          FIGURE_INK,
        ) +
        ink('M-16,-184H16V-160H-16Z', gold, 4.6) +
        tassel(0, 152),
      16,
    ),
  // Drawn lying down, unlike the others, so the negative turn lifts its right end.
  flute: ({ tassel }) =>
    tilt(
      line('M-96,0H124', INK, 27) +
        line('M-96,0H124', '#7cc3a0', 16) +
        line('M-92,-4H120', '#d6eedf', 4, 0.8) +
        [-10, 26, 54, 82].map((x) => dot(x, 0, 4.4, INK)).join('') +
        tassel(108, 10),
      -34,
    ),
  // The lamp is shifted to (84, -146), which puts its cap over the end of the arm at (84, -160).
  // Move both together.
  lantern: ({ gold, pic }) =>
    tilt(
      pole(-160, 60, wood, 9) +
        line('M0,-160Q50,-190 84,-160', INK, 15) +
        line('M0,-160Q50,-190 84,-160', wood, 6) +
        group(
          ink(
            'M-40,0Q-56,44 -34,84H34Q56,44 40,0Z',
            pic.rad({ 0: '#fff6c0', 0.6: '#f7a552', 1: '#d9503f' }),
            FIGURE_INK,
          ) +
            ink('M-34,-10H34V6H-34ZM-30,80H30V94H-30Z', gold, 4.6) +
            line('M-14,8Q-22,44 -12,78M14,8Q22,44 12,78', '#b0402f', 3, 0.6) +
            line('M0,96V126', '#d9483a', 6),
          'translate(84 -146)',
        ),
      6,
    ),
  // The ribs end at x ±47 and ±94, where the scallops of the hem meet; a change to the hem must
  // move them too.
  umbrella: ({ gold, robe, pic }) =>
    group(
      pole(-230, 70, '#c98f52', 9) +
        ink(
          'M0,-264C66,-256 124,-214 140,-150Q116,-164 94,-148Q70,-164 47,-148Q24,-164 0,-148Q-24,-164 -47,-148Q-70,-164 -94,-148Q-116,-164 -140,-150C-124,-214 -66,-256 0,-264Z',
          pic.lit(robe.accent, 0.3, 0.2),
          FIGURE_INK,
        ) +
        line(
          'M0,-260Q-36,-210 -47,-150M0,-260Q36,-210 47,-150M0,-260Q-80,-220 -94,-150M0,-260Q80,-220 94,-150',
          dark(robe.accent, 0.4),
          3,
          0.6,
        ) +
        ink('M0,-288L8,-262H-8Z', gold, 4),
      'rotate(15) scale(.82)',
    ),
  gourd: ({ pic }) =>
    ink(
      'M-8,-62C-40,-56 -48,-18 -22,-2C-66,10 -70,92 0,96C70,92 66,10 22,-2C48,-18 40,-56 8,-62L12,-86H-12Z',
      pic.lin({ 0: '#f7c56a', 1: '#b5622c' }),
      FIGURE_INK,
    ) +
    line('M-26,-4Q0,8 26,-4', '#d9483a', 9) +
    line('M-34,34C-36,56 -28,72 -16,78', '#fff2c4', 7, 0.6) +
    dot(14, 46, 12, '#fff6d6', 0.25) +
    ink('M-13,-100H13V-84H-13Z', '#9c4a32', 4.4),
  lotus: () =>
    group(
      line('M0,110C-6,60 6,30 0,-6', INK, 17) +
        line('M0,110C-6,60 6,30 0,-6', '#4da585', 7.5) +
        both(
          ink('M0,-10C-44,-20 -80,-50 -86,-92C-48,-90 -14,-60 0,-10Z', '#f6a9b8', FIGURE_INK) +
            ink('M0,-10C-30,-34 -52,-82 -42,-126C-10,-108 6,-60 0,-10Z', '#fbc4cd', FIGURE_INK),
          0,
        ) +
        ink('M0,-8C-26,-46 -26,-100 0,-140C26,-100 26,-46 0,-8Z', '#fde0e2', FIGURE_INK) +
        line('M0,-30V-112', '#ee8aa0', 3, 0.6),
      'translate(0 -20) rotate(10)',
    ),
  // The beads are 72 from the middle of the hoop, right on its rim. Starting at 30 degrees in
  // steps of 60 leaves the lowest point free, which lies at y -2, next to the origin.
  hoop: () =>
    loop(0, -74, 72, INK, 27) +
    loop(0, -74, 72, '#efb94e', 16) +
    line('M-62,-104A70 70 0 0 1 -6,-146', '#fff6d6', 5) +
    [30, 90, 150, 210, 270, 330]
      .map((a) => group(bead(0, -72, 6, '#d9483a', 2.6), `translate(0 -74) rotate(${a})`))
      .join(''),
  claws: ({ steel, gold }) =>
    tilt(
      [-20, 0, 20]
        .map((x) =>
          ink(
            `M${x - 8},-14C${x - 10},-60 ${x - 2},-96 ${x + 18},-126C${x + 22},-90 ${x + 18},-50 ${x + 8},-14Z`,
            steel,
            4.8,
          ),
        )
        .join('') + ink('M-34,-22H34V2H-34Z', gold, FIGURE_INK),
      30,
    ),
  beads: ({ tassel }) =>
    times(11, (i) => {
      // The angle runs clockwise from the top of an oval around (0, 52). Bead 0 is at (0, -6),
      // close to the origin; the golden bead 5 is at about (13, 108), near the bottom.
      const a = (i / 11) * Math.PI * 2;
      return bead(Math.sin(a) * 46, 52 - Math.cos(a) * 58, 13, i === 5 ? '#f0bd52' : '#9c4a32', 4.2);
    }) + tassel(0, 122),
  scroll: ({ gold, robe, pic }) =>
    tilt(
      ink('M-24,-130H24V110H-24Z', pic.lin({ 0: '#fffaf0', 1: '#e7d3a8' }, 0, 0, 1, 0), FIGURE_INK) +
        ink('M-32,-148H32V-126H-32ZM-32,104H32V126H-32Z', gold, FIGURE_INK) +
        ink('M-24,-24H24V8H-24Z', robe.main, 4.4),
      20,
    ),
};

export function drawWeapon({ weapon, robe }: Look, pic: Pic): string {
  // A robe of exactly this pale colour gives its accent to the tassel instead. The text is
  // compared as it stands, so the same colour spelt in capitals would not match.
  const silk = robe.main === '#efe6d6' ? robe.accent : robe.main;
  // The steel runs from left to right, and its stops at 0.5 and 0.52 are so close that they look
  // like a sharp ridge along the blade.
  return WEAPON[weapon]({
    pic,
    robe,
    steel: pic.lin({ 0: '#ffffff', 0.5: '#c9d6e2', 0.52: '#93a6ba', 1: '#b8c7d6' }, 0, 0, 1, 0),
    gold: pic.lin({ 0: '#fff0b0', 1: '#c98a2e' }),
    // Only the start is absolute, the curves are relative: from (2, 52) the outline goes to (8,
    // 104), (-12, 102) and back to (2, 52).
    tassel: (x, y) => ink(`M${x},${y}q14,22 6,52q-12,6 -20,-2q8,-24 14,-50Z`, silk, 4.4),
  });
}
