/** What moves at which path. The first line that fits decides; the pattern is tested on the path without its ending. */
import { lookOf } from '../draw/look.ts';
import { hash, inTurn, numberOf, oval, type Pic } from '../draw/paint.ts';
import { blow, help } from './blows.ts';
import { dragon } from './dragon.ts';
import { figureActions, figureAlways } from './figureActions.ts';
import { FEET, figureRig, figureSway } from './figureRig.ts';
import type { Film } from './film.ts';
import { greatSkill } from './greatSkills.ts';
import { type ToneName, toneIn } from './light.ts';
import { machine } from './machines.ts';
import * as moments from './moments.ts';
import { MOUNT_ACTIONS } from './mountActions.ts';
import { HOOVES, MOUNT_SWAY, mountRig } from './mountRig.ts';
import { underAllNames } from './names.ts';
import type { Rig } from './rig.ts';
import type { MakeShow, Show } from './show.ts';
import { state } from './states.ts';
import * as things from './things.ts';

/**
 * A rig brings its own actions, scale and density. A film's maker gives only a show, because size,
 * scale and number of frames are in the `film` beside it.
 */
type MakeRig = (pic: Pic, name: string) => Rig;
type MakeFilm = (pic: Pic, name: string) => Show;
/** `name` is the file's own; it decides which of many figures or effects shows. */
export type Subject = { rig: MakeRig } | { show: MakeFilm; film: Film };

/**
 * `scale` times `density` is the number of pixels for each unit of the drawing: 0.262 and 2 give
 * 0.524. `changes` are spread last and so replace a figure's own action of that name, as where
 * `entrance` becomes another name for `arise`.
 */
const figure =
  (scale: number, density: number, changes: Rig['actions'] = {}): MakeRig =>
  (pic, name) => {
    const look = lookOf(name);
    // Figures beside each other don't breathe in step.
    const breath = 1480 + (hash(name) % 5) * 60;
    return {
      pic,
      parts: figureRig(look, pic),
      actions: { ...figureActions(look, breath), ...changes },
      always: figureAlways(hash(name)),
      sway: figureSway(look),
      alive: true,
      ground: FEET,
      scale,
      density,
    };
  };
/**
 * The look is fixed by the table, so the file's own name has no say. The shadow has no `on` and
 * therefore doesn't follow the figure's parts when they move.
 */
const townsman =
  (look: string): MakeRig =>
  (pic) => {
    const rig = figure(0.112, 2)(pic, look);
    const shade = oval(FEET[0], FEET[1] - 6, 120, 32, '#123a3c', 0.34);
    return { ...rig, parts: [{ name: 'shade', at: FEET, body: shade }, ...rig.parts] };
  };
/** Looks to the left: everything hangs on a point that is turned over. */
const facingLeft =
  (make: MakeRig): MakeRig =>
  (pic, name) => {
    const rig = make(pic, name);
    const { ms, keys } = rig.always ?? { ms: 1000, keys: {} };
    // Only parts without an `on` are hung on the new point; the others follow through their
    // parents. The point lies on the ground, which is 0, 0 in the finished file, so the figure is
    // mirrored about its feet and doesn't shift sideways. The scale is -1 at both keys and thus
    // constant, and being in `always` it leaves the actions as they are. A rig's earlier `always`
    // courses are kept.
    return {
      ...rig,
      parts: [{ name: 'turned', at: rig.ground }, ...rig.parts.map((it) => (it.on ? it : { ...it, on: 'turned' }))],
      always: { ms, keys: { ...keys, 'turned.scaleX': [0, -1, ms, -1] } },
    };
  };
/**
 * All mounts share their actions and sway; the name picks the drawing and its parts. The ground is
 * the same point as the joint of `all`, so that part ends at 0, 0. At scale 0.32 the rider's
 * place, 262, 528, becomes -15.36, -35.84.
 */
const beast =
  (scale: number, density: number): MakeRig =>
  (pic, name) => ({
    pic,
    parts: mountRig(name, pic),
    actions: MOUNT_ACTIONS,
    sway: MOUNT_SWAY,
    alive: true,
    ground: HOOVES,
    scale,
    density,
  });

