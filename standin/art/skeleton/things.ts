/** Things that move: signs, chests, dice, and the lights round precious items. */
import type { ActionFile, SkeletonFile } from '../../../src/engine/skeletonFile.ts';
import { capsuleMachine, MACHINE } from '../draw/capsuleMachine.ts';
import { tileGlow } from '../draw/ornaments.ts';
import { group, type Pic } from '../draw/paint.ts';
import { chest, die } from '../draw/things.ts';
import { object } from '../draw/tile.ts';
import { embedded, glow, rays, spark, TONES, type ToneName } from './light.ts';
import type { RigPart } from './rig.ts';
import { burstOf, flash, type Piece, type Show, show, size } from './show.ts';

/**
 * Builds small animations out of drawn pictures: each function pairs bodies with tracks, flat
 * lists in which a time in milliseconds is followed by the value at that time. Some functions give
 * a single `Show`, others a `Performance`, whose named actions all move one list of parts. Where a
 * `Performance` comes from two `show` calls, a local `pieces` helper gives both the same bodies in
 * the same order, because the parts of only one call are kept. The chest and the die write their
 * parts and tracks by hand, so a key such as 'coin0.alpha' must repeat the name of its part.
 */
export interface Performance {
  parts: RigPart[];
  actions: SkeletonFile['actions'];
}
const { gold } = TONES;

/** A thing in a halo, 220 wide: it hovers, and comes in with a flash. */
export function emblem(pic: Pic, motif: string, tone: ToneName = 'gold'): Performance {
  const pieces = (thing: Piece['moves'], light: Piece['moves']): Piece[] => [
    { body: rays(pic, TONES[tone], 150, 12), at: [0, 0], moves: light },
    { body: object(pic, motif, 0, 0, 150), at: [0, 0], moves: thing },
  ];
  const stand = show(
    2400,
    pieces({ y: [0, 0, 1200, -10, 2400, 0] }, { turn: [0, 0, 2400, 60], alpha: [0, 0.6, 1200, 0.9, 2400, 0.6] }),
  );
  // The thing shrinks from 2.2 to its smallest size at 200, together with 'eatk1', and the light
  // stays hidden until 180 so that it bursts out of that blow. The light ends at alpha 0.6, turn 0
  // and size 1; `stand` begins with the same alpha and turn, so the one can follow the other
  // without a jump.
  const atk = show(
    760,
    pieces(
      { alpha: [0, 0, 60, 1], ...size(0, 2.2, 200, 0.86, 300, 1.1, 420, 1) },
      { alpha: [0, 0, 180, 0, 260, 1, 760, 0.6], turn: [0, -40, 760, 0], ...size(0, 0.2, 180, 0.2, 340, 1.3, 760, 1) },
    ),
    [
      [150, 'playSkill'],
      [200, 'eatk1'],
    ],
  );
  return { parts: stand.parts, actions: { stand: stand.action, atk: atk.action, entrance: atk.action } };
}

/** Light and sparks where one thing strikes another. */
const impact = (pic: Pic, at: Piece['at'], ms: number): Piece[] => [
  {
    body: glow(pic, gold, 34),
    at,
    moves: { alpha: flash(ms - 10, ms + 20, ms + 220), ...size(ms, 0.4, ms + 220, 1.3) },
  },
  ...burstOf(spark(gold, 9), { at, start: ms, ms: 260, radius: 52, count: 7 }),
];

/** Two crossed swords that meet again and again: a fight is going on. 100 wide. */
export function clash(pic: Pic): Show {
  const sword = object(pic, 'broadsword:steel:gold:tl', 0, 0, 84);
  const swing = [0, -6, 170, -22, 290, 9, 380, 4, 700, -6];
  // Times sit at even indexes and angles at odd ones, so only the angles change sign: 290, 9
  // becomes 290, -9. Both swords thus reach their far point at 290, the time given to the impact
  // and the sound, and both end on the angle they began with.
  const mirrored = swing.map((value, i) => (i % 2 ? -value : value));
  return show(
    700,
    [
      { body: group(sword, 'scale(-1 1)'), joint: [26, 34], at: [26, 34], moves: { turn: mirrored } },
      { body: sword, joint: [-26, 34], at: [-26, 34], moves: { turn: swing } },
      ...impact(pic, [0, -8], 290),
    ],
    [[290, 'eatk1']],
  );
}

