/** Every kind of picture: its size and how it is drawn. */
import { ALTAR_GROUND, altarGround } from './draw/altars.ts';
import { bambooGrove } from './draw/bambooGrove.ts';
import { battlefield, warBanner } from './draw/battlefield.ts';
import { BEACON_LAND, beaconCity, beaconLand, beaconView } from './draw/beaconLand.ts';
import { beastLair } from './draw/beastLair.ts';
import { boatFair, boatRace, DESK, fairDesk, feastTable } from './draw/boatFair.ts';
import { building, buildingGlow, buildingSize } from './draw/building.ts';
import { guildBadge, guildHall } from './draw/buildings/guildHalls.ts';
import { storey } from './draw/buildings/storey.ts';
import * as buttons from './draw/buttons.ts';
import { campGround } from './draw/campGround.ts';
import { capsuleMachine, MACHINE } from './draw/capsuleMachine.ts';
import { cauldronGround } from './draw/cauldronGround.ts';
import { emptyCell, place } from './draw/cells.ts';
import * as air from './draw/cityAir.ts';
import { cityGround } from './draw/cityGround.ts';
import {
  CAPSULE,
  CLAW_ARM,
  CLAW_HALF,
  CLAW_MACHINE,
  clawArm,
  clawHalf,
  clawMachine,
  prizeCapsule,
} from './draw/clawMachine.ts';
import { cupGround } from './draw/cupGround.ts';
import { BOARD, boardTile, diceBoard, TILE } from './draw/diceBoard.ts';
import { drillGround } from './draw/drillGround.ts';
import { BLOWS, HELPS, ring, shade, streak } from './draw/effect.ts';
import {
  COUNTER,
  DISH,
  dishCard,
  foodCounter,
  foodHall,
  foodHamper,
  HAMPER,
  MENUS,
  seasonMenus,
} from './draw/foodHall.ts';
import * as frames from './draw/frames.ts';
import { glyph, glyphWidth } from './draw/glyphs.ts';
import { goldTree } from './draw/goldTree.ts';
import * as grounds from './draw/grounds.ts';
import { guildGround } from './draw/guildGround.ts';
import { heavenStairs } from './draw/heavenStairs.ts';
import { COMPASS, huntCompass } from './draw/huntCompass.ts';
import * as idle from './draw/idleMap.ts';
import { imperialGround } from './draw/imperialGround.ts';
import { ISLE, isle, isleSea, SEA } from './draw/isles.ts';
import { itemIcon, itemMotif, skillIcon, skillMotif } from './draw/item.ts';
import { jigsawPiece, PIECE } from './draw/jigsaw.ts';
import { landmark } from './draw/landmarks.ts';
import { LOTUS, lanternRiver, lotusLantern } from './draw/lanternRiver.ts';
import { factorDisc, factorLight, INNER, OUTER, prizeLight, prizeRing } from './draw/luckyWheel.ts';
import { mistPath } from './draw/mistPath.ts';
import { ITEMS, MARKS } from './draw/motifs.ts';
import { mount } from './draw/mount.ts';
import { navGround, navSelected, topGround } from './draw/navigation.ts';
import { oathGround } from './draw/oathGround.ts';
import * as ornaments from './draw/ornaments.ts';
import { C, chance, greyed, hash, inTurn, numberOf } from './draw/paint.ts';
import { peakGround } from './draw/peakGround.ts';
import { BLOSSOM, COURT, plumBlossom, plumCourt } from './draw/plumCourt.ts';
import * as hero from './draw/portrait.ts';
import { poster } from './draw/poster.ts';
import { PAGODA, prizePagoda } from './draw/prizePagoda.ts';
import { purgatoryGround } from './draw/purgatoryGround.ts';
import { FIELD, realmField } from './draw/realmField.ts';
import { realmMap } from './draw/realmMap.ts';
import { ringGround } from './draw/ringGround.ts';
import { ABOVE, roomGround } from './draw/rooms.ts';
import { shuraGround } from './draw/shuraGround.ts';
import * as signs from './draw/signs.ts';
import { SKY_LANTERN, skyLantern } from './draw/skyLantern.ts';
import { starChart, starCore, starGear, starWheel } from './draw/starMap.ts';
import { STAR_PALACE, starPalace, starTempleGround } from './draw/starTemple.ts';
import { starTerrace } from './draw/starTerrace.ts';
import { STATE_LAND, stateLand } from './draw/stateLand.ts';
import { states, WAR_LAND, warSea, warState } from './draw/states.ts';
import { chest, die, thing } from './draw/things.ts';
import { throneHall } from './draw/throneHall.ts';
import { GLOW, TOTEM, totem, totemGlow, totemValley } from './draw/totems.ts';
import { CHART, treasureChart } from './draw/treasureChart.ts';
import { litFloor, palaceFloor, palaceGround } from './draw/treasurePalace.ts';
import { treasureVault, VAULT } from './draw/treasureVault.ts';
import { trialArena } from './draw/trialArena.ts';
import { trialDoor } from './draw/trialDoor.ts';
import { view } from './draw/views.ts';
import { warRoad } from './draw/warRoad.ts';
import { prizeWheel, prizeWheelOfEight } from './draw/wheel.ts';
import { lettering, seal, stamp, wordMark } from './draw/words.ts';

