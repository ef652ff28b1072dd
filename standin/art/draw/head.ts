/** Heads of the figures. Drawn in a box of 200 x 200; the neck joint is at (100, 162). */

import type { Look } from './look.ts';
import { bead, both, dark, dot, flat, group, INK, ink, light, line, loop, mix, oval, type Pic } from './paint.ts';

const W = 4.2;
const FACE: Record<string, string> = {
  soft: 'M52,98C50,126 68,150 100,158C132,150 150,126 148,98C148,62 130,46 100,46C70,46 52,62 52,98Z',
  round: 'M50,100C48,134 72,156 100,156C128,156 152,134 150,100C150,62 130,46 100,46C70,46 50,62 50,100Z',
  square: 'M52,96C51,120 56,140 74,151Q100,162 126,151C144,140 149,120 148,96C148,62 130,46 100,46C70,46 52,62 52,96Z',
};

/** Hair (or fur) over the brow. The same outline, moved down, is its shadow on the face. */
const FRINGE: Record<string, string> = {
  parted:
    'M101,34C58,28 34,64 42,122C51,114 57,102 60,88C78,84 94,70 101,52C108,70 124,84 140,88C143,102 149,114 158,122C166,64 142,28 101,34Z',
  swept:
    'M42,120C34,62 62,28 106,30C148,32 168,70 158,122C151,112 147,102 145,90C128,93 112,86 101,70C92,86 74,96 58,93C55,103 51,112 42,120Z',
  bangs:
    'M42,126C34,58 60,30 100,30C140,30 166,58 158,126C150,124 146,114 147,94C138,98 131,97 125,91C117,98 107,98 100,92C93,98 83,98 75,91C69,97 62,98 53,94C54,114 50,124 42,126Z',
  risen:
    'M44,108C38,60 64,30 100,30C136,30 162,60 156,108C152,98 150,84 138,74C124,62 112,62 100,70C88,62 76,62 62,74C50,84 48,98 44,108Z',
  spiky:
    'M40,118C32,58 64,24 104,28C148,30 168,64 160,118C153,110 149,100 147,88L137,99L130,80L115,98L107,77L91,99L85,79L69,100L62,84C58,98 50,110 40,118Z',
  lock: 'M44,112C36,60 62,28 100,30C140,30 166,62 156,110C151,100 149,90 146,80C134,84 122,80 114,70C112,90 104,104 92,112C94,98 92,86 88,76C76,88 64,90 56,88C54,98 50,106 44,112Z',
  fur: 'M42,112C34,60 62,30 100,30C138,30 166,60 158,112L148,96L142,104L134,84L124,90L114,72L100,84L86,72L76,90L66,84L58,104L52,96Z',
  none: '',
};

const cap = 'M42,112C34,54 60,24 100,24C140,24 166,54 158,112C158,134 150,146 140,150H60C50,146 42,134 42,112Z';

