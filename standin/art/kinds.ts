/** Every kind of picture: its usual size and how it is drawn. */
import { building, buildingGlow, cityGround } from './draw/city.ts';
import { BLOWS, heal, ring, shield } from './draw/effect.ts';
import * as extra from './draw/extra.ts';
import { figure } from './draw/figure.ts';
import { glyphPicture } from './draw/glyphs.ts';
import { itemIcon, skillIcon } from './draw/item.ts';
import * as land from './draw/land.ts';
import { lookOf } from './draw/look.ts';
import { ITEMS, MARKS, type Motif, SURFACE, type Surface } from './draw/motifs.ts';
import { mount } from './draw/mount.ts';
import { C, chance, numberOf, Pic } from './draw/paint.ts';
import * as hero from './draw/portrait.ts';
import * as ui from './draw/ui.ts';

/** What a drawing is told. `name` is the file's name, from which its variation comes. */
export interface Drawing {
  kind: Kind;
  name: string;
  folder: string;
  width: number;
  height: number;
  quality: number;
  stars: number;
  word: string;
  sign: string;
}
interface KindOfPicture {
  size: readonly [width: number, height: number];
  draw: (d: Drawing) => string;
}

const kind = (width: number, height: number, draw: (d: Drawing) => string): KindOfPicture => ({
  size: [width, height],
  draw,
});

/** "present:red" is the icon "present" in red; without a surface it is golden. */
function motifOf(d: Drawing, otherwise: readonly string[] = MARKS): Motif {
  const [icon, surface] = (d.sign || otherwise[(numberOf(d.name) * 11) % otherwise.length]!).split(':');
  return { icon: icon!, a: surface && surface in SURFACE ? (surface as Surface) : 'gold' };
}
const thingOf = (d: Drawing): Motif =>
  d.sign ? motifOf(d) : ITEMS[(numberOf(d.name) * 37 + d.name.length) % ITEMS.length]!;

function wholeFigure(d: Drawing): string {
  const p = new Pic();
  return p.end(d.width, d.height, figure(lookOf(d.name), p).replace(/ id="\w+"/g, ''), '0 0 600 800');
}
const button = (colour: ui.ButtonColour) => kind(158, 54, (d) => ui.button(colour, d.width, d.height));
const lastNumber = (name: string): number => Number(/(\d+)\D*$/.exec(name)?.[1] ?? 0);
const toneOf = (folder: string): number => Math.floor(chance(folder, 'tone') * 5);

