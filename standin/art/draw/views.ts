/** Places of the game as they look from afar: behind an offer, in the door to a mode, on the card of a contest. */
import { rasterise } from '../raster.ts';
import { altarGround } from './altars.ts';
import { bambooGrove } from './bambooGrove.ts';
import { battlefield } from './battlefield.ts';
import { beaconView } from './beaconLand.ts';
import { beastLair } from './beastLair.ts';
import { boatFair } from './boatFair.ts';
import { campGround } from './campGround.ts';
import { cauldronGround } from './cauldronGround.ts';
import { cupGround } from './cupGround.ts';
import { drillGround } from './drillGround.ts';
import { goldTree } from './goldTree.ts';
import { prospect } from './grounds.ts';
import { heavenStairs } from './heavenStairs.ts';
import { imperialGround } from './imperialGround.ts';
import { isle, isleSea, isleSpots } from './isles.ts';
import { cloud } from './land.ts';
import { lanternRiver } from './lanternRiver.ts';
import { mistPath } from './mistPath.ts';
import { oathGround } from './oathGround.ts';
import { C, group, n, Pic, rect } from './paint.ts';
import { peakGround } from './peakGround.ts';
import { plumCourt } from './plumCourt.ts';
import { purgatoryGround } from './purgatoryGround.ts';
import { realmMap } from './realmMap.ts';
import { ringGround } from './ringGround.ts';
import { type Room, roomGround } from './rooms.ts';
import { shuraGround } from './shuraGround.ts';
import { starPalace, starTempleGround } from './starTemple.ts';
import { starTerrace } from './starTerrace.ts';
import { stateLand } from './stateLand.ts';
import { throneHall } from './throneHall.ts';
import { totemValley } from './totems.ts';
import { palaceGround } from './treasurePalace.ts';
import { treasureVault } from './treasureVault.ts';
import { trialArena } from './trialArena.ts';

interface Area {
  x: number;
  y: number;
  w: number;
  h: number;
}

const viewBox = (svg: string) =>
  /viewBox="([^"]*)"/.exec(svg)![1]!.split(' ').map(Number) as [
    left: number,
    top: number,
    width: number,
    height: number,
  ];

