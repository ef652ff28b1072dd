/** Standing figures of 600 x 800: eight parts that a puppet can move. Feet stand at y = 764. */

import { drawHead } from './head.ts';
import type { Look } from './look.ts';
import { bead, C, clipped, dark, dot, flat, group, INK, ink, light, line, mix, n, type Pic } from './paint.ts';
import { drawWeapon } from './weapon.ts';

export type PartName = 'back' | 'armBack' | 'legBack' | 'legFront' | 'body' | 'head' | 'weapon' | 'armFront';
/** Order from far to near. */
export const PARTS: readonly PartName[] = [
  'back',
  'armBack',
  'legBack',
  'legFront',
  'body',
  'head',
  'weapon',
  'armFront',
];
/** Turning points. */
export const JOINT: Record<PartName, readonly [number, number]> = {
  back: [300, 318],
  head: [300, 318],
  body: [300, 500],
  armBack: [244, 356],
  armFront: [356, 356],
  legBack: [272, 530],
  legFront: [328, 530],
  weapon: [440, 408],
};

const W = 5.6;
const tube = (d: string, w: number, fill: string, shadow: string): string =>
  `${line(d, INK, w + 2 * W - 0.6) + line(d, fill, w)}<path d="${d}" transform="translate(${n(-w * 0.26)} ${n(w * 0.06)})" fill="none" stroke="${shadow}" stroke-width="${n(w * 0.36)}" opacity=".42"/>`;
const hand = (x: number, y: number, look: Look): string =>
  bead(x, y, 17, look.skin, W) +
  line(`M${x - 5},${y - 4}q8,-3 13,3M${x - 6},${y + 4}q7,-2 12,3`, mix(look.skin, '#7a2f4a', 0.45), 2.6);

/** `skirt` hangs below the belt, `torso` is what a portrait shows. */
interface Parts {
  armBack: string;
  legBack: string;
  legFront: string;
  skirt: string;
  torso: string;
  armFront: string;
  cape?: string;
}

function boots(look: Look, x: number, tone: string): string {
  return (
    ink(
      `M${x - 27},664H${x + 25}L${x + 27},716Q${x + 62},728 ${x + 60},752Q${x + 58},764 ${x + 46},764H${x - 26}Q${x - 32},740 ${x - 28},716Z`,
      tone,
      W,
    ) +
    line(`M${x - 26},748H${x + 58}`, dark(tone, 0.5), 7, 0.7) +
    ink(`M${x - 31},656H${x + 29}V680H${x - 31}Z`, look.robe.trim, 4.6) +
    line(`M${x + 6},700Q${x + 26},706 ${x + 40},722`, light(tone, 0.4), 4, 0.5)
  );
}

function legs(look: Look, cloth: string): Pick<Parts, 'legBack' | 'legFront'> {
  const shoe = dark(mix(look.robe.main, '#4a3a34', 0.55), 0.15);
  const one = (hip: number, foot: number) =>
    tube(`M${hip},536L${foot},660`, 50, cloth, dark(cloth, 0.5)) + boots(look, foot, shoe);
  return { legBack: one(268, 246), legFront: one(332, 344) };
}

/** Cloth pattern: rows of scales, as used on armour skirts. */
const scales = (x: number, y: number, w: number, rows: number, step: number, colour: string): string => {
  let d = '';
  for (let row = 0; row < rows; row++)
    for (let column = -(row % 2) * 0.5; column * step < w; column++)
      d += `M${n(x + column * step)},${n(y + row * step * 0.8)}q${n(step / 2)},${n(step * 0.8)} ${n(step)},0`;
  return line(d, colour, 3, 0.6);
};