/** Everything behind the body: long hair, tails, ears, haloes. */
function behind(look: Look, pic: Pic): string {
  const hair = pic.lin({ 0: look.hair, 1: dark(look.hair, 0.34) });
  const deep = dark(look.hair, 0.22);
  const strands = (d: string) => line(d, dark(look.hair, 0.5), 2.6, 0.5);
  let s = '';
  if (look.wear === 'halo') {
    const g = pic.lin({ 0: '#fff3b8', 1: '#e9a93f' });
    s += loop(100, 74, 84, INK, 14) + loop(100, 74, 84, g, 7);
    for (let a = 0; a < 8; a++)
      s += group(
        ink('M0,-84C-9,-96 4,-100 0,-114C12,-104 12,-94 0,-84Z', '#f4a23e', 3),
        `translate(100 74) rotate(${a * 45})`,
      );
  }
  if (look.wear === 'feathers') {
    for (const a of [-66, -44, -22, 0, 22, 44, 66]) {
      const c = a % 44 === 0 ? look.robe.main : look.robe.trim;
      s += group(
        ink(
          'M0,-40C-13,-70 -11,-96 0,-112C11,-96 13,-70 0,-40Z',
          pic.lin({ 0: light(c, 0.3), 1: dark(c, 0.25) }),
          3.4,
        ) + line('M0,-44V-98', dark(c, 0.5), 2.2, 0.7),
        `translate(100 84) rotate(${a})`,
      );
    }
  }
  switch (look.back) {
    case 'long':
      s += ink(
        'M38,104C30,50 60,20 100,20C140,20 170,50 162,104C168,150 180,196 166,252C152,262 138,254 128,264C110,254 90,254 72,264C62,254 48,262 34,252C20,196 32,150 38,104Z',
        hair,
        W,
      );
      s += strands('M50,150C46,186 44,216 50,244M150,150C154,186 156,216 150,244M74,170V246M126,170V246');
      break;
    case 'waves':
      s += ink(
        'M38,104C30,50 60,20 100,20C140,20 170,50 162,104C178,120 164,138 178,156C190,176 170,192 180,214C170,236 146,226 138,242H62C54,226 30,236 20,214C30,192 10,176 22,156C36,138 22,120 38,104Z',
        hair,
        W,
      );
      s += strands(
        'M44,120C34,146 50,160 38,186C32,204 44,212 46,224M156,120C166,146 150,160 162,186C168,204 156,212 154,224',
      );
      break;
    case 'tail':
      s += ink('M70,34C28,2 -8,28 -10,78C-12,122 8,152 -12,204C30,186 46,140 40,100C38,76 54,60 84,54Z', hair, W);
      s += strands('M46,40C16,48 8,84 16,116C22,140 14,162 6,180M58,46C34,56 26,84 30,112');
      s += ink(cap, deep, W);
      break;
    case 'tails':
      s += both(
        ink('M52,54C18,40 0,72 4,116C6,148 20,170 8,206C38,194 50,150 48,108Z', hair, W) +
          strands('M36,60C18,76 18,110 24,138C28,158 26,174 20,188') +
          bead(48, 58, 8, look.robe.trim, 3.4),
      );
      s += ink(cap, deep, W);
      break;
    case 'mane':
      s += ink(
        'M100,12L118,2L126,18L148,10L150,32L176,34L168,58L192,72L174,90L194,114L170,122L184,150L156,150L158,178L130,168H70L42,178L44,150L16,150L30,122L6,114L26,90L8,72L32,58L24,34L50,32L52,10L74,18L82,2Z',
        hair,
        W,
      );
      s += strands('M38,66L24,72M34,96L18,108M46,128L32,142M162,66L176,72M166,96L182,108M154,128L168,142');
      break;
    case 'braid':
      s += ink(cap, deep, W);
      s += ink(
        'M146,116C176,126 172,150 160,158C180,166 176,188 162,196C176,206 170,226 156,232C160,246 150,256 142,258C136,246 138,238 144,230C132,222 132,206 142,196C130,188 130,170 142,160C130,150 130,130 146,116Z',
        hair,
        W,
      );
      s += strands('M160,158Q148,154 142,160M162,196Q150,190 142,196M156,232Q150,228 144,230');
      break;
    case 'short':
      s += ink(cap, deep, W);
      break;
    case 'bald':
      break;
  }
  if (look.top === 'knot')
    s +=
      ink('M78,34C70,14 82,-6 100,-6C118,-6 130,14 122,34Z', hair, W) +
      strands('M86,26C84,14 90,4 98,0M114,26C116,14 110,4 104,0');
  if (look.top === 'buns')
    s += both(
      ink('M68,44C42,58 18,44 20,20C22,-2 54,-8 68,12C76,24 76,36 68,44Z', hair, W) +
        strands('M60,34C44,44 30,34 32,22C34,10 50,8 56,18') +
        ink('M60,40Q72,34 74,24L82,32Q78,44 66,50Z', look.robe.trim, 3.2),
    );
  if (look.top === 'loops')
    s += both(
      line('M80,36C62,-14 18,-10 24,20C28,42 60,46 80,40', INK, 21) +
        line('M80,36C62,-14 18,-10 24,20C28,42 60,46 80,40', look.hair, 12.5) +
        line('M70,16C58,-6 34,-4 32,14', light(look.hair, 0.35), 2.8, 0.7),
    );
  if (look.top === 'high')
    s +=
      ink('M74,40C60,16 72,-22 104,-20C136,-18 138,16 126,40Z', hair, W) +
      strands('M88,30C82,8 92,-10 106,-10M114,30C120,12 116,-2 108,-6');
  const skinDark = dark(look.skin, 0.12);
  switch (look.ears) {
    case 'fox':
      s += both(
        ink('M44,72C28,44 26,8 34,-10C58,2 80,22 90,44Z', look.hair, W) +
          flat('M50,58C40,38 37,18 40,6C56,16 68,28 74,42Z', light(look.robe.trim, 0.55)),
      );
      break;
    case 'tiger':
      s += both(
        ink('M42,62C26,44 28,16 50,12C72,10 82,30 80,44Z', look.hair, W) +
          flat('M49,52C40,42 42,26 52,24C64,24 70,34 70,42Z', light(look.hair, 0.6)),
      );
      break;
    case 'rabbit':
      s += both(
        ink('M70,46C44,24 34,-12 44,-32C68,-28 90,8 92,40Z', look.hair, W) +
          flat('M71,34C56,16 48,-6 51,-20C66,-12 78,12 81,32Z', '#f7b7b4'),
      );
      break;
    case 'ox':
      s += both(
        ink('M52,70C32,62 12,66 4,80C18,96 38,96 54,88Z', skinDark, W) +
          ink('M62,54C34,54 10,32 12,-4C26,18 50,20 78,34Z', '#f0e2c0', W) +
          line('M30,32L40,24M44,42L52,31', '#b39a6e', 3),
      );
      break;
    case 'dragon':
      s += both(
        line('M70,40C56,20 56,4 44,-14M57,14C48,10 38,12 30,4', INK, 15) +
          line('M70,40C56,20 56,4 44,-14M57,14C48,10 38,12 30,4', '#f3d88b', 7.5) +
          ink('M54,98C36,84 22,84 12,92C20,98 24,102 24,108C34,106 42,112 54,114Z', look.robe.accent, 3.6),
      );
      break;
    case 'imp':
      s += both(ink('M66,46C50,40 40,20 46,-4C54,14 70,22 86,32Z', '#e8564a', W) + line('M54,20L62,13', '#8f2529', 3));
      break;
  }
  return s;
}