let count = 0;
/** A finished drawing inside another one. Its gradients get names of their own. */
function inlaid(svg: string, { x, y, w }: Area): string {
  const own = `v${(count++).toString(36)}`;
  const [left, top, width] = viewBox(svg);
  const body = svg.replace(/^<svg [^>]*>|<\/svg>$/g, '').replace(/(\sid="|url\(#|href="#)/g, `$1${own}`);
  return group(body, `translate(${n(x)} ${n(y)}) scale(${(w / width).toFixed(3)}) translate(${n(-left)} ${n(-top)})`);
}

/** Things that stand on a ground, by their middles. */
function furnished(
  ground: string,
  [w, h]: readonly [number, number],
  things: readonly (readonly [string, number, number, number, number])[],
): string {
  const stood = things.map(([svg, x, y, width, height]) =>
    inlaid(svg, { x: x - width / 2, y: y - height / 2, w: width, h: height }),
  );
  return new Pic().end(w, h, inlaid(ground, { x: 0, y: 0, w, h }) + stood.join(''));
}

const room = (name: Room, y = 340) => [() => roomGround(name), y] as const;

/** How each place is drawn, and the height in the drawing at which its best part has its middle. */
export const PLACES = {
  smithy: room('smithy'),
  workshop: room('workshop'),
  treasury: room('treasury'),
  wardrobe: room('wardrobe'),
  paddock: room('paddock', 410),
  cavern: room('cavern', 400),
  signs: room('signs'),
  spirits: room('spirits', 370),
  guardians: room('guardians', 380),
  courtyard: room('courtyard'),
  market: room('market', 390),
  duelHall: room('duelHall', 350),
  stands: room('stands', 420),
  court: room('court', 330),
  loversBridge: room('loversBridge', 500),
  rift: room('rift', 470),
  crest: room('crest', 370),
  teahouse: room('teahouse', 340),
  terrace: [() => altarGround('view', 'terrace'), 470],
  furnace: [() => altarGround('view', 'furnace'), 514],
  shrine: [() => altarGround('view', 'shrine'), 440],
  lotusPond: [() => altarGround('view', 'pond'), 620],
  bamboo: [() => bambooGrove(), 560],
  battlefield: [() => battlefield('view', 720, 1280), 470],
  beacons: [() => beaconView(684, 700), 330],
  lair: [() => beastLair(), 330],
  boats: [() => boatFair(684, 1000), 330],
  camp: [() => campGround(1), 250],
  cauldron: [() => cauldronGround(720, 1280), 330],
  stadium: [() => cupGround(720, 1280), 380],
  drums: [() => drillGround(720, 1280), 420],
  goldTree: [() => furnished(roomGround('signs'), [720, 1280], [[goldTree(), 360, 380, 480, 465]]), 340],
  summit: [() => prospect('view1', 720, 1280), 510],
  nightSummit: [() => prospect('view2', 720, 1280), 510],
  stairs: [() => heavenStairs(720, 1280), 330],
  capital: [() => imperialGround(720, 1280), 340],
  isles: [
    () =>
      furnished(
        isleSea(),
        [720, 1320],
        isleSpots.slice(3, 9).map(({ x, y }, i) => [isle(i + 1), x, y, 200, 162] as const),
      ),
    925,
  ],
  river: [() => lanternRiver(684, 900), 400],
  gates: [() => mistPath(''), 590],
  oath: [() => oathGround(720, 1280), 360],
  plums: [() => plumCourt(), 488],
  purgatory: [() => purgatoryGround(), 590],
  realm: [() => realmMap('view', 720, 1280), 500],
  rings: [() => ringGround(720, 1280), 330],
  pillars: [() => peakGround(720, 1280), 330],
  shura: [() => shuraGround(), 420],
  starTemple: [
    () =>
      furnished(
        starTempleGround(720, 1280),
        [720, 1280],
        [1, 2, 3].map(
          (i) => [starPalace(i), 360 + 220 * (i === 1 ? 0 : i === 2 ? -1 : 1), i === 1 ? 400 : 350, 230, 314] as const,
        ),
      ),
    390,
  ],
  starTerrace: [() => starTerrace(720, 1280), 560],
  states: [() => stateLand(1), 560],
  throne: [() => throneHall(720, 1280), 390],
  totems: [() => totemValley(720, 1280, false), 380],
  palace: [() => palaceGround('view0'), 470],
  vault: [() => treasureVault(), 500],
  arena: [() => trialArena(), 420],
} as const satisfies Record<string, readonly [draw: () => string, y: number]>;
export type PlaceInView = keyof typeof PLACES;
const isPlace = (name: string): name is PlaceInView => name in PLACES;

/** Pixels for each unit of the design, so that the picture stays sharp on fine screens. */
const FINE = 1.5;

/**
 * A finished drawing as an image of the width `w`, which may reach beyond the picture around it. Pasted as shapes, it
 * would make the rasteriser fail: that can't draw layers which lie outside.
 */
export function pasted(svg: string, x: number, y: number, w: number, fineness = FINE): string {
  const [, , width, height] = viewBox(svg);
  const scale = w / width;
  const data = rasterise(svg, scale * fineness).toString('base64');
  const size = `width="${n(w)}" height="${n(height * scale)}"`;
  return `<image x="${n(x)}" y="${n(y)}" ${size} href="data:image/png;base64,${data}"/>`;
}

/** Fills the area with the place; all of its width shows, unless it is too low for that. */
export function viewOf(name: PlaceInView, { x, y, w, h }: Area): string {
  const [draw, middle] = PLACES[name];
  const svg = draw();
  const [, top, width, height] = viewBox(svg);
  const scale = Math.max(w / width, h / height);
  const aside = (width * scale - w) / 2;
  const up = Math.min(Math.max(0, (middle - top) * scale - h / 2), height * scale - h);
  // Distance may be soft, and is drawn in half the time.
  return pasted(svg, x - aside, y - up, width * scale, 1);
}

/** The place fades into plain azure with faint clouds, on which words can stand; `plain` and `clear` are shares of the width. */
export function viewBeside(pic: Pic, name: PlaceInView, w: number, h: number, plain: number, clear: number): string {
  const middle = (plain + clear) / 2;
  const shade = pic.lin(
    {
      0: C.azure5,
      [plain]: C.azure5,
      [plain + 0.05]: [C.azure5, 0.95],
      [middle]: [C.azure5, 0.6],
      [clear]: [C.azure5, 0],
    },
    0,
    0,
    1,
    0,
  );
  const wisps = cloud(w * 0.02, h * 0.3, w * 0.17, C.azure3, 0.4) + cloud(w * 0.15, h * 0.86, w * 0.2, C.azure3, 0.35);
  return (
    viewOf(name, { x: Math.floor(w * plain), y: 0, w: Math.ceil(w * (1 - plain)), h }) +
    rect(0, 0, w, h, shade) +
    // Each shape is translucent by itself: the rasteriser fails at layers beside a pasted picture.
    wisps.replace(/ opacity="([^"]*)"/g, ' fill-opacity="$1" stroke-opacity="$1"')
  );
}

/** A picture of a place and nothing else. */
export const view = (sign: string, w: number, h: number): string =>
  new Pic().end(w, h, rect(0, 0, w, h, C.azure5) + viewOf(isPlace(sign) ? sign : 'summit', { x: 0, y: 0, w, h }));

/** What an offer, a mode or a contest shows, by the folder, the name or the words of its picture. The first line that fits decides. */
const SHOWN: readonly (readonly [RegExp, PlaceInView])[] = [
  [/秘境|RaceCustom/, 'realm'],
  [/每日试炼|ActivityReach|PowerGift/, 'drums'],
  [/修罗/, 'shura'],
  [/异界首领/, 'rift'],
  [/炼狱/, 'purgatory'],
  [/遁甲|Penglai|DunJia/, 'isles'],
  [/武林|HeroesTried/, 'bamboo'],
  [/仙宫/, 'palace'],
  [/阵营/, 'camp'],
  [/情缘/, 'loversBridge'],
  [/DreamSource/, 'lotusPond'],
  [/紫微/, 'starTemple'],
  [/TTZL|SevenDay|七日目标/, 'stairs'],
  [/WangZuo/, 'throne'],
  [/JingJie|newUser/, 'summit'],
  [/Appliance/, 'workshop'],
  [/HeavenWar/, 'totems'],
  [/WarMakes|庆典/, 'river'],
  [/FashionShop|SkinSale/, 'wardrobe'],
  [/GoldOffering|img_sac_num_1/, 'furnace'],
  [/img_sac_num_2|TravelsLv/, 'beacons'],
  [/img_sac_num_3/, 'terrace'],
  [/LevelFund/, 'nightSummit'],
  [/GradeSprint|ServerIntegrate/, 'gates'],
  [/HeroGain/, 'camp'],
  [/Invitation/, 'teahouse'],
  [/MonthSign|LogAward/, 'capital'],
  [/ActivityRank/, 'cauldron'],
  [/HeroMemory|WishGift/, 'plums'],
  [/ZhaiXing/, 'starTerrace'],
  [/SevenFund|\d+Fund|CumulativeRecharge|ActivityContinuous|DBCZ/, 'goldTree'],
  [/MysteryStore|PrivilegedStore|DayGift|PurchaseGift|ActivityGift|LifeLong/, 'market'],
  [/Recharge|QiRiBaoZang|Treasure|TreaStore|Exch/, 'vault'],
  [/Material|Foster/, 'smithy'],
  [/WeekDouble/, 'boats'],
  [/Retrieve/, 'courtyard'],
];
export function placeShownBy(...told: readonly string[]): PlaceInView {
  const all = told.join(' ');
  return SHOWN.find(([pattern]) => pattern.test(all))?.[1] ?? 'summit';
}