function armour(look: Look, pic: Pic): Parts {
  const r = look.robe;
  const metalTone = r.metal === 'gold' ? '#e4b04a' : '#93a5b8';
  const metal = pic.lin({ 0: light(metalTone, 0.5), 0.5: metalTone, 1: dark(metalTone, 0.35) });
  const main = pic.lit(r.main, 0.16, 0.3);
  const cloth = pic.lit(r.second, 0.1, 0.22);
  const clip = pic.clip('<path d="M238,470H298L288,628L208,610Z"/>');
  const flap =
    ink('M238,470H298L288,628L208,610Z', pic.lit(dark(r.main, 0.12), 0.1, 0.25), W) +
    clipped(scales(200, 500, 110, 7, 24, light(r.trim, 0.1)), clip) +
    line('M216,600L286,616', r.trim, 7);
  const pad = (x: number) =>
    ink(
      `M${x - 44},352Q${x - 40},318 ${x},314Q${x + 40},318 ${x + 44},352L${x + 40},390Q${x},404 ${x - 40},390Z`,
      metal,
      W,
    ) +
    line(`M${x - 38},368Q${x},384 ${x + 38},368`, dark(metalTone, 0.45), 3.6, 0.8) +
    line(`M${x - 38},384Q${x},398 ${x + 38},384`, r.trim, 6) +
    line(`M${x - 28},334Q${x - 10},324 ${x + 8},324`, '#fff', 5, 0.6) +
    bead(x, 346, 8, r.accent, 3.6);
  return {
    ...legs(look, dark(r.second, 0.3)),
    cape:
      ink(
        'M232,340C196,430 176,560 150,690C196,720 246,706 300,716C354,706 404,720 450,690C424,560 404,430 368,340Z',
        pic.lin({ 0: dark(r.main, 0.25), 0.7: dark(r.main, 0.05), 1: r.main }),
        W,
      ) +
      line('M212,460Q190,580 178,692M388,460Q410,580 422,692M260,520V704M340,520V704', dark(r.main, 0.55), 4, 0.45) +
      line('M156,676Q230,700 300,698Q370,700 444,676', r.trim, 7, 0.9),
    armBack:
      tube('M242,366L212,428L222,470', 36, r.second, dark(r.second, 0.5)) +
      tube('M213,440L221,466', 40, dark(r.main, 0.1), dark(r.main, 0.5)) +
      hand(224, 490, look) +
      pad(238),
    skirt:
      ink('M242,470H358L376,650Q300,680 224,650Z', cloth, W) +
      flap +
      group(flap, 'matrix(-1 0 0 1 600 0)') +
      ink('M278,480H322L330,652L300,678L270,652Z', main, W) +
      line('M276,640L300,660L324,640', r.trim, 6) +
      bead(300, 560, 9, r.trim, 3),
    torso:
      ink('M234,346Q266,326 300,330Q334,326 366,346L370,400Q364,446 358,478H242Q236,446 230,400Z', metal, W) +
      line('M248,356Q256,392 250,444', '#fff', 6, 0.5) +
      line('M352,356Q346,400 350,446', dark(metalTone, 0.5), 6, 0.4) +
      ink(
        'M300,368C324,350 350,362 348,386C346,412 322,420 300,448C278,420 254,412 252,386C250,362 276,350 300,368Z',
        main,
        4.6,
      ) +
      bead(300, 396, 20, pic.lin({ 0: '#fff6d6', 1: '#d79b35' }), 4) +
      bead(300, 396, 9, r.accent, 2.6) +
      dot(297, 393, 3, '#fff') +
      ink('M236,462H364V490H236Z', dark(r.main, 0.45), W) +
      ink('M280,456H320L326,476L320,496H280L274,476Z', pic.lin({ 0: '#fff0b0', 1: '#c98a2e' }), 4.4) +
      line('M290,476H310', '#7e4819', 5) +
      ink('M250,322Q300,352 350,322L360,346Q300,388 240,346Z', main, W) +
      line('M250,344Q300,374 350,344', r.trim, 5),
    armFront:
      tube('M358,366L398,424L432,410', 36, r.second, dark(r.second, 0.5)) +
      tube('M408,420L430,411', 40, dark(r.main, 0.1), dark(r.main, 0.5)) +
      hand(444, 404, look) +
      pad(362),
  };
}