/** What a drawing is told. Its variation comes from the name alone. */
export interface Drawing {
  /**
   * Key into `KINDS`: `svgOf` uses it to find the `draw` function, so the rest of the object is
   * read only by the drawing that this names.
   */
  kind: Kind;
  /** The file's name without its ending. */
  name: string;
  /** First folder of the path. */
  folder: string;
  /**
   * `svgOf` writes this into the finished picture's tag, even for a kind whose drawing never reads
   * it. `heroCard` and `skinCard` do read it, because one function draws both the 196 by 277 card
   * and the 164 by 212 one.
   */
  width: number;
  /**
   * Goes with `width`. A stretched drawing lays itself out by both, while `digit` leaves them to
   * `svgOf`.
   */
  height: number;
  /**
   * Undefined means that nobody told it, and each kind then has its own way out: `qualityOf` takes
   * one from the name, `rankOf` keeps the hero's own, `qualityPlate` reads the number in the name
   * and `tileGlow` takes 5. These tests use `??`, so a quality of 0 counts as told.
   */
  quality?: number | undefined;
  /**
   * Read by `rankOf` alone. Undefined leaves the stars that the hero's name gives, whereas 0
   * replaces them with none.
   */
  stars?: number | undefined;
  /**
   * Text to be lettered on buttons, seals, stamps, tabs and doors. It is handed on as it stands,
   * except that `wordMark` puts its own default in place of an empty one.
   */
  word: string;
  /**
   * Names what to show, and its form depends on the kind: a motif with an optional colour such as
   * `two-coins:gold`, a control such as `x1`, a currency such as `ingot`, or a building's number
   * written as text. The helpers test it with `||`, so an empty one counts as not given and the
   * name decides instead.
   */
  sign: string;
}

/**
 * Width comes first. The labels only help the reader, since the compiler would accept the two
 * numbers swapped.
 */
type Size = readonly [width: number, height: number];
/**
 * What a `size` function may look at. Kind, word, quality and stars are left out, so the size of a
 * picture can't depend on them. A `Drawing` has all these fields too, which lets helpers such as
 * `buildingNumber` serve both steps.
 */
interface Asked {
  /**
   * `warState` and the buildings take their number from it, and `digit` finds the glyph by it, so
   * for these the name decides the size.
   */
  name: string;
  /**
   * Needed for the size of a `digit` only, where it goes to `glyphWidth` together with the name.
   */
  folder: string;
  /**
   * Matters to the size of buildings: a number given here wins over the one in the name, as it
   * does when the building is drawn.
   */
  sign: string;
  /**
   * A wish, not an order. `stretched` kinds follow it, while `fixed` kinds, buildings, war states
   * and digits pay no heed to it.
   */
  width?: number | undefined;
  /**
   * Independent of `width`: either may be given alone. For `digit` this is the one that counts,
   * and the width follows from it.
   */
  height?: number | undefined;
}
/**
 * The two halves of an entry in `KINDS`. They are called separately, so where both depend on a
 * number in the name they must work it out in the same way, or the picture gets the box of another
 * one.
 */
interface KindOfPicture {
  /**
   * Works from the request alone and draws nothing. It returns whole pixels wherever the table
   * computes a width, as `digit` does by rounding.
   */
  size: (asked: Asked) => Size;
  /**
   * Returns SVG text. Its outermost tag should hold `width` directly followed by `height`, because
   * `svgOf` looks for that pair to set the final size.
   */
  draw: (d: Drawing) => string;
}

/** Has one size; a scene that shows it larger or smaller scales it. */
const fixed = (width: number, height: number, draw: KindOfPicture['draw']): KindOfPicture => ({
  // Takes no notice of the request, so a width or height asked for in paths.ts has no effect on
  // the size of such a kind.
  size: () => [width, height],
  draw,
});
/** Is drawn anew for each size, so that its edges keep their width. */
const stretched = (width: number, height: number, draw: KindOfPicture['draw']): KindOfPicture => ({
  // Each side falls back by itself: a yellow button asked for with width 127 and no height becomes
  // 127 by 54. `??` replaces only a side that is missing, so a 0 would be kept.
  size: (asked) => [asked.width ?? width, asked.height ?? height],
  draw,
});

/**
 * The pattern wants digits with nothing but non-digits after them up to the end, so earlier
 * numbers are passed over: `state2_05` gives 5. A name without digits gives 0, the same as a name
 * that ends in 0. Callers that count from 1 therefore add `|| 1`.
 */
const lastNumber = (name: string): number => Number(/(\d+)\D*$/.exec(name)?.[1] ?? 0);
/**
 * Tells the compiler that a plain string is a key of the table. `battleControl` relies on it to
 * pass `d.sign` to `buttons.control`, and falls back to `x1` if the sign is no known control.
 */
const isOneOf = <T extends object>(table: T, key: string): key is string & keyof T => key in table;

/**
 * A given sign wins. Otherwise the picture's number times 11 is the place asked for in `MARKS`, so
 * pictures 2 and 3 ask for places 22 and 33 and not for two neighbours, which may look alike.
 */