const EYE: Record<string, (look: Look) => string> = {
  bright: (look) =>
    oval(0, 1, 10.5, 12.5, '#fffdf8') +
    oval(1, 1.5, 8, 11, dark(look.eye, 0.55)) +
    oval(1, 6, 5.6, 5.8, look.eye) +
    dot(-2, -4, 3.4, '#fff') +
    dot(4, 7, 1.7, '#fff') +
    line('M-12,-2C-10,-12 -2,-15 4,-14C10,-13 13,-8 13,-2', INK, 4.6),
  lash: (look) =>
    oval(0, 1, 11, 12, '#fffdf8') +
    oval(1, 1.5, 8, 10.6, dark(look.eye, 0.55)) +
    oval(1, 6, 5.4, 5.2, look.eye) +
    dot(-2, -3.6, 3.2, '#fff') +
    dot(4, 6.6, 1.6, '#fff') +
    flat(
      'M-15,1C-13,-12 -4,-16 4,-15C12,-14 16,-8 21,-11C19,-3 16,-1 13,0C12,-7 6,-10.5 0,-10C-7,-9.5 -11,-6 -15,1Z',
      INK,
    ),
  keen: (look) =>
    flat('M-12,0C-7,-8 4,-9 13,-5C12,4 5,8 -2,8C-8,8 -11,4 -12,0Z', '#fffdf8') +
    oval(1.5, 0, 6.2, 7.6, dark(look.eye, 0.5)) +
    oval(1.5, 3.4, 4, 3.6, look.eye) +
    dot(-0.6, -2.6, 2.1, '#fff') +
    flat('M-15,2C-10,-11 4,-14 16,-8C14,-5 13,-4 12,-3C3,-8 -8,-6 -15,2Z', INK),
  calm: (look) =>
    flat('M-11,-1H12C11,6 5,9 0,9C-6,9 -10,5 -11,-1Z', '#fffdf8') +
    flat('M-5,-1H8C8,5 5,8 1.5,8C-2,8 -5,5 -5,-1Z', dark(look.eye, 0.45)) +
    dot(-0.5, 2, 1.8, '#fff') +
    flat('M-14,1C-9,-7 6,-9 15,-4C14,-1 13,0 12,1C4,-3 -6,-2 -14,1Z', INK),
  shut: () => line('M-11,3C-6,-5 6,-5 11,3', INK, 4.6),
  beast: (look) =>
    flat('M-12,0C-7,-10 6,-10 13,-5C12,5 4,10 -3,9C-9,8 -11,4 -12,0Z', light(look.eye, 0.25)) +
    oval(1, 0, 2.6, 7.4, INK) +
    flat('M-15,2C-9,-13 5,-14 17,-9C15,-5 13,-4 12,-3C3,-9 -8,-7 -15,2Z', INK),
  glow: (look) =>
    flat('M-13,0C-8,-9 5,-11 14,-7C14,5 6,10 -2,9C-8,8 -12,5 -13,0Z', '#fff8c8') +
    flat('M-6,0C-4,-6 5,-7 8,-4C8,4 3,7 -1,6C-4,5 -6,3 -6,0Z', light(look.eye, 0.3)) +
    line('M-15,1C-9,-10 5,-12 16,-8', INK, 4.8),
};