function robe(look: Look, pic: Pic): Parts {
  const r = look.robe;
  const main = pic.lit(r.main, 0.16, 0.24);
  const second = pic.lit(r.second, 0.1, 0.2);
  const fold = dark(r.main, 0.42);
  const shoe = (x: number) =>
    ink(
      `M${x - 26},716H${x + 26}Q${x + 60},724 ${x + 58},750Q${x + 56},764 ${x + 42},764H${x - 28}Z`,
      dark(r.main, 0.55),
      W,
    ) + line(`M${x - 24},750H${x + 54}`, '#f3ead8', 6);
  return {
    legBack: shoe(250),
    legFront: shoe(340),
    cape: ink('M246,340C220,440 200,560 186,700Q300,732 414,700C400,560 380,440 354,340Z', dark(r.main, 0.4), W),
    armBack:
      ink(
        'M252,336C220,336 206,362 196,396L164,486C156,520 176,548 206,548C234,540 250,506 254,470L262,400Z',
        main,
        W,
      ) +
      flat('M164,486C156,520 176,548 206,548C222,544 234,530 242,512Q196,520 164,486Z', dark(r.second, 0.12)) +
      line('M166,484Q198,516 244,508', r.trim, 7) +
      line('M224,372Q206,420 198,470', fold, 4, 0.5) +
      hand(190, 494, look),
    skirt:
      ink('M246,440H354L400,712Q300,746 200,712Z', main, W) +
      line('M262,500Q244,610 236,712M338,500Q356,610 366,712', fold, 4.5, 0.5) +
      ink('M272,470H328L346,728Q300,742 254,728Z', second, W) +
      line('M258,706Q300,720 342,706', r.trim, 8) +
      line('M204,692Q230,702 254,708M346,708Q372,702 396,692', r.trim, 8),
    torso:
      ink('M242,342Q270,322 300,326Q330,322 358,342L362,400L354,462H246L238,400Z', main, W) +
      ink('M268,322L300,372L332,322L348,330L312,420V462H288L290,410L252,330Z', second, 4.6) +
      line('M262,328L304,400M338,328L296,400', r.trim, 8) +
      line('M252,372Q258,420 254,452', light(r.main, 0.5), 5, 0.5) +
      ink('M242,448H358L360,488H240Z', pic.lit(r.accent, 0.1, 0.3), W) +
      line('M244,458H356', light(r.accent, 0.5), 4, 0.6) +
      ink('M288,444H312L316,492L300,500L284,492Z', r.trim, 4.4) +
      line('M322,490V560', r.accent, 7) +
      bead(322, 574, 12, '#9be0c0', 4) +
      dot(322, 574, 4, INK) +
      line('M316,590L314,626M322,590V630M328,590L330,626', r.accent, 4.5),
    armFront:
      ink(
        'M348,336C380,336 398,354 410,376L450,392L458,420C462,480 444,548 412,560C388,548 380,500 378,452L344,412Z',
        main,
        W,
      ) +
      flat('M458,420C462,480 444,548 412,560C402,556 395,546 390,532C430,510 446,470 446,424Z', dark(r.second, 0.12)) +
      line('M448,420C448,474 430,516 392,536', r.trim, 7) +
      line('M380,372Q404,408 400,470', fold, 4, 0.5) +
      hand(448, 406, look),
  };
}

function short(look: Look, pic: Pic): Parts {
  const r = look.robe;
  const main = pic.lit(r.main, 0.16, 0.24);
  const second = pic.lit(r.second, 0.08, 0.22);
  const fold = dark(r.main, 0.42);
  const bracer = (d: string) => tube(d, 40, dark(mix(r.trim, '#6b3f2a', 0.4), 0.1), dark(r.trim, 0.6));
  return {
    ...legs(look, mix(dark(r.second, 0.38), r.main, 0.2)),
    cape:
      ink(
        'M236,334C200,360 170,420 120,452C150,476 190,470 214,452C200,500 170,530 150,560C200,560 240,520 262,470L300,360Z',
        pic.lit(r.accent, 0.1, 0.3),
        W,
      ) + line('M232,380Q200,440 160,458M244,420Q220,500 186,540', dark(r.accent, 0.5), 4, 0.5),
    armBack:
      tube('M244,364L214,428L222,470', 40, r.main, dark(r.main, 0.5)) +
      bracer('M214,442L221,464') +
      hand(224, 490, look),
    skirt:
      ink('M244,450H356L390,604L344,590L326,618L300,596L274,618L256,590L210,604Z', main, W) +
      line('M262,500L252,584M338,500L348,584M300,510V590', fold, 4.5, 0.5) +
      line('M216,592L256,580L274,606L300,584L326,606L344,580L384,592', r.trim, 6),
    torso:
      ink('M240,344Q270,322 300,326Q330,322 360,344L362,400L356,466H244L238,400Z', main, W) +
      ink('M264,322L302,366L334,322L350,332L296,440L246,332Z', second, 4.6) +
      line('M340,330L276,452', r.trim, 10) +
      line('M258,330L298,384', r.trim, 10) +
      line('M252,380Q258,420 254,446', light(r.main, 0.5), 5, 0.5) +
      line('M246,356L350,456', INK, 21) +
      line('M246,356L350,456', dark(mix(r.trim, '#6b3f2a', 0.55), 0.1), 11) +
      ink('M240,452H360L362,490H238Z', pic.lit(r.accent, 0.1, 0.3), W) +
      line('M244,464H356M244,477H356', dark(r.accent, 0.45), 3.4, 0.7) +
      ink('M268,490L256,572L280,560L288,580L292,490Z', r.accent, 4.6) +
      bead(282, 472, 15, r.trim, 4.4),
    armFront:
      tube('M356,364L398,424L428,411', 40, r.main, dark(r.main, 0.5)) +
      bracer('M408,420L430,410') +
      hand(446, 404, look),
  };
}