const markOf = (d: Drawing): string => d.sign || inTurn(MARKS, numberOf(d.name) * 11);
/** Both states of a tab, "_0" and "_1", show the same sign. */
const tabMark = (d: Drawing): string => d.sign || inTurn(MARKS, hash(`${d.folder}/${d.name.replace(/_?[01]$/, '')}`));
/**
 * For kinds that show an item: the sign if there is one, else the motif that `itemMotif` finds for
 * the name. Unlike `anything`, it leaves the folder out, so the same name in two folders shows the
 * same thing.
 */
const thingOf = (d: Drawing): string => d.sign || itemMotif(d.name);
/** If only the picture's path is known, all of that decides what it shows. */
const anything = (d: Drawing): string => d.sign || inTurn(ITEMS, hash(`${d.folder}/${d.name}`));
/** Items whose quality nobody tells have one of the first five, always the same. */
const qualityOf = (d: Drawing): number => d.quality ?? 1 + Math.floor(chance(d.name, 'quality') * 5);

/**
 * Joins what a hero's name says with what the caller knows. `heroHead`, `roundHead`, `heroCard`
 * and `skinCard` all go through it, so one hero keeps the same quality and stars in each of them
 * when nothing else is told.
 */
function rankOf(d: Drawing): hero.Rank {
  // Asked for even if quality and stars are both told, because the other fields of the rank come
  // from here alone.
  const rank = hero.rankOf(d.name);
  // The spread must stand first, since later fields overwrite earlier ones. After it, the told
  // quality and stars would be lost again.
  return { ...rank, quality: d.quality ?? rank.quality, stars: d.stars ?? rank.stars };
}

/**
 * Binds the colour when the table is built; size and word come with each drawing. The 158 by 54 is
 * only the default, and paths.ts asks for 127 by 46 where it passes `small`.
 */
const button = (colour: buttons.ButtonColour) =>
  stretched(158, 54, (d) => buttons.button(colour, d.width, d.height, d.word));
/**
 * Only the colour tells these bars apart. The battle lines in paths.ts ask for 74 by 8, and a bar
 * without such details is 192 by 12.
 */
const bar = (colour: string) => stretched(192, 12, (d) => frames.barFill(d.width, d.height, colour));
/**
 * The tone's type is taken from the fourth parameter of `lettering`, so a tone added or removed
 * there is known here at once. `pageTitle` can't use this helper because it needs a fifth
 * argument, `left`.
 */
const words = (tone: Parameters<typeof lettering>[3]) =>
  stretched(200, 50, (d) => lettering(d.word, d.width, d.height, tone));
/**
 * `tone` is a colour, not the name of a tone as in `words`. The size stays 80 by 80 whatever the
 * length of the word, so fitting the text is left to `seal`.
 */
const sealOf = (tone: string) => fixed(80, 80, (d) => seal(d.word, tone));
/**
 * Shared by `sign` and `greySign`, so that the grey one is the same drawing with its colours taken
 * out and can't drift away from the coloured one.
 */
const freeSign = (d: Drawing): string => signs.sign(thingOf(d));

/**
 * The place in the list is the meaning: `raceSeal` picks by the last number in the file's name.
 * Putting an entry in the middle would change the seal of every later number, so the order must
 * stay.
 */
const RACES = [
  'three-friends:gold',
  'sunrise:fire',
  'lantern',
  'lotus:pink',
  'crossed-swords:steel',
  'dragon-head:gold',
] as const;
/**
 * Used by `classSeal` in the same way as `RACES`. Both lists begin with the same motif, so the two
 * seals numbered 0 look the same.
 */
const CLASSES = [
  'three-friends:gold',
  'checked-shield:blue',
  'pointy-sword:steel',
  'magic-palm:gold',
  'healing:leaf',
  'wingfoot:leaf',
] as const;
/**
 * Picked with the same number as the motif. It has six entries like `RACES` and `CLASSES`, which
 * pairs motif and tone place by place. If one list grows, the others have to grow with it to keep
 * the pairs.
 */
const ORDER_TONES = ['#a5652c', '#8a62c2', '#b0453a', '#2f6a88', '#2d7a66', '#4a5688'] as const;
/**
 * Draws the seal for either list. The parameter has an underscore at its end because `signs` is
 * already the imported module that the last line calls.
 */
const orderSeal = (signs_: readonly string[], d: Drawing): string => {
  // Read once and used for both picks, so motif and tone belong to the same number. A name without
  // a number gives 0.
  const number = lastNumber(d.name);
  // A given sign replaces the motif only. The tone still follows the number, so a seal with its
  // own sign keeps the colour of its place.
  return signs.orderSeal(d.sign || inTurn(signs_, number), inTurn(ORDER_TONES, number));
};
/** A building's number: what `sign` says, or else the last number in the file's name. */
const buildingNumber = ({ name, sign }: { name: string; sign: string }): number =>
  Number(sign) || lastNumber(name) || 1;
/**
 * Neither `fixed` nor `stretched` fits here, since every building may have its own size. The grey
 * and the coloured kind share this code, which gives a locked building the same box as the open
 * one and lets the two be exchanged in a scene without a jump.
 */