export const KINDS = {
  battleGround: kind(720, 1280, (d) => land.battleground(d.name)),
  prospect: kind(720, 1280, (d) => land.prospect(d.name, d.width, d.height)),
  heroGround: kind(720, 1280, (d) => land.heroGround(d.name, d.width, d.height)),
  panelGround: kind(720, 1280, (d) => land.panelGround(toneOf(d.folder), d.width, d.height)),
  cityGround: kind(1440, 1560, () => cityGround()),
  banner: kind(690, 190, (d) => land.banner(d.name, d.width, d.height)),
  heroStand: kind(400, 96, (d) => land.heroStand(numberOf(d.name))),

  popupFrame: kind(200, 200, (d) => ui.popup(d.width, d.height)),
  titleRibbon: kind(400, 72, (d) => ui.ribbon(d.width, d.height)),
  listGround: kind(64, 64, (d) => ui.inset(d.width, d.height)),
  rowGround: kind(636, 116, (d) => ui.row(d.width, d.height)),
  ownRowGround: kind(636, 116, (d) => ui.row(d.width, d.height, true)),
  darkPlate: kind(60, 34, (d) => ui.darkPlate(d.width, d.height)),
  namePlate: kind(132, 38, (d) => ui.namePlate(d.width, d.height)),
  speechBubble: kind(60, 52, (d) => ui.bubble(d.width, d.height - 12)),
  toast: kind(200, 44, (d) => ui.toast(d.width, d.height)),
  closeStrip: kind(427, 33, (d) => ui.closeStrip(d.width, d.height)),
  cover: kind(20, 20, (d) => extra.cover(d.width, d.height)),
  barGround: kind(200, 20, (d) => ui.barGround(d.width, d.height)),
  greenBar: kind(192, 12, (d) => ui.barFill(d.width, d.height)),
  redBar: kind(192, 12, (d) => ui.barFill(d.width, d.height, C.red2)),
  goldBar: kind(192, 12, (d) => ui.barFill(d.width, d.height, C.gold1)),
  blueBar: kind(192, 12, (d) => ui.barFill(d.width, d.height, C.azure2)),
  scrollGround: kind(6, 20, () => ui.scrollBar()),
  scrollThumb: kind(6, 20, () => ui.scrollBar(true)),

  yellowButton: button('yellow'),
  blueButton: button('blue'),
  redButton: button('red'),
  greenButton: button('green'),
  greyButton: button('grey'),
  openTab: kind(127, 46, (d) => ui.tab(true, d.width, d.height)),
  closedTab: kind(127, 46, (d) => ui.tab(false, d.width, d.height)),
  openSubTab: kind(127, 46, (d) => ui.subTab(true, d.width, d.height)),
  closedSubTab: kind(127, 46, (d) => ui.subTab(false, d.width, d.height)),
  openPanelTab: kind(100, 100, (d) => ui.panelTab(true, motifOf(d), d.word)),
  closedPanelTab: kind(100, 100, (d) => ui.panelTab(false, motifOf(d), d.word)),
  topBar: kind(720, 104, (d) => ui.topGround(d.width, d.height)),
  bottomBar: kind(720, 88, (d) => ui.navGround(d.width, d.height)),
  chosenNiche: kind(104, 88, (d) => ui.navSelected(d.width, d.height)),
  backButton: kind(100, 90, (d) => ui.backButton(d.width, d.height)),
  foldToggle: kind(44, 44, (d) => ui.toggle(true, d.width)),
  unfoldToggle: kind(44, 44, (d) => ui.toggle(false, d.width)),
  roundButton: kind(64, 64, (d) => ui.round(motifOf(d), d.width)),
  activityIcon: kind(88, 88, (d) => ui.activity(numberOf(d.name), motifOf(d))),
  battleControl: kind(84, 84, (d) => extra.control((d.sign || 'x1') as 'x1', d.width)),
  checkBox: kind(40, 40, (d) => ui.checkBox(false, d.width)),
  tickedBox: kind(40, 40, (d) => ui.checkBox(true, d.width)),
  tick: kind(40, 40, (d) => ui.tick(d.width)),
  arrow: kind(48, 48, (d) => ui.arrow(d.width)),
  upArrow: kind(48, 48, (d) => ui.arrow(d.width, -90, C.jade2)),
  downArrow: kind(48, 48, (d) => ui.arrow(d.width, 90, C.red2)),
  selection: kind(114, 114, (d) => ui.selection(d.width, d.height)),

  sign: kind(64, 64, (d) => (d.sign === 'helmet' ? ui.helmetSign(d.width) : ui.sign(thingOf(d), d.width))),
  redDot: kind(30, 30, (d) => ui.redDot(d.width)),
  lock: kind(44, 44, (d) => ui.lock(d.width)),
  openLock: kind(44, 44, (d) => ui.lock(d.width, true)),
  star: kind(36, 36, (d) => ui.star(true, d.width)),
  redStar: kind(36, 36, (d) => ui.star(true, d.width, 1)),
  violetStar: kind(36, 36, (d) => ui.star(true, d.width, 2)),
  emptyStar: kind(36, 36, (d) => ui.star(false, d.width)),
  medal: kind(76, 66, (d) => ui.medal(Math.min(3, Math.max(1, lastNumber(d.name))) as 1)),
  rankRibbon: kind(76, 44, (d) => ui.rankRibbon(d.width, d.height)),
  seal: kind(80, 80, (d) => extra.seal(d.word, C.red2, d.width)),
  greySeal: kind(80, 80, (d) => extra.seal(d.word, '#68778a', d.width)),
  blueSeal: kind(80, 80, (d) => extra.seal(d.word, C.azure3, d.width)),
  stamp: kind(100, 60, (d) => ui.stamp(d.width, d.height)),
  raceSeal: kind(44, 44, (d) => ui.raceSign(lastNumber(d.name), d.width)),
  attribute: kind(36, 36, (d) => ui.attribute((d.sign || 'atk') as 'atk', d.width)),
  currency: kind(36, 36, (d) => ui.currency((d.sign || 'ingot') as 'ingot', d.width)),
  newMark: kind(40, 40, (d) => ui.mark('!', d.width)),
  seenMark: kind(40, 40, (d) => ui.mark('?', d.width)),
  discountFlag: kind(60, 34, (d) => ui.flag(d.width, d.height)),
  lettering: kind(200, 50, (d) => extra.lettering(d.word, d.width, d.height)),
  digit: kind(12, 20, (d) => glyphPicture(d.name.replace(/^\w+_/, ''), numberOf(d.name), d.height)),

  emptyCell: kind(94, 94, () => ui.emptySlot()),
  plusCell: kind(94, 94, () => ui.emptySlot('plus')),
  questionCell: kind(94, 94, () => ui.emptySlot('question')),
  item: kind(94, 94, (d) => itemIcon(d.name, d.quality, d.sign ? motifOf(d) : undefined)),
  skill: kind(106, 106, (d) => skillIcon(d.name, d.width)),
  lockedSkill: kind(106, 106, (d) => ui.skillSlot(d.width)),
  chest: kind(72, 66, (d) => extra.chest(false, d.quality, d.width, d.height)),
  openChest: kind(72, 66, (d) => extra.chest(true, d.quality, d.width, d.height)),
  die: kind(90, 90, (d) => extra.die(lastNumber(d.name), d.width)),
  thing: kind(94, 94, (d) => extra.thing(d.name, d.width, d.height)),

  heroHead: kind(94, 94, (d) => hero.heroHead(d.name)),
  roundHead: kind(94, 94, (d) => hero.roundHead(d.name, d.width)),
  heroCard: kind(196, 277, (d) => hero.heroCard(d.name, d.width, d.height)),
  halfFigure: kind(500, 700, (d) => hero.halfFigure(d.name, d.width, d.height)),
  figure: kind(150, 200, wholeFigure),
  largeFigure: kind(600, 800, wholeFigure),
  avatarFrame: kind(120, 120, (d) => hero.avatarFrame(numberOf(d.name), d.width)),
  chatFace: kind(100, 100, (d) => hero.emoji(numberOf(d.name), d.width)),
  mount: kind(350, 350, (d) => mount(d.name, d.width, d.height)),
  blow: kind(200, 200, (d) => BLOWS[numberOf(d.name) % BLOWS.length]!(numberOf(d.name))),
  help: kind(200, 200, (d) => [() => shield(), () => heal(), ring][numberOf(d.name) % 3]!(numberOf(d.name))),
  shadow: kind(82, 32, (d) => extra.shadow(d.width, d.height)),
  openPlace: kind(110, 60, (d) => extra.place(true, d.width, d.height)),
  closedPlace: kind(110, 60, (d) => extra.place(false, d.width, d.height)),

  building: kind(260, 220, (d) => building(lastNumber(d.name) || 1)),
  greyBuilding: kind(260, 220, (d) => building(lastNumber(d.name) || 1, true)),
  buildingLight: kind(260, 220, () => buildingGlow()),
} satisfies Record<string, KindOfPicture>;

export type Kind = keyof typeof KINDS;

/** The drawing at exactly its size, whatever box it was drawn in. */
export function svgOf(d: Drawing): string {
  const svg = KINDS[d.kind].draw(d);
  return svg.replace(/ width="[^"]*" height="[^"]*"/, ` width="${d.width}" height="${d.height}"`);
}
