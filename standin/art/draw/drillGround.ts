/** The sect tournament: a raised stage of planks between two war drums, under lanterns and the pennants of the guilds. */
import { cloud, MOODS, mistBand, peaks, sky } from './land.ts';
import { both, C, dark, flat, light, line, mix, n, oval, ovalLine, Pic, rect, times } from './paint.ts';

/**
 * Stage and mirrored pieces are fixed about this x, whereas the sky, hills and rope take the width
 * from the caller; they line up at 720.
 */
const X = 360;
/** Where the stage begins and ends, and where the pennants hang. */
const [STAGE, EDGE] = [600, 770];
/**
 * Height of the rope at both ends. Its curve is drawn with a control point 92 lower, which gives a
 * sag of 46 in the middle, the figure ropeAt uses; change both together.
 */
const ROPE = 236;
const WOOD = '#a8794c';

function drum(pic: Pic): string {
  const [x, y] = [86, 520];
  const body = pic.lin({ 0: light(C.red3, 0.1), 1: dark(C.red3, 0.35) });
  const skin = pic.rad({ 0: '#fff4d8', 0.7: '#ecd6a4', 1: '#c9a468' });
  const stud = (i: number): string => {
    // Sine for x and minus cosine for y start at the top and go clockwise. The radius of 62 lies
    // between the skin at 53 and the rim at 72.
    const angle = (i / 12) * 2 * Math.PI;
    return oval(x + 62 * Math.sin(angle), y - 62 * Math.cos(angle), 4.5, 4.5, C.gold1);
  };
  // The legs come first so that the barrel hides their upper ends. Only the left drum is
  // described; drillGround hands it to both for the other side.
  return (
    line(
      `M${x - 40},${y + 50}L${x - 62},${STAGE + 34}M${x + 40},${y + 50}L${x + 62},${STAGE + 34}`,
      dark(WOOD, 0.4),
      12,
    ) +
    oval(x, y, 72, 72, body) +
    oval(x, y, 53, 53, skin) +
    times(12, stud) +
    ovalLine(x, y, 26, 26, C.red3, 4, 0.55) +
    line(`M${x - 16},${y + 16}L${x + 16},${y - 16}M${x - 16},${y - 16}L${x + 16},${y + 16}`, C.red3, 5, 0.55)
  );
}

const TONES = [C.red3, C.gold2, C.azure3, C.jade2];

/** The rope sags between both sides. */
const ropeAt = (x: number): number => ROPE + 46 * (1 - ((x - X) / X) ** 2);
function pennant(pic: Pic, i: number): string {
  // Nine pennants stand at 40 to 680, evenly about the middle at 360.
  const x = 40 + 80 * i;
  // The pennant hangs from the curve: the first, at 40, starts near 245.7 and the middle one at
  // 236 + 46 = 282.
  const y = ropeAt(x);
  const tone = TONES[i % TONES.length]!;
  const cloth = pic.lin({ 0: light(tone, 0.15), 1: dark(tone, 0.2) });
  return flat(`M${x - 22},${n(y)}H${x + 22}L${x},${n(y + 62)}Z`, cloth);
}

function lantern(pic: Pic): string {
  const [x, y] = [196, 404];
  const glow = pic.rad({ 0: ['#ffe2a0', 0.55], 1: ['#ffe2a0', 0] });
  // The post runs from 344 to 610, ten past the back edge of the stage, so that it stands on the
  // planks.
  return (
    rect(x - 3, y - 60, 6, STAGE - y + 70, dark(WOOD, 0.35)) +
    oval(x, y, 62, 62, glow) +
    oval(x, y, 25, 29, pic.lin({ 0: C.red1, 1: C.red3 })) +
    rect(x - 12, y - 34, 24, 7, C.gold2) +
    rect(x - 12, y + 27, 24, 7, C.gold2)
  );
}

function stage(pic: Pic, h: number): string {
  const planks = pic.lin({ 0: light(WOOD, 0.25), 0.5: WOOD, 1: dark(WOOD, 0.3) });
  // Odd multiples leave a whole plank in the middle. The joints are 72 apart at the back and 104
  // at the front, which makes the floor come towards the viewer.
  const joints = [-7, -5, -3, -1, 1, 3, 5, 7].map((i) => `M${X + 36 * i},${STAGE}L${X + 52 * i},${EDGE}`).join('');
  return (
    flat(`M60,${STAGE}H660L760,${EDGE}H-40Z`, planks) +
    line(joints, dark(WOOD, 0.4), 3, 0.4) +
    oval(X, STAGE + 92, 190, 52, mix(C.red3, WOOD, 0.35), 0.6) +
    ovalLine(X, STAGE + 92, 164, 43, C.gold1, 3, 0.6) +
    rect(-10, EDGE, 740, 26, dark(WOOD, 0.25)) +
    rect(-10, EDGE + 26, 740, h - EDGE, pic.lin({ 0: dark(WOOD, 0.55), 0.2: C.azure4, 1: C.azure5 }))
  );
}

export function drillGround(w: number, h: number): string {
  const pic = new Pic();
  const mood = MOODS.day;
  // From far to near: the stage hides the foot of the hills and mist, lanterns and drums stand on
  // it, and the pennants follow the rope so that their upper edges lie over it.
  return pic.end(
    w,
    h,
    sky(pic, mood, w, EDGE, 540, 190, 70) +
      cloud(-30, 130, 230, mood.mist, 0.6) +
      cloud(470, 300, 240, mood.mist, 0.5) +
      peaks(pic, 'drill', w, 600, 130, 270, 180, mood.far, mood.mist) +
      mistBand(pic, 450, 160, w, mood.mist, 0.8) +
      stage(pic, h) +
      both(lantern(pic), X) +
      both(drum(pic), X) +
      line(`M0,${ROPE}Q${X},${ROPE + 92} ${w},${ROPE}`, dark(WOOD, 0.3), 4) +
      times(9, (i) => pennant(pic, i)),
  );
}