/** A hammer on an anvil, 130 wide. */
export const forge = (pic: Pic): Show =>
  show(
    620,
    [
      {
        body: object(pic, 'anvil:dusk', 0, 0, 84),
        at: [16, 26],
        moves: { scaleY: [0, 1, 260, 1, 290, 0.95, 380, 1, 620, 1] },
      },
      {
        body: object(pic, 'flat-hammer:steel:wood:bl', 0, 0, 78),
        joint: [-34, 34],
        at: [-50, 8],
        moves: { turn: [0, -8, 170, -42, 270, 42, 330, 30, 620, -8] },
      },
      ...impact(pic, [16, 0], 270),
    ],
    [[270, 'eatk1']],
  );

/** The idle chest, 72 wide, in four stages from empty to full. */
export function idleChest(pic: Pic): Performance {
  // The order matters: 'chest.frame' picks from this list by index, and only the last stage picks
  // 1.
  const bodies = [embedded(chest(false, 4)), embedded(chest(true, 4))];
  const parts: RigPart[] = [
    { name: 'light', at: [0, -30], joint: [0, 0], body: glow(pic, gold, 62) },
    { name: 'chest', at: [0, 0], joint: [36, 62], body: bodies },
    ...[-22, 4, 24].map((x, i): RigPart => ({ name: `coin${i}`, at: [x, -34], joint: [0, 0], body: spark(gold, 10) })),
  ];
  const stage = (full: number): ActionFile => {
    // At `full` 3 the chest turns 7.2 degrees to each side and then 4.32 back; at 0 every angle is
    // zero and it stands still.
    const shake = full * 2.4;
    // Coins with an index below `full` light up one after another, 300 ms apart. The last, coin 2,
    // starts at 700, peaks at 860 and is dark at 1160, inside the 1400 of the action. The other
    // coins get a single key that holds them at zero.
    const twinkle = (i: number): [string, number[]] => [
      `coin${i}.alpha`,
      i < full ? [0, 0, 300 * i + 100, 0, 300 * i + 260, 1, 300 * i + 560, 0, 1400, 0] : [0, 0],
    ];
    return {
      ms: 1400,
      keys: {
        'light.alpha': [0, full * 0.16, 700, full * 0.3, 1400, full * 0.16],
        'chest.frame': [0, full === 3 ? 1 : 0],
        'chest.turn': [0, 0, 80, -shake, 180, shake, 270, -shake * 0.6, 360, 0, 1400, 0],
        'chest.scaleY': [0, 1, 700, 1 + full * 0.012, 1400, 1],
        ...Object.fromEntries([0, 1, 2].map(twinkle)),
      },
    };
  };
  // The names count from 1 and `full` from 0, so '4jieduan' is the stage with `full` 3.
  return { parts, actions: Object.fromEntries([0, 1, 2, 3].map((full) => [`${full + 1}jieduan`, stage(full)])) };
}

/** A capsule machine, 210 wide: it shakes until something drops, and then shines. */
export function capsuleDrop(pic: Pic): Performance {
  const { width, height } = MACHINE;
  const prizes = ['present:red', 'crown:gold', 'dragon-orb:jade', 'peach:peach', 'ticket:gold', 'lotus:pink']
    .map((motif, i) => object(pic, motif, 160 + 160 * (i % 3), i < 3 ? 172 : 312, 110))
    .join('');
  // The right-hand transform applies first: the middle of the machine moves to 0, 0 in its own
  // units, and only then does everything shrink to 0.33. The prizes are placed in those same
  // units, so they have to be inside the group.
  const machine = group(embedded(capsuleMachine()) + prizes, `scale(0.33) translate(${-width / 2} ${-height / 2})`);
  const pieces = (body: Piece['moves'], light: Piece['moves']): Piece[] => [
    { body: rays(pic, gold, 220, 12), at: [0, 0], moves: light },
    { body: machine, at: [0, 0], moves: body },
  ];
  // Seven keys from 150 to 690, by turns 6 and -6 degrees. They must stay between the 0 and the
  // 800 that enclose them in the track below. The light starts to rise at 700, just after the last
  // shake, and reaches the 0.8 that `shine` holds.
  const shaking = [0, 1, 2, 3, 4, 5, 6].flatMap((i) => [150 + i * 90, i % 2 ? -6 : 6]);
  const drop = show(
    900,
    pieces(
      { alpha: [0, 0, 80, 1], turn: [0, 0, ...shaking, 800, 0], ...size(0, 0.6, 140, 1.08, 220, 1) },
      { alpha: [0, 0, 700, 0, 900, 0.8] },
    ),
  );
  const shine = show(2400, pieces({ y: [0, 0, 1200, -8, 2400, 0] }, { turn: [0, 0, 2400, 60], alpha: [0, 0.8] }));
  return { parts: drop.parts, actions: { stand: drop.action, stand1: shine.action } };
}

