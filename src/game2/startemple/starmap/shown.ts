/** What the screens of the star maps show in the same way. */
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Box } from '../../../engine/Box.ts';
import { family } from '../../../engine/family.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Node } from '../../../engine/Node.ts';
import type { PublicIconUi } from '../../../game/bag/icon/PublicIconUi.ts';
import { showKind } from '../../../game/common/AwardStrip.ts';
import { Contents } from '../../../ui/Contents.ts';
import type { ABaseList } from '../../../ui/list/ABaseList.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { spin } from '../../../ui/tools/motion.ts';
import { ZiWeiShenDianUpLvListBaseItem, ZwSdNuTipsListBaseItem } from '../../cells.ts';
import { type StarTotals, starAttributes } from './attributes.ts';
import { DIAL, sitePoint } from './dial.ts';
import { type PieceRow, pieceItem, sitesOf } from './pieces.ts';
import type { SuitRow } from './suits.ts';

const starMap = () => getInstance2('HuanYuXingPanService');

/** By map: its wheel, and the stars in the middle. */
const WHEELS = [
  ['zwsdImg5', 'zwsdImg4'],
  ['zwsdImg9', 'zwsdImg8'],
  ['zwsdImg7', 'zwsdImg6'],
] as const;
const [GEAR_TURN, WHEEL_TURN] = [40_000, 18_000];

export const mapName = (map: number): string => [T.NANDOUZHILUN, T.ZHONGTIANZHILUN, T.BEIDOUZHILUN][map - 1] ?? '';

interface Dial {
  x_chiLun: Image;
  x_trun1: Image;
  x_trun2: Image;
  x_site1: Box;
  x_slot1: Image;
  x_icon1: PublicIconUi;
  x_sitePlate1: Node;
  x_siteLab1: Label;
  x_siteRed1: Image;
}

/** The gear and the wheel turn until the screen closes. */
export function turnDial({ x_chiLun, x_trun1 }: Dial): void {
  spin(x_chiLun, -GEAR_TURN);
  spin(x_trun1, WHEEL_TURN);
}

interface SiteLook {
  words: string;
  isRed?: boolean;
  /** The site is free, and the player has a piece for it. */
  isWanting?: boolean;
}

/** Shows the current map with what is worn at its sites. */
export function showDial(view: Dial, lookOf: (site: number) => SiteLook): void {
  const { hyxpIndex } = starMap();
  // `hyxpIndex` counts from 1, hence the `- 1`. An index outside 1 to 3 finds no pair, and taking
  // `undefined` apart throws.
  const [wheel, stars] = WHEELS[hyxpIndex - 1]!;
  view.x_trun1.skin = `ZiWeiShenDian/${wheel}.png`;
  view.x_trun2.skin = `ZiWeiShenDian/${stars}.png`;
  const [grounds, icons] = [family(view, 'x_slot'), family(view, 'x_icon')];
  const [plates, labels, dots] = [family(view, 'x_sitePlate'), family(view, 'x_siteLab'), family(view, 'x_siteRed')];
  // A view may have more boxes than the map has sites. Surplus boxes are hidden, yet the loop
  // still fills them, so `lookOf` must have an answer for their numbers too.
  for (const [i, box] of family(view, 'x_site').entries()) {
    const site = i + 1;
    const sites = sitesOf(hyxpIndex);
    const { x, y } = sitePoint(site, sites);
    box.visible = site <= sites;
    // `sitePoint` counts from the centre of the dial, while `pos` takes the box's corner. On a
    // dial 600 wide, x = 30 with a box 100 wide gives 300 + 30 - 50 = 280.
    box.pos(DIAL.size / 2 + x - box.width / 2, DIAL.size / 2 + y - box.height / 2);
    const piece = starMap().getXingChenEquipBySiteId(site);
    const { words, isRed = false, isWanting = false } = lookOf(site);
    // Without a piece the icon is hidden and not refilled. It keeps its last picture, so showing
    // it again without `showPiece` would bring up a piece from earlier.
    icons[i]!.visible = piece !== undefined;
    if (piece) showPiece(icons[i]!, piece.equipId);
    // The plus sign takes the place of the plain ground, so a caller should set `isWanting` just
    // for a site that has no piece.
    grounds[i]!.skin = isWanting ? 'PublicImage/img_big_add.png' : Contents.getQualityBg(0);
    plates[i]!.visible = words !== '';
    // An empty site has no quality of its own, so its label takes the colour of quality 0.
    Object.assign(labels[i]!, { text: words, color: Contents.nameColour(piece?.quality ?? 0, 1) });
    dots[i]!.visible = isRed;
  }
}