/**
 * The one action of a show answers to all names, so it plays whichever of them is asked for.
 * `alive` isn't set, hence there is neither a blend between actions nor a place for a health bar.
 * Shows are laid out around 0, 0, which is why that is the ground.
 */
const lit = (pic: Pic, { parts, action }: Show, scale: number, density = 1.5): Rig => ({
  pic,
  parts,
  actions: underAllNames(action),
  ground: [0, 0],
  scale,
  density,
});
/**
 * Ground, scale and density come after the spread and win over whatever `make` returns under those
 * names.
 */
const thing =
  (make: (pic: Pic) => things.Performance, scale: number): MakeRig =>
  (pic) => ({ pic, ...make(pic), ground: [0, 0], scale, density: 2 });

/**
 * Tested in order on the file's own name, not on its folder: "wudao/canwu" has the name "canwu"
 * and turns green, although its folder would fit the first line.
 */
const TONE_OF_SUMMON: readonly [RegExp, ToneName][] = [
  [/lanse|fabao|wudao|qixie/, 'blue'],
  [/zese|zinv|nitian|zhanhun/, 'violet'],
  [/chengjia|dujie|tupo/, 'red'],
  [/zuoqi|canwu/, 'green'],
];
const summon: MakeRig = (pic, name) => {
  // Without a fitting line the empty list leaves `tone` undefined, and the default makes it gold.
  // "lansezhaomu" contains "lanse" and becomes blue.
  const [, tone = 'gold' as const] = TONE_OF_SUMMON.find(([pattern]) => pattern.test(name)) ?? [];
  return lit(pic, moments.ceremony(pic, tone), 1, 1);
};

/**
 * Fixes the tone in advance, so that a maker which takes a tone fits where one that takes a name
 * is wanted.
 */
const inTone =
  (make: MakeShow, tone: ToneName): MakeFilm =>
  (pic) =>
    make(pic, tone);
const BOLT_TONES = ['gold', 'blue', 'violet', 'green', 'red'] as const;
/**
 * The whole file name is the key; other names become red where this is used.
 */
const RACE_TONES: Record<string, ToneName> = { feng: 'green', shan: 'gold', shui: 'blue' };
const tileLight =
  (quality: number): MakeFilm =>
  (pic) =>
    things.tileLight(pic, quality);
/**
 * Qualities for names that differ from the usual 5: "hongse" shines as 6, "chengse+" isn't listed
 * and takes 5.
 */
const QUALITY_OF_LIGHT: Record<string, number> = { hongse: 6, jinse: 7 };
/**
 * Sets no `ground`. Lines that want a certain point spread this and add it, and those with shorter
 * films give their own number of frames.
 */
const centred = (width: number, height: number, scale: number, frames = 12): Film => ({ width, height, scale, frames });

/**
 * Order carries meaning, so a special case must stand above the general one. "HeroBigAction/dogz"
 * comes before "HeroBigAction/", or guild beasts would be built as people; `skillbuff36` and
 * `state_` come before the wide patterns for `skillbuff` and "SkillEffect/"; mount images and
 * foals come before the other mounts. A new line placed too low may never be reached. Patterns
 * that end in `$` count on the file's ending being gone already.
 */