const BROW: Record<string, string> = {
  soft: 'M-12,2C-5,-4 5,-4 12,1C5,-1 -5,-1 -12,5Z',
  bold: 'M-14,4C-7,-5 5,-8 16,-5C13,0 12,2 9,3C1,0 -7,2 -13,9Z',
  fierce: 'M-14,9C-8,0 4,-9 18,-12C16,-5 13,-1 10,2C2,2 -7,6 -13,14Z',
  flame: 'M-14,6C-8,-2 2,-6 8,-6C8,-12 12,-16 18,-18C17,-12 18,-6 15,0C10,3 0,1 -13,11Z',
  drop: 'M-10,-1C-2,-7 8,-5 14,4C18,12 19,22 16,32C11,20 8,10 2,6C-3,4 -7,5 -10,5Z',
  none: '',
};

const MOUTH: Record<string, (look: Look) => string> = {
  smile: () => line('M-8,-1Q0,6 8,-1', '#8c3b3f', 3.4),
  firm: () => line('M-7,0Q1,1.5 8,-1', '#7a3540', 3.6),
  open: () =>
    ink('M-9,-3Q0,-1 9,-3Q8,9 0,9.5Q-8,9 -9,-3Z', '#a3323c', 2.6, '#5d2230') +
    flat('M-5,6Q0,2 5,6Q2,9 0,9Q-3,9 -5,6Z', '#f58f86'),
  lips: (look) =>
    flat('M-8,0Q-4,-5 0,-2Q4,-5 8,0Q4,6 0,6Q-4,6 -8,0Z', mix('#d8434c', look.skin, 0.12)) +
    line('M-7,0Q0,2 7,0', '#7d2633', 1.8),
  smirk: () => line('M-8,2Q2,4 9,-4', '#7a3540', 3.6),
  fangs: () =>
    ink('M-13,-3Q0,2 13,-3Q10,9 0,9Q-10,9 -13,-3Z', '#7d2633', 2.8) +
    flat('M-9,-1.5L-7,6L-4,-0.6ZM9,-1.5L7,6L4,-0.6Z', '#fff'),
  none: () => '',
};