function gown(look: Look, pic: Pic): Parts {
  const r = look.robe;
  const main = pic.lin({ 0: light(r.main, 0.24), 0.55: r.main, 1: dark(r.main, 0.16) });
  const skirt = pic.lin({ 0: r.second, 0.5: mix(r.second, r.main, 0.3), 1: r.main });
  const fold = dark(r.main, 0.4);
  const shoe = (x: number) =>
    ink(`M${x - 20},724H${x + 22}Q${x + 48},732 ${x + 46},752Q${x + 44},764 ${x + 32},764H${x - 22}Z`, r.accent, W);
  const silk = pic.lin({ 0: light(r.accent, 0.35), 1: r.accent });
  const ribbon =
    ink(
      'M206,420C146,398 88,436 98,512C106,566 152,588 128,636C116,660 92,672 62,670C88,692 134,692 156,662C188,616 140,572 134,520C130,476 160,452 204,466Z',
      silk,
      W,
    ) + line('M190,432C140,420 108,452 116,508C124,560 166,586 144,636', dark(r.accent, 0.35), 3.6, 0.5);
  return {
    legBack: shoe(262),
    legFront: shoe(336),
    cape: ribbon + group(ribbon, 'matrix(-1 0 0 1 604 22)'),
    armBack:
      ink(
        'M254,340C226,340 214,362 204,396L176,470C170,500 186,522 210,522C234,516 248,488 252,456L260,400Z',
        main,
        W,
      ) +
      line('M178,470Q204,496 246,486', r.trim, 7) +
      hand(200, 484, look),
    skirt:
      ink('M258,420H342C372,500 410,610 424,720Q300,756 176,720C190,610 228,500 258,420Z', skirt, W) +
      line('M272,480Q240,600 226,722M300,480V734M328,480Q360,600 374,722', fold, 4, 0.38) +
      line('M182,700Q300,734 418,700', r.trim, 8),
    torso:
      ink('M250,342Q276,324 300,328Q324,324 350,342L352,390L346,436H254L248,390Z', main, W) +
      ink('M270,324Q300,384 330,324L346,334L318,410H282L254,334Z', pic.lit(r.second, 0.2, 0.1), 4.6) +
      line('M262,330L292,404M338,330L308,404', r.trim, 7) +
      ink('M250,414H350L354,446H246Z', pic.lit(r.accent, 0.15, 0.25), W) +
      line('M252,424H348', '#fff', 3.6, 0.5) +
      ink(
        'M300,430C282,412 262,416 264,432C264,446 284,446 300,438C316,446 336,446 336,432C338,416 318,412 300,430Z',
        r.trim,
        4.2,
      ) +
      line('M294,440Q282,500 290,560M306,440Q322,500 312,570', INK, 12) +
      line('M294,440Q282,500 290,560M306,440Q322,500 312,570', r.trim, 5.5),
    armFront:
      ink(
        'M346,340C374,340 390,356 402,378L442,394L450,418C452,466 436,518 410,526C390,514 382,480 380,444L342,406Z',
        main,
        W,
      ) +
      line('M444,416C442,462 424,496 392,508', r.trim, 7) +
      line('M378,376Q400,404 398,448', fold, 4, 0.45) +
      hand(444, 406, look),
  };
}