const SUBJECTS: readonly (readonly [path: RegExp, subject: Subject])[] = [
  // The beasts of guilds.
  [/HeroBigAction\/dogz/, { rig: beast(1, 1) }],
  [/HeroAction\/dogz/, { rig: beast(0.42, 2) }],
  [/HeroBigAction\//, { rig: figure(1, 1, { entrance: 'arise' }) }],
  // The soul that blesses whoever fights for cities.
  [/DefenseSoul\/junhun/, { rig: (pic) => figure(1, 1)(pic, 'hero69') }],
  // The hero whom the first payment brings.
  [/FirstCharge\/hhscyh/, { rig: (pic) => figure(1, 1)(pic, 'hero302') }],
  [/HeroAction\//, { rig: figure(0.262, 2) }],
  [/BigRisk\/DB\/dfwxiaren/, { rig: figure(0.17, 3, { move1: 'move' }) }],
  // The men and women who walk about in the city.
  [/MainCity\/nan1/, { rig: facingLeft(townsman('hero30')) }],
  [/MainCity\/nan2/, { rig: facingLeft(townsman('hero17')) }],
  [/MainCity\/nv/, { rig: townsman('hero33') }],
  [/MainCity\/long/, { rig: thing(dragon, 1) }],
  [/\/mount\/(?!.*(icon|paint|head)).*image/i, { rig: beast(0.5, 1.5) }],
  [/\/mount\/foal/, { rig: beast(0.2, 3) }],
  [/\/mount\/(?!.*(icon|paint|head))/i, { rig: beast(0.32, 2) }],

  [
    /_atk_/,
    {
      // The number in the name chooses the tone, so different attacks can differ in colour while
      // sharing one film size.
      show: (pic, name) => moments.bolt(pic, inTurn(BOLT_TONES, numberOf(name) + 4)),
      film: { ...centred(132, 200, 0.9, 8), ground: [66, 38] },
    },
  ],
  [/skillbuff13/, { show: inTone(moments.bolt, 'blue'), film: { ...centred(23, 52, 0.28, 8), ground: [11.5, 12] } }],
  [/skillbuff36_1/, { show: inTone(moments.bolt, 'gold'), film: { ...centred(26, 62, 0.32, 8), ground: [13, 14] } }],
  [
    /Effect\/enter_front/,
    { show: inTone(moments.welcome, 'gold'), film: { ...centred(200, 320, 0.65), ground: [100, 290] } },
  ],
  [
    /Effect\/.*(enter|born|ruchang|arrive)/i,
    { show: inTone(moments.ascent, 'gold'), film: { ...centred(200, 320, 0.65), ground: [100, 290] } },
  ],
  [
    /Effect\/.*(dead|death|siwang)/i,
    { show: inTone(moments.puff, 'blue'), film: { ...centred(200, 200, 0.65), ground: [100, 160] } },
  ],

  [/skillbuff36$/, { rig: (pic) => lit(pic, moments.reveal(pic, 'gold'), 1) }],
  [/SkillEffect\/state_/, { rig: (pic, name) => lit(pic, state(pic, name), 0.65) }],
  [/SkillEffect\/great_/, { rig: (pic, name) => lit(pic, greatSkill(pic, name), 1, 1) }],
  [/SkillEffect\/small_/, { rig: (pic, name) => lit(pic, greatSkill(pic, name), 0.62) }],
  [/SkillEffect\/missile_/, { rig: (pic, name) => lit(pic, moments.bolt(pic, toneIn(name)), 0.7) }],
  [/skillbuff/, { rig: (pic, name) => lit(pic, help(pic, numberOf(name)), 0.65) }],
  [/SkillEffect\/|secretAniam/, { rig: (pic, name) => lit(pic, blow(pic, numberOf(name)), 0.65) }],
  [/PropsFrame\//, { rig: (pic, name) => lit(pic, things.tileLight(pic, QUALITY_OF_LIGHT[name] ?? 5), 1, 2) }],
  [/Fight\/dztx/, { rig: (pic) => lit(pic, moments.glint(pic, 'gold'), 0.9) }],
  [/Treasure\/mzbxdg|Artifact\/shengwu/, { rig: (pic) => lit(pic, moments.gate(pic, 'gold'), 1) }],
  [
    /zhaomu$|lianzhi$|zhanhun|xianding$|wudao\/(wudao|canwu)$|jingjietupo|xianqiruti|dujie$|dengxianlu|zhuzhan$/,
    { rig: summon },
  ],

  // Named after what they show: "ballista_wood", "gong_gold".
  [/image\/machine\//, { rig: (pic, name) => thing((it) => machine(it, name.replace('_', ':')), 1)(pic, name) }],
  [
    /image\/relic\/|TalismanEffect\/|WeeksCard\/\w+_|Treasure\/open/,
    {
      // Only the first underscore becomes a colon: "gong_gold" asks for "gong:gold". The ground
      // replaces the 0, 0 that `thing` sets, so at scale 1 the drawing's origin comes to lie 80
      // above the place where it stands.
      rig: (pic, name) => ({
        ...thing((it) => things.emblem(it, name.replace('_', ':')), 1)(pic, name),
        ground: [0, 80],
      }),
    },
  ],
  [/Win\/win\/shenglidonghua/, { rig: thing((pic) => things.emblem(pic, 'laurels-trophy:gold'), 1.2) }],
  [/Win\/lose\//, { rig: thing((pic) => things.emblem(pic, 'broken-shield:steel', 'blue'), 1.2) }],
  [/PVPInlet\//, { rig: thing((pic) => things.emblem(pic, 'trophy-cup:gold'), 1) }],
  [/niudanji/, { rig: thing(things.capsuleDrop, 1) }],
  [/maoxiantubiao/, { rig: (pic) => ({ ...lit(pic, things.clash(pic), 0.6, 2), ground: [0, 70] }) }],
  [/zhandongzhongda/, { rig: (pic) => lit(pic, things.clash(pic), 2.6) }],
  [/EquipForging\/duanzao/, { rig: (pic) => lit(pic, things.forge(pic), 2) }],
  [/guajibaoxiang/, { rig: thing(things.idleChest, 1.2) }],
  [/BigRisk\/DB\/touzi/, { rig: thing(things.tumblingDie, 1) }],

  [
    /image\/dianji\//,
    { show: inTone(moments.ripple, 'gold'), film: { ...centred(298, 294, 1, 10), ground: [149, 147] } },
  ],
  [/yindaoguang/, { show: inTone(moments.halo, 'gold'), film: centred(204, 204, 1) }],
  [/icon_effects|jifenzhaomu/, { show: inTone(moments.glitter, 'gold'), film: centred(94, 94, 1) }],
  [/PublicSource\/wpjlg/, { show: inTone(moments.reveal, 'gold'), film: centred(94, 94, 1, 10) }],
  [/Bounty\/xuanshangrenwu/, { show: inTone(moments.reveal, 'gold'), film: centred(636, 116, 1.5, 10) }],
  // Star gear shines like other things of its quality. The game shows these films smaller, hence the scale.
  [/ZiWeiShenDian\/orange_star/, { show: tileLight(5), film: { ...centred(278, 214, 1.25), ground: [115, 75] } }],
  [/ZiWeiShenDian\/red_star/, { show: tileLight(6), film: { ...centred(256, 238, 1.25), ground: [101, 90] } }],
  [
    /image\/zwsd\/\d/,
    {
      // The quality is the number in the file's name, and the pattern lets only names through that
      // begin with a digit.
      show: (pic, name) => things.tileLight(pic, numberOf(name)),
      film: { ...centred(200, 216, 1.11), ground: [58, 68] },
    },
  ],
  [/Defense\/zhandouzhong/, { show: things.clash, film: centred(100, 100, 0.9) }],
  [/Adventure1\/chaunsongmen/, { show: inTone(moments.gate, 'violet'), film: centred(186, 188, 1) }],
  [
    /recruitRace\//,
    { show: (pic, name) => moments.gate(pic, RACE_TONES[name] ?? 'red'), film: centred(240, 240, 1.2, 10) },
  ],
  [/xiaoshengji/, { show: inTone(moments.ascent, 'gold'), film: { ...centred(324, 244, 0.55), ground: [162, 214] } }],
  [/wjs[jx]$/, { show: inTone(moments.ascent, 'gold'), film: { ...centred(440, 560, 1.2), ground: [220, 520] } }],
];

/** What the file's own name is, and what shows there. */
export function subjectAt(path: string): { name: string; subject: Subject | undefined } {
  // Takes off the last ending only; a path without one stays whole. "image/mount/mountimage1_2.sk"
  // is tested as "image/mount/mountimage1_2" and named "mountimage1_2". Picture, skeleton and
  // frame file of one name therefore find the same subject.
  const bare = path.replace(/\.\w+$/, '');
  // `subject` is undefined when no pattern fits, and callers have to allow for that. The patterns
  // carry no `g` flag, so `test` remembers nothing from one path to the next; with it, results
  // would depend on earlier calls.
  return { name: bare.replace(/^.*\//, ''), subject: SUBJECTS.find(([pattern]) => pattern.test(bare))?.[1] };
}