function beard(look: Look, pic: Pic, t: number): string {
  const f = pic.lin({ 0: look.hair, 1: dark(look.hair, 0.25) });
  const st = (d: string) => line(d, dark(look.hair, 0.45), 2.4, 0.6);
  const moustache = both(
    ink('M100,132C90,126 80,130 72,138C68,144 62,146 56,144C62,156 80,154 90,144C96,140 99,138 100,136Z', f, 3.2),
    100,
  );
  const at = (s: string) => group(s, `translate(${t} 0)`);
  switch (look.beard) {
    case 'chin':
      return at(
        ink('M89,150Q100,155 111,150C112,168 106,182 100,192C94,182 88,168 89,150Z', f, 3.4) +
          both(line('M96,133C88,131 82,136 76,142', INK, 4.6)),
      );
    case 'three':
      return at(
        ink('M90,150Q100,155 110,150C112,178 106,202 100,220C94,202 88,178 90,150Z', f, 3.4) +
          st('M100,160V200') +
          both(
            ink('M98,131C86,127 74,134 68,148C64,162 62,178 66,196C74,184 74,166 80,152C86,142 94,138 98,136Z', f, 3.2),
          ),
      );
    case 'long':
      return at(
        ink(
          'M52,112C56,134 74,146 86,140Q100,134 114,140C126,146 144,134 148,112C154,150 144,182 130,204C120,222 108,226 100,240C92,226 80,222 70,204C56,182 46,150 52,112Z',
          f,
          W,
        ) +
          st('M74,160C76,182 84,200 92,212M126,160C124,182 116,200 108,212M100,164V220') +
          moustache,
      );
    case 'full':
      return at(
        ink(
          'M50,104C56,126 70,140 84,134Q100,130 116,134C130,140 144,126 150,104L156,132L146,136L148,158L134,156L130,176L116,168L100,184L84,168L70,176L66,156L52,158L54,136L44,132Z',
          f,
          W,
        ) +
          st('M70,148L76,160M130,148L124,160M100,156V170') +
          moustache,
      );
    case 'curl':
      return at(
        both(
          ink('M100,131C90,125 80,130 74,136C66,142 56,138 58,128C46,134 52,154 70,150C84,148 94,140 100,137Z', f, 3.2),
        ),
      );
    default:
      return '';
  }
}

function faceMarks(look: Look, clip: string): string {
  switch (look.mark) {
    case 'petal':
      return flat(
        'M104,60C110,66 110,74 104,80C98,74 98,66 104,60ZM95,70C99,70 102,74 103,79C98,79 95,75 95,70ZM113,70C109,70 106,74 105,79C110,79 113,75 113,70Z',
        '#e0523d',
      );
    case 'flame':
      return (
        flat('M103,54C114,66 112,76 104,84C96,78 94,70 99,64C100,68 102,68 103,54Z', '#f08a2c') +
        flat('M104,68C108,74 107,79 104,82C100,79 100,74 104,68Z', '#fff0a8')
      );
    case 'eye3':
      return ink('M104,56C112,66 112,76 104,86C96,76 96,66 104,56Z', '#fffdf8', 2.8) + dot(104, 71, 4, look.eye);
    case 'scar':
      return line('M134,96L128,136M126,108L137,111M124,122L134,125', '#b3453f', 3, 0.85);
    case 'stripes':
      return `<g clip-path="${clip}">${both(flat('M44,112L74,118L46,122ZM44,130L70,132L50,140Z', dark(look.hair, 0.6)))}${flat('M96,56H108L102,84ZM84,58L92,60L92,76ZM120,58L112,60L112,76Z', dark(look.hair, 0.6))}</g>`;
    case 'opera':
      return `<g clip-path="${clip}">${flat('M40,40H160V170H40Z', '#fbf3e6')}${both(flat('M40,70C60,66 86,84 94,104C90,126 74,128 66,118C56,128 48,124 44,110Z', look.robe.main))}${flat('M92,40H116C110,60 110,80 108,96H100C98,80 98,60 92,40Z', look.robe.accent)}${both(line('M60,146C72,138 84,140 90,148', look.robe.main, 5))}</g>`;
    case 'scales':
      return both(
        flat(
          'M56,112q5,-6 10,0q-5,8 -10,0ZM66,120q5,-6 10,0q-5,8 -10,0ZM58,124q4,-5 8,0q-4,7 -8,0Z',
          mix(look.skin, look.robe.main, 0.6),
        ),
      );
    case 'ash':
      return `<g clip-path="${clip}">${flat('M40,126Q104,138 160,126V170H40Z', dark(look.skin, 0.35), 0.55)}</g>`;
    case 'whisker':
      return both(line('M66,126L40,120M66,132L38,133', INK, 2.6, 0.75));
    default:
      return '';
  }
}