function wild(look: Look, pic: Pic): Parts {
  const r = look.robe;
  const skin = pic.lin({ 0: look.skin, 1: mix(look.skin, '#8a3c58', 0.22) });
  const deep = mix(look.skin, '#8a3c58', 0.4);
  const fur = pic.lin({ 0: light(look.hair, 0.5), 1: mix(look.hair, '#c9a070', 0.4) });
  const cloth = pic.lit(r.main, 0.14, 0.28);
  const cuff = (x: number, y: number, a: number) =>
    group(
      ink('M-25,-15H25V15H-25Z', r.metal === 'gold' ? C.gold2 : '#9fb0c0', 4.6) +
        line('M-20,-6H20', '#fff', 3.4, 0.6) +
        dot(0, 3, 5, r.accent),
      `translate(${x} ${y}) rotate(${a})`,
    );
  return {
    ...legs(look, dark(mix(r.second, '#7a5a44', 0.4), 0.3)),
    armBack:
      tube('M240,366L206,430L218,474', 48, look.skin, deep) +
      cuff(213, 452, -14) +
      hand(221, 494, look).replace('r="17"', 'r="21"'),
    skirt:
      ink('M240,450H360L392,596L360,586L348,624L318,600L300,634L282,600L252,624L240,586L208,596Z', cloth, W) +
      line('M262,500L254,592M338,500L346,592M300,510V604', dark(r.main, 0.5), 4.5, 0.5) +
      line('M214,584L240,574L254,608M386,584L360,574L346,608', r.trim, 5, 0.9),
    torso:
      ink('M236,344Q268,324 300,328Q332,324 364,344L370,400Q362,446 356,470H244Q238,446 230,400Z', skin, W) +
      line('M262,396Q282,412 298,398Q316,412 338,396M300,400V448M276,430H292M308,430H324', deep, 4, 0.6) +
      ink('M236,452H364L366,492H234Z', dark(mix(r.trim, '#5a3426', 0.5), 0.1), W) +
      ink('M276,446H324L332,472L324,500H276L268,472Z', pic.lin({ 0: '#fff0b0', 1: '#c98a2e' }), 4.4) +
      bead(300, 473, 9, r.accent, 3.4) +
      ink(
        'M232,330L250,318L262,328L282,318L300,332L318,318L338,328L350,318L368,330L380,356L364,360L362,382L342,374L332,396L314,382L300,402L286,382L268,396L258,374L238,382L236,360L220,356Z',
        fur,
        W,
      ) +
      [-46, -24, 0, 24, 46]
        .map((x) => bead(300 + x, 352 + (46 - Math.abs(x)) * 0.5, 10, x === 0 ? r.accent : '#a3502f', 3.6))
        .join(''),
    armFront:
      tube('M360,366L404,424L432,410', 48, look.skin, deep) +
      cuff(412, 419, 64) +
      hand(446, 404, look).replace('r="17"', 'r="21"'),
  };
}

const PLACE = 'translate(146 68.5) scale(1.54)';
const BODY = { armour, robe, short, gown, wild };

/** The eight parts of a figure as SVG fragments in figure coordinates. */
export function figureParts(look: Look, pic: Pic): Record<PartName, string> {
  const b = BODY[look.body](look, pic);
  const head = drawHead(look, pic);
  return {
    back: (b.cape ?? '') + group(head.back, PLACE),
    armBack: b.armBack,
    legBack: b.legBack,
    legFront: b.legFront,
    body: b.skirt + b.torso,
    head: group(head.front, PLACE),
    weapon: group(drawWeapon(look, pic), `translate(${JOINT.weapon[0]} ${JOINT.weapon[1]})`),
    armFront: b.armFront,
  };
}

/** Degrees for each part; `x`, `y`, `turn` move the whole figure about its feet, `squash` presses it down. */
export type Pose = Partial<Record<PartName, number>> & { x?: number; y?: number; turn?: number; squash?: number };

/** Head, arms, hair and cape hang on the body, the weapon on the front arm; the legs stand for themselves. */
function placed(k: PartName, q: Pose): string {
  const spin = (part: PartName) => (q[part] ? `rotate(${q[part]} ${JOINT[part][0]} ${JOINT[part][1]})` : '');
  if (k === 'legBack' || k === 'legFront') return spin(k);
  return spin('body') + (k === 'body' ? '' : k === 'weapon' ? spin('armFront') + spin('weapon') : spin(k));
}

export function figure(look: Look, pic: Pic, q: Pose = {}): string {
  const parts = figureParts(look, pic);
  const body = PARTS.map((k) => {
    const t = placed(k, q);
    return `<g id="${k}"${t ? ` transform="${t}"` : ''}>${parts[k]}</g>`;
  }).join('');
  if (!q.x && !q.y && !q.turn && !q.squash) return body;
  const s = q.squash ?? 1;
  return group(
    body,
    `translate(${300 + (q.x ?? 0)} ${764 + (q.y ?? 0)}) rotate(${q.turn ?? 0}) scale(${(2 - s).toFixed(3)} ${s}) translate(-300 -764)`,
  );
}

/** Head and shoulders only: the same shapes without skirt, legs, cape and weapon. */
export function bust(look: Look, pic: Pic): string {
  const b = BODY[look.body](look, pic);
  const head = drawHead(look, pic);
  return group(head.back, PLACE) + b.armBack + b.torso + group(head.front, PLACE) + b.armFront;
}