/** A die of 90 that tumbles and comes to rest on the face that is asked for. */
export function tumblingDie(pic: Pic): Performance {
  const faces = [1, 2, 3, 4, 5, 6];
  const tumbling = [0, 1, 2, 3, 4, 5, 6, 7];
  const parts: RigPart[] = [
    { name: 'light', at: [0, 0], body: glow(pic, gold, 90) },
    { name: 'die', at: [0, 0], joint: [45, 45], body: faces.map((face) => embedded(die(face))) },
  ];
  // Frames count from 0, so face 3 is frame 2. For it the tumbling shows 4, 0, 2, 4, 0, 2, 4, 0
  // and then 2 at 720; the last tumbling frame differs from the final one for each of the six
  // faces, so the die visibly turns over as it stops. The low points of 'die.scaleY' at 200, 540
  // and 730 fall on the landings in 'die.y' and get weaker with each bounce.
  const roll = (face: number, lucky: boolean): ActionFile => ({
    ms: 1100,
    keys: {
      'light.alpha': lucky ? [0, 0, 700, 0, 820, 1, 1100, 0.8] : [0, 0],
      'die.frame': [...tumbling.flatMap((i) => [i * 90, (face + i * 2 + 1) % 6]), 720, face - 1],
      'die.turn': [0, -500, 720, 10, 820, -6, 920, 0],
      'die.x': [0, -190, 720, 0],
      'die.y': [0, -150, 200, 0, 370, -90, 540, 0, 640, -34, 730, 0],
      'die.scaleY': [0, 1, 200, 0.84, 280, 1, 540, 0.9, 620, 1, 730, 0.94, 820, 1],
    },
  });
  const named = (name: string, lucky: boolean) => faces.map((face) => [name + face, roll(face, lucky)]);
  return { parts, actions: Object.fromEntries([...named('touzi', false), ...named('qijitouzi', true)]) };
}

/** Light that runs round an item's tile; 0, 0 is the tile's upper left corner. */
export function tileLight(pic: Pic, quality: number): Show {
  const tone = { 6: TONES.red, 7: TONES.gold }[quality] ?? TONES.red;
  const run = (lead: number): Piece => {
    // Five entries for four corners: the last repeats the first, which closes the round at 2000,
    // the length of the show. With `lead` 2 the corners are 2, 3, 0, 1, 2, so that light stays
    // opposite the one with `lead` 0.
    const corners = [0, 1, 2, 3, 4].map((i) => (i + lead) % 4);
    const along = (far: readonly number[]) => corners.flatMap((corner, i) => [i * 500, far[corner]! * 86]);
    return { body: glow(pic, tone, 15), at: [4, 4], moves: { x: along([0, 1, 1, 0]), y: along([0, 0, 1, 1]) } };
  };
  return show(2000, [
    {
      body: embedded(tileGlow(quality, 0.5)),
      joint: [23, 23],
      at: [0, 0],
      moves: { alpha: [0, 0.6, 1000, 1, 2000, 0.6] },
    },
    run(0),
    run(2),
    { body: spark(tone, 13), at: [82, 12], moves: { alpha: flash(400, 620, 900), turn: [0, 0, 2000, 180] } },
    { body: spark(tone, 11), at: [14, 80], moves: { alpha: flash(1300, 1500, 1800), turn: [0, 0, 2000, 180] } },
  ]);
}