function wearFront(look: Look, pic: Pic): string {
  const gold = pic.lin({ 0: '#fff0b0', 0.5: '#f0bd52', 1: '#b0702a' });
  const metal = pic.lin({ 0: '#f4f8fb', 0.5: '#a9b9c8', 1: '#5f7086' });
  const main = pic.lit(look.robe.main, 0.2, 0.3);
  const jewel = (x: number, y: number, r: number, c = look.robe.accent) =>
    bead(x, y, r, c, 3) + dot(x - r * 0.3, y - r * 0.35, r * 0.32, '#fff', 0.85);
  switch (look.wear) {
    case 'pin':
      return (
        line('M58,12H142', INK, 10) +
        line('M58,12H142', '#f0bd52', 4.5) +
        bead(56, 12, 6, '#9be0c0', 3) +
        ink('M78,34L73,8Q88,14 100,-2Q112,14 127,8L122,34Q100,40 78,34Z', gold, W) +
        jewel(100, 21, 6.5)
      );
    case 'ribbon':
      return (
        ink('M76,26Q100,18 124,26L124,38Q100,30 76,38Z', look.robe.main, 3.6) +
        ink('M122,30C142,26 156,36 164,54C150,50 138,48 122,38Z', look.robe.main, 3.4)
      );
    case 'helmet':
      return (
        ink('M100,8C120,-22 156,-14 166,18C148,8 130,12 112,24Z', pic.lin({ 0: '#f58f70', 1: '#b03030' }), W) +
        ink(
          'M40,102C34,48 62,18 100,18C138,18 166,48 160,102C158,116 154,128 148,138C144,126 148,104 146,90C134,74 116,76 100,86C84,76 66,74 54,90C52,104 56,126 52,138C46,128 42,116 40,102Z',
          look.robe.metal === 'gold' ? gold : metal,
          W,
        ) +
        line('M56,88C68,70 86,72 100,82C114,72 132,70 144,88', INK, 11) +
        line(
          'M56,88C68,70 86,72 100,82C114,72 132,70 144,88',
          look.robe.metal === 'gold' ? look.robe.main : '#f0bd52',
          5,
        ) +
        line('M100,22V70', dark('#8795a8', 0.2), 4, 0.55) +
        flat('M62,52C70,38 82,30 92,28C80,38 72,48 68,62Z', '#fff', 0.5) +
        ink('M91,20Q100,4 109,20L106,28H94Z', gold, 3.4) +
        jewel(100, 74, 8)
      );
    case 'scholar':
      return (
        both(ink('M54,66C34,52 4,52 -12,64C4,78 34,80 54,76Z', dark(look.robe.main, 0.55), W)) +
        ink(
          'M44,86C40,44 62,28 80,32C84,4 118,4 122,32C140,28 160,44 156,86C140,70 118,66 100,66C82,66 60,70 44,86Z',
          pic.lin({ 0: dark(look.robe.main, 0.35), 1: dark(look.robe.main, 0.7) }),
          W,
        ) +
        line('M80,34Q100,44 122,34', light(look.robe.main, 0.2), 2.8, 0.6) +
        ink('M91,46h18v16h-18z', '#9be0c0', 3.2)
      );
    case 'straw':
      return (
        ink(
          'M100,-10C118,10 164,48 200,78C168,98 32,98 0,78C36,48 82,10 100,-10Z',
          pic.lin({ 0: '#f8e3a4', 1: '#c08c3e' }),
          W,
        ) +
        line(
          'M100,-6L60,90M100,-6L140,90M100,-6L24,84M100,-6L176,84M62,26Q100,36 138,26M34,52Q100,68 166,52',
          '#a06c28',
          2.6,
          0.6,
        ) +
        line('M10,80Q100,100 190,80', '#fff2c4', 2.6, 0.7)
      );
    case 'hood':
      return (
        ink(
          'M30,164C10,70 48,0 104,2C156,4 190,74 170,164C160,168 152,166 146,162C158,110 146,62 100,60C54,62 42,110 54,162C48,166 40,168 30,164Z',
          pic.lin({ 0: light(look.robe.main, 0.12), 1: dark(look.robe.main, 0.4) }),
          W,
        ) +
        line('M46,158C36,106 50,54 100,52C150,54 164,106 154,158', look.robe.trim, 4) +
        line('M84,10C60,20 42,50 38,84', light(look.robe.main, 0.4), 3, 0.5)
      );
    case 'emperor':
      return (
        ink(
          'M58,62L62,22H138L142,62Q100,46 58,62Z',
          pic.lin({ 0: dark(look.robe.main, 0.2), 1: dark(look.robe.main, 0.6) }),
          W,
        ) +
        ink('M40,20L50,2H150L160,20Q100,28 40,20Z', pic.lin({ 0: '#4a4660', 1: '#241d38' }), W) +
        line('M46,19Q100,26 154,19', '#f0bd52', 3.6) +
        [48, 62, 76, 124, 138, 152]
          .map((x, i) =>
            [0, 1, 2, 3]
              .map((k) => bead(x, 29 + k * 9, 3.3, k % 2 ? '#fbdf94' : i % 2 ? '#e0523d' : '#8dcbab', 1.4))
              .join(''),
          )
          .join('') +
        jewel(100, 40, 7)
      );
    case 'phoenix':
      return (
        both(
          ink('M66,48C40,40 26,20 30,-2C44,14 60,16 74,26Z', gold, 3.6) +
            ink('M80,38C66,20 66,-4 78,-20C86,-2 94,8 96,28Z', gold, 3.6) +
            line('M44,66V92', '#f0bd52', 3) +
            bead(44, 96, 5, '#e0523d', 2.6),
        ) +
        ink('M100,-34C114,-14 114,10 108,28H92C86,10 86,-14 100,-34Z', gold, 3.6) +
        ink('M46,62C64,36 136,36 154,62C136,50 118,48 100,56C82,48 64,50 46,62Z', gold, W) +
        jewel(100, 38, 8) +
        jewel(100, 2, 5, '#8dcbab')
      );
    case 'flower': {
      const c = look.robe.accent;
      const petal = ink('M0,0C-12,-8 -12,-24 0,-28C12,-24 12,-8 0,0Z', light(c, 0.3), 3.2);
      return (
        group(ink('M0,0C18,-8 34,0 42,14C26,18 8,14 0,0Z', '#4da585', 3.2), 'translate(54 60) rotate(150)') +
        group(
          [0, 72, 144, 216, 288].map((a) => group(petal, `rotate(${a})`)).join('') + bead(0, 0, 7, '#fbdf94', 2.6),
          'translate(54 56) scale(.92)',
        ) +
        group(
          [36, 108, 180, 252, 324].map((a) => group(petal, `rotate(${a})`)).join('') + dot(0, 0, 7, '#fbdf94'),
          'translate(80 36) scale(.5)',
        )
      );
    }
    case 'band':
      return (
        ink('M44,88C60,66 140,66 156,88L155,101C140,80 60,80 45,101Z', main, 3.8) + jewel(102, 78, 7.5, look.robe.trim)
      );
    case 'circlet':
      return (
        line('M45,92C62,66 138,66 155,92', INK, 9) +
        line('M45,92C62,66 138,66 155,92', '#f3c560', 4) +
        ink('M102,58L112,72L102,90L92,72Z', look.robe.accent, 3.4) +
        flat('M102,64L106,72L102,72Z', '#fff', 0.8)
      );
    case 'cap':
      return (
        ink('M42,90C36,40 64,20 100,20C136,20 164,40 158,90C140,72 60,72 42,90Z', main, W) +
        line('M100,24V70M70,32C62,44 60,58 60,72M130,32C138,44 140,58 140,72', dark(look.robe.main, 0.4), 2.8, 0.6) +
        ink('M40,92C58,68 142,68 160,92L158,104C140,82 60,82 42,104Z', light(look.robe.trim, 0.2), 3.8) +
        jewel(100, 14, 9, look.robe.trim)
      );
    case 'beads':
      return [-38, -25, -12, 1, 14, 27, 40]
        .map((x) => bead(101 + x, 66 + (x * x) / 70, 6.4, x === 1 ? '#f0bd52' : '#9c4a32', 2.8))
        .join('');
    case 'comb':
      return (
        ink('M72,36C76,14 124,14 128,36Q100,24 72,36Z', gold, 3.6) +
        line('M126,32C144,36 150,50 150,70', '#f0bd52', 3) +
        bead(150, 76, 5.5, look.robe.accent, 2.6) +
        jewel(100, 22, 5.5)
      );
    default:
      return '';
  }
}