export const showPiece = (icon: PublicIconUi, equipId: number, isNamed = false) =>
  showKind(icon, pieceItem(equipId), isNamed);

/** Fills the nodes of a scene's `pieceHead`. */
export function showPieceHead(
  view: { x_icon: PublicIconUi; x_name: Label; x_tier: Label; x_power: Label },
  row: PieceRow,
): void {
  // A table row's `id` is the kind of piece, which owned pieces carry as `equipId`.
  showPiece(view.x_icon, row.id);
  view.x_name.text = row.name;
  view.x_name.color = Contents.nameColour(row.quality);
  // A row's `type` is the number of its map, counted from 1. For other numbers `mapName` gives an
  // empty name, where `showDial` would throw.
  view.x_tier.text = `${mapName(row.type)} ${fillIn(T.ZWSD_TIER, [row.classLv])}`;
  view.x_power.text = Tools.digitalConversion(getInstance('PowerUtil').getScore(row));
}

/** Percentages keep two decimals, other numbers none. */
export const valueWords = (val: number, unit: string): string =>
  unit ? Number(val.toFixed(2)) + unit : Tools.digitalConversion(Math.floor(val));

interface ShownAttribute {
  icon: string;
  name: string;
  lab1: string;
}
class ZiWeiShenDianUpLvList extends ZiWeiShenDianUpLvListBaseItem<ShownAttribute> {
  override dataChange({ icon, name, lab1 }: ShownAttribute): void {
    this.x_sxImg.skin = icon;
    this.x_sxName.text = name;
    this.x_sxValue.text = lab1;
  }
}
export function showStarAttributes(list: ABaseList, totals: Readonly<Partial<StarTotals>>): void {
  // Rounding happens here, on the way to the screen. The totals that come in keep their fractions,
  // so they can still be added up elsewhere.
  const rows = starAttributes(totals).map(({ icon, name, val, bfh }) => ({ icon, name, lab1: valueWords(val, bfh) }));
  list.setData(rows, ZiWeiShenDianUpLvList);
}

/**
 * A flat column and its percentage share one name from the texts. The order of the keys is also
 * the order in which a line tells its gains, flat ones first.
 */
const suitNames = { hp: 'hp', atk: 'atk', def: 'def', hpPercent: 'hp', atkPercent: 'atk', defPercent: 'def' } as const;
type SuitKey = keyof typeof suitNames;

export const suitWords = ({ num, classLv }: SuitRow): string => fillIn(T.ZWSD_SUIT, [num, classLv]);

class ZwSdNuTipsList extends ZwSdNuTipsListBaseItem<SuitRow> {
  override dataChange(row: SuitRow): void {
    // Columns of 0 or less are left out, just as `addSuits` adds nothing for them. The line thus
    // tells what really counts.
    const gains = (Object.keys(suitNames) as SuitKey[]).filter((key) => row[key] > 0);
    // An `hpPercent` of 5 becomes the name of `hp` followed by "+5%". A flat `hp` of 100 becomes
    // `ALLTAME`, the name and "100", without a plus sign.
    const words = gains.map((key) =>
      key.includes('Percent') ? `${T[suitNames[key]]}+${row[key]}%` : `${T.ALLTAME}${T[suitNames[key]]}${row[key]}`,
    );
    // The service is asked each time a row is drawn, so the colour is as fresh as the last
    // `setData`. Wearing another piece doesn't recolour lines that are already shown.
    const isActive = starMap().isActivationTzSx(row.num, row.classLv, row.type);
    this.x_name.text = `${words.join('   ')}\n${suitWords(row)}${T.ZWSD_SUIT_ACTIVE}`;
    this.x_name.color = isActive ? '#00ff00' : '#979797';
  }
}
export const showSuitLines = (list: ABaseList, rows: readonly SuitRow[]): void => list.setData(rows, ZwSdNuTipsList);