const buildingKind = (locked: boolean): KindOfPicture => ({
  // Must find the number just as `draw` does. With sign `13` both use building 13, even if the
  // file's name ends in 2.
  size: (asked) => buildingSize(buildingNumber(asked)),
  // Locked buildings are not passed through `greyed` as landmarks and forts are; `building` is
  // told of the lock and handles it itself.
  draw: (d) => building(buildingNumber(d), locked),
});

/**
 * States are counted from 1 and the list from 0, so state 3 is found at place 2. A name without a
 * number gives 0, which looks at place -1, finds nothing and takes the size of the first state.
 */
const stateSize = (id: number): Size => {
  // The `!` promises that the list has at least one state. With an empty list, taking `w` and `h`
  // from it would throw.
  const { w, h } = states[id - 1] ?? states[0]!;
  // Turns the record into the order that `Size` wants, width first.
  return [w, h];
};

/**
 * The one list of kinds: `Kind` is made from its keys. `as const` keeps the entries exact, and
 * `satisfies` checks each against `KindOfPicture` without widening the keys to plain strings.
 * Sizes such as `TOTEM.width` are read when this module loads, but nothing is drawn before `svgOf`
 * calls `draw`. Some entries turn a number into a phase: `tileGlow` makes 0.3 of 13, and
 * `totemGlow` makes 0.5 of 106, as 6 divided by 12. `treasureChest` enlarges the 72 by 66 chest
 * two and a half times, to 180 by 165.
 */