/** The whole head in two layers: what lies behind the body, and what lies in front of it. */
export function drawHead(look: Look, pic: Pic): { back: string; front: string } {
  const t = 4; // the face looks a little to the right
  const face = FACE[look.face]!;
  const clip = pic.clip(`<path d="${face}"/>`);
  const skin = pic.lin({ 0: look.skin, 0.7: look.skin, 1: mix(look.skin, '#d9674f', 0.16) });
  const shade = mix(look.skin, '#8a3c58', 0.3);
  const fringe = FRINGE[look.fringe]!;
  const hair = pic.lin({ 0: light(look.hair, 0.14), 0.5: look.hair, 1: dark(look.hair, 0.18) });
  const covered = ['helmet', 'hood', 'straw', 'scholar', 'cap', 'emperor'].includes(look.wear);

  let s = ink('M84,140H118V172Q101,180 84,172Z', shade, W); // neck
  if (!['hood', 'helmet'].includes(look.wear) && !['ox', 'dragon', 'fox', 'tiger', 'rabbit'].includes(look.ears))
    s += both(
      ink('M54,98C42,90 36,100 40,112C43,124 52,126 56,120Z', look.skin, W) +
        line('M46,104C46,110 49,114 52,114', shade, 2.6),
    );
  s += ink(face, skin, W);
  s += `<g clip-path="${clip}">${flat('M46,92C50,136 74,152 104,160L60,170L36,120Z', shade, 0.32)}${fringe ? flat(fringe, shade, 0.75).replace('<path', '<path transform="translate(2 8)"') : ''}${look.wear === 'straw' ? flat('M30,40H170V102Q100,116 30,102Z', shade, 0.75) : look.wear === 'none' || fringe ? '' : flat('M40,40H160V90Q100,76 40,90Z', shade, 0.7)}</g>`;
  s += faceMarks(look, clip);
  if (look.blush) s += oval(66 + t, 128, 10, 6, '#f0705f', 0.34) + oval(136 + t, 128, 9, 6, '#f0705f', 0.34);
  const eye = EYE[look.eyes]!(look);
  const eyeY = look.face === 'round' ? 114 : 111;
  s += group(eye, `translate(${124 + t} ${eyeY})`) + group(eye, `translate(${77 + t} ${eyeY}) scale(-1 1)`);
  if (BROW[look.brow]) {
    const b = flat(
      BROW[look.brow]!,
      look.beard !== 'none' || look.back === 'bald' ? dark(look.hair, 0.25) : dark(look.hair, 0.45),
    );
    s += group(b, `translate(${124 + t} ${eyeY - 20})`) + group(b, `translate(${77 + t} ${eyeY - 20}) scale(-1 1)`);
  }
  if (look.mouth !== 'none') s += line(`M${101 + t},122q4,4 0,6`, mix(look.skin, '#7a2f4a', 0.5), 2.8);
  const long = look.beard === 'long' || look.beard === 'full' || look.beard === 'three' || look.beard === 'chin';
  if (!long || look.beard === 'chin' || look.beard === 'three')
    s += group(MOUTH[look.mouth]!(look), `translate(${101 + t} ${look.face === 'round' ? 138 : 140})`);
  s += beard(look, pic, t);
  if (look.mouth === 'none')
    s +=
      ink(
        'M50,116C70,126 130,128 150,116C150,134 134,152 102,162C70,152 50,134 50,116Z',
        pic.lit(look.robe.trim, 0.1, 0.35),
        W,
      ) + line('M72,130Q104,140 134,128M84,144Q104,150 122,142', dark(look.robe.trim, 0.5), 2.6, 0.6);
  if (fringe && !covered) {
    s += ink(fringe, hair, W);
    s += line('M62,62C72,48 86,42 96,42M112,42C126,44 136,52 142,62', light(look.hair, 0.5), 5.5, 0.55);
  } else if (fringe && (look.wear === 'scholar' || look.wear === 'emperor' || look.wear === 'cap')) {
    s += both(ink('M44,84C42,100 44,112 50,122C56,112 58,100 58,88Z', look.hair, 3.6));
  } else if (look.wear === 'straw') {
    s += both(ink('M44,84C40,104 42,118 48,130C56,118 60,104 60,90Z', look.hair, 3.6));
  }
  s += wearFront(look, pic);
  return { back: behind(look, pic), front: s };
}
