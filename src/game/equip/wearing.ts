/** Who wears what, and which pieces suit a hero best. */
import { getInstance } from '../../core/registry.ts';
import { fieldOf } from './attributes.ts';
import type { EquipInfoModel } from './EquipInfoModel.ts';
import { bestFirst, classOf, highest, levelOf, powerOf, qualityOf } from './order.ts';

export const slots = [1, 2, 3, 4, 5, 6] as const;
/** A hero's slots: the id of the piece in each, or 0. */
export type Slots = Record<`equip${(typeof slots)[number]}`, number>;
type Pieces = readonly EquipInfoModel[];

export const idsInSlots = (hero: Slots): number[] => slots.map((slot) => hero[`equip${slot}`]);

/** The pieces that any of the player's heroes wears. */
export const wornIds = (): ReadonlySet<number> => getInstance('HeroService').getWorn().equipment;

export const countOfSuit = (pieces: Pieces, suitId: number): number =>
  pieces.filter((it) => it.suitId === suitId).length;

/** The suits of which most pieces are worn. */
export function getMaxSuitId(worn: Pieces): number[] {
  const suits = [...new Set(worn.map(({ suitId }) => suitId))];
  const most = Math.max(...suits.map((suitId) => countOfSuit(worn, suitId)));
  return suits.filter((suitId) => countOfSuit(worn, suitId) === most);
}

export function getBestSuitEquip(worn: Pieces, candidates: Pieces): EquipInfoModel | undefined {
  const suits = getMaxSuitId(worn);
  return candidates.find(({ suitId }) => suits.includes(suitId));
}

const mainValueOf = (piece: EquipInfoModel): number => piece.mainAttArr?.[1] ?? 0;

/** Whether a piece has the same main attribute as the worn one, and more of it. */
const beats = (piece: EquipInfoModel, worn: EquipInfoModel): boolean =>
  piece.mainAttArr?.[0] === worn.mainAttArr?.[0] && mainValueOf(piece) > mainValueOf(worn);

/** The candidate with the most of a worn piece's main attribute, if that is more than the worn piece has. */
export function getMainAttEquip(worn: EquipInfoModel, candidates: Pieces): EquipInfoModel | undefined {
  return candidates.filter((piece) => beats(piece, worn)).sort(highest(mainValueOf, powerOf))[0];
}

/** Whether one tap would change something if this piece were free. */
export function improves(piece: EquipInfoModel, worn: Pieces): boolean {
  const there = worn.find(({ type }) => type === piece.type);
  return there ? beats(piece, there) : slots.some((slot) => slot === piece.type);
}

/** Of the candidates of the best class and quality, one that adds to a suit. */
function forEmptySlot(worn: Pieces, candidates: Pieces): EquipInfoModel | undefined {
  const [best] = candidates;
  const equals = candidates.filter(({ classLv, quality }) => classLv === best?.classLv && quality === best.quality);
  return getBestSuitEquip(worn, equals) ?? best;
}

/** What one tap puts on a hero. Afterwards a second tap finds nothing better among the same pieces. */
export function piecesToPutOn(worn: Pieces, free: Pieces): EquipInfoModel[] {
  const chosen: EquipInfoModel[] = [];
  for (const slot of slots) {
    const candidates = free.filter(({ type }) => type === slot).sort(bestFirst);
    const there = worn.find(({ type }) => type === slot);
    const start = there ?? forEmptySlot([...worn, ...chosen], candidates);
    const piece = start && (getMainAttEquip(start, candidates) ?? start);
    if (piece && piece !== there) chosen.push(piece);
  }
  return chosen;
}

/** What decides among pieces with the same amount of an attribute. */
const auxiliaryOrders = [classOf, qualityOf, levelOf] as const;

/** `order` counts from 1 through `auxiliaryOrders`. */
export function sortByAttribute(pieces: Pieces, attributeType: number, order: number): EquipInfoModel[] {
  const field = fieldOf(attributeType);
  return [...pieces].sort(highest((piece) => (field ? piece[field] : 0), auxiliaryOrders[order - 1] ?? classOf));
}

/** Lets a hero's attributes and the player's power follow changed pieces, or the new slots that the server names. */
export function applyToHero(heroId: number, newSlots?: Slots): void {
  const hero = getInstance('HeroService').getHeroDataById1(heroId);
  if (!hero) return;
  if (newSlots) hero.changeEquip(newSlots);
  getInstance('HeroService').refreshPower(hero);
}

/** Takes a piece that no longer exists off whoever wears it. */
export function emptySlotOf(pieceId: number): void {
  const hero = getInstance('HeroService').getEquipIdByHero(pieceId);
  if (!hero) return;
  const { equip1, equip2, equip3, equip4, equip5, equip6 } = hero;
  const left = { equip1, equip2, equip3, equip4, equip5, equip6 };
  for (const slot of slots) if (left[`equip${slot}`] === pieceId) left[`equip${slot}`] = 0;
  applyToHero(hero.heroId, left);
}

/** 0 for a piece that nobody wears. */
export const wearerIdOf = ({ id }: EquipInfoModel): number =>
  getInstance('HeroService').getEquipIdByHero(id)?.heroId ?? 0;