export const KINDS = {
  battleGround: fixed(720, 1280, (d) => grounds.battleground(d.name)),
  prospect: stretched(720, 1280, (d) => grounds.prospect(d.name, d.width, d.height)),
  cauldronGround: fixed(720, 1280, () => cauldronGround(720, 1280)),
  ringGround: fixed(720, 1280, () => ringGround(720, 1280)),
  peakGround: fixed(720, 1280, () => peakGround(720, 1280)),
  imperialGround: fixed(720, 1280, () => imperialGround(720, 1280)),
  drillGround: fixed(720, 1280, () => drillGround(720, 1280)),
  oathGround: fixed(720, 1280, () => oathGround(720, 1280)),
  cupGround: fixed(720, 1280, () => cupGround(720, 1280)),
  throneHall: fixed(720, 1280, () => throneHall(720, 1280)),
  heavenStairs: fixed(720, 1280, () => heavenStairs(720, 1280)),
  heroGround: fixed(720, 1280, (d) => grounds.heroGround(d.name)),
  roomGround: fixed(720, 1280 + ABOVE, (d) => roomGround(d.name, ABOVE)),
  altarGround: fixed(ALTAR_GROUND.width, ALTAR_GROUND.height, (d) => altarGround(d.name, d.sign)),
  panelGround: stretched(720, 1280, (d) => grounds.panelGround(d.folder, d.width, d.height)),
  cityGround: fixed(1440, 1560, () => cityGround(-360, 1440)),
  cityWest: fixed(860, 1560, () => cityGround(-1218, 860)),
  cityEast: fixed(860, 1560, () => cityGround(1078, 860)),
  citySky: fixed(1440, 620, () => air.citySky()),
  cityFarPeaks: fixed(1500, 420, () => air.cityPeaks(false)),
  cityNearPeaks: fixed(1500, 320, () => air.cityPeaks(true)),
  cityCloud: fixed(320, 110, (d) => air.cityCloud(lastNumber(d.name))),
  crane: fixed(120, 60, () => air.crane()),
  craneWing: fixed(60, 60, () => air.craneWing()),
  petal: fixed(16, 12, () => air.petal()),
  smoke: fixed(64, 64, () => air.softSpot('#f3f4f2')),
  fireLight: fixed(64, 64, () => air.softSpot('#ffb34a')),
  glint: fixed(48, 8, () => air.glint()),
  blossomTwig: fixed(240, 210, () => air.blossomTwig()),
  battlefield: stretched(720, 1280, (d) => battlefield(d.name, d.width, d.height)),
  warBanner: fixed(260, 300, () => warBanner()),
  warRoad: fixed(720, 250, (d) => warRoad(d.name)),
  warSea: fixed(WAR_LAND.width, WAR_LAND.height, () => warSea()),
  warState: {
    // The box fits the shape of this one state, so it can't be a constant. A size that was asked
    // for is ignored.
    size: ({ name }) => stateSize(lastNumber(name)),
    // Reads two things from the name: the last number says which state, and `state2` anywhere in
    // it sets the flag. In `state2_5` that is state 5 with the flag on, and the box comes from the
    // same 5.
    draw: (d) => warState(lastNumber(d.name), /state2/.test(d.name)),
  },
  beaconLand: fixed(BEACON_LAND.width, BEACON_LAND.height, () => beaconLand()),
  beaconView: stretched(684, 700, (d) => beaconView(d.width, d.height)),
  beaconCity: fixed(260, 220, (d) => beaconCity(d.name)),
  // Sixteen forts around the capital.
  imperialCity: fixed(260, 220, (d) => beaconCity(lastNumber(d.name) > 16 ? '3_0' : '2_0')),
  stateLand: fixed(STATE_LAND.width, STATE_LAND.height, (d) => stateLand(lastNumber(d.name))),
  guildGround: fixed(720, 1560, () => guildGround()),
  purgatoryGround: fixed(720, 1560, () => purgatoryGround()),
  campGround: fixed(720, 430, (d) => campGround(lastNumber(d.name))),
  starTerrace: stretched(720, 1280, (d) => starTerrace(d.width, d.height)),
  starChart: stretched(720, 1280, (d) => starChart(d.width, d.height)),
  starGear: fixed(660, 660, () => starGear()),
  starWheel: fixed(400, 400, (d) => starWheel(lastNumber(d.name))),
  starCore: fixed(280, 280, (d) => starCore(lastNumber(d.name))),
  starTempleGround: stretched(720, 1280, (d) => starTempleGround(d.width, d.height)),
  starPalace: fixed(STAR_PALACE.width, STAR_PALACE.height, (d) => starPalace(lastNumber(d.name) || 1)),
  totemValley: stretched(720, 1280, (d) => totemValley(d.width, d.height, /19$/.test(d.name))),
  shuraGround: fixed(720, 1560, () => shuraGround()),
  trialArena: fixed(684, 920, () => trialArena()),
  mistPath: fixed(684, 788, () => mistPath('迷踪')),
  plumCourt: fixed(COURT.width, COURT.height, () => plumCourt()),
  plumBlossom: fixed(BLOSSOM, BLOSSOM, () => plumBlossom(true)),
  plumBud: fixed(BLOSSOM, BLOSSOM, () => plumBlossom(false)),
  beastLair: fixed(684, 920, () => beastLair()),
  isleSea: fixed(SEA.w, SEA.h, () => isleSea()),
  isle: fixed(ISLE.w, ISLE.h, (d) => isle(lastNumber(d.name))),
  bambooGrove: fixed(720, 1560, () => bambooGrove()),
  palaceGround: fixed(720, 1560, (d) => palaceGround(d.name)),
  palaceFloor: fixed(560, 560, (d) => palaceFloor(d.name)),
  litFloor: stretched(336, 224, (d) => litFloor(d.width, d.height)),
  realmField: fixed(FIELD.width, FIELD.height, (d) => realmField(d.name)),
  realmMap: stretched(720, 1280, (d) => realmMap(d.name, d.width, d.height)),
  jigsawPiece: fixed(PIECE.w, PIECE.h, (d) => jigsawPiece(lastNumber(d.name))),
  banner: stretched(690, 190, (d) => grounds.banner(d.name, d.width, d.height)),
  poster: stretched(690, 190, (d) => poster(d)),
  emptyPoster: stretched(690, 190, (d) => poster(d, false)),
  view: stretched(690, 190, (d) => view(d.sign, d.width, d.height)),
  trialDoor: stretched(690, 144, (d) => trialDoor(d.word, d.width, d.height)),
  greyTrialDoor: stretched(690, 144, (d) => greyed(trialDoor(d.word, d.width, d.height))),
  idleSky: fixed(1440, 900, (d) => idle.skyLayer(d.name)),
  idlePeaks: fixed(720, 400, (d) => idle.peakLayer(d.name)),
  idleHills: fixed(720, 300, (d) => idle.hillLayer(d.name)),
  idleTrees: fixed(720, 300, (d) => idle.treeLayer(d.name)),
  idleRoad: fixed(720, 820, (d) => idle.roadLayer(d.name)),
  idleBushes: fixed(720, 120, (d) => idle.bushLayer(d.name)),
  idleGate: fixed(320, 320, () => idle.gate()),
  heroStand: fixed(400, 96, (d) => grounds.heroStand(d.name)),

  popupFrame: stretched(200, 200, (d) => frames.popup(d.width, d.height)),
  titleRibbon: stretched(400, 72, (d) => frames.ribbon(d.width, d.height)),
  listGround: stretched(64, 64, (d) => frames.inset(d.width, d.height)),
  rowGround: stretched(636, 116, (d) => frames.row(d.width, d.height)),
  ownRowGround: stretched(636, 116, (d) => frames.row(d.width, d.height, true)),
  qualityPlate: stretched(160, 80, (d) => frames.qualityPlate(d.width, d.height, d.quality ?? lastNumber(d.name))),
  darkPlate: stretched(60, 34, (d) => frames.darkPlate(d.width, d.height)),
  azurePlate: stretched(60, 34, (d) => frames.azurePlate(d.width, d.height)),
  captionBand: stretched(624, 38, (d) => frames.captionBand(d.width, d.height)),
  namePlate: stretched(132, 38, (d) => frames.namePlate(d.width, d.height)),
  goldTag: stretched(74, 28, (d) => frames.goldTag(d.width, d.height)),
  speechBubble: stretched(120, 60, (d) =>
    frames.bubble(d.width, d.height, /bubble/.test(d.name) ? lastNumber(d.name) : 0),
  ),
  toast: stretched(200, 44, (d) => frames.toast(d.width, d.height)),
  closeStrip: stretched(427, 33, (d) => frames.closeStrip(d.width, d.height)),
  rankRibbon: stretched(76, 44, (d) => frames.rankRibbon(d.width, d.height)),
  discountFlag: stretched(60, 34, (d) => frames.discountFlag(d.width, d.height)),
  selection: stretched(114, 114, (d) => frames.selection(d.width, d.height)),
  cover: stretched(20, 20, (d) => frames.cover(d.width, d.height)),
  veil: stretched(94, 94, (d) => frames.veil(d.width, d.height)),
  goldLine: stretched(40, 4, (d) => frames.straight(d.width, d.height, C.gold1)),
  dimLine: stretched(40, 4, (d) => frames.straight(d.width, d.height, '#7d93a5')),
  mask: stretched(20, 20, (d) => frames.mask(d.width, d.height)),
  barGround: stretched(200, 20, (d) => frames.barGround(d.width, d.height)),
  greenBar: bar(C.jade2),
  redBar: bar(C.red2),
  goldBar: bar(C.gold2),
  blueBar: bar('#5fc0e6'),
  whiteBar: bar('#e8eef2'),

  yellowButton: button('yellow'),
  blueButton: button('blue'),
  redButton: button('red'),
  greenButton: button('green'),
  greyButton: button('grey'),
  openTab: stretched(127, 46, (d) => buttons.tab(true, d.width, d.height)),
  closedTab: stretched(127, 46, (d) => buttons.tab(false, d.width, d.height)),
  goldTab: stretched(127, 46, (d) => buttons.goldTab(d.width, d.height)),
  openSubTab: stretched(127, 46, (d) => buttons.subTab(true, d.width, d.height)),
  closedSubTab: stretched(127, 46, (d) => buttons.subTab(false, d.width, d.height)),
  openPanelTab: fixed(100, 100, (d) => buttons.panelTab(true, tabMark(d), d.word)),
  closedPanelTab: fixed(100, 100, (d) => buttons.panelTab(false, tabMark(d), d.word)),
  topBar: stretched(720, 104, (d) => topGround(d.width, d.height)),
  bottomBar: stretched(720, 88, (d) => navGround(d.width, d.height)),
  chosenNiche: fixed(104, 88, () => navSelected()),
  backButton: fixed(100, 90, () => buttons.backButton()),
  foldToggle: fixed(44, 44, () => buttons.toggle(true)),
  unfoldToggle: fixed(44, 44, () => buttons.toggle(false)),
  roundButton: fixed(64, 64, (d) => buttons.round(markOf(d))),
  activityIcon: fixed(88, 88, (d) => buttons.activity(numberOf(d.name), markOf(d), d.word)),
  battleControl: fixed(84, 84, (d) => buttons.control(isOneOf(buttons.CONTROLS, d.sign) ? d.sign : 'x1')),
  checkBox: fixed(40, 40, () => buttons.checkBox(false)),
  tickedBox: fixed(40, 40, () => buttons.checkBox(true)),
  tick: fixed(40, 40, () => buttons.tick()),
  arrow: fixed(48, 48, () => buttons.arrow()),
  scrollArrow: fixed(48, 48, () => buttons.arrow(-90)),
  upArrow: fixed(48, 48, () => buttons.arrow(-90, C.jade2)),
  guideHand: fixed(96, 96, () => buttons.guideHand()),
  guideRing: fixed(120, 120, () => buttons.guideRing()),
  downArrow: fixed(48, 48, () => buttons.arrow(90, C.red2)),

  disc: fixed(84, 84, () => ornaments.disc()),
  prizeWheel: fixed(500, 500, () => prizeWheel()),
  prizeWheelOfEight: fixed(500, 500, () => prizeWheelOfEight()),
  prizeRing: fixed(OUTER, OUTER, () => prizeRing()),
  factorDisc: fixed(INNER, INNER, () => factorDisc()),
  prizeLight: fixed(prizeLight.w, prizeLight.h, () => prizeLight.draw()),
  factorLight: fixed(factorLight.w, factorLight.h, () => factorLight.draw()),
  capsuleMachine: fixed(MACHINE.width, MACHINE.height, () => capsuleMachine()),
  clawMachine: fixed(CLAW_MACHINE.width, CLAW_MACHINE.height, () => clawMachine()),
  clawArm: fixed(CLAW_ARM.width, CLAW_ARM.height, () => clawArm()),
  clawHalf: fixed(CLAW_HALF.width, CLAW_HALF.height, (d) => clawHalf(/right/i.test(d.name))),
  prizeCapsule: fixed(CAPSULE, CAPSULE, (d) => prizeCapsule(lastNumber(d.name))),
  boatFair: stretched(684, 1000, (d) => boatFair(d.width, d.height)),
  boatRace: stretched(632, 150, (d) => boatRace(d.width, d.height)),
  feastTable: stretched(684, 390, (d) => feastTable(d.width, d.height)),
  fairDesk: fixed(DESK.width, DESK.height, (d) => fairDesk(lastNumber(d.name) || 1)),
  diceBoard: fixed(BOARD.width, BOARD.height, () => diceBoard()),
  boardTile: fixed(TILE.width, TILE.height, (d) => boardTile(d.name)),
  prizePagoda: fixed(PAGODA.width, PAGODA.height, () => prizePagoda()),
  huntCompass: fixed(COMPASS, COMPASS, (d) => huntCompass(d.name)),
  treasureChest: fixed(180, 165, (d) =>
    chest(false, qualityOf(d)).replace(/width="72" height="66"/, 'width="180" height="165"'),
  ),
  treasureVault: fixed(VAULT.width, VAULT.height, () => treasureVault()),
  treasureChart: fixed(CHART.width, CHART.height, () => treasureChart()),
  foodHall: fixed(720, 1280, () => foodHall(720, 1280)),
  seasonMenus: fixed(MENUS.width, MENUS.height, () => seasonMenus()),
  foodCounter: fixed(COUNTER.width, COUNTER.height, () => foodCounter()),
  foodHamper: fixed(HAMPER.width, HAMPER.height, () => foodHamper(false)),
  openHamper: fixed(HAMPER.width, HAMPER.height, () => foodHamper(true)),
  dishCard: fixed(DISH.width, DISH.height, (d) => dishCard(anything(d), qualityOf(d))),
  lanternRiver: stretched(684, 900, (d) => lanternRiver(d.width, d.height)),
  lotusLantern: fixed(LOTUS.width, LOTUS.height, (d) => lotusLantern(qualityOf(d))),
  goldTree: fixed(640, 620, () => goldTree()),
  skyLantern: fixed(SKY_LANTERN.width, SKY_LANTERN.height, () => skyLantern(true)),
  unlitSkyLantern: fixed(SKY_LANTERN.width, SKY_LANTERN.height, () => skyLantern(false)),
  greyDisc: fixed(84, 84, () => greyed(ornaments.disc())),
  greyRoundButton: fixed(64, 64, (d) => greyed(buttons.round(markOf(d)))),
  ownRim: fixed(94, 94, () => ornaments.rim('#4ba3c3')),
  enemyRim: fixed(94, 94, () => ornaments.rim(C.red2)),
  goldRim: fixed(94, 94, () => ornaments.rim(C.gold2)),
  orb: fixed(60, 60, (d) => ornaments.orb(lastNumber(d.name))),
  greenSignal: fixed(22, 22, () => ornaments.signal('#4fb06b')),
  redSignal: fixed(22, 22, () => ornaments.signal(C.red2)),
  greySignal: fixed(22, 22, () => ornaments.signal('#8794a3')),
  goldSignal: fixed(22, 22, () => ornaments.signal(C.gold2)),

  sign: fixed(64, 64, freeSign),
  greySign: fixed(64, 64, (d) => greyed(freeSign(d))),
  plusSign: fixed(28, 28, () => signs.plusSign()),
  minusSign: fixed(28, 28, () => signs.minusSign()),
  redDot: fixed(30, 30, () => signs.redDot()),
  lock: fixed(44, 44, () => signs.lock()),
  openLock: fixed(44, 44, () => signs.lock(true)),
  star: fixed(36, 36, () => signs.star('gold')),
  redStar: fixed(36, 36, () => signs.star('red')),
  violetStar: fixed(36, 36, () => signs.star('violet')),
  skyStar: fixed(36, 36, () => signs.star('sky')),
  emptyStar: fixed(36, 36, () => signs.star('empty')),
  starStage: fixed(110, 26, (d) => ornaments.starStage(lastNumber(d.name))),
  medal: fixed(76, 66, (d) => signs.medal(lastNumber(d.name))),
  seal: sealOf(C.red2),
  greySeal: sealOf('#68778a'),
  blueSeal: sealOf(C.azure3),
  greenSeal: sealOf(C.jade3),
  stamp: stretched(100, 60, (d) => stamp(d.word, d.width, d.height)),
  raceSeal: fixed(44, 44, (d) => orderSeal(RACES, d)),
  classSeal: fixed(44, 44, (d) => orderSeal(CLASSES, d)),
  attribute: fixed(36, 36, (d) => signs.attribute(d.sign || signs.attributeMotif(d.name))),
  currency: fixed(36, 36, (d) => signs.currency(d.sign, numberOf(d.name))),
  newMark: fixed(40, 40, () => signs.mark('!')),
  seenMark: fixed(40, 40, () => signs.mark('?')),
  wordMark: fixed(520, 190, (d) => wordMark(d.word || '云阙集')),
  lettering: words('gold'),
  pageTitle: stretched(200, 50, (d) => lettering(d.word, d.width, d.height, 'gold', 'left')),
  redLettering: words('red'),
  greenLettering: words('jade'),
  whiteLettering: words('white'),
  digit: {
    // The glyph's own width belongs to a height of 20, so it is scaled by the height asked for: 14
    // wide at height 50 becomes 14 × 50 / 20 = 35. That keeps the proportions, and rounding gives
    // whole pixels. The default of 20 applies only if no height was given, and then the width
    // stays as it is.
    size: ({ folder, name, height = 20 }) => [Math.round((glyphWidth(folder, name) * height) / 20), height],
    // The glyph isn't told the size worked out above; `svgOf` puts it on the finished picture. The
    // folder goes along because the same name may look different in another font folder, and
    // `glyphWidth` gets the same pair.
    draw: (d) => glyph(d.folder, d.name),
  },

  emptyCell: fixed(94, 94, () => emptyCell('none')),
  plusCell: fixed(94, 94, () => emptyCell('plus')),
  questionCell: fixed(94, 94, () => emptyCell('question')),
  item: fixed(94, 94, (d) => itemIcon(thingOf(d), qualityOf(d))),
  skill: fixed(106, 106, (d) => skillIcon(d.sign || skillMotif(d.name))),
  lockedSkill: fixed(106, 106, () => signs.skillSlot()),
  chest: fixed(72, 66, (d) => chest(false, qualityOf(d))),
  openChest: fixed(72, 66, (d) => chest(true, qualityOf(d))),
  die: fixed(90, 90, (d) => die(lastNumber(d.name))),
  thing: stretched(94, 94, (d) => thing(anything(d), d.width, d.height)),

  heroHead: fixed(94, 94, (d) => hero.heroHead(rankOf(d))),
  roundHead: fixed(94, 94, (d) => hero.roundHead(rankOf(d))),
  heroCard: fixed(196, 277, (d) => hero.heroCard(rankOf(d), d.width, d.height)),
  rays: fixed(380, 380, () => ornaments.rays()),
  spark: fixed(40, 40, () => ornaments.spark()),
  cardBack: fixed(196, 277, () => ornaments.cardBack()),
  tileGlow: fixed(140, 140, (d) => ornaments.tileGlow(d.quality ?? 5, (lastNumber(d.name) % 10) / 10)),
  skinCard: fixed(164, 212, (d) => hero.heroCard(rankOf(d), d.width, d.height)),
  halfFigure: fixed(500, 700, (d) => hero.halfFigure(d.name)),
  figure: fixed(150, 200, (d) => hero.wholeFigure(d.name, 150, 200)),
  largeFigure: fixed(600, 800, (d) => hero.wholeFigure(d.name, 600, 800)),
  silhouette: fixed(600, 800, (d) => hero.silhouette(d.name)),
  avatarFrame: fixed(120, 120, (d) => hero.avatarFrame(numberOf(d.name))),
  chatFace: fixed(100, 100, (d) => hero.chatFace(numberOf(d.name))),
  totem: fixed(TOTEM.width, TOTEM.height, (d) => totem(thingOf(d), qualityOf(d))),
  greyTotem: fixed(TOTEM.width, TOTEM.height, (d) => greyed(totem(thingOf(d), qualityOf(d)))),
  totemGlow: fixed(GLOW.width, GLOW.height, (d) => totemGlow(qualityOf(d), (lastNumber(d.name) % 100) / 12)),
  guildBadge: fixed(120, 134, (d) => guildBadge(lastNumber(d.name) || 1)),
  mount: fixed(350, 350, (d) => mount(d.name)),
  blow: fixed(200, 200, (d) => inTurn(BLOWS, numberOf(d.name))(numberOf(d.name))),
  help: fixed(200, 200, (d) => inTurn(HELPS, numberOf(d.name))(numberOf(d.name))),
  actingRing: fixed(220, 90, (d) => ring(lastNumber(d.name) ? 2 : 1)),
  streak: stretched(800, 30, (d) => streak(d.width, d.height)),
  topShade: stretched(720, 200, (d) => shade(d.width, d.height, true)),
  bottomShade: stretched(720, 200, (d) => shade(d.width, d.height, false)),
  shadow: fixed(82, 32, () => signs.footShadow()),
  openPlace: fixed(110, 60, () => place('free')),
  litPlace: fixed(110, 60, () => place('lit')),
  closedPlace: fixed(110, 60, () => place('shut')),

  building: buildingKind(false),
  greyBuilding: buildingKind(true),
  landmark: fixed(260, 220, (d) => landmark(buildingNumber(d))),
  greyLandmark: fixed(260, 220, (d) => greyed(landmark(buildingNumber(d)))),
  fort: fixed(260, 220, (d) => beaconCity(d.sign)),
  greyFort: fixed(260, 220, (d) => greyed(beaconCity(d.sign))),
  guildHall: fixed(260, 250, (d) => guildHall(lastNumber(d.name) || 1)),
  towerStorey: fixed(520, 340, (d) => storey(buildingNumber(d))),
  buildingLight: fixed(260, 220, () => buildingGlow()),
} as const satisfies Record<string, KindOfPicture>;

/**
 * Taken from the table, so a new entry there is a valid kind at once and a removed one makes its
 * remaining uses fail the type check.
 */
export type Kind = keyof typeof KINDS;

/** The drawing at exactly its size, whatever box it was drawn in. */
export function svgOf(d: Drawing): string {
  // Only the drawing happens here. `size` isn't called, so `width` and `height` must already be in
  // `d` and should be those that the kind's `size` gave.
  const svg = KINDS[d.kind].draw(d);
  // Without the `g` flag only the first pair is replaced, which is the outermost tag's as long as
  // that tag has one; the shapes inside keep their measures. Both attributes must stand side by
  // side in this order with a space before each, or the text is left as it was. A chest drawn 72
  // by 66 for a `d` of 144 by 132 thus gets the larger numbers in its tag while its inner
  // coordinates stay the same.
  return svg.replace(/ width="[^"]*" height="[^"]*"/, ` width="${d.width}" height="${d.height}"`);
}
